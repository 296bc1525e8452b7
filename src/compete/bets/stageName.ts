import { GameLanguage } from '#config/GameLanguage';
import { BET_FINAL, BET_SEMI_FINAL, BET_STAGE } from '#config/TextId';
import { getTextById } from '#config/texts';

/** What the players of a match fight for, by how many are left in the championship. */
export function stageName(top_num: number): string {
  if (top_num === 2) return getTextById(BET_FINAL);
  if (top_num === 4) return getTextById(BET_SEMI_FINAL);
  return GameLanguage.getFormatTextByTextID(BET_STAGE, { top_num: top_num / 2 });
}
