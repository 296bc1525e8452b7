import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';

/** The first levels are short, so that a new player passes one within a minute. */
const levels: Tables['crown/levels'] = [
  { iFromLevel: 1, iSubLevels: 3, iReward: 11001, iLotteryEvery: 4 },
  { iFromLevel: 3, iSubLevels: 5, iReward: 11001, iLotteryEvery: 4 },
  { iFromLevel: 8, iSubLevels: 7, iReward: 11002, iLotteryEvery: 5 },
  { iFromLevel: 20, iSubLevels: 9, iReward: 11003, iLotteryEvery: 5 },
];

const boxes = (firstId: number, ...rows: number[][]) =>
  rows.map((arrReward, i) => ({ iBoxId: firstId + i, arrReward }));

/** The level board. Its wheels pay as the classic ones do; these rewards add about a tenth to that. */
export default {
  ...rewards({
    11001: { coin: 200, inspiration: 1 },
    11002: { coin: 400, inspiration: 2 },
    11003: { coin: 600, inspiration: 2 },
    11011: { coin: 1000 },
    11012: { dog_food: 20 },
    11013: { coin: 2000 },
    11014: { dog_food: 40 },
    11015: { dog_ticket: 1 },
    11016: { dragonfly: 1 },
    11017: { adventure_ticket: 1 },
  }),
  'crown/levels': levels,
  'crown/lottery': [
    { iCost: 0, iMin: 1, iMax: 1 },
    { iCost: 10, iMin: 1, iMax: 2 },
    { iCost: 25, iMin: 2, iMax: 4 },
    { iCost: 50, iMin: 4, iMax: 6 },
  ] satisfies Tables['crown/lottery'],
  // An ordinary player passes about 16 main levels a day, and so opens 8 boxes.
  'small_goal/args': { LEVELS_PER_BOX: 2 } satisfies Tables['small_goal/args'],
  'small_goal/level_reward': boxes(1, [11011], [11012], [11013], [11014], [11013], [11015]),
  'small_goal/repeat_level_reward': boxes(7, [11013], [11012], [11016, 11017, 11011]),
};
