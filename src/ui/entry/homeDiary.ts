import { ConstVal } from '#config/ConstVal';
import type { TextId } from '#config/TextId';
import { onPlayerChange } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { getHomeDiaryDayConf, getHomeDiaryPeriodConf } from './diary';

/** The player's number of login days, and whether today's diary page has been shown. */
export const homeDiary = { days: 0, showed: 1 };
onPlayerChange(() => Object.assign(homeDiary, { days: 0, showed: 1 }));

export function isDiaryDue(): boolean {
  return ConstVal('HOME_DIARY_OPEN', 1) !== 0 && homeDiary.showed === 0 && homeDiary.days > 1;
}

/** The id of today's text: by number of login days if there is one, otherwise by weekday. */
export function diaryTextId(): TextId | undefined {
  const weekday = new Date(Now()).getDay() || 7;
  return getHomeDiaryDayConf()[homeDiary.days]?.iTextID || getHomeDiaryPeriodConf()[weekday]?.iTextID;
}
