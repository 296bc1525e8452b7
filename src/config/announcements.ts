import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'annouce/content': Rows<AnnouncementRow>;
  }
}

/** News from the makers, by a number that grows. */
export interface AnnouncementRow {
  /** The time in which it pops up by itself, in server seconds. */
  iBeginTime?: number;
  iEndTime?: number;
  cHeading?: string;
  /** Texts with markup (`rich_text`), under titles (`announce_main`). */
  cParseContent?: readonly { type: string; content: string }[];
  /** The date below it all. */
  cFootTime?: string;
}

export function getAnnouceContentConfig(): Rows<AnnouncementRow> {
  return getGeneralConfig('annouce/content') ?? {};
}

/** The number of the newest announcement, also of one whose time is over; -1 without any. */
export function getReadAnounceId(): number {
  return Math.max(-1, ...Object.keys(getAnnouceContentConfig()).map(Number));
}
