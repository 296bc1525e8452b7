import type { GiftPrice } from './wire';

export const FREE_GIFT = 'free';

/** The price of the next gift for a player who has bought `bought` today. */
export function giftPrice(prices: readonly GiftPrice[], bought: number): number {
  return prices.findLast(({ iDailyBuyTime }) => iDailyBuyTime <= bought)?.iPrice ?? 0;
}

/** The reward of a gift depends on whether the player gave it themselves, and whether it was bought. */
export function rewardKeyOf(
  { user_id, reason }: { user_id: string; reason: string },
  playerId: string,
): string {
  return (user_id === playerId ? '100' : '200') + (reason === FREE_GIFT ? '1' : '2');
}
