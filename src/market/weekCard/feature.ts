/*
 * Registers the week card's command and gives the home its checks for presents and daily rewards.
 */
import type { Feature } from '#scene/Feature';
import { checkDayRewards, checkPresents } from './claims';
import { WeekCardCommand } from './WeekCardCommand';

export const weekCard: Feature = {
  commands: [WeekCardCommand],
  checks: { home: { CHECK_GET_WEEK_CARDS: checkPresents, TRY_GET_WEEK_CARD_DAY_REWARD: checkDayRewards } },
};
