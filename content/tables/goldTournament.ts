import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';

const tier = (level: number, percent: number) => ({
  iProportion: percent * 10_000,
  iProportionText: 62_910_100 + level,
  iRewardText: 62_910_200 + level,
  iReward: 29_100 + level,
});

/**
 * The gold tournament's rewards. An ordinary player comes in among the first 20 %, which wins two summons a week, and some
 * of the rainbow and golden bones that advance a dog.
 */
export default {
  ...rewards({
    29101: { bone_sssss: 4, bone_ssss: 10, bone_sss: 20, coin: 20_000 },
    29102: { bone_sssss: 2, bone_ssss: 6, bone_sss: 16, coin: 15_000 },
    29103: { bone_sssss: 2, bone_ssss: 4, bone_sss: 12, coin: 12_000 },
    29104: { bone_sssss: 1, bone_ssss: 3, bone_sss: 10, bone_ss: 10 },
    29105: { bone_ssss: 2, bone_sss: 6, bone_ss: 10 },
    29106: { bone_ssss: 1, bone_sss: 4, bone_ss: 8 },
    29107: { bone_sss: 2, bone_ss: 6 },
    29108: { bone_ss: 4 },
  }),
  'crown/tournament_reward': {
    1: tier(1, 1),
    2: tier(2, 5),
    3: tier(3, 10),
    4: tier(4, 20),
    5: tier(5, 35),
    6: tier(6, 50),
    7: tier(7, 75),
    8: tier(8, 100),
  } satisfies Tables['crown/tournament_reward'],
};
