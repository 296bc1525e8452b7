/*
 * Plays the puzzle through its real page against a test game with its own server state and a clock
 * that moves only by advance or skip. The tests compare what the page shows, what PuzzleMgr holds
 * and what the server has stored.
 */
import { afterEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { type Handler, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { findView } from '#scene/view/openView';
import { WEEK } from '#server/time/days';
import { intercept, recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { PuzzleGameView } from './PuzzleGameView';
import { PuzzleMgr } from './PuzzleMgr';
import { FRAGMENTS } from './wire';

let game: TestGame;
afterEach(() => stage.destroyChildren());

/**
 * Puts two copies of each owned type in the bag, so one is left after placing. The completed count
 * is set before the request, so that the response already carries it.
 */
async function open(owned: readonly number[], completed = 0): Promise<PuzzleGameView> {
  game = await testGame({ star: 60, coin: 0, bag: Object.fromEntries(owned.map((type) => [type, 2])) });
  game.player.puzzle.completed = completed;
  notify('GET_PUZZLE_INFO');
  game.advance(1000);
  tap(controlBar().box_puzzle);
  game.advance(600);
  return findView(PuzzleGameView)!;
}

const placed = (view: PuzzleGameView) => FRAGMENTS.filter((type) => view.placeOf(type).visible);

test('a fragment shows in its place when it lands, once; a missing one can be asked for', async () => {
  const view = await open([61002]);
  const sent = recordNotifications('SHOW_TIPS', 'ASK_CHATS_FOR_ITEM');
  expect([PuzzleMgr.getInstance().isPuzzleRed(), view.labelTimeText.text]).toEqual([true, '6天']);
  tap(view.cellOf(61002));
  tap(view.btn_use);
  game.advance(300);
  // The piece is still in flight, so its place has to look empty.
  expect(placed(view)).toEqual([]);
  game.advance(1000);
  expect([placed(view), game.player.coin, view.btnApplyAll.gray]).toEqual([[61002], 500, true]);
  expect([PuzzleMgr.getInstance().countOf(61002), game.player.bag[61002]]).toEqual([1, 1]);
  // One copy is left, so the bubble still offers its use, but the place is taken: a tip appears
  // and nothing more is spent.
  tap(view.cellOf(61002));
  tap(view.btn_use);
  tap(view.emptyBox);
  tap(view.cellOf(61001));
  tap(view.btn_require);
  expect(sent).toMatchObject([
    ['SHOW_TIPS', { key: 'frag done' }],
    ['ASK_CHATS_FOR_ITEM', { kind: 'puzzle_fragment', item_id: 61001 }],
  ]);
});

// The number is how long the page lives after the tap. With replies delayed by 100 ms, 500 closes
// it after the reply and 0 before it.
test.each([
  ['stays open', 10_000],
  ['closes during the flights', 500],
  ['closes before the response', 0],
])('a finished image is rewarded once and followed by the next, if the page %s', async (_, ms) => {
  const view = await open(FRAGMENTS);
  const puzzle = PuzzleMgr.getInstance();
  const first = puzzle.puzzle_data!.puzzle_id;
  const awards = intercept('COMMON_GET_AWARD');
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 100 });
  tap(view.btnApplyAll);
  game.advance(ms);
  view.destroy();
  game.advance(500);
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ amount: 20_000 }, { amount: 10 }] }]]);
  // The award notification is intercepted, so the test runs its callback by hand to request the
  // next image.
  (awards[0]![1] as { callback: Handler }).callback.run();
  game.advance(500);
  // Nine pieces at 500 coins plus the completion reward of 20,000 make 24,500.
  expect([puzzle.puzzle_data, game.player.coin]).toMatchObject([
    { puzzle_state: [], get_reward_cnt: 1 },
    24_500,
  ]);
  expect(puzzle.puzzle_data!.puzzle_id).not.toBe(first);
});

test('beyond the week’s rewards a finished image only leads to the next, and a new week starts over', async () => {
  const view = await open(FRAGMENTS, 3);
  tap(view.btnApplyAll);
  game.advance(500);
  expect([view.giftnumber.text, game.player.puzzle.finished]).toEqual(['3/3', []]);
  notify('USE_PUZZLE_FRAG', FRAGMENTS);
  game.advance(6000);
  // 4500 is nine pieces at 500 without a completion reward, although all nine were sent twice.
  expect([placed(view), game.player.coin]).toEqual([[], 4500]);
  // Asks the server directly, so that the new week has a placed fragment to clear.
  game.ask('puzzle/use_frags', { frags: [61001] });
  // Each response replaces the data object, so this one keeps the old end time for the comparison
  // below.
  const last = PuzzleMgr.getInstance().puzzle_data!;
  game.skip(WEEK);
  game.advance(3000);
  expect(PuzzleMgr.getInstance().puzzle_data).toMatchObject({ puzzle_state: [], get_reward_cnt: 0 });
  expect([PuzzleMgr.getInstance().puzzle_data!.end_time > last.end_time, view.giftnumber.text]).toEqual([
    true,
    '0/3',
  ]);
});

// The second request repeats a type that the bag holds twice, so having enough copies doesn't make
// a repeat valid.
test('the server places nothing if one fragment is missing or repeated', async () => {
  await open([61001]);
  for (const frags of [
    [61001, 61002],
    [61001, 61001],
  ])
    expect(game.ask('puzzle/use_frags', { frags })).toHaveProperty('reason');
  expect([game.player.puzzle.finished, game.player.bag[61001]]).toEqual([[], 2]);
});
