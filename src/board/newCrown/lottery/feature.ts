/*
 * Exposes the lottery as a feature that registers LotteryCommand for its notifications.
 */
import type { Feature } from '#scene/Feature';
import { LotteryCommand } from './LotteryCommand';

export const lottery: Feature = {
  commands: [LotteryCommand],
};
