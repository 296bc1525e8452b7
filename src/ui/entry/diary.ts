import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import type { TextId } from '#config/TextId';

type DiaryRow = { iTextID: TextId };

declare module '#config/Tables' {
  interface Tables {
    'home_diary/day': Rows<DiaryRow>;
    'home_diary/period': Rows<DiaryRow>;
  }
}

/** Diary entries for specific days, keyed by the player's number of login days. */
export function getHomeDiaryDayConf(): Rows<DiaryRow> {
  return getGeneralConfig('home_diary/day') ?? {};
}

/** Diary entries for all other days, keyed by weekday (Monday 1 to Sunday 7). */
export function getHomeDiaryPeriodConf(): Rows<DiaryRow> {
  return getGeneralConfig('home_diary/period') ?? {};
}
