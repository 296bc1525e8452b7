import type { Feature } from '#server/Feature';
import { challenge } from './challenge';
import { turnEvents } from './events';
import { levels } from './levels';
import { levelLottery } from './levels/lottery';
import { smallGoals } from './levels/smallGoals';
import { luckyBag } from './luckyBag';
import { fruitOrders } from './orders';
import { puzzle } from './puzzle';
import { rotary } from './rotary';

/** The server's side of the knife board and its events. */
export const boardFeatures: readonly Feature[] = [
  rotary,
  levels,
  levelLottery,
  smallGoals,
  challenge,
  ...turnEvents,
  fruitOrders,
  luckyBag,
  puzzle,
];
