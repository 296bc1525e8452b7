import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    'annouce/content': Rows<AnnouncementRow>;
  }
}

/** An announcement from the developers. Newer ones have higher ids. */
export interface AnnouncementRow {
  /** The period in which it opens automatically, in server seconds. */
  iBeginTime?: number;
  iEndTime?: number;
  cHeading?: string;
  /** Texts with markup (`rich_text`), under titles (`announce_main`). */
  cParseContent?: readonly { type: string; content: string }[];
  /** The date shown in the footer. */
  cFootTime?: string;
}

export function getAnnouceContentConfig(): Rows<AnnouncementRow> {
  return getGeneralConfig('annouce/content') ?? {};
}

/** Returns the id of the newest announcement, even if it has expired; -1 if there is none. */
export function getReadAnounceId(): number {
  return Math.max(-1, ...Object.keys(getAnnouceContentConfig()).map(Number));
}
