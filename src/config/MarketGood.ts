import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'market/item_market': Rows<MarketGood>;
  }
}

/** A product in the market, keyed by its goods id. */
export interface MarketGood {
  /** "CASH" is paid through the channel, "GEMS" with diamonds. */
  cPriceType: 'CASH' | 'GEMS';
  cPrice: string;
  /** Identifies the product in an order. */
  iChargeID: number;
  /** How often a player may buy it. */
  iLimit?: number;
  // The product's contents.
  iFreeGem?: number;
  iTili?: number;
  iGold?: number;
  iDogfood?: number;
}
