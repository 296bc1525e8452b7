/*
 * Two goods sold for cash, keyed by id; cPrice is text.
 */
import type { Tables } from '#config/Tables';

export default {
  1001: { cPriceType: 'CASH', cPrice: '6', iChargeID: 9001, iFreeGem: 60 },
  1002: { cPriceType: 'CASH', cPrice: '12', iChargeID: 9002, iFreeGem: 60, iTili: 50, iGold: 20_000 },
} satisfies Tables['market/item_market'];
