import { BUY, CANT_BUY_HERE } from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { MarketMgr } from '#market/MarketMgr';
import { MarketEntryType } from '#market/marketTypes';
import { showsCashGoods } from '#market/mode';
import type { MarketGood } from '#market/tables';

const mode = () => MarketMgr.getInstance().getMarketEnableType();

/** The label of a pack's buy button. */
export function priceText({ cPrice }: MarketGood): string {
  return showsCashGoods() ? cPrice : getTextById(BUY);
}

/** Whether a pack can be bought here. If not, shows why. */
export function checkCanPay(): boolean {
  if (mode() !== MarketEntryType.ENABLE_MARKET) tip(CANT_BUY_HERE);
  return mode() === MarketEntryType.ENABLE_MARKET;
}
