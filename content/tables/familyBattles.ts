import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';

/** What a player gets for passing this share of the others in a peak battle. */
const standing = (fShare: number, iReward: number, iProportionText: number, iRewardText: number) => ({
  fShare,
  iReward,
  iProportionText,
  iRewardText,
});

/** An ordinary player wins about 12,000 coins in a battle. */
export default {
  'family_pk/args': {
    DAILY_TICKETS: 5,
    RECOVER_HOURS: 2,
    RIVAL_COIN: 2000,
    DIFFICULTY_COIN: 800,
    LEAST_COIN: 200,
    DOG_COIN: 60,
    KIND_COIN: 800,
    KIND_FOOD: 12,
    AREA: 60,
    PEAK_COIN: 12_000,
    PEAK_FOOD: 10,
  } satisfies Tables['family_pk/args'],
  'family_pk/progress': [
    { fShare: 0.25, iReward: 24001 },
    { fShare: 0.5, iReward: 24002 },
    { fShare: 0.75, iReward: 24003 },
    { fShare: 1, iReward: 24004 },
  ] satisfies Tables['family_pk/progress'],
  'family_peak_pk/rank_user_reward': {
    1: standing(0.95, 24011, 62400051, 62400061),
    2: standing(0.8, 24012, 62400052, 62400062),
    3: standing(0.5, 24013, 62400053, 62400063),
    4: standing(0.1, 24014, 62400054, 62400064),
  } satisfies Tables['family_peak_pk/rank_user_reward'],
  ...rewards({
    24001: { coin: 500 },
    24002: { coin: 1000 },
    24003: { coin: 1500 },
    24004: { coin: 2500 },
    24011: { coin: 6000, precious_food: 10 },
    24012: { coin: 4000, precious_food: 6 },
    24013: { coin: 2000, precious_food: 3 },
    24014: { coin: 800, precious_food: 1 },
  }),
};
