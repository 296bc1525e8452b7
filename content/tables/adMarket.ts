import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';

/** Rewards for watching ads. Each box gives more with every ad, and resets daily. */
export default {
  ...rewards({
    8101: { coin: 5000 },
    8102: { coin: 12_000 },
    8103: { coin: 30_000 },
    8111: { strength: 5 },
    8112: { strength: 10 },
    8121: { diamond: 5 },
  }),
  'ad/market': {
    1: { arrReward: [8101, 8102, 8103] },
    2: { arrReward: [8111, 8111, 8112] },
    3: { arrReward: [8121] },
  } satisfies Tables['ad/market'],
};
