/*
 * Plays the gift offers through from their cause to the popup, with a test customer, its server
 * and a clock moved by hand. The tests cover buying out a page and its expiry, recovery of a
 * missed push, and the page that a wheel prize opens.
 */
import { expect, test, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { HOUR } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { intercept } from '#testing/notifications';
import { testCustomer } from '#testing/testCustomer';
import { PopoutMarketView } from './PopoutMarketView';

test('a valuable dog opens pages whose gifts are sold once each, for an hour', async () => {
  const game = await testCustomer({ diamond_cnt: 1500 });
  intercept('COMMON_GET_AWARD');
  giveDogs(game, { type: '1001', evaluate: 7 });
  game.player.dogs.at(-1)!.price = 654_321;
  game.ask('market/query_pop_market_icon', {});
  game.advance(1100);
  tap(controlBar().boxNewGift);
  const view = game.opened(PopoutMarketView);
  // The dog opens two pages, and 104 comes before 101 in display order, so there is nothing to the
  // left. The price in the text is rounded down from 654,321.
  expect([view.shown, view.btnLeft.visible, view.text01.text]).toEqual([
    '104',
    false,
    expect.stringContaining('600,000'),
  ]);

  // A type that isn't a string must be refused with a reason.
  expect(game.ask('popout_market/buy_gift', { user_id: '', type: {} as '101', buy_index: 0 })).toHaveProperty(
    'reason',
  );
  const buy = (type: '101' | '104', buy_index: number) =>
    game.ask('popout_market/buy_gift', { user_id: '', type, buy_index });
  for (const name of ['gift1', 'gift2', 'gift3'] as const) {
    tap(view.mainBox.getChildByName(name).getChildByName('btnBuy'));
    game.advance(300);
    // Gift 0 is sold in the first round, so asking for it again is refused in each round.
    expect(buy('104', 0)).toHaveProperty('reason');
  }
  // The third purchase sells out 104, so the view moves on to 101. The three gifts cost 1500 - 650
  // = 850 diamonds together.
  expect([view.shown, game.player.diamond_cnt, game.player.dogfood_cnt]).toEqual(['101', 650, 10_000]);

  game.skip(HOUR);
  game.advance(2000);
  // Once the hour is over, the view has closed by itself and the server refuses a gift that was
  // never bought.
  expect([view.destroyed, buy('101', 0)]).toMatchObject([true, { reason: expect.any(String) }]);
});

test('an offer that opened while the player was disconnected appears after the reconnect', async () => {
  const game = await testCustomer();
  // The push is swallowed, so the client can't learn of the page until the resync asks for it.
  vi.spyOn(game.server!, 'push').mockReturnValue();
  giveDogs(game, { type: '1001', evaluate: 7 });
  game.player.dogs.at(-1)!.price = 654_321;
  game.ask('market/query_pop_market_icon', {});
  game.advance(1100);
  expect(controlBar().boxNewGift.visible).toBe(false);
  notify('RESYNC_PLAYER');
  game.advance(1100);
  expect(controlBar().boxNewGift.visible).toBe(true);
});

test('a ticket won on the clothes wheel opens the clothes page', async () => {
  const game = await testCustomer({ star: 130 });
  vi.spyOn(game.server!.random, 'int').mockReturnValue(9999);
  // Fixes the draw on the fifth prize, whatever the weights are.
  vi.spyOn(game.server!.random, 'weighted').mockImplementation((prizes) => prizes[4]);
  game.ask('backyard_pet_clothes/backyard_pet_clothes_draw_lottery', { channel: 0, pet_type: 1001 });
  game.advance(1100);
  tap(controlBar().boxNewGift);
  const view = game.opened(PopoutMarketView);
  expect([view.shown, view.text01.text]).toEqual(['105', expect.stringContaining('服装')]);
});
