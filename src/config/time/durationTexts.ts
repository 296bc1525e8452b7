import { GameLanguage } from '#config/GameLanguage';
import { DAY_SECONDS, getDayHourMinuteSecondTime, getHourMinuteSecondText } from '#util/time/durations';
import { DAYS_AGO, HOURS_AGO, type TextId } from '../TextId';

// Durations in the language of the game, also where a name says CN. In English they read "1d 1h 1m".

const HOUR = 3600;

/** Fills a text with the days, hours, minutes and seconds of a duration. */
function format(textId: TextId, seconds: number): string {
  const [d, h, m, s] = getDayHourMinuteSecondTime(seconds);
  return GameLanguage.getFormatTextByTextID(textId, { d, h, m, s });
}

/** "1天前": how long ago something was, in its largest unit. */
export function getFromTimeTextBySecond(seconds: number): string {
  const [days, hours, minutes] = getDayHourMinuteSecondTime(seconds);
  if (days > 0) return GameLanguage.getFormatTextByTextID(DAYS_AGO, [days]);
  if (hours > 0) return GameLanguage.getFormatTextByTextID(HOURS_AGO, [hours]);
  return GameLanguage.getFormatTextByTextID(minutes > 0 ? 100284 : 60200100, [minutes]);
}

/** "1天1时1分", "1时1分" */
export function getShortDayHourMinCNBySecond(seconds: number): string {
  return format(seconds >= DAY_SECONDS ? 60200103 : 60200102, seconds);
}

/** "1天1小时", "1小时1分钟", "1分钟1秒": the two largest units. */
export function getShortDayHourMinCNBySecondV2(seconds: number): string {
  if (seconds >= DAY_SECONDS) return format(60200106, seconds);
  return format(seconds >= HOUR ? 60200105 : 60200104, seconds);
}

/** "1天1小时1分", "1小时1分1秒" */
export function getShortDayHourMinCNBySecondV3(seconds: number): string {
  return format(seconds >= DAY_SECONDS ? 60200108 : 60200107, seconds);
}

/** "1天1小时", "1小时1分1秒" */
export function getShortDayHourMinCNBySecondV4(seconds: number): string {
  return format(seconds >= DAY_SECONDS ? 60200106 : 60200107, seconds);
}

/** "0天1小时1分" */
export function getDayHourMinText(seconds: number): string {
  return format(60200108, seconds);
}

/** "0天1小时1分钟" */
export function getDayHourMinCNBySecond(seconds: number): string {
  return format(60200109, seconds);
}

/** "25小时" */
export function getTimeHourBySecond(seconds: number): string {
  return GameLanguage.getFormatTextByTextID(60200101, { h: Math.floor(seconds / HOUR) });
}

/** "0天1小时" */
export function showDayAndHourBySecond(seconds: number): string {
  const [days, hours] = getDayHourMinuteSecondTime(seconds);
  return `${days}${GameLanguage.getTextById(101140)}${hours}${GameLanguage.getTextById(101139)}`;
}

/** "1天1小时", and within the last day "01:01:01" */
export function getTimeLeftText(seconds: number): string {
  return seconds >= DAY_SECONDS ? getShortDayHourMinCNBySecondV2(seconds) : getHourMinuteSecondText(seconds);
}
