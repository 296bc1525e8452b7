/*
 * Drives the championship's main page to chosen moments and leaves it there as the stops of a
 * tour. The stops go through `openPeak`, which builds a game, hands out dogs, moves the server's
 * clock and waits for the page. `showBracket` adds a tap on the schedule tab, and the betting stop
 * places its bet before that tap. The digest has to be requested at both clock positions before
 * the page is queried.
 */
import { tap } from '#engine/input/testing';
import type { ReplyOf } from '#net/Requests';
import { DAY, HOUR, startOfWeek, weekOf } from '#server/time/days';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { placeBet } from '../bets/requests';
import { PeakArenaMainRankView } from './PeakArenaMainRankView';
import { queryPeakDigest, queryPeakInfo } from './requests';

/**
 * Six dogs of types 1001 to 1006 with the same `evaluate`, so the strong and the weak team differ
 * in price alone.
 */
const dogs = (price: number): DogSketch[] =>
  [1, 2, 3, 4, 5, 6].map((kind) => ({ type: `100${kind}`, evaluate: 8, price }));
const STRONG = dogs(2_500_000);
const WEAK = dogs(1);

/** Opens the championship at an hour of its second season, in which the best of the first one are known. */
async function openPeak(
  day: number,
  hour = 12,
  team = STRONG,
): Promise<{ game: TourGame; view: PeakArenaMainRankView }> {
  const game = await tourGame({ star: 290, coin: 100_000 });
  giveDogs(game, ...team);
  const monday = startOfWeek(weekOf(game.server!.time.now()) + 1);
  // `skip` takes a distance, so it is measured afresh from the server's current time on each pass.
  // For day 0 and hour 5 the clock first stops an hour before next week begins, then moves 6 hours
  // on.
  for (const time of [monday - HOUR, monday + day * DAY + hour * HOUR]) {
    game.skip(time - game.server!.time.now());
    game.ask('peak_arena/query_digest', {});
  }
  queryPeakDigest();
  queryPeakInfo(game);
  const view = await game.opened(PeakArenaMainRankView);
  await game.advance(500);
  return { game, view };
}

/** The bracket of a stage, which is the second tab. */
async function showBracket(day: number, hour?: number): Promise<void> {
  // A missing `hour` is passed on as undefined, so the default of 12 applies, while 22.5 means
  // half past ten in the evening.
  const { game, view } = await openPeak(day, hour);
  // Both boxes have a tab of this name, and the tap has to go to the one that is showing.
  tap((view.boxTab.visible ? view.boxTab : view.boxPlayer).getChildByName('tabSchedule'));
  await game.advance(500);
}

export default {
  'peak/start': async () => void (await openPeak(0, 5)),
  'peak/group': async () => void (await openPeak(0)),
  'peak/waiting': async () => void (await openPeak(0, 12, [])),
  'peak/rules': async () => {
    const { game, view } = await openPeak(0, 5);
    tap(view.btnTips);
    await game.advance(1000);
  },
  'peak/out': async () => void (await openPeak(1, 12, WEAK)),
  'peak/match': async () => void (await openPeak(2)),
  'peak/64': () => showBracket(1),
  'peak/32': () => showBracket(2),
  'peak/16': () => showBracket(3),
  'peak/8': () => showBracket(4),
  'peak/4': () => showBracket(5),
  'peak/2': () => showBracket(6),
  'peak/bet': async () => {
    const { game, view } = await openPeak(2);
    // The bet needs the id of a player in the current quiz, which comes from the server's answer.
    const { quiz_now } = game.ask('arena_quiz/get_quiz_info', {}) as ReplyOf<'arena_quiz/get_quiz_info'>;
    placeBet(quiz_now.left_player_info!.player_id, 1, [], () => {});
    await game.advance(1000);
    tap(view.boxTab.getChildByName('tabSchedule'));
    await game.advance(500);
  },
  'peak/finish': () => showBracket(6, 22.5),
} satisfies TourStops;
