/*
 * Sets the timing, costs and odds of two breeding events, a super and a final one. Percentages are
 * written plainly and stored in hundredths by two small helpers.
 */
import type { TableName, Tables } from '#config/Tables';
import type { Written } from '../Words';

/**
 * Levels count from 1 in argument order: 20 as the first percentage becomes `{ 1: { iTotalPr: 2000
 * } }`. Both events end their list at 100, stored as 10,000.
 */
const levels = (...percents: number[]) =>
  Object.fromEntries(percents.map((percent, i) => [i + 1, { iTotalPr: percent * 100 }]));

/** Four shares in percent, from the grade with `first` letters S. They add up to 99, which leaves room for rounding up. */
const shares = (first: number, ...percents: number[]) =>
  Object.fromEntries(percents.map((percent, i) => [`iPrScaleS${first + i}`, percent * 100]));

export default {
  'super_breed_pet/args': { STILL_HOURS: 6, INTERVAL_HOURS: 24, COST_BY_TARGET: { 7: 200, 8: 260, 9: 320 } },
  'super_breed_pet/probability': levels(20, 30, 42, 56, 72, 86, 100),
  'super_breed_pet/probability_show': {
    5: shares(2, 79, 20, 0, 0),
    6: shares(2, 64, 30, 5, 0),
    7: shares(2, 40, 37, 19, 3),
    8: shares(2, 25, 35, 27, 12),
    9: shares(2, 15, 32, 32, 20),
    10: shares(2, 10, 28, 34, 27),
  },
  'final_breed_pet/args': {
    STILL_HOURS: 12,
    INTERVAL_HOURS: 72,
    COST_BY_TARGET: { 7: 400, 8: 560 },
    FINAL_BREED_OPEN: 3,
  },
  'final_breed_pet/probability': levels(25, 36, 50, 66, 84, 100),
  'final_breed_pet/probability_show': { 9: shares(3, 40, 30, 21, 8), 10: shares(3, 30, 28, 26, 15) },
} satisfies { [N in TableName]?: Written<Tables[N]> };
