/*
 * Opens the pages of the championship's records as stops of a tour. `start` prepares a game with
 * its group matches, `openMatch` opens the first of them, and `openResult` goes on through a
 * replay to its result. The other stops begin at `start` and send their own query, then wait for
 * the page that it opens.
 */
import { tap } from '#engine/input/testing';
import { DAY, HOUR, startOfWeek, weekOf } from '#server/time/days';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { PetBattlePlayView } from '../../battle/PetBattlePlayView';
import type { GroupMatch } from '../wire';
import { PeakArenaFightRecordView } from './PeakArenaFightRecordView';
import { PeakArenaGroupRecordView } from './PeakArenaGroupRecordView';
import { PeakArenaLastTeamView } from './PeakArenaLastTeamView';
import { PeakArenaPlayerInfoView } from './PeakArenaPlayerInfoView';
import { PeakArenaRankResultView } from './PeakArenaRankResultView';
import { queryGroupRecords, queryLastTeams, queryPlayerTeams, seePeakRecord } from './requests';

/** A competitor on the day after the group stage, with their matches in it. */
async function start(): Promise<{ game: TourGame; matches: GroupMatch[] }> {
  const game = await tourGame({ star: 290 });
  // Types run from 1001 to 1007 and `evaluate` from 10 down to 7, then both repeat. Index 8 gives
  // type 1002 with 10. The cycles of 7 and 4 meet after 28, so no two of the 15 dogs have the same
  // pair.
  const sketch = (_: unknown, i: number): DogSketch => ({
    type: `${1001 + (i % 7)}`,
    evaluate: 10 - (i % 4),
  });
  giveDogs(game, ...Array.from({ length: 15 }, sketch));
  const monday = startOfWeek(weekOf(game.server!.time.now()) + 1);
  // The first request falls at noon on the first day and the second a day later, before the group
  // records are read.
  for (const time of [monday + 12 * HOUR, monday + DAY + 12 * HOUR]) {
    game.skip(time - game.server!.time.now());
    game.ask('peak_arena/query_digest', {});
  }
  const { record_list } = game.ask('peak_arena/get_group_record_list', {}) as { record_list: GroupMatch[] };
  return { game, matches: record_list };
}

async function openMatch(): Promise<{ game: TourGame; view: PeakArenaFightRecordView }> {
  const { game, matches } = await start();
  // Relies on at least one group match, as an empty list would fail here.
  seePeakRecord(matches[0]!.record_id, []);
  return { game, view: await game.opened(PeakArenaFightRecordView) };
}

async function openResult(battle: number): Promise<void> {
  const { game, view } = await openMatch();
  // Counts from 0, unlike the battle numbers on the page, so 0 opens battle 1.
  tap(view.listDog.getCell(battle)!.getChildByName('btnWatch')!);
  const replay = await game.opened(PetBattlePlayView);
  // Lets the replay run for a while before the tap that leads to its result.
  await game.advance(1500);
  tap(replay.btnAttac);
  await game.opened(PeakArenaRankResultView);
  await game.advance(500);
}

export default {
  'peak/records/groups': async () => {
    const { game } = await start();
    queryGroupRecords([]);
    await game.opened(PeakArenaGroupRecordView);
  },
  'peak/records/match': async () => void (await openMatch()),
  'peak/records/result': () => openResult(0),
  'peak/records/teams': async () => {
    const { game, matches } = await start();
    // The id is that of the opponent in the first match, not the player's own.
    queryLastTeams(matches[0]!.player_info.player_id, []);
    await game.opened(PeakArenaLastTeamView);
  },
  'peak/records/player': async () => {
    const { game, matches } = await start();
    queryPlayerTeams(matches[0]!.player_info.player_id);
    await game.opened(PeakArenaPlayerInfoView);
  },
  'peak/records/newcomer': async () => {
    const { game } = await start();
    // Bob is a second player with 40 stars who is given no dogs here, in contrast to the opponent
    // in the stop above.
    queryPlayerTeams(game.as('bob', { star: 40, name: 'Bob' }).player.user_id);
    await game.opened(PeakArenaPlayerInfoView);
  },
} satisfies TourStops;
