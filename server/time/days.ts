import { serverDay, ZONE_MS } from '#core/time/rules';

/** Lengths in milliseconds, the unit of `server.time.now()`. */
export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
export const WEEK = 7 * DAY;

/** Day 0 was a Thursday. */
const FIRST_WEEKDAY = 3;

/** The number of the day, counted from 1970. It changes at midnight. */
export const dayOf = serverDay;

/** The number of the week, counted from 1970. It changes when Monday begins. */
export function weekOf(time: number): number {
  return Math.floor((dayOf(time) + FIRST_WEEKDAY) / 7);
}

/** When a day begins: `startOfDay(dayOf(now) + 1)` is the next midnight. */
export function startOfDay(day: number): number {
  return day * DAY - ZONE_MS;
}

export function startOfWeek(week: number): number {
  return startOfDay(week * 7 - FIRST_WEEKDAY);
}

/** A time in whole seconds, the unit of replies. */
export function toSeconds(time: number): number {
  return Math.floor(time / SECOND);
}

/** The calendar month in UTC+8, counted from January of the year 0. */
export function monthOf(time: number): number {
  const date = new Date(dayOf(time) * DAY);
  return date.getUTCFullYear() * 12 + date.getUTCMonth();
}

export function startOfMonth(month: number): number {
  return startOfDay(Date.UTC(Math.floor(month / 12), month % 12) / DAY);
}
