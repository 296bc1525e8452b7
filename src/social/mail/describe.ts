/*
 * Turns mail and message times into the texts that the lists and letters show.
 */
import { GameLanguage } from '#config/GameLanguage';
import {
  AGE_IN_DAYS,
  AGE_IN_HOURS,
  AGE_IN_MINUTES,
  AGE_IN_MONTHS,
  AGE_IN_YEARS,
  JUST_NOW,
} from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { getFormatDate } from '#core/time/dates';
import { DAY_SECONDS } from '#util/time/durations';
import { messageAge } from '../chat/timeLabels';
import { systemRowOf } from './EmailMgr';
import type { Mail } from './wire';

/** From which age in seconds each text applies, and its unit. */
const AGES = [
  [365 * DAY_SECONDS, AGE_IN_YEARS, 365 * DAY_SECONDS],
  [31 * DAY_SECONDS, AGE_IN_MONTHS, 30 * DAY_SECONDS],
  [DAY_SECONDS, AGE_IN_DAYS, DAY_SECONDS],
  [3600, AGE_IN_HOURS, 3600],
  [61, AGE_IN_MINUTES, 60],
] as const;

/** The age of a system message. */
export function getReadableTime(seconds: number): string {
  // The first match wins, so the table runs from the longest age down. 60 seconds is still "just
  // now", and 61 gives floor(61 / 60) = 1 minute. 362 days gives floor(362 / 30) = 12 months.
  const [, text, unit] = AGES.find(([from]) => seconds >= from) ?? [0, JUST_NOW, 1];
  return GameLanguage.getFormatTextByTextID(text, { val0: Math.floor(seconds / unit) });
}

export function headingOf(mail: Mail): { title: string; time: string } {
  const row = systemRowOf(mail);
  // A begin time of 0 counts as none, so the mail's own timestamp is used.
  if (row) return { title: row.cTitle, time: messageAge(row.iBeginTime || mail.timestamp) };
  return { title: MessageTextTransUitl.checkString(mail.title), time: getFormatDate(mail.timestamp) };
}
