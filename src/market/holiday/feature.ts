/*
 * Joins the holiday pack's command and its entry into one feature.
 */
import type { Feature } from '#scene/Feature';
import { CommonGiftCommand, holidayEntry } from './CommonGiftCommand';

export const holiday: Feature = {
  commands: [CommonGiftCommand],
  entries: { holiday_gift: holidayEntry },
};
