import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'market/item_market': Rows<MarketGood>;
  }
}

/** Something that the market sells, by its goods id. */
export interface MarketGood {
  /** "CASH" is paid through the channel, "GEMS" with diamonds. */
  cPriceType: 'CASH' | 'GEMS';
  cPrice: string;
  /** Names the goods in an order. */
  iChargeID: number;
  // What it holds.
  iFreeGem?: number;
  iTili?: number;
  iGold?: number;
  iDogfood?: number;
}
