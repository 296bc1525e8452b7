import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { isBuyCntLimit, isGoodsExist, isPayableVariant, narrowPair } from '#market/goods/availability';
import { parseShopGoods } from '#market/rules';
import { pickOne } from '#util/random';
import type { Little_Activity_Id } from '../wire';

/** What an activity's shop offers now: the goods on sale, and the pairs that are sold out for today. */
export function activityGoods(id: Little_Activity_Id): { onSale: number[]; soldOut: number[] } {
  const shop = getGeneralConfig('activity_market/market_layout')?.[id];
  const entries = shop ? parseShopGoods(shop.cShopGoodsID) : [];
  const onSale = entries.flatMap((ids) => narrowPair(ids)).filter(isGoodsExist);
  const pairs = entries.filter((ids) => ids.length === 2);
  const soldOut = pairs.flat().filter((goods) => isPayableVariant(goods) && isBuyCntLimit(goods));
  return { onSale, soldOut };
}

/** Offers one of the activity's goods to a player who has run short. */
export function tryPopFlashSale(id: Little_Activity_Id): void {
  const { cPopingID = '' } = getGeneralConfig('activity_market/market_pop')?.[id] ?? {};
  const { onSale } = activityGoods(id);
  const offers = parseShopGoods(cPopingID)
    .flat()
    .filter((goods) => onSale.includes(goods));
  if (offers.length > 0)
    notify('SHOW_LITTLE_ACTIVITY_POP_SALE', { activity_id: id, goodsId: pickOne(offers) });
}
