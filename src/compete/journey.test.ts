/*
 * Walks through the arena and the peak contest as a player would, from the yard's battle button to
 * a replayed fight. Each step taps a button and then expects a certain page through `game.opened`,
 * so a broken link between two pages fails at that step. Both tests use neighbours as opponents
 * and a fixed seed.
 */
import { afterEach, expect, test } from 'vitest';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { DAY, HOUR, startOfWeek, weekOf } from '#server/time/days';
import type { TestGame } from '#testing/testConnection';
import { testYard, yardHub } from '#testing/testYard';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { ArenaMainRankView } from './arena/ArenaMainRankView';
import { ArenaMenuView } from './arena/ArenaMenuView';
import { ArenaRankResultView } from './arena/ArenaRankResultView';
import { ArenaRecordListView } from './arena/ArenaRecordListView';
import { ArenaSelectRankView } from './arena/ArenaSelectRankView';
import { PetBattlePlayView } from './battle/PetBattlePlayView';
import { PeakArenaMainRankView } from './peak/PeakArenaMainRankView';
import { PeakArenaFightRecordView } from './peak/records/PeakArenaFightRecordView';
import { PeakArenaGroupRecordView } from './peak/records/PeakArenaGroupRecordView';
import { PeakArenaRankResultView } from './peak/records/PeakArenaRankResultView';
import { ArenaPreChallengeView } from './team/challenge/ArenaPreChallengeView';
import { ArenaSetTeamView } from './team/defense/ArenaSetTeamView';

afterEach(() => stage.destroyChildren());

let game: TestGame;

test('a player sets a team, fights an opponent and watches the fight again', async () => {
  // Six dogs of different types, 1001 to 1006, are one more than the five that the defence takes.
  const dogs = [1, 2, 3, 4, 5, 6].map((kind) => ({ type: `100${kind}`, evaluate: 8 }));
  game = await testYard(dogs, { star: 200 }, { neighbours: true, seed: 1 });
  tap(yardHub().boxDogBattle);
  tap(game.opened(ArenaMenuView).boxJinjichang);
  tap(game.opened(ArenaMainRankView).btnDefense);
  tap(game.opened(ArenaSetTeamView).btnDone);
  game.advance(1000);
  expect(game.player.arena.defense).toHaveLength(5);

  // The main page stayed open beneath the team editor, so it is found again and not opened anew.
  tap(findView(ArenaMainRankView)!.btnDone);
  tap(game.opened(ArenaSelectRankView).rankList.getCell(4)!.getChildByName('btnDone')!);
  tap(game.opened(ArenaPreChallengeView).btnDone);
  game.opened(PetBattlePlayView);
  tap(game.opened(ArenaRankResultView).blackBg);
  // The first fight is followed by an award page, which has to be closed before the records can be
  // reached.
  game.opened(CommonGetAwardView).closeView();
  game.advance(2000);

  tap(findView(ArenaMainRankView)!.btnDeploy);
  tap(game.opened(ArenaRecordListView).recordList.getCell(0)!.getChildByName('btnWatch')!);
  game.opened(PetBattlePlayView);
  tap(game.opened(ArenaRankResultView).blackBg);
  game.advance(1500);
  // Leaving the result of a replay must close the fight beneath it too; no award page comes this
  // time.
  expect(findView(PetBattlePlayView)).toBeNull();
});

test('a competitor sets three teams, and watches a battle of their matches', async () => {
  // Twelve dogs are just enough for three teams of four. The types repeat after six, so `i` = 7
  // gives 1002 again.
  const dogs = Array.from({ length: 12 }, (_, i) => ({ type: `${1001 + (i % 6)}`, evaluate: 1, price: 1 }));
  game = await testYard(dogs, { star: 200 }, { neighbours: true, seed: 1 });
  // The Monday of next week lies ahead whatever day the game starts on, so the contest is met from
  // its beginning.
  const monday = startOfWeek(weekOf(game.server!.time.now()) + 1);
  const openPeak = (time: number) => {
    // `skip` takes a duration, so the target time is turned into the distance from the server's
    // present; it must lie in the future.
    game.skip(time - game.server!.time.now());
    game.advance(1000);
    tap(yardHub().boxDogBattle);
    tap(game.opened(ArenaMenuView).boxDianfeng);
    return game.opened(PeakArenaMainRankView);
  };
  const groups = openPeak(monday + 12 * HOUR);
  tap(groups.boxGroup.getChildByName('box01').getChildByName('btnDone'));
  const editor = game.opened(ArenaSetTeamView);
  // One editor serves all three teams: each tap on `btnDone` saves a team, and the wait lets that
  // finish before the next.
  for (let team = 1; team <= 3; team++) {
    tap(editor.btnDone);
    game.advance(1000);
  }
  expect(game.player.peak.teams.map(({ length }) => length)).toEqual([4, 4, 4]);
  tap(groups.btnBack);
  game.advance(1000);
  // The menu may or may not still be open under the contest; it has to be gone before `openPeak`
  // taps the yard again.
  findView(ArenaMenuView)?.closeView();
  game.advance(1000);

  // They are out, and can look at their matches.
  const knockout = openPeak(monday + DAY + 12 * HOUR);
  // The same button that opened the team editor on Monday now leads to the records of the group.
  tap(knockout.boxGroup.getChildByName('box01').getChildByName('btnDone'));
  // Two lists lie between here and the fight: a row of the first opens a battle, and a row of the
  // second plays one of its fights.
  tap(game.opened(PeakArenaGroupRecordView).listRank.getCell(0)!.getChildByName('btnWatch')!);
  tap(game.opened(PeakArenaFightRecordView).listDog.getCell(0)!.getChildByName('btnWatch')!);
  game.opened(PetBattlePlayView);
  tap(game.opened(PeakArenaRankResultView).btnDone);
  game.advance(1000);
  expect([findView(PetBattlePlayView), findView(PeakArenaRankResultView)]).toEqual([null, null]);
});
