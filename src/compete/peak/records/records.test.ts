/*
 * Plays through the whole loop of records with real taps: group matches, a match, a replay, its
 * result, the replay again and the result again. It checks that the second round shows the same
 * battle, that scene music isn't restored between the replays, and that leaving the result
 * uncovers the match's page.
 */
import { afterEach, expect, test } from 'vitest';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { DAY, HOUR, startOfWeek, weekOf } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { PetBattlePlayView } from '../../battle/PetBattlePlayView';
import { PeakArenaFightRecordView } from './PeakArenaFightRecordView';
import { PeakArenaGroupRecordView } from './PeakArenaGroupRecordView';
import { PeakArenaRankResultView } from './PeakArenaRankResultView';
import { queryGroupRecords } from './requests';

// Views stay on the stage after a test, so they are removed for the next one.
afterEach(() => stage.destroyChildren());

let game: TestGame;

test('a battle of a match can be watched, and watched again from its result', async () => {
  game = await testGame({ star: 290 }, { neighbours: true, seed: 1 });
  giveDogs(game, ...[1, 2, 3, 4, 5, 6].map((kind) => ({ type: `100${kind}`, evaluate: 8 })));
  const monday = startOfWeek(weekOf(game.server!.time.now()) + 1);
  // The clock stops at noon on the first and on the second day of next week, with a digest request
  // at each.
  for (const time of [monday + 12 * HOUR, monday + DAY + 12 * HOUR]) {
    game.skip(time - game.server!.time.now());
    game.ask('peak_arena/query_digest', {});
  }
  queryGroupRecords([]);
  tap(game.opened(PeakArenaGroupRecordView).listRank.getCell(0)!.getChildByName('btnWatch')!);
  const match = game.opened(PeakArenaFightRecordView);
  // Cell 1 is the second battle, so a round that fell back to 1 would show in the title.
  tap(match.listDog.getCell(1)!.getChildByName('btnWatch')!);
  tap(game.opened(PetBattlePlayView).btnAttac);

  const first = game.opened(PeakArenaRankResultView);
  // Recording starts once the first result is open, so music from before that isn't counted.
  const music = recordNotifications('PLAY_SCENE_MUSIC', 'PLAY_DONUT_SCENE_MUSIC', 'PLAY_OTHER_SCENE_MUSIC');
  const title = first.boxBattle.getChildByName('labelName').text;
  tap(first.boxBattle.getChildByName('btnWatch'));
  const replay = game.opened(PetBattlePlayView);
  expect(findView(PeakArenaRankResultView)).toBeNull();
  // The one notification leaves no room for the result page to restore the scene's music as it
  // closes.
  expect(music).toHaveLength(1);

  tap(replay.btnAttac);
  const second = game.opened(PeakArenaRankResultView);
  expect(second.boxBattle.getChildByName('labelName').text).toBe(title);
  tap(second.btnDone);
  game.advance(1000);
  expect([findView(PetBattlePlayView), findView(PeakArenaRankResultView)]).toEqual([null, null]);
  // Compares the instance, so a match page that was closed and opened anew would fail.
  expect(findView(PeakArenaFightRecordView)).toBe(match);
});
