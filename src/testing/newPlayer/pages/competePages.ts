import { ArenaMainRankView } from '#compete/arena/ArenaMainRankView';
import { ArenaMenuView } from '#compete/arena/ArenaMenuView';
import { arenaMgr } from '#compete/arena/ArenaMgr';
import { ArenaRankResultView } from '#compete/arena/ArenaRankResultView';
import { ArenaSelectRankView } from '#compete/arena/ArenaSelectRankView';
import { PetBattlePlayView } from '#compete/battle/PetBattlePlayView';
import { ArenaPreChallengeView } from '#compete/team/challenge/ArenaPreChallengeView';
import { Button } from '#engine';
import { shown } from '../../entryOn';

import { on } from './Use';

const hasFreeChallenge = () => (arenaMgr().arena_challenge?.free_cnt ?? 1) > 0;

/** What the player does in the arena: collects their dog food, and makes the free challenges. */
export const competePages = [
  on(ArenaMenuView, (view, hands) => hands.tapOnce(view.boxJinjichang)),
  on(ArenaMainRankView, (view, hands) =>
    hands.tapOnce(Number(view.textRank.text) > 0 && view.boxReward, hasFreeChallenge() && view.btnDone),
  ),
  on(ArenaSelectRankView, (view, hands) => {
    const challenges = shown(Button, view.rankList).filter(({ childName }) => childName === 'btnDone');
    return hasFreeChallenge() && hands.tap(challenges.at(-1));
  }),
  on(ArenaPreChallengeView, (view, hands) => hands.tapOnce(view.btnDone)),
  on(PetBattlePlayView, (view, hands) => hands.tapOnce(view.btnAttac) || hands.wait()),
  on(ArenaRankResultView, (view, hands) => hands.tap(view.blackBg)),
];
