/*
 * Plays the activity against a test server, from taps on the page to the resulting state of the
 * player. `enter` builds a game with a known bag and stock, `press` taps and lets time pass, and
 * `closeAwards` collects and dismisses the rewards. Time moves through `game`, so a wait has to
 * cover the flight of 450 ms, the gathering of 350 ms and any delay put on the replies. Faults are
 * set through `misbehave`.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { type Handler, type Node, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import { addPoints } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { ActivityControlView } from '../framework/bar/ActivityControlView';
import { enterActivity } from '../framework/testing';
import { FreeMarblesView } from './FreeMarblesView';
import { MarbleCardView } from './MarbleCardView';
import { MarblesHandbookView } from './MarblesHandbookView';
import { UnlockedMarblesView } from './UnlockedMarblesView';

/**
 * Three of the first merge into the second, and three of the second into the third.
 */
const [FIRST, SECOND, THIRD] = [10_001, 10_002, 10_003];

let game: TestGame;
let awards: ReturnType<typeof intercept>;
// Removes the pages of a test, so that `findView` in the next one can't find them.
afterEach(() => stage.destroyChildren());

/** Opens the shop, which has the first marble in every slot. */
async function enter(
  bag: Record<string, number> = {},
  state: Partial<PlayerState> = {},
): Promise<MarblesHandbookView> {
  // What lies in the bag counts as seen before, so it isn't announced as new. A test can override
  // this, since `state` is spread last.
  const marble_handbook = [...new Set(Object.values(bag))];
  game = await testGame({ star: 160, coin: 10_000, marble_bag: bag, marble_handbook, ...state });
  // Queried before the stock is overwritten, so that the tests don't depend on what the query has
  // put there.
  game.ask('marbles_handbook/query_shop', {});
  for (const slot of [1, 2, 3, 4, 5]) game.player.marble_shop.stock[slot] = FIRST;
  awards = intercept('COMMON_GET_AWARD');
  enterActivity(game, 'marbles_handbook');
  return findView(MarblesHandbookView)!;
}

/**
 * The default wait is longer than the throttle of 500 ms, so one press doesn't swallow the next.
 */
const press = (node: Node, ms = 1000) => {
  tap(node);
  game.advance(ms);
};
const buyButton = (view: MarblesHandbookView, slot: number) => view.shop.slot(slot).getChildByName('btnBuy')!;

function closeAwards(): unknown[] {
  const seen: unknown[] = [];
  // Running the callback lets `Landing` go on to the next merge, whose award arrives within the
  // 2000 ms: 350 for gathering and 450 for the flight. The length is therefore tested anew after
  // each award.
  while (awards.length > 0) {
    const [, award] = awards.shift() as [
      string,
      { data: [{ type: number; amount: number }]; desc?: string; callback?: Handler },
    ];
    const [{ type, amount }] = award.data;
    seen.push(`${type} x${amount}${award.desc ? `: ${award.desc}` : ''}`);
    award.callback?.run();
    game.advance(2000);
  }
  return seen;
}

test('a third equal marble merges them, which may complete the next three', async () => {
  const view = await enter({ 0: FIRST, 1: SECOND, 2: FIRST, 4: SECOND });
  // Two taps in a row must buy one marble: the coins below fall by 1500 once. It makes three of
  // the first, whose merge makes three of the second.
  tap(buyButton(view, 1));
  press(buyButton(view, 1), 2500);
  expect(closeAwards()).toEqual([`${T.COIN} x800`, `${T.DOG_FOOD} x15`]);
  expect([game.player.marble_bag, game.player.coin]).toEqual([{ 0: THIRD }, 10_000 - 1500 + 800]);
  // Two children are the lock and the one marble that is left; the slot it was bought from is
  // empty.
  expect([view.bag.cell(0).children.length, view.shop.slot(1).visible]).toEqual([2, false]);
  expect(findView(MarbleCardView)!.marbleName.text).toBe('草莓扭蛋');
});

test('the goods appear once they have loaded, also if a response is lost', async () => {
  game = await testGame({ star: 160, coin: 10_000 });
  // The first reply about the shop is lost, so the goods stay hidden until a later one arrives.
  const fault = inTurn({ kind: 'loseReply' });
  game.server!.misbehave = (frame) => (frame.sub_cmd === 'query_shop' ? fault(frame) : undefined);
  enterActivity(game, 'marbles_handbook');
  const { boxShopItem } = findView(MarblesHandbookView)!;
  expect(boxShopItem.visible).toBe(false);
  game.until(() => boxShopItem.visible);
});

test('rewards of merges are shown even if the page closes meanwhile', async () => {
  const view = await enter({ 0: FIRST, 1: FIRST });
  // After 300 ms the flight of 450 ms can't have ended, so the page closes before the merge has
  // been shown.
  press(buyButton(view, 1), 300);
  notify('HIDE_LITTLE_ACTIVITY_VIEW', 'marbles_handbook');
  game.advance(1000);
  expect(closeAwards()).toEqual([`${T.COIN} x800`]);
});

test('a marble is sold for points, whose rewards and place in the ranking follow', async () => {
  const view = await enter({ 0: THIRD });
  // Another player with 1000 points stays ahead of the 15 that the sale brings, which makes the
  // place 2.
  addPoints(game.server!, game.as('bob').player, 'marbles', 1000);
  const place = () =>
    findView(ActivityControlView)!.btnRank.getChildByName('boxNum').getChildByName('num').text;
  press(view.bag.cell(0));
  // Closing the card must not sell the marble. The button below does.
  press(findView(MarbleCardView)!.btnClose);
  expect([findView(MarbleCardView), game.player.marble_bag]).toEqual([null, { 0: THIRD }]);
  press(view.bag.cell(0));
  press(findView(MarbleCardView)!.btnSure);
  expect([view.textScore.text, place(), game.player.marble_bag, closeAwards()]).toEqual([
    '15',
    '2',
    {},
    [`${T.COIN} x1500: 积分达到10！`],
  ]);
});

test('a refresh is free once a day, then takes a ticket or coins, and the tenth earns a marble of choice', async () => {
  const view = await enter({}, { bag: { [T.MARBLE_REFRESH]: 1 } });
  press(view.btnRefreshShop);
  expect([game.player.coin, view.marbleScore.text]).toEqual([10_000, '1/10']);
  // The first refresh was free. Of these nine, one takes the ticket and eight take coins, 10,000 -
  // 7600 = 2400 together.
  for (let i = 0; i < 9; i++) press(view.btnRefreshShop);
  expect([game.player.coin, view.coinNum.text, view.marbleScore.text]).toEqual([7600, '7,600', '10/10']);
  expect(PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.MARBLE_REFRESH)).toBe(0);
  press(view.boxFreeDonut);
  // Leaving without a choice keeps the free marble, so the popup opens again at the next press.
  // Taking one sets the count back to 0.
  press(findView(FreeMarblesView)!.btnClose);
  press(view.boxFreeDonut);
  const choice = findView(FreeMarblesView)!;
  press(choice.listFreeMarble.getCell(0)!);
  press(choice.btnSelect, 2000);
  expect([game.player.marble_bag, view.marbleScore.text]).toEqual([{ 0: SECOND }, '0/10']);
});

test('a new marble that brings a new donut to the shop is shown before it', async () => {
  // The second marble is missing here, so the merge of three of the first brings one that is new.
  const marble_handbook = [FIRST, THIRD, 10_004, 10_006, 10_007, 10_011];
  const view = await enter({ 0: FIRST, 1: FIRST }, { marble_handbook });
  press(buyButton(view, 1), 2500);
  closeAwards();
  expect(findView(UnlockedMarblesView)).toBeNull();
  press(findView(MarbleCardView)!.btnSure);
  expect(findView(UnlockedMarblesView)!.unlockShopList.array).toEqual([10_021]);
  press(findView(UnlockedMarblesView)!.btnClose);
  expect(findView(UnlockedMarblesView)).toBeNull();
});

test('one marble is bought at a time', async () => {
  const view = await enter({ 0: FIRST });
  // No time passes between the taps, so the first purchase is still pending at the others. One
  // marble joins the bag, and the coins fall to 8500.
  for (const slot of [1, 2, 3]) tap(buyButton(view, slot));
  game.advance(2500);
  expect([game.player.marble_bag, game.player.coin]).toEqual([{ 0: FIRST, 1: FIRST }, 8500]);
  press(buyButton(view, 2), 2500);
  expect(closeAwards()).toEqual([`${T.COIN} x800`]);
});

test('on a slow connection a marble is sold once, and none while a purchase may merge it', async () => {
  const view = await enter({ 0: THIRD, 1: FIRST, 2: FIRST });
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 1500 });
  press(view.bag.cell(0), 700);
  press(findView(MarbleCardView)!.btnSure, 700);
  // The first sale is still waiting for its reply, which takes 1500 ms, so this press must not
  // send another.
  press(findView(MarbleCardView)!.btnSure, 3000);
  expect([findView(MarbleCardView), game.player.marble_bag]).toEqual([null, { 1: FIRST, 2: FIRST }]);
  press(buyButton(view, 1), 300);
  // The purchase is pending and will merge the marble of this cell, so the tap must not open a
  // card that could sell it.
  press(view.bag.cell(1), 700);
  expect(findView(MarbleCardView)).toBeNull();
});

test('a marble that has been sold doesn’t come back with a reply from before', async () => {
  const view = await enter({ 0: THIRD });
  // The reply about the bag is on its way for 1900 ms while the marble is sold. It still tells of
  // the old bag and must not bring the marble back; the one child left is the lock.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'marbles_bag' ? { kind: 'delayReply', ms: 1900 } : undefined;
  notify('RESYNC_PLAYER');
  press(view.bag.cell(0), 700);
  press(findView(MarbleCardView)!.btnSure, 5000);
  expect([game.player.marble_bag, view.bag.cell(0).children.length]).toEqual([{}, 1]);
});

test('no marble can be bought until the free one has landed', async () => {
  const view = await enter({ 0: FIRST, 1: FIRST, 2: SECOND, 3: SECOND });
  game.player.marble_shop.counted = 10;
  notify('RESYNC_PLAYER');
  game.advance(500);
  press(view.boxFreeDonut);
  const choice = findView(FreeMarblesView)!;
  press(choice.listFreeMarble.getCell(0)!);
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 1500 });
  press(choice.btnSelect, 50);
  press(choice.btnClose, 400);
  // The popup still waits for its reply and covers the shop, so the tap can't get to the button.
  expect(() => tap(buyButton(view, 1))).toThrow('reaches');
  game.until(() => findView(FreeMarblesView) === null);
  // The free marble is landing now, so this press buys nothing: the one award belongs to the merge
  // of the second marbles. The same press counts once the card is closed, and then the first
  // marbles merge.
  press(buyButton(view, 1), 3000);
  expect(closeAwards()).toEqual([`${T.DOG_FOOD} x15`]);
  press(findView(MarbleCardView)!.btnSure);
  press(buyButton(view, 1), 5000);
  expect(closeAwards()).toEqual([`${T.COIN} x800`]);
});

test('a marble whose reply is lost is in the bag all the same', async () => {
  const view = await enter();
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'buy_marble' ? { kind: 'loseReply' } : undefined);
  // The server carries out the purchase but its replies are lost for 40 seconds. Once replies come
  // through again, the page has to agree with the server: 1500 coins less and a marble beside the
  // lock.
  press(buyButton(view, 1), 40_000);
  game.server!.misbehave = () => undefined;
  game.advance(5000);
  expect([view.coinNum.text, view.bag.cell(0).children.length]).toEqual(['8,500', 2]);
});

test('the shop sells nothing that the player has not seen', async () => {
  const view = await enter();
  // Ends the time of the stock on the server while the page still shows it. The first press must
  // therefore buy nothing, and the second buys from the new stock.
  game.player.marble_shop.until = 0;
  press(buyButton(view, 1));
  expect([game.player.marble_bag, game.player.coin]).toEqual([{}, 10_000]);
  press(buyButton(view, 1), 2500);
  // The new stock isn't set by the test, so it checks which cell is filled and not with what.
  expect(Object.keys(game.player.marble_bag)).toEqual(['0']);
});

test('without coins or space nothing is sold', async () => {
  const view = await enter({}, { coin: 10 });
  press(buyButton(view, 2));
  expect([game.player.marble_bag, game.player.coin]).toEqual([{}, 10]);
  stage.destroyChildren();
  // Thirteen marbles leave no room in this bag, and the purchase must not take coins.
  const full = Object.fromEntries(Array.from({ length: 13 }, (_, i) => [i, 10_005]));
  press(buyButton(await enter(full), 2));
  expect(game.player.coin).toBe(10_000);
});
