import { getGeneralConfig } from '#config/getGeneralConfig';
import { perPlayer } from '#core/playerChange';
import { MarketMgr } from '#market/MarketMgr';
import { marketState } from '#market/marketState';
import { MarketEntryType } from '#market/marketTypes';
import type { AdoptLevel } from './tables';
import type { AdoptRecord } from './wire';

/** What the server has reported about the adoption. */
export const kingDogAdopt = perPlayer(() => ({ data: null as AdoptRecord | null }));

export function levelRow(level: number): AdoptLevel | undefined {
  return getGeneralConfig('king_dog_adopt/king_dog_adopt_info')?.[level];
}

/** The daily gift, for money or else for diamonds. */
export function getKingDogAdoptFirstChargeGoodsID(): number {
  const isCash = MarketMgr.getInstance().getMarketEnableType() === MarketEntryType.ENABLE_MARKET;
  return isCash ? 502001 : 502011;
}

/** Whether today's gift has been bought, or is being bought. */
export function isGiftBought(): boolean {
  const { cnt = 0, try_buy = 0 } = marketState().item_info.get(getKingDogAdoptFirstChargeGoodsID()) ?? {};
  return cnt + try_buy > 0;
}
