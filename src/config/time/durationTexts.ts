import { GameLanguage } from '#config/GameLanguage';
import { getDayHourMinuteSecondTime } from '#util/time/durations';

/** "1天前": how long ago something was, in its largest unit. */
export function getFromTimeTextBySecond(seconds: number): string {
  const [days, hours, minutes] = getDayHourMinuteSecondTime(seconds);
  if (days > 0) return `${days}天前`;
  if (hours > 0) return `${hours}小时前`;
  return minutes > 0 ? `${minutes}分钟前` : '刚刚';
}

/** "1天1时1分", "1时1分" */
export function getShortDayHourMinCNBySecond(seconds: number): string {
  const [days, hours, minutes] = getDayHourMinuteSecondTime(seconds);
  return `${days > 0 ? `${days}天` : ''}${hours}时${minutes}分`;
}

/** "1天1小时", "1小时1分钟", "1分钟1秒": the two largest units. */
export function getShortDayHourMinCNBySecondV2(time: number): string {
  const [days, hours, minutes, seconds] = getDayHourMinuteSecondTime(time);
  if (days > 0) return `${days}天${hours}小时`;
  return hours > 0 ? `${hours}小时${minutes}分钟` : `${minutes}分钟${seconds}秒`;
}

/** "1天1小时1分", "1小时1分1秒" */
export function getShortDayHourMinCNBySecondV3(time: number): string {
  const [days, hours, minutes, seconds] = getDayHourMinuteSecondTime(time);
  return days > 0 ? `${days}天${hours}小时${minutes}分` : `${hours}小时${minutes}分${seconds}秒`;
}

/** "1天1小时", "1小时1分1秒" */
export function getShortDayHourMinCNBySecondV4(time: number): string {
  const [days, hours, minutes, seconds] = getDayHourMinuteSecondTime(time);
  return days > 0 ? `${days}天${hours}小时` : `${hours}小时${minutes}分${seconds}秒`;
}

/** "0天1小时1分钟" */
export function getDayHourMinCNBySecond(seconds: number): string {
  const [days, hours, minutes] = getDayHourMinuteSecondTime(seconds);
  return `${days}天${hours}小时${minutes}分钟`;
}

/** "25小时" */
export function getTimeHourBySecond(seconds: number): string {
  return `${Math.floor(seconds / 3600)}小时`;
}

/** Days and hours in the language of the game. */
export function showDayAndHourBySecond(seconds: number): string {
  const [days, hours] = getDayHourMinuteSecondTime(seconds);
  return `${days}${GameLanguage.getTextById(101140)}${hours}${GameLanguage.getTextById(101139)}`;
}
