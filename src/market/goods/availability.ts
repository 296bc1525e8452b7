import { ConstVal } from '#config/ConstVal';
import { PlayerProxy } from '#player/PlayerProxy';
import { DAY_SECONDS } from '#util/time/durations';
import { GOODS_LIST_ITEM_LAYOUT, VIP_GOODS_ID } from '../enums';
import { marketState, nowInSeconds } from '../marketState';
import { MarketEntryType } from '../marketTypes';
import { getMarketEnableType, showsCashGoods } from '../mode';
import { parseShopGoods } from '../rules';
import { type GoodsSection, getMarketGood } from '../tables';

export const vipSeconds = (): number => PlayerProxy.getCurPlayerProxy().vip.monthVIPSeconds;

/** Whether the goods are sold out. The VIP card is while too much of it is left. */
export function isBuyCntLimit(id: number): boolean {
  if (id === VIP_GOODS_ID) {
    return vipSeconds() > ConstVal('VIP_BUY_MAX_REMAIN_DAYS', Number.POSITIVE_INFINITY) * DAY_SECONDS;
  }
  const { limit = 0, cnt = 0 } = marketState().item_info.get(id) ?? {};
  return limit > 0 && cnt >= limit;
}

/** Whether the sale has ended. The VIP card's is suspended while the player has one. */
export function isExpired(id: number): boolean {
  if (id === VIP_GOODS_ID) return vipSeconds() > 0;
  const { diamond_info, item_info } = marketState();
  const { end_time = -1 } = diamond_info.get(id) ?? item_info.get(id) ?? {};
  return end_time !== -1 && end_time < nowInSeconds();
}

/** Whether the shop may show the goods. */
export function isGoodsExist(id: number): boolean {
  const good = getMarketGood(id);
  if (!good || (good.cPriceType === 'CASH' && !showsCashGoods())) return false;
  return good.cLayout === GOODS_LIST_ITEM_LAYOUT || !(isBuyCntLimit(id) || isExpired(id));
}

/** Whether a gift that has popped up is still on offer. */
export function can_show_good(id: number): boolean {
  const [gift, good] = [marketState().flash_sale_info.get(id), getMarketGood(id)];
  if (!gift || !good?.iGiftPackPathID || isUsedUp(id, [id])) return false;
  const isSold = showsCashGoods() || good.cPriceType === 'GEMS';
  return isSold && gift.has_pop > gift.last_buy_time && gift.end_time >= nowInSeconds();
}

/** How often the goods have been bought, with the purchases that haven't ended. */
function purchaseCount(id: number): number {
  const { flash_sale_info, item_info } = marketState();
  const [gift, item] = [flash_sale_info.get(id), item_info.get(id)];
  return gift ? gift.buy_cnt + gift.try_buy : (item?.cnt ?? 0) + (item?.try_buy ?? 0);
}

/** Whether the finished and pending purchases of `variants`, which share one limit, have reached the limit of `id`. */
export function isUsedUp(id: number, variants: readonly number[]): boolean {
  const count = variants.reduce((sum, variant) => sum + purchaseCount(variant), 0);
  return count >= (getMarketGood(id)?.iLimit || Number.POSITIVE_INFINITY);
}

/** Whether the goods are the variant of an offer that the player can pay. */
export function isPayableVariant(id: number, prefersDiamonds = false): boolean {
  const price = getMarketEnableType() === MarketEntryType.ENABLE_MARKET && !prefersDiamonds ? 'CASH' : 'GEMS';
  return getMarketGood(id)?.cPriceType === price;
}

/** Of the cash and diamond variants of an offer, the one to show, unless it is used up. Other lists are unchanged. */
export function narrowPair(ids: readonly number[], prefersDiamonds = false): readonly number[] {
  if (ids.length !== 2) return ids;
  return ids.filter((id) => isPayableVariant(id, prefersDiamonds) && !isUsedUp(id, ids));
}

/** The section with the goods that this player is offered. */
export function isGoodInNewGoodLayOut(section: GoodsSection): GoodsSection {
  if (!section.cShopGoodsID) return section;
  const prefersDiamonds = marketState().market_ext_info.high_pay > 0;
  const cGoodsID = parseShopGoods(section.cShopGoodsID).flatMap((ids) => narrowPair(ids, prefersDiamonds));
  return { ...section, cGoodsID };
}

/** The goods that may be shown, with each run of list goods in a list of its own. */
export function mergeBoxListItems(ids: readonly number[]): (number | number[])[] {
  const entries: (number | number[])[] = [];
  for (const id of ids.filter(isGoodsExist)) {
    const last = entries.at(-1);
    if (getMarketGood(id)?.cLayout !== GOODS_LIST_ITEM_LAYOUT) entries.push(id);
    else if (Array.isArray(last)) last.push(id);
    else entries.push([id]);
  }
  return entries;
}
