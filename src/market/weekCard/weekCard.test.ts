/*
 * Plays the week card through purchase, daily claims and presents, with a test server behind the
 * client and a clock that the tests move by hand. `game.player` is the server's record of the
 * player; `game.ask` and `bob.request` go to the server without any view, which sets up presents
 * and tests its refusals. A purchase for money needs `payOrder` after the order, one for diamonds
 * does not. Replies and animations take time on that clock, so the waits between taps are part of
 * each scenario.
 */
import { expect, test, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { CARD_DAYS_FULL, GIFT_SENT } from '#config/TextId';
import { getTextById } from '#config/texts';
import type { Handler } from '#engine';
import { tap } from '#engine/input/testing';
import { StarBuffView } from '#hud/starBonus/StarBuffView';
import { PlayerProxy } from '#player/PlayerProxy';
import { closeView, findView, openView } from '#scene/view/openView';
import { DAY } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { payOrder } from '#testing/payments';
import { tapPrice, tapShopButton, testCustomer } from '#testing/testCustomer';
import { enterHome } from '#testing/testHome';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { MarketView } from '../shop/MarketView';
import { checkDayRewards, checkPresents } from './claims';
import { WeekDayRewardView } from './WeekDayRewardView';
import { WeekGetPresentView } from './WeekGetPresentView';
import { buyWeekCard } from './weekCards';

/** Replaces the reward pop-up. The returned function closes it. */
function holdAwards(): () => void {
  // `splice(0)` empties the list before the first callback runs, so no callback runs twice, and an
  // award raised by a callback waits for the next close.
  const awards = intercept('COMMON_GET_AWARD');
  return () => {
    for (const [, body] of awards.splice(0)) (body as { callback?: Handler }).callback?.run();
  };
}

test('a dog card pays at once, and then once on each of seven days', async () => {
  const game = await testCustomer();
  const closeAward = holdAwards();
  tapShopButton(game);
  const shop = game.opened(MarketView);
  tap(shop.btnWeekCard);
  tap(shop.boxWeekCard.getChildByName('btnRight'));
  tapPrice(shop.boxWeekCard.getChildByName('boxButtons').getChildByName('boxPrice'));
  // The immediate 900 arrives with the payment. Closing its award then lets the shop go on to show
  // the days left.
  payOrder(game);
  closeAward();
  game.advance(500);
  const days = shop.boxWeekCard.getChildByName('boxMain').getChildByName('boxTime').getChildByName('label');
  expect([days.text, game.player.dogfood_cnt]).toEqual(['还剩7天', 900]);
  tap(shop.btnClose);

  const end = vi.fn();
  checkDayRewards(end);
  const daily = game.opened(WeekDayRewardView);
  tap(daily.btnDone);
  game.advance(500);
  tap(daily.btnClose);
  game.advance(3000);
  // 900 at once and 400 for the first day make 1300.
  expect([end.mock.calls.length, game.player.dogfood_cnt]).toEqual([1, 1300]);
  // Nine claims on nine days, of which six pay: the first falls on the day already claimed above,
  // the last two come after the card has ended. 1300 + 6 × 400 = 3700.
  for (let day = 0; day < 9; day++) {
    game.ask('week_card/get_week_card_reward', { index: 0, sub_type: 'dog' });
    game.skip(DAY);
  }
  expect(game.player.dogfood_cnt).toBe(3700);
});

test('a card bought for diamonds in the home pays its first day as soon as its first sum has been shown', async () => {
  const game = await testCustomer({ diamond_cnt: 5000 });
  enterHome(game);
  game.advance(2000);
  // Noted before the purchase, so that the difference at the end holds both sums.
  const { coin } = game.player;
  buyWeekCard('cat');
  const award = game.opened(CommonGetAwardView);
  // The daily page must wait while the first award is open; closing that award brings it up.
  expect(findView(WeekDayRewardView)).toBeNull();
  tap(award.btnShowoff);
  tap(game.opened(WeekDayRewardView).btnDone);
  game.advance(500);
  // Read from the server's table, so a change of the amounts there does not break the test.
  const { IMMEDIATE_REWARD_COIN, DAY_REWARD_COIN } = game.server!.table('week_card/args');
  expect(game.player.coin - coin).toBe(IMMEDIATE_REWARD_COIN + DAY_REWARD_COIN);
});

test('a reward of the day shows even if its page closes before the reply', async () => {
  const game = await testCustomer();
  const awards = intercept('COMMON_GET_AWARD');
  buyWeekCard('dog');
  payOrder(game);
  game.advance(500);
  // Drops the award of the purchase itself, so that the list below holds the daily one alone.
  awards.length = 0;
  checkDayRewards(() => {});
  const page = game.opened(WeekDayRewardView);
  // No time passes between the two taps, so the page closes with the claim still on its way.
  tap(page.btnDone);
  tap(page.btnClose);
  game.advance(1000);
  expect(awards.map(([, body]) => body)).toEqual([{ data: [{ type: T.DOG_FOOD, amount: 400 }] }]);
  // The client's bag must agree with the server's count, which shows that the late reply was also
  // booked.
  expect(PlayerProxy.getCurPlayerProxy().bag.dogFood).toBe(game.player.dogfood_cnt);
});

test('a card for a friend reaches only them, and no more than they may have', async () => {
  const game = await testCustomer();
  const bob = game.as('bob');
  const told = intercept('SHOW_TIPS', 'SHIP_REWARD_GET_END');
  for (const _ of [1, 2, 3, 4]) {
    buyWeekCard('cat', 'bob');
    payOrder(game);
  }
  // The fifth card is turned down before an order exists, so there is nothing to pay.
  buyWeekCard('cat', 'bob');
  game.advance(500);
  // Both notifications share one list, so this also rules out any `SHIP_REWARD_GET_END` for the
  // giver.
  expect(told.map(([name, body]) => [name, (body as { text: string }).text])).toEqual([
    ...Array(4).fill(['SHOW_TIPS', getTextById(GIFT_SENT)]),
    ['SHOW_TIPS', getTextById(CARD_DAYS_FULL)],
  ]);
  expect(game.player.week_cards.cat.end_day).toBe(0);
  const claim = { present_id: 1 };
  // The giver is refused, the receiver is paid, and a second claim of the same present is refused.
  expect([
    game.ask('present/get_present', claim),
    bob.request('present/get_present', claim),
    bob.request('present/get_present', claim),
  ]).toMatchObject([
    { reason: expect.any(String) },
    { reward_list: [{ amount: 120_000 }] },
    { reason: expect.any(String) },
  ]);
});

test('presents show in turn, the first with its daily reward; closing one ends the step', async () => {
  const game = await testCustomer();
  const bob = game.as('bob', { diamond_cnt: 2000 });
  // A cat card, a dog card and another cat card, by their diamond goods ids in `CARD_GOODS`.
  for (const charge_id of [100022, 100023, 100022])
    bob.request('market/buy_item_for_send', { charge_id, player_id: game.userId });
  const [closeAward, end] = [holdAwards(), vi.fn()];
  // The first wait lets the reply raise the award, which `closeAward` then ends; the second gives
  // the next page time to open.
  const accept = () => {
    tap(game.opened(WeekGetPresentView).btnDone);
    game.advance(500);
    closeAward();
    game.advance(500);
  };
  checkPresents(end);
  accept();
  tap(game.opened(WeekDayRewardView).btnClose);
  accept();
  // After the second present no daily page comes up, and the step is still running because a third
  // present waits.
  expect([findView(WeekDayRewardView), end.mock.calls.length]).toEqual([null, 0]);
  tap(game.opened(WeekGetPresentView).btnClose);
  game.advance(500);
  // Closing the page without accepting leaves the third present on the server for later.
  expect([end.mock.calls.length, game.player.presents.length]).toEqual([1, 1]);
});

test('a present follows the one before without a pause in which the player turns to the scene', async () => {
  const game = await testCustomer();
  const bob = game.as('bob', { diamond_cnt: 2000 });
  for (const charge_id of [100022, 100023, 100022])
    bob.request('market/buy_item_for_send', { charge_id, player_id: game.userId });
  // Uses the real award pop-up, unlike the test above, because the time it takes to close is part
  // of what is measured.
  const accept = () => {
    tap(game.opened(WeekGetPresentView).btnDone);
    const award = game.opened(CommonGetAwardView);
    game.advance(1000);
    tap(award.btnShowoff);
    game.until(() => award.destroyed);
  };
  checkPresents(() => {});
  accept();
  tap(game.opened(WeekDayRewardView).btnClose);
  accept();
  // 100 ms after the award is gone, the third present must already be open.
  game.advance(100);
  expect(findView(WeekGetPresentView)?.isOpen).toBe(true);
});

test('a present never opens over a page that the player has opened meanwhile', async () => {
  const game = await testCustomer();
  const bob = game.as('bob', { diamond_cnt: 2000 });
  for (const charge_id of [100022, 100023])
    bob.request('market/buy_item_for_send', { charge_id, player_id: game.userId });
  // Loses the replies about daily rewards, which holds up the step between the two presents and
  // gives the player time to open a page.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'week_card_reward_info' ? { kind: 'loseReply' } : undefined;
  checkPresents(() => {});
  tap(game.opened(WeekGetPresentView).btnDone);
  const award = game.opened(CommonGetAwardView);
  game.advance(1000);
  tap(award.btnShowoff);
  game.until(() => award.destroyed);
  game.advance(1000);
  openView(StarBuffView);
  // Long enough for the step to get past the lost reply while the page is still open.
  game.advance(40_000);
  expect(findView(WeekGetPresentView)).toBeNull();
  // The present was put off, not dropped: it opens once the page is closed.
  closeView(StarBuffView);
  game.opened(WeekGetPresentView);
});

test('the entry steps end when the server sends no result', async () => {
  const game = await testCustomer();
  game.server!.misbehave = ({ cmd }) =>
    cmd === 'present' || cmd === 'week_card' ? { kind: 'noResult' } : undefined;
  const end = vi.fn();
  // The second check starts when the first ends, so one call of `end` proves that both got past
  // the missing results.
  checkPresents(() => checkDayRewards(end));
  game.until(() => end.mock.calls.length > 0);
  expect(end).toHaveBeenCalledOnce();
});
