import { GameLanguage } from '#config/GameLanguage';
import { GRADE_BONUS } from '#config/TextId';
import { gradeMultiplier, roundWorth } from '../model/rules';
import { isSpecialClientAction, worthTables } from '../model/tables';
import type { PetBreedInfo } from '../model/wire';

export function gradeBonusText({ evaluate }: PetBreedInfo): string {
  return GameLanguage.getFormatTextByTextID(GRADE_BONUS, { x: gradeMultiplier(worthTables(), evaluate) });
}

/** The worth to show before the grade is announced. The special display plan holds the grade's bonus back. */
export function ungradedWorth({ price, evaluate }: PetBreedInfo): number {
  return isSpecialClientAction() ? roundWorth(price / gradeMultiplier(worthTables(), evaluate)) : price;
}
