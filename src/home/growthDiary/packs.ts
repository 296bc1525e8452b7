import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardContentByRewardId, type RewardItem } from '#config/rewards';
import { MarketMgr } from '#market/MarketMgr';
import { MarketEntryType } from '#market/marketTypes';
import { extraRewardId, type GiftpackRecord, type PackRow } from './rules';

export const packRow = (type: number): PackRow => getGeneralConfig('growth_diary/newgrowth_base')![type]!;

export const packGoods = (type: number) => getGeneralConfig('market/item_market')![packRow(type).iGoodsID]!;

/** How many more packs the player can buy before the restock. */
export const packsLeft = ({ sold_counts }: GiftpackRecord): number =>
  (getGeneralConfig('growth_diary/args')?.GIFT_SOLDOUT_COUNT ?? 0) - sold_counts;

/** What the next purchase brings on top. */
export function extraReward(record: GiftpackRecord): RewardItem | undefined {
  const rewardId = extraRewardId(getGeneralConfig('growth_diary/newgrowth_add') ?? {}, record);
  return rewardId ? getRewardContentByRewardId(rewardId)[0] : undefined;
}

/** Whether this channel shows prices in money. */
export function isCashShown(): boolean {
  const mode = MarketMgr.getInstance().getMarketEnableType();
  return mode === MarketEntryType.ENABLE_MARKET || mode === MarketEntryType.UNABLE_CONSUME_ALL;
}
