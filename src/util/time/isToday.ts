import { Now } from '#core/serverTime';

/** Whether a time in server milliseconds lies in the current calendar day of the device. */
export function isToday(time: number): boolean {
  return new Date(time).toDateString() === new Date(Now()).toDateString();
}
