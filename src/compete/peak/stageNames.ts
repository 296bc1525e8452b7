import { GameLanguage } from '#config/GameLanguage';
import { LAST_PLAYERS, PEAK_FINALS, PEAK_GROUPS, PEAK_KNOCKOUT } from '#config/TextId';
import { PeakArenaState as Stage } from './enums';
import { playersLeft } from './rules';

/** Whether the bracket is still played in its eight groups. */
export function hasGroups(stage: Stage): boolean {
  return playersLeft(stage) > 8;
}

/** The name of what the second tab shows. */
export function tabTitle(stage: Stage) {
  if (stage === Stage.GROUP) return PEAK_GROUPS;
  return hasGroups(stage) ? PEAK_KNOCKOUT : PEAK_FINALS;
}

export function stageName(stage: Stage): string {
  const num = playersLeft(stage);
  if (num > 2) return GameLanguage.getFormatTextByTextID(LAST_PLAYERS, { num });
  return GameLanguage.getTextById(stage === Stage.GROUP ? PEAK_GROUPS : PEAK_FINALS);
}
