/*
 * Turns a sold dog and its price into the words shown to the player.
 */
import { GameLanguage } from '#config/GameLanguage';
import type { TextId } from '#config/TextId';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { gradeRow, kindRow } from '../model/tables';
import type { PetBreedInfo } from '../model/wire';

/** Fills a text about dogs that are sold to make room. */
export function saleText(textId: TextId, { type, evaluate }: PetBreedInfo, coin: number, count = 1): string {
  // A kind or grade missing from its table leaves an empty word instead of failing.
  return GameLanguage.getFormatTextByTextID(textId, {
    dog: kindRow(type)?.cName ?? '',
    grade: gradeRow(evaluate)?.cLevel ?? '',
    coin: makeSplitNumberText(coin),
    count,
  });
}
