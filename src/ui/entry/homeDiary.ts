import { ConstVal } from '#config/ConstVal';
import { getHomeDiaryDayConf, getHomeDiaryPeriodConf } from '#config/diary';
import { onPlayerChange } from '#core/playerChange';
import { Now } from '#core/serverTime';

/** How many days the player has come, and whether today's page of the diary has been shown. */
export const homeDiary = { days: 0, showed: 1 };
onPlayerChange(() => Object.assign(homeDiary, { days: 0, showed: 1 }));

export function isDiaryDue(): boolean {
  return ConstVal('HOME_DIARY_OPEN', 1) !== 0 && homeDiary.showed === 0 && homeDiary.days > 1;
}

/** The id of today's text: the one for this many days, else the one for the weekday. */
export function diaryTextId(): number | undefined {
  const weekday = new Date(Now()).getDay() || 7;
  return getHomeDiaryDayConf()[homeDiary.days]?.iTextID || getHomeDiaryPeriodConf()[weekday]?.iTextID;
}
