import { expect, test, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { tap } from '#engine/input/testing';
import { popHolidayGift } from '#home/controlBar/offers';
import { controlBar } from '#hud/control/testing';
import { guideProxy } from '#hud/guide/GuideProxy';
import { sdkPlatform } from '#platform/sdkPlatform';
import { intercept } from '#testing/notifications';
import { cancelOrder, payOrder } from '#testing/payments';
import { tapPrice, testCustomer } from '#testing/testCustomer';
import { CommonGiftView } from './CommonGiftView';

test('a holiday pack is sold during its holiday, once; its pop-up closes however the payment ends', async () => {
  const game = await testCustomer();
  intercept('COMMON_GET_AWARD');
  expect(game.ask('market/pre_create_order', { goodsid: 15101, player_id: game.userId })).toEqual({
    allow: 0,
  });
  game.skip(Date.UTC(2027, 0, 1) - Now());
  notify('CHECK_HOLIDAY_PACKAGE');
  for (const answer of [cancelOrder, payOrder]) {
    game.advance(1500);
    tap(controlBar().boxHolidayGift);
    const view = game.opened(CommonGiftView);
    tapPrice(view.boxPrice);
    answer(game);
    expect(view.destroyed).toBe(true);
  }
  expect([game.player.diamond_cnt, controlBar().boxHolidayGift.visible]).toEqual([200, false]);
});

test('the home opens a holiday pack once, but not during a guide or for a player who cannot pay', async () => {
  const game = await testCustomer();
  game.skip(Date.UTC(2027, 0, 1) - Now());
  notify('CHECK_HOLIDAY_PACKAGE');
  game.advance(500);
  const pops = intercept('POP_COMMON_GIFT');
  for (const obstruct of [
    () => vi.spyOn(guideProxy(), 'isGuiding', 'get').mockReturnValue(true),
    () => vi.spyOn(sdkPlatform()!, 'payable').mockReturnValue(false),
  ]) {
    const obstacle = obstruct();
    popHolidayGift();
    obstacle.mockRestore();
  }
  expect(pops).toEqual([]);
  popHolidayGift();
  popHolidayGift();
  expect(pops).toHaveLength(1);
});
