/*
 * Turns the age of a server time into a phrase in minutes, hours or days, and into a fixed text
 * beyond seven days.
 */
import { GameLanguage } from '#config/GameLanguage';
import { Now } from '#core/serverTime';
import { DAY_SECONDS } from '#util/time/durations';
import type { TextId } from '../TextId';

const MINUTE = 60;
const HOUR = 3600;

const TEXTS = { minutes: 100284, hours: 100285, days: 100283, longAgo: 100286 } as const;

/** How long ago a server time in unix seconds was, in the language of the game. */
export function getTimestampString(
  seconds: number,
  texts: Record<keyof typeof TEXTS, TextId> = TEXTS,
): string {
  const past = Now() / 1000 - seconds;
  const delta = past < 0 ? 1 : past;
  // Rounds up: 3601 seconds count as 2 hours. A time in the future has been given an age of 1
  // second, which reads as 1 minute.
  const counted = (textId: TextId, unit: number) =>
    GameLanguage.getFormatTextByTextID(textId, { val0: Math.ceil(delta / unit) });
  if (delta <= HOUR) return counted(texts.minutes, MINUTE);
  if (delta <= DAY_SECONDS) return counted(texts.hours, HOUR);
  if (delta <= 7 * DAY_SECONDS) return counted(texts.days, DAY_SECONDS);
  return GameLanguage.getTextById(texts.longAgo);
}
