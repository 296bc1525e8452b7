/*
 * Checks the sale of a holiday pack and its automatic opening at home, against a simulated game
 * whose clock the tests move. Steps within a test build on each other, because purchases, openings
 * and the time carry over.
 */
import { expect, type MockInstance, test, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { guideProxy } from '#hud/guide/GuideProxy';
import { OfflineRewardView } from '#hud/offline/OfflineRewardView';
import { sdkPlatform } from '#platform/sdkPlatform';
import { adoptPet } from '#server/home/pets/pets';
import { DAY } from '#server/time/days';
import { intercept } from '#testing/notifications';
import { cancelOrder, payOrder } from '#testing/payments';
import { tapPrice, testCustomer } from '#testing/testCustomer';
import { enterHome } from '#testing/testHome';
import { CommonGiftView } from './CommonGiftView';

test('a holiday pack is sold during its holiday, once; its pop-up closes however the payment ends', async () => {
  const game = await testCustomer();
  intercept('COMMON_GET_AWARD');
  // Before the holiday the server must refuse the order.
  expect(game.ask('market/pre_create_order', { goodsid: 15101, player_id: game.userId })).toEqual({
    allow: 0,
  });
  // Months count from 0 in `Date.UTC`, so this is 1 January. The difference turns the fixed date
  // into a time to skip.
  game.skip(Date.UTC(2027, 0, 1) - Now());
  notify('CHECK_HOLIDAY_PACKAGE');
  // The cancelled order comes first, since it leaves the pack on sale for the second round; the
  // paid one removes the entry.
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

test('the home opens a holiday pack once, after its gifts, but not during a guide or for a player who cannot pay', async () => {
  const game = await testCustomer({ offline_coin: 500 });
  adoptPet(game.player);
  notify('REQ_GET_PET');
  game.skip(Date.UTC(2026, 11, 31) - Now());
  const pops = intercept('POP_COMMON_GIFT');
  /** Returns how often the pack has opened. */
  const visitHome = (obstacle?: MockInstance) => {
    enterHome(game);
    const gift = game.opened(OfflineRewardView);
    // The pack must wait while the offline gift is open.
    expect(pops).toEqual([]);
    gift.closeView();
    game.advance(3000);
    obstacle?.mockRestore();
    // Emptying the list makes each visit count only its own openings.
    return pops.splice(0).length;
  };
  expect(visitHome(vi.spyOn(guideProxy(), 'isGuiding', 'get').mockReturnValue(true))).toBe(0);
  game.skip(DAY);
  expect(visitHome(vi.spyOn(sdkPlatform()!, 'payable').mockReturnValue(false))).toBe(0);
  // No day is skipped before this visit, so it also shows that the refused one didn't use up the
  // pack's opening.
  expect(visitHome()).toBe(1);
  game.skip(DAY);
  // A new day doesn't bring the same pack back.
  expect(visitHome()).toBe(0);
});
