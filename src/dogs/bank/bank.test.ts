/*
 * Plays the bank against the test server, partly through taps on the real page and partly by
 * direct requests. The first tests follow the tutorial and a slow claim through the interface,
 * where time must be advanced by hand for replies and animations to take effect. The later ones
 * check the server's limits on topping up and on a long absence. Each test builds its own yard and
 * player.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { guideProxy } from '#hud/guide/GuideProxy';
import { GuideView } from '#hud/guide/overlay/GuideView';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import { guideFlagsDone } from '#server/hud/guides/progress';
import { DAY } from '#server/time/days';
import { intercept } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { kindBox, testYard, yardHub } from '#testing/testYard';
import { DogOfflineView } from './DogOfflineView';

// The bank's page hides itself on closing and is not destroyed, so the stage has to be emptied
// between tests.
afterEach(() => stage.destroyChildren());

function openBank(game: TestGame): DogOfflineView {
  tap(yardHub().msg);
  game.advance(800);
  return findView(DogOfflineView)!;
}

test('a first visit leads through levelling up to collecting everything', async () => {
  const guide = { ...guideFlagsDone, guide_dog_earnings_1: 0, guide_dog_earnings_levelup: 0 };
  // One dog worth 20,000 meets the need of level 1 exactly, so the level-up button is there from
  // the start.
  const game = await testYard([{ type: '1001', evaluate: 3, price: 20_000 }], { guide, coin: 0 });
  const sent = intercept('TRIGGER_GUIDE', 'COMMON_GET_AWARD');
  const view = openBank(game);
  expect([view.text_Num.text, view.Gold_Total.text, view.labVipFood.text, view.labGoldNum.text]).toEqual([
    '2W/2W',
    '5K',
    '30',
    '0',
  ]);
  tap(view.btnUp);
  // The new level is written only when the animation completes, so the wait must outlast it.
  game.advance(1500);
  expect([view.Title_level.text, view.text_Num.text, view.btnUp.visible]).toEqual(['Lv.2', '2W/15W', false]);
  tap(view.btn_1);
  game.advance(1000);
  const data = [
    { type: T.COIN, amount: game.player.coin },
    { type: T.DOG_FOOD, amount: 130 },
  ];
  // The order shows the path: opening the page triggers 10052, the level-up reply triggers 10051,
  // and the claim ends in the award popup.
  expect(sent).toMatchObject([
    ['TRIGGER_GUIDE', 10052],
    ['TRIGGER_GUIDE', 10051],
    ['COMMON_GET_AWARD', { data }],
  ]);
  // Amounts are worked out at the current level, so the same absence that held 5K at level 1 pays
  // about 7,500 at level 2. The precision of -1 allows a difference of less than 5, for the
  // seconds that pass during the test.
  expect(game.player.coin).toBeCloseTo(7500, -1);
  expect([view.visible, game.player.guide.guide_dog_earnings_1]).toEqual([false, 1]);
  expect(openBank(game).Gold_Total.text).toBe('0');
});

test('the dogs offer no coins while those are being collected', async () => {
  const game = await testYard();
  const { gold } = kindBox('1001');
  expect(gold.visible).toBe(true);
  const view = openBank(game);
  // The reply takes 3000 and only 2000 pass, so the claim is still open when the coins' visibility
  // is checked.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 3000 });
  tap(view.btn_1);
  game.advance(2000);
  expect([view.visible, gold.visible]).toEqual([false, false]);
});

test('the guides point at levelling up and then at collecting, and leave the yard usable', async () => {
  const guide = { ...guideFlagsDone, guide_dog_earnings_1: 0, guide_dog_earnings_levelup: 0 };
  const game = await testYard(undefined, { guide, coin: 0 });
  const view = openBank(game);
  for (const button of [view.btnUp, view.btn_1]) {
    // The dialogue has to be over before the guide can be awaited, and the condition skips it
    // along the way.
    game.until(() => !skipDialogue() && !!findView(GuideView)?.visible);
    game.advance(500);
    tap(button);
    game.advance(2000);
  }
  expect([game.player.bank.level, game.player.coin > 0, guideProxy().isGuiding]).toEqual([2, true, false]);
});

test('topping up fills the coin store at a rising price, a few times a day', async () => {
  // The 35 diamonds cover two purchases: 10 for the first and 20 for the second, which leaves 5.
  const game = await testYard(undefined, { diamond_cnt: 35, coin: 0 });
  const view = openBank(game);
  tap(view.btnTopUp);
  game.advance(400);
  tap(view.btnAccept);
  game.advance(600);
  expect([view.Gold_Total.text, view.labBuyCnt.text, view.labGoldNum.text, view.Box_tips.visible]).toEqual([
    '10K',
    '今日剩余 2/3 次',
    '20',
    false,
  ]);

  // Naming the coin store twice must not pay twice: two collections of 10,000 give the 20,000
  // expected below.
  const buyAndCollect = () => {
    const reply = game.ask('breed_pet/buy_bank_time', {});
    game.ask('breed_pet/get_bank_reward', { storage_type_list: ['ALL_COIN', 'ALL_COIN'] });
    return reply;
  };
  // The first purchase here is refused because the store is still full from the tap above. The
  // collection after it empties the store, so the second succeeds.
  expect(buyAndCollect()).toHaveProperty('reason');
  expect(buyAndCollect()).toMatchObject({ buy_cnt: 2 });
  expect([game.player.coin, game.player.diamond_cnt]).toEqual([20_000, 5]);
  // With 5 diamonds left the refusal has the code for a shortage; with 100 the third purchase goes
  // through and the fourth meets the daily limit of 3.
  expect(buyAndCollect()).toMatchObject({ ret_code: 3 });
  game.player.diamond_cnt = 100;
  expect([buyAndCollect(), buyAndCollect()]).toMatchObject([{ buy_cnt: 3 }, { reason: expect.anything() }]);
  game.skip(DAY);
  // A day away has filled the store again, so it must be emptied before a purchase can show that
  // the count restarted.
  game.ask('breed_pet/get_bank_reward', { storage_type_list: ['ALL_COIN'] });
  expect(buyAndCollect()).toMatchObject({ buy_cnt: 1 });
});

test.each([
  { vip: 0, paid: 10_000 },
  { vip: 2 ** 32, paid: 26_000 },
])('a week away pays no more than the bank holds: $paid', async ({ vip, paid }) => {
  const game = await testYard([{ type: '1001', evaluate: 1 }], { coin: 0, breed_vip_end_time: vip });
  game.skip(7 * DAY);
  game.ask('breed_pet/get_bank_reward', { storage_type_list: ['ALL_COIN'] });
  expect(game.ask('breed_pet/bank_level_up', {})).toHaveProperty('reason');
  // The dog food stays at 0 because only the coin store was collected.
  expect([game.player.coin, game.player.dogfood_cnt]).toEqual([paid, 0]);
});
