import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';

/**
 * The gifts that members share. A diamond is worth about 1,000 coins, and a gift that all eight members open must bring them
 * less than it costs.
 */
export default {
  'liveness/reward': {
    1001: { iAwardID: 23101 },
    1002: { iAwardID: 23102 },
    2001: { iAwardID: 23103 },
    2002: { iAwardID: 23104 },
  } satisfies Tables['liveness/reward'],
  'liveness/args': { PAID_COM_GIFT_DAY_LIMIT: 10 } satisfies Tables['liveness/args'],
  'market/gift_price_limit': [
    { iDailyBuyTime: 0, iPrice: 20 },
    { iDailyBuyTime: 3, iPrice: 30 },
    { iDailyBuyTime: 6, iPrice: 50 },
  ] satisfies Tables['market/gift_price_limit'],
  ...rewards({
    23101: { coin: 800, dog_food: 5 },
    23102: { coin: 3000, dog_food: 30 },
    23103: { coin: 500, dog_food: 5 },
    23104: { coin: 1000, dog_food: 10 },
  }),
};
