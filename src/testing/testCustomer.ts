/*
 * Signs in a player who can pay, and shops by tapping the client's own buttons.
 */
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import type { PriceTagNode } from '#market/parts/PriceTag';
import type { PlayerState } from '#server/State';
import { allowPayments } from './payments';
import { type TestGame, testGame } from './testGame';

/** A player on the board who can pay, and whose account is old enough for offers. */
export async function testCustomer(state: Partial<PlayerState> = {}): Promise<TestGame> {
  // `state` comes last, so a caller's `star` replaces the 60.
  const game = await testGame({ star: 60, init_time: 0, ...state });
  allowPayments(game);
  game.advance(2000);
  return game;
}

export function tapShopButton(game: TestGame): void {
  game.advance(1100);
  tap(controlBar().btnMarket);
}

export function tapPrice(price: PriceTagNode): void {
  // A tag showing both buttons is bought through `btnBuy`; `btnBuyGEMS` is tapped only while that
  // one is hidden.
  const cash = price.getChildByName('btnBuy');
  tap(cash.visible ? cash : price.getChildByName('btnBuyGEMS'));
}
