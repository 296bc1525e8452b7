/*
 * Plays the first-charge and monthly gifts through in a test game with its own server. Taps or
 * notifications open a page, an order is created from it or directly, payOrder settles it, and the
 * checks read the player, the page and the server's replies. Each test that needs a game builds a
 * fresh one and moves its time with advance and skip, so the order of those calls decides whether
 * a reply, a payment or a month's end comes first.
 */
import { expect, test, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { Wardrobe } from '#dogs/clothes/Wardrobe';
import { tap } from '#engine/input/testing';
import { homeControl } from '#home/controlBar/homeControl';
import { homeParts } from '#home/homeParts';
import { isBadgeOn } from '#hud/badges/bindBadge';
import { isEntryShown } from '#hud/entries/visibility';
import { findView } from '#scene/view/openView';
import { DAY, monthOf, startOfMonth } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { allowPayments, payOrder } from '#testing/payments';
import { testCustomer } from '#testing/testCustomer';
import { enterHome } from '#testing/testHome';
import { testYard, yardHub } from '#testing/testYard';
import { createOrder } from '../orders/cash';
import { FirstChargeView } from './FirstChargeView';
import { MonthlyGiftView } from './MonthlyGiftView';
import { monthlyGiftEntry } from './TieredGiftCommand';
import { monthlyPrizes } from './wire';

/**
 * Both pages name their tier boxes alike, so tier 3 is boxDiamond03 on either.
 */
const buyButton = (view: FirstChargeView | MonthlyGiftView, tier: 1 | 3) =>
  view.boxDiamond.getChildByName(`boxDiamond0${tier}`).getChildByName('btnBuy');

test('each day of the first-charge gift brings a dog once; a small tier asks first; the last day ends the offer', async () => {
  const game = await testYard(undefined, { star: 60 });
  allowPayments(game);
  intercept('COMMON_GET_AWARD');
  game.advance(3000);
  tap(yardHub().boxFirstCharge);
  const view = game.opened(FirstChargeView);
  const dogs = game.player.dogs.length;
  tap(view.boxTabs.getChildByName('day2'));
  // Day 2 is still closed, so the tap leaves the first tab selected.
  expect(view.panel.curTab).toBe(0);
  tap(buyButton(view, 1));
  // Declining the question's suggestion goes on with the small tier: the payment below brings 180
  // diamonds, which is 60 at the first charge's factor of 3.
  tap(view.btnNo);
  payOrder(game);
  expect([game.player.diamond_cnt, game.player.dogs.length - dogs, view.tips.visible]).toEqual([
    180,
    1,
    false,
  ]);
  // Day 1 is bought by now, so asking to order it again gets a reason instead of a go-ahead.
  expect(game.ask('first_charge/try_pay', { iday: 1, goods_id: 12103 })).toHaveProperty('reason');
  for (const day of ['day2', 'day3'] as const) {
    tap(view.boxTabs.getChildByName(day));
    tap(buyButton(view, 3));
    payOrder(game);
  }
  // The two later days add 900 diamonds each to the 180. With the last one paid, the page is gone
  // and so is its entry.
  expect([game.player.diamond_cnt, view.destroyed, isEntryShown('first_charge')]).toEqual([
    1980,
    true,
    false,
  ]);
});

test('a gift with a dog asks for its room before the payment', async () => {
  // Four dogs live in the yard from the start, so the gift's dog raises the question of room.
  const kind = { type: '1003', evaluate: 3 };
  const game = await testYard([kind, kind, kind, kind], { star: 60 });
  allowPayments(game);
  intercept('COMMON_GET_AWARD');
  notify('QUERY_FIRST_CHARGE_INFO');
  const view = game.opened(FirstChargeView);
  const orders = () => Object.keys(game.server!.state.world.orders).length;
  const questions = intercept('SHOW_MSG');
  tap(buyButton(view, 3));
  game.advance(500);
  // The second element of an intercepted notification is its argument. The empty default lets a
  // missing question fail in the next check, with a readable count, rather than here.
  const [[, question] = []] = questions as [string, { onConfirm: { run(): void } }][];
  // The order must wait for the answer: one question so far, and nothing on the server.
  expect([questions.length, orders()]).toEqual([1, 0]);
  question!.onConfirm.run();
  game.advance(500);
  expect(orders()).toBe(1);
});

test('the monthly rounds are bought in order, and start over with the month', async () => {
  const game = await testCustomer();
  intercept('COMMON_GET_AWARD');
  game.skip(10 * DAY);
  // The entry checks would open the task list over the page.
  const checks = vi.spyOn(homeParts, 'runEntryChecks').mockImplementation(() => {});
  enterHome(game);
  checks.mockRestore();
  tap(homeControl()!.view.btnMonthlyGift);
  const view = game.opened(MonthlyGiftView);
  // Gives 0 for a closed round, -1 for one that is open but unbought, and otherwise the price
  // paid.
  const states = () => view.panel.days.map(({ init, state }) => init && state);
  for (const round of ['day2', 'day1'] as const) {
    tap(view.boxTabs.getChildByName(round));
    tap(buyButton(view, 3));
    game.advance(300);
  }
  payOrder(game);
  // Round one was bought at 68, which opened round two and left round three closed. The 1700
  // diamonds are 680 at the monthly factor of 2.5.
  expect([states(), game.player.diamond_cnt]).toEqual([[68, -1, 0], 1700]);
  // With the ten days skipped above, this passes the end of the month while the page stays open.
  game.skip(20 * DAY);
  expect(game.ask('monthly_gift/info', {})).toMatchObject({
    month: 2,
    month_data: [{ state: -1 }, { init: 0 }, {}],
  });
  // The same page must catch up by itself, without being opened again.
  game.advance(8000);
  const nextMonth = startOfMonth(monthOf(game.server!.time.now()) + 1);
  // Server time is in milliseconds, the entry's countdown in seconds.
  expect([states(), monthlyGiftEntry.countdown?.()]).toEqual([[-1, 0, 0], nextMonth / 1000]);
});

test('a round that is paid after its month has ended leaves the new month’s alone', async () => {
  const game = await testCustomer();
  intercept('COMMON_GET_AWARD');
  const now = game.server!.time.now();
  // Stops ten seconds before the month ends. The order is made there, and the next skip carries it
  // into the new month before it is paid.
  game.skip(startOfMonth(monthOf(now) + 1) - now - 10_000);
  createOrder('12201', 1, { monthly_gift_round: 1 });
  game.advance(500);
  game.skip(10_000);
  payOrder(game);
  // The diamonds still arrive, but the new month's first round stays at -1, unbought.
  expect(game.player.diamond_cnt).toBeGreaterThan(0);
  expect(game.ask('monthly_gift/info', {})).toMatchObject({ month_data: [{ state: -1 }, {}, {}] });
});

test('the second round brings the month’s clothes', async () => {
  const game = await testCustomer();
  intercept('COMMON_GET_AWARD');
  // Round two opens only through round one, so both are bought, and just one piece of clothing may
  // result.
  for (const monthly_gift_round of [1, 2]) {
    createOrder('12201', 1, { monthly_gift_round });
    payOrder(game);
  }
  expect(Wardrobe.getInstance().getWardrobeInfo()?.clothes).toHaveLength(1);
});

test('a tap on a round that is not open yet does not use up its badge', async () => {
  const game = await testCustomer();
  const type = 'monthly_gift_two';
  // Sent while round two is still closed, so it must not count as having seen the badge that is
  // checked ten days later.
  game.ask('red_point/cancel_red_point', { type });
  game.skip(10 * DAY);
  notify('CHECK_COMMON_RED_POINT', type);
  game.advance(1000);
  expect(isBadgeOn(type)).toBe(true);
});

test('the server takes one order per open round', async () => {
  const game = await testCustomer();
  // Round 2 is not open and 'x' is no round, so both are refused. The third order is taken, and
  // the fourth fails because round 1 already has an order.
  for (const [goods, monthly_gift_round] of [
    ['12201', 2],
    ['12201', 'x'],
    ['12202', 1],
    ['12203', 1],
  ] as const) {
    createOrder(goods, 1, { monthly_gift_round });
    game.advance(500);
  }
  expect(Object.values(game.server!.state.world.orders).map(({ id }) => id)).toEqual([12202]);
});

test('the month’s dog follows the offer’s number, or else the date', () => {
  // Counter 1 gives index 0, and counter 5 gives 4 % 3 = 1. Without a counter, 2021 * 12 + 2 =
  // 24254, and 24254 % 3 = 2 picks the last dog.
  const args = { MONTHLY_GIFT_DOG_KIND: [1003, 1005, 1008], MONTHLY_GIFT_CLOTHES_KIND: [] };
  const kinds = [1, 5, undefined].map(
    (monthly_gift_counter) => monthlyPrizes(args, { year: 2021, month: 2, monthly_gift_counter }).kind,
  );
  expect(kinds).toEqual(['1003', '1005', '1008']);
});

test('an offer that loads too slowly doesn’t open in the next scene', async () => {
  const game = await testYard(undefined, { star: 60 });
  // Holds the info reply back for a second, so that the home is entered first. The two seconds
  // advanced below outlast the delay.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'info' ? { kind: 'delayReply', ms: 1000 } : undefined;
  notify('QUERY_MONTHLY_GIFT_INFO');
  enterHome(game);
  game.advance(2000);
  expect(findView(MonthlyGiftView)).toBeNull();
});
