import { MarketMgr } from '#market/MarketMgr';
import type { MarketGoodType } from '#market/marketTypes';

/** Offers what the player is short of, where the shop is open to them. */
export function offerMore(need: MarketGoodType): void {
  const market = MarketMgr.getInstance();
  if (market.isShopOpened()) market.dumpToMarketByNeedType(need);
}
