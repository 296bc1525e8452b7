import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';

/** The first levels are short, so that a new player passes one within a minute. */
const levels: Tables['crown/levels'] = [
  { iFromLevel: 1, iSubLevels: 3, iReward: 11001, iLotteryEvery: 4 },
  { iFromLevel: 3, iSubLevels: 5, iReward: 11001, iLotteryEvery: 4 },
  { iFromLevel: 8, iSubLevels: 7, iReward: 11002, iLotteryEvery: 5 },
  { iFromLevel: 20, iSubLevels: 9, iReward: 11003, iLotteryEvery: 5 },
];

/** The level board. Its wheels pay as the classic ones do; these rewards add about a tenth to that. */
export default {
  ...rewards({
    11001: { coin: 200, inspiration: 1 },
    11002: { coin: 400, inspiration: 2 },
    11003: { coin: 600, inspiration: 2 },
  }),
  'crown/levels': levels,
};
