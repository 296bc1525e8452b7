import type { Feature } from '#server/Feature';
import { challenge } from './challenge';
import { levels } from './levels';
import { levelLottery } from './levels/lottery';
import { smallGoals } from './levels/smallGoals';
import { rotary } from './rotary';

/** The server's side of the knife board and its events. */
export const boardFeatures: readonly Feature[] = [rotary, levels, levelLottery, smallGoals, challenge];
