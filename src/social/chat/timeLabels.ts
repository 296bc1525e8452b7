import { GameLanguage } from '#config/GameLanguage';
import { getTimestampString } from '#config/time/getTimestampString';
import { Now } from '#core/serverTime';

const AGES = { minutes: 100100, hours: 100088, days: 100075, longAgo: 100096 } as const;
/** The age that needs no label. */
const JUST_NOW = 100085;

/** How long ago a message or a mail was sent. A timestamp of 0 means now. */
export function messageAge(timestamp: number): string {
  return getTimestampString(timestamp || Now() / 1000, AGES);
}

/** The label above each message, the oldest first. Of messages of the same age, only the earliest has one. */
export function timeLabels(timestamps: readonly number[]): string[] {
  const used = new Set([GameLanguage.getTextById(JUST_NOW)]);
  return timestamps.map(messageAge).map((age) => {
    if (used.has(age)) return '';
    used.add(age);
    return age;
  });
}
