import { NOT_SOLD_ON_IOS } from '#config/TextId';
import { tip } from '#config/tip';
import { MarketMgr } from './MarketMgr';
import type { MarketGoodType } from './marketTypes';

/** What the plus button of a counter does: opens the shop where `need` is sold, or explains why it can't. */
export function goToShop(need: MarketGoodType, isSold: boolean): void {
  const market = MarketMgr.getInstance();
  if (isSold && market.isShopOpened()) market.dumpToMarketByNeedType(need);
  else if (market.shallDirectToAndroid()) tip(NOT_SOLD_ON_IOS, 'ios buy tips');
}
