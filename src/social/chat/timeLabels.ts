import { GameLanguage } from '#config/GameLanguage';
import { A_MINUTE_AGO } from '#config/TextId';
import { getTimestampString } from '#config/time/getTimestampString';
import { Now } from '#core/serverTime';

const AGES = { minutes: 100100, hours: 100088, days: 100075, longAgo: 100096 } as const;

/** How long ago a message or a mail was sent. A timestamp of 0 means now. */
export function messageAge(timestamp: number): string {
  return getTimestampString(timestamp || Now() / 1000, AGES);
}

/** The label above each message, the oldest first. Of messages of the same age, only the earliest has one. */
export function timeLabels(timestamps: readonly number[]): string[] {
  const used = new Set([GameLanguage.getTextById(A_MINUTE_AGO)]);
  return timestamps.map(messageAge).map((age) => {
    if (used.has(age)) return '';
    used.add(age);
    return age;
  });
}
