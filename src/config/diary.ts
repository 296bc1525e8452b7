import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

type DiaryRow = { iTextID: number };

declare module './Tables' {
  interface Tables {
    'home_diary/day': Rows<DiaryRow>;
    'home_diary/period': Rows<DiaryRow>;
  }
}

/** What the home's diary says on single days, by how many days the player has come. */
export function getHomeDiaryDayConf(): Rows<DiaryRow> {
  return getGeneralConfig('home_diary/day') ?? {};
}

/** What it says on all others, by weekday from Monday 1 to Sunday 7. */
export function getHomeDiaryPeriodConf(): Rows<DiaryRow> {
  return getGeneralConfig('home_diary/period') ?? {};
}
