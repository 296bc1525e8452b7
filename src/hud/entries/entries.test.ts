import { beforeAll, beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import type { Label, Node } from '#engine';
import { tap } from '#engine/input/testing';
import { debugMode } from '#log/debugMode';
import { newGiftEntry } from '#market/popout/newGift';
import { updatePopoutMarket } from '#market/popout/pages';
import { PlayerProxy } from '#player/PlayerProxy';
import { type Entry, entries } from '#scene/entries';
import { getChildEx } from '#scene/lookup';
import type { EntryName } from '#scene/view/entryNames';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { controlBar } from '../control/testing';
import { isEntryShown } from './visibility';

const open = () => {};
const me = () => PlayerProxy.getCurPlayerProxy();
const now = () => Math.floor(Now() / 1000);
const text = (box: Node, name: string) => getChildEx<Label>(box, name)!.text;

/** The state of the features that stand in for the real ones. */
const state = { taps: 0, shows: 0, count: 0, isPuzzleOn: true, hasDogGift: false };
const standIns: { [N in EntryName]?: Entry } = {
  order: { open: () => state.taps++, onShow: () => state.shows++, badge: () => state.count },
  puzzle: { open, isShown: () => state.isPuzzleOn },
  claw: { open, badge: ['rich'] },
  shop: { open },
  open_server: { open },
  dog_gift: { open, isShown: () => state.hasDogGift },
  new_gift: { ...newGiftEntry, open },
};

let game: TestGame;

beforeAll(async () => {
  // The first game installs the features, whose entries the stand-ins then replace.
  await testGame();
  // The wizard keeps its real entry, because the debug button's test depends on its rule.
  for (const name of Object.keys(entries) as EntryName[]) if (name !== 'wizard') delete entries[name];
  Object.assign(entries, standIns);
});

beforeEach(async () => {
  Object.assign(state, { taps: 0, shows: 0, count: 0, isPuzzleOn: true, hasDogGift: false });
  // A flag alone isn't enough: `bonus` is offered by the server but has no entry left, so it takes
  // no slot.
  const shown = ['order', 'puzzle', 'claw', 'bonus', 'open_server'];
  const view = Object.fromEntries(shown.map((name) => [name, { visible: 1 }]));
  game = await testGame({ star: 60, view }, { features: [{ badges: { rich: () => true } }] });
  game.advance(1000);
});

test('registered entries take the slots in order, and close up when the server or their rule hides one', () => {
  const { box_order, box_puzzle, box_fu, boxPresent } = controlBar();
  const tops = () => [boxPresent, box_order, box_puzzle, box_fu].map((box) => box.visible && box.top);
  expect(tops()).toEqual([false, 104, 208, 312]);
  state.isPuzzleOn = false;
  game.advance(1000);
  // Slots are 104 apart: with the puzzle gone, the last box moves up from 312 to 208.
  expect(tops()).toEqual([false, 104, false, 208]);
  me().views.updateViewData({ order: { visible: 0 }, claw: { visible: 1 } });
  expect(tops()).toEqual([false, false, false, 104]);
});

test('an entry opens once for a double tap, and shows a count or a server badge', () => {
  const { box_order, box_fu } = controlBar();
  const dots = () => [box_order, box_fu].map((box) => getChildEx(box, 'imgRed')!.visible);
  tap(box_order);
  tap(box_order);
  // The second tap falls within the 500 ms pause. onShow has run once, although the bar also
  // updates on its ticks.
  expect([state.taps, state.shows, dots()]).toEqual([1, 1, [false, true]]);
  state.count = 120;
  me().badges.setRedPointStatus('rich', 0);
  // The badge change redraws the whole bar, which also picks up the new count; 120 is capped at
  // 99.
  expect([dots(), text(box_order, 'count')]).toEqual([[true, false], '99']);
});

test('the shop gives way to a dog pack; a triggered gift comes last, and counts down to the nearest end', () => {
  const { boxMarket, boxNewGift, boxDogGift, box_open_server } = controlBar();
  const shown = () => {
    // Either the dog pack or the shop holds the slot at 104 in each state checked here, so the
    // entry below it must stay at 208.
    expect(box_open_server.top).toBe(208);
    return [boxDogGift, boxNewGift, boxMarket].map((box) => box.visible && box.top);
  };
  const closed = recordNotifications('HIDE_POPOUT_MARKET_VIEW');
  for (const [type, left] of [
    ['101', 20],
    ['105', 5],
  ] as const) {
    // The start is set so that an hour's run ends `left` seconds from now: the first gift began
    // 3580 seconds ago, the second 3595.
    updatePopoutMarket({ [type]: { type, start_date: now() - 3600 + left, gift_index: 0, buy_record: [] } });
  }
  notify('UPDATE_POPOUT_MARKET_ICON');
  expect([shown(), text(boxNewGift, 'time')]).toEqual([[false, 312, 104], '00:00:05']);

  state.hasDogGift = true;
  game.advance(1000);
  expect(shown()).toEqual([104, false, false]);
  state.hasDogGift = false;
  // This brings the total to ten seconds: the gift with 5 seconds left is over, but the one with
  // 20 still keeps the entry open.
  game.advance(9000);
  expect([shown(), closed.length]).toEqual([[false, 312, 104], 0]);
  // At 25 seconds both gifts have ended, so the entry goes and the pop-up is told once to close.
  game.advance(15_000);
  expect([shown(), closed.length]).toEqual([[false, false, 104], 1]);
});

test.each<[EntryName, star: number, flag: number | undefined, isShown: boolean]>([
  ['suite', 74, undefined, false],
  ['suite', 75, undefined, true],
  ['suite', 75, 0, false],
  ['suite', 0, 1, true],
  ['email', 75, undefined, false],
  ['rank', 75, undefined, false],
  ['chat', 0, undefined, true],
])('%s at %i stars with the flag %s is shown: %s', (name, star, visible, isShown) => {
  // An entry without isShown leaves the decision to the flag and the client's rules. The starting
  // view data has no flag for these names, so `undefined` means that the server is silent.
  entries[name] = { open };
  me().bag.updateStar(star);
  me().views.updateViewData(visible === undefined ? {} : { [name]: { visible } });
  expect(isEntryShown(name)).toBe(isShown);
});

test('the debug button needs a debug build outside a store review', () => {
  const shownWith = (IS_DEBUG: boolean, IS_TESTING: boolean) => {
    Object.assign(debugMode, { IS_DEBUG, IS_TESTING });
    notify('UPDATE_VIEW_DATA');
    return controlBar().btnQA.visible;
  };
  expect([shownWith(true, false), shownWith(true, true), shownWith(false, false)]).toEqual([
    true,
    false,
    false,
  ]);
});
