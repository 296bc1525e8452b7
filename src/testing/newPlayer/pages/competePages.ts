/*
 * Pairs the arena, battle and dog-summoning views with handlers that decide what to tap next.
 * usePage runs the handlers of the page lists in turn until one returns true, and looks for a way
 * out of the page if none does, so a false here means that nothing more is wanted.
 * hasFreeChallenge is shared by the main rank page and the rank selection, so that both stop at
 * the same moment.
 */
import { ArenaMainRankView } from '#compete/arena/ArenaMainRankView';
import { ArenaMenuView } from '#compete/arena/ArenaMenuView';
import { arenaMgr } from '#compete/arena/ArenaMgr';
import { ArenaRankResultView } from '#compete/arena/ArenaRankResultView';
import { ArenaSelectRankView } from '#compete/arena/ArenaSelectRankView';
import { PetBattlePlayView } from '#compete/battle/PetBattlePlayView';
import { DogArrivalView } from '#compete/summons/arrival/DogArrivalView';
import { SummonDogView } from '#compete/summons/SummonDogView';
import { ArenaPreChallengeView } from '#compete/team/challenge/ArenaPreChallengeView';
import { Button } from '#engine';
import { shown } from '../../entryOn';

import type { Hands } from '../Hands';
import { on } from './Use';

/**
 * A missing arena_challenge counts as one free challenge, so the answer is then true; a free_cnt
 * of 0 stays 0 and gives false.
 */
const hasFreeChallenge = () => (arenaMgr().arena_challenge?.free_cnt ?? 1) > 0;

/** Summons with all bones that bring a dog. */
function summonDogs(view: SummonDogView, hands: Hands): boolean {
  if (view.isBusy) return hands.wait();
  const hasBones = view.boxChallenge.visible && view.bowl.isAffordable;
  // The tab cells are offered only when the reward button could not be tapped. Without bones the
  // first call gets false instead of a node.
  return (
    hands.tap(hasBones && view.btnReward) ||
    hands.tapOnce(...view.list_tab.array.map((_, i) => view.list_tab.getCell(i)))
  );
}

/**
 * What the player does in competitions and with what they bring: collects their dog food, makes the free challenges, and
 * summons dogs.
 */
export const competePages = [
  on(ArenaMenuView, (view, hands) => hands.tapOnce(view.boxJinjichang)),
  on(ArenaMainRankView, (view, hands) =>
    hands.tapOnce(Number(view.textRank.text) > 0 && view.boxReward, hasFreeChallenge() && view.btnDone),
  ),
  on(ArenaSelectRankView, (view, hands) => {
    // The last shown btnDone of the list is taken; with an empty list at(-1) gives undefined.
    const challenges = shown(Button, view.rankList).filter(({ childName }) => childName === 'btnDone');
    return hasFreeChallenge() && hands.tap(challenges.at(-1));
  }),
  on(ArenaPreChallengeView, (view, hands) => hands.tapOnce(view.btnDone)),
  on(PetBattlePlayView, (view, hands) => hands.tapOnce(view.btnAttac) || hands.wait()),
  on(ArenaRankResultView, (view, hands) => hands.tap(view.blackBg)),
  on(SummonDogView, summonDogs),
  on(DogArrivalView, (_, hands) => hands.wait()),
];
