/*
 * Fills a dog card from a dog's record, whatever selection of the known children a layout offers.
 * `setData` is the full path: it remembers the dog, draws it and connects the info button.
 * `setShowInfo` only draws, for records without an owned dog around them. Both write through
 * `fill`, which passes over children that the layout lacks.
 */
import { GameLanguage } from '#config/GameLanguage';
import { PURITY, WORTH } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Box, type Image, type Label, type Node, registerKind, type Touch } from '#engine';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { Wardrobe } from '../clothes/Wardrobe';
import { isAdult } from '../model/rules';
import { kindRow } from '../model/tables';
import { purityText } from '../model/texts';
import type { OwnedDog, PetBreedInfo } from '../model/wire';
import type { PetCharBox } from './PetCharBox';
import { setImage, showGrade, showGradeFrame } from './parts';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.PetBreedInfoBox': PetBreedInfoBox;
  }
}

/**
 * Matches the child names `btnOdds01` to `btnOdds04`.
 */
const TRAIT_SLOTS = 4;

/**
 * A compact dog card. It fills in whichever of these children its layout has: `frame`, `Puppy01` (the head), `score`,
 * `name`, `labPer` (purity), `labValue01` (worth), `btnOdds01` to `btnOdds04` and `btnInfo`.
 */
export class PetBreedInfoBox extends Box {
  data: OwnedDog | null = null;

  /** Shows a dog, and makes the info button open its card. */
  setData(data: OwnedDog): void {
    this.data = data;
    this.setShowInfo(data.breedInfo);
    // Earlier listeners are removed first, so a card that is filled again doesn't open the dog's
    // card several times per tap. The throttle of one second absorbs quick repeated taps.
    this.getChildByName('btnInfo')?.offAll('click').onClick(this, this.openCard, { throttle: 1000 });
  }

  setShowInfo(dog: PetBreedInfo): void {
    // An adult's head depends on the clothes it wears, so the wardrobe supplies it; a puppy's
    // comes from the row of its kind.
    const head = isAdult(dog)
      ? Wardrobe.getInstance().getPetHeadIcon(dog.type, false, dog.clothes_id)
      : kindRow(dog.type)?.cPuppySrc;
    this.fill<Image>('frame', (frame) => showGradeFrame(frame, dog.evaluate));
    this.fill<Image>('Puppy01', (image) => setImage(image, head));
    this.fill<Image>('score', (emblem) => showGrade(emblem, dog.evaluate));
    this.write('name', dog.name);
    this.write('labPer', GameLanguage.getFormatTextByTextID(PURITY, { val0: purityText(dog.race_ratio) }));
    this.write(
      'labValue01',
      GameLanguage.getFormatTextByTextID(WORTH, { val0: makeSplitNumberText(dog.price) }),
    );
    // A dog with fewer traits than slots passes undefined to the remaining tiles, so these are
    // updated too and don't keep the traits of a previous dog.
    for (let i = 0; i < TRAIT_SLOTS; i++)
      this.fill<PetCharBox>(`btnOdds0${i + 1}`, (tile) => tile.setShowInfo(dog.char[i]));
  }

  /**
   * The type parameter isn't checked at run time: the caller has to name the class that the layout
   * really uses for this child.
   */
  private fill<T extends Node>(name: string, draw: (child: T) => void): void {
    const child = this.getChildByName<T>(name);
    if (child) draw(child);
  }

  private write(name: string, text: string): void {
    this.fill<Label>(name, (label) => label.changeText(text));
  }

  private openCard(touch: Touch): void {
    // Keeps the tap from also reaching a click handler on the card or on a node around it.
    touch.stopPropagation();
    if (this.data) notify('SHOW_ADULT_PET_INFO', this.data);
  }
}

// Runs on import, so this module has to be loaded before a layout that uses the kind is built.
registerKind('uibehavior.PetBreedInfoBox', PetBreedInfoBox);
