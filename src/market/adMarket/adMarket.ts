import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    /** The ad market's boxes, with the reward for each successive ad. */
    'ad/market': Rows<AdMarketRow>;
  }
}

export interface AdMarketRow {
  /** Reward ids. */
  arrReward: readonly number[];
}

export function getOneAdMarketConf(adId: number): AdMarketRow | undefined {
  return getGeneralConfig('ad/market')?.[adId];
}
