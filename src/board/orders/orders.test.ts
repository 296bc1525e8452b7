/*
 * Plays the fruit order through its page and a test game: delivery, rewards, expiry, badges and
 * help with missing fruit. `start` gives the same amount of all six fruits and no coins, and
 * `open` goes through the control bar as a player would. As in the game, an order lasts eight
 * hours, so tests that need an expiry skip past that.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { otherPlayers } from '#hud/otherPlayers';
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { helpWithOrder } from '#server/board/orders/index';
import { HOUR } from '#server/time/days';
import { badgedOn } from '#testing/entryOn';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { clearWheel, isBoardReady } from '../testing';
import { turntableData } from '../turn/TurntableData';
import { getFruitConfig } from './fruits';
import { OrderMgr, syncFruit } from './OrderMgr';
import { OrderView } from './OrderView';

const FRUITS = [41001, 41002, 41003, 41004, 41005, 41006];

let game: TestGame;
afterEach(() => stage.destroyChildren());

async function start(fruit: number, star = 60): Promise<void> {
  game = await testGame({ star, coin: 0, bag: Object.fromEntries(FRUITS.map((type) => [type, fruit])) });
  game.advance(1000);
}

function open(): OrderView {
  tap(controlBar().box_order);
  game.advance(600);
  return findView(OrderView)!;
}

test('delivering all fruit pays each sub-order once, then the whole order', async () => {
  await start(20);
  const view = open();
  const needs = game.player.fruit_order.sub_orders.map(({ need_cnt }) => need_cnt);
  // The delay keeps the first request under way while the second tap arrives. That tap must not
  // deliver or pay again.
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 100 });
  for (const { button } of view.slots) {
    tap(button);
    tap(button);
    game.advance(200);
  }
  game.advance(3000);
  // A delivered fruit pays 60 coins and the whole order 6,000. Needs that add up to 30 would give
  // 1,800 + 6,000 = 7,800.
  const coins = needs.reduce((sum, need) => sum + need * 60, 6000);
  expect([view.labTotal.text, view.rewardGold.text, view.slots[0]!.button.visible]).toEqual([
    '6/6',
    '6,000',
    false,
  ]);
  expect([game.player.coin, PlayerProxy.getCurPlayerProxy().bag.coin]).toEqual([coins, coins]);
  // Both sides are sorted because the sub-orders need not follow the order of FRUITS.
  expect(FRUITS.map((type) => 20 - game.player.bag[type]!).sort()).toEqual(needs.sort());
  tap(view.btnCollect);
  game.advance(1000);
  expect([view.complete_msg.visible, view.time_str.text]).toEqual([true, expect.stringMatching(/^0[78]:/)]);
  expect(game.ask('order/submit_sub_order', { order_index: 1 })).toHaveProperty('reason');
});

test('fruit delivered as the page closes still shows its reward', async () => {
  await start(20);
  const view = open();
  const awards = intercept('COMMON_GET_AWARD');
  tap(view.slots[0]!.button);
  view.closeView();
  game.advance(1000);
  // The player started without coins, so the balance equals the one reward.
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ amount: game.player.coin }] }]]);
});

test('the whole order’s reward shows even if the page closes right after the last fruit', async () => {
  await start(20);
  const view = open();
  const awards = intercept('COMMON_GET_AWARD');
  for (const { button } of view.slots) {
    tap(button);
    game.advance(200);
  }
  view.closeView();
  game.advance(1000);
  // Exactly one award is expected, with the coins and a second item of the whole order. The
  // sub-orders' own coins must not add another.
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ amount: 6000 }, {}] }]]);
});

test('a wheel’s fruit counts once it is finished, so that the badge promises only what can be delivered', async () => {
  await start(0);
  const orders = OrderMgr.getInstance();
  const { itemType, needCount } = orders.orderData!.subOrder[0]!;
  // One fruit short, so that the wheel's fruit decides whether the order can be submitted.
  game.player.bag[getFruitConfig()[itemType]!.iItem] = needCount - 1;
  syncFruit();
  game.until(isBoardReady);
  // The server and the client get the same list, in which each crown has the fruit that is needed,
  // so clearing the wheel is sure to yield it.
  game.player.box!.itemtype_list = turntableData().crowntype_list = turntableData().crownList.map(
    () => itemType,
  );
  clearWheel();
  // The wheel is cleared but not finished yet, so its fruit must not count.
  expect(orders.hasOrderToSubmit()).toBe(false);
  game.advance(3000);
  expect(orders.hasOrderToSubmit()).toBe(true);
});

test('a failed order is reported once, even if a background query learned of it first', async () => {
  await start(0);
  // Nine hours is past the expiry, so the quiet query below is the first to learn that the order
  // failed.
  game.skip(9 * HOUR);
  OrderMgr.getInstance().queryOrderInfo(false);
  game.advance(500);
  const view = open();
  tap(view.btnFailOk);
  game.advance(500);
  tap(view.back);
  game.advance(500);
  // The failure was confirmed on the first visit, so the second must not show it again.
  expect(open().box_order_fail.visible).toBe(false);
});

test('the open page moves on to the next order at the expiry', async () => {
  await start(0);
  const view = open();
  game.skip(8 * HOUR + 10_000);
  game.advance(2000);
  // The first order was never delivered, so order 2 appears together with the notice of the
  // failure.
  expect([OrderMgr.getInstance().orderData!.orderId, view.box_order_fail.visible]).toEqual([2, true]);
});

test('who stays on the board past the expiry is called to the next order', async () => {
  await start(40);
  const view = open();
  // Completing the order clears the badge. The fruit left over from 40 gives the next order
  // something to deliver, which brings the badge back.
  for (const { button } of view.slots) {
    tap(button);
    game.advance(200);
  }
  view.closeView();
  game.advance(1000);
  const isCalled = () => badgedOn(controlBar(), 'order') !== undefined;
  expect(isCalled()).toBe(false);
  game.skip(8 * HOUR + 10_000);
  game.advance(2000);
  expect(isCalled()).toBe(true);
});

test('a short sub-order gets fruit for an ad while there is no friend to ask, and once from each friend', async () => {
  await start(0);
  // Reports the ad as watched at once, so the reward needs no real ad.
  sdkPlatform()!.watchAD = (_pos, watched) => watched?.();
  const { button } = open().slots[2]!;
  expect(button.getChildByName('imgShareAd__' as string)).not.toBeNull();
  const awards = intercept('COMMON_GET_AWARD');
  tap(button);
  game.advance(500);
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ amount: expect.any(Number) }] }]]);
  // Once the day's ads are used up, none plays.
  game.player.ad_views.counts[AD_POS.FRUIT_HELP_AD] = 10;
  // An ad that plays from here on fails the test.
  sdkPlatform()!.watchAD = () => expect.unreachable();
  tap(button);
  game.advance(500);
  expect(awards).toHaveLength(1);
  const help = (id: string, order: number) =>
    helpWithOrder({ server: game.server!, player: game.player }, id, order, 3)?.[0]?.amount;
  // The current order is 1, so help for order 2 brings nothing. Bob's first help brings 2 fruit
  // and his second none, while Eve still has her own.
  expect([help('bob', 2), help('bob', 1), help('bob', 1), help('eve', 1)]).toEqual([
    undefined,
    2,
    undefined,
    2,
  ]);
  game.as('bob');
  // Now there is somebody to ask, so the same button shares a link instead of offering an ad.
  otherPlayers.follow('bob', '', button);
  game.advance(500);
  const links = vi.spyOn(sdkPlatform()!, 'do_channel_share').mockReturnValue();
  tap(button);
  expect(links).toHaveBeenCalledOnce();
});
