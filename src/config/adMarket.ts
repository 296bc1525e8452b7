import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    /** The boxes of the ad market: what each ad in turn brings. */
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
