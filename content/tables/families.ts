import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';

/** What a family unlocks by the coins that its members earn in a day. A player earns about 170,000. */
export default {
  'family/welfare': [
    { iMoney: 50_000, iReward: 23001 },
    { iMoney: 150_000, iReward: 23002 },
    { iMoney: 300_000, iReward: 23003 },
    { iMoney: 500_000, iReward: 23004 },
    { iMoney: 800_000, iReward: 23005 },
  ] satisfies Tables['family/welfare'],
  ...rewards({
    23001: { coin: 1000 },
    23002: { dog_food: 20 },
    23003: { coin: 2000 },
    23004: { dog_food: 40 },
    23005: { coin: 4000, diamond: 3 },
  }),
};
