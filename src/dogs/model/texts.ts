import { SHOW_OFF_LINE } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { getTextById } from '#config/texts';
import { makeSplitNumberText, PaddingZeroNumber } from '#util/text/numberTexts';
import { gradeRow } from './tables';
import type { PetBreedInfo } from './wire';

/** "94%" for a purity of 9443. */
export function purityText(purity: number): string {
  return `${Math.floor(purity / 100)}%`;
}

/** A dog's line in the world chat. */
export function renderPetEnumStr({ evaluate, name, race_ratio }: PetBreedInfo): string {
  const values = {
    petLevel: gradeRow(evaluate)?.cLevel ?? '',
    petType: name,
    petPro: purityText(race_ratio),
  };
  return MessageTextTransUitl.renderText(getTextById(SHOW_OFF_LINE), values);
}

/** A worth for the dogs' number font, in which "a" is an unlit zero and "b" an unlit comma: "aba12,345". */
export function makePetSplitNumberText(value: number, width: number): string {
  const digits = makeSplitNumberText(PaddingZeroNumber(Math.floor(value), width));
  return digits.replace(/^[0,]+(?=.)/, (unlit) => unlit.replaceAll('0', 'a').replaceAll(',', 'b'));
}

/** Turns a name that the server gave as a text id into text, in place. */
export function renderName(dog: PetBreedInfo): void {
  // Any other name is the player's own, even if it reads as JSON.
  if (dog.name.startsWith('{')) dog.name = MessageTextTransUitl.checkString(dog.name);
}
