import { clock } from '#engine';

/** "2020.03.02", from unix seconds. Everything in this file uses the device's time zone. */
export function getYearMonthDayText(seconds: number): string {
  return dayText(new Date(seconds * 1000), '.');
}

/** "2020-03-02 9:5:7", from unix seconds. */
export function getFormatDate(seconds: number): string {
  const date = new Date(seconds * 1000);
  return `${dayText(date, '-')} ${date.getHours()}:${date.getMinutes()}:${date.getSeconds()}`;
}

/** The device's date and time as `getFormatDate` writes it. */
export function getNowFormatDate(): string {
  return getFormatDate(clock.wallTime() / 1000);
}

/** The day of the month, from unix milliseconds. */
export function getTimeStampDay(milliseconds: number): number {
  return new Date(milliseconds).getDate();
}

function dayText(date: Date, separator: string): string {
  const monthAndDay = [date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0'));
  return [date.getFullYear(), ...monthAndDay].join(separator);
}
