export const DAY_SECONDS = 86_400;

/** Pads a number below 10 with a leading zero. */
export function twoDigits(value: number): string {
  return value >= 0 && value < 10 ? `0${value}` : String(value);
}

/** Numbers as texts of two digits or more. */
export function formatTime(values: readonly number[]): string[] {
  return values.map(twoDigits);
}

/** The whole days, hours, minutes and seconds of a duration in seconds. */
export function getDayHourMinuteSecondTime(
  seconds: number,
): [days: number, hours: number, minutes: number, seconds: number] {
  const whole = (unit: number) => Math.floor(seconds / unit);
  return [whole(DAY_SECONDS), whole(3600) % 24, whole(60) % 60, whole(1) % 60];
}

/** Seconds from midnight to a time of day. */
export function getSecondsInDay(hour: number, minute = 0, second = 0): number {
  return hour * 3600 + minute * 60 + second;
}

/** "100:00": hours and minutes; the hours don't wrap at 24. */
export function getHourMinuteTimeText(seconds: number): string {
  const [, , minutes] = getDayHourMinuteSecondTime(seconds);
  return formatTime([Math.floor(seconds / 3600), minutes]).join(':');
}

/** "100:00:00" */
export function getHourMinuteSecondText(seconds: number): string {
  return `${getHourMinuteTimeText(seconds)}:${twoDigits(Math.floor(seconds % 60))}`;
}

/** "100:00:00" */
export const showTimeBySecond = getHourMinuteSecondText;

/** "05:00": minutes and seconds, without whole hours. */
export function showMinuteTimeBySecond(seconds: number): string {
  return formatTime(getDayHourMinuteSecondTime(seconds).slice(2)).join(':');
}
