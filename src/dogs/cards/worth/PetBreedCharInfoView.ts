/*
 * Fills one popup in either of two forms: the factors behind a single trait's worth, or those
 * behind a dog's price. `showInfoView` picks the form, shows the matching box, hides the other and
 * fills in the texts. Both forms finish by handing a total to `part3`. The view keeps nothing
 * between calls, so each call has to set every part that its form shows.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ADULT_WORTH, BASE_WORTH, LEVEL_MULTIPLIER, PUPPY_WORTH, TIMES_SIGN, TRAIT } from '#config/TextId';
import { notify } from '#core/GameFacade';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { purityMultiplier, RAISES, roundWorth, traitBaseWorth, traitWorth } from '../../model/rules';
import { isSpecialClientAction, worthTables } from '../../model/tables';
import type { PetBreedInfo, Trait } from '../../model/wire';
import { gradeBonusText } from '../gradeBonus';

/** Explains how one trait's worth, or a dog's whole worth, is made up. */
export class PetBreedCharInfoView extends ui.game.petBreed.petOddsUI {
  override init(): void {
    super.init();
    for (const node of [this.btnClose, this.btnOk, this.balck]) node.onClick(this, this.closeView);
  }

  /** With `charIndex` it explains that trait, otherwise the dog's worth. */
  showInfoView(dog: PetBreedInfo, charIndex?: number): void {
    // An index without a trait gives undefined and falls back to the dog's worth. The comparison
    // with undefined lets index 0 through, which a plain truth test would lose.
    const trait = charIndex === undefined ? undefined : dog.char[charIndex];
    this.tipsOdds.visible = !!trait;
    this.tipsPrice.visible = !trait;
    if (trait) this.updateTraitInfo(trait);
    else this.updatePriceInfo(dog);
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_home_page_open');
  }

  override playCloseSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_close');
  }

  private updateTraitInfo(trait: Trait): void {
    const tables = worthTables();
    const base = makeSplitNumberText(traitBaseWorth(tables, trait.type));
    // A level that has no row in the table is shown as 0.
    const multiplier = tables.traitLevels[trait.level]?.iVal ?? 0;
    this.title.text = GameLanguage.getTextById(TRAIT);
    this.btnChar.setShowInfo(trait);
    this.labValue01.text = GameLanguage.getFormatTextByTextID(BASE_WORTH, { val0: base });
    this.boxLevel.getChildByName('adds').text = GameLanguage.getFormatTextByTextID(LEVEL_MULTIPLIER, {
      val0: multiplier,
    });
    this.part3.setData(roundWorth(traitWorth(tables, trait)));
  }

  private updatePriceInfo(dog: PetBreedInfo): void {
    // Each trait is rounded before it is added, so the sum agrees with the totals that the trait
    // form shows one at a time.
    const traits = dog.char.reduce((sum, trait) => sum + roundWorth(traitWorth(worthTables(), trait)), 0);
    this.title.text = GameLanguage.getTextById(dog.upgrade_times >= RAISES ? ADULT_WORTH : PUPPY_WORTH);
    this.boxAtt01.getChildByName('adds').text = makeSplitNumberText(traits);
    // Two decimals are kept, so 1.5 reads 1.50 before the sign.
    this.boxAtt02.getChildByName('adds').text =
      purityMultiplier(dog.race_ratio).toFixed(2) + GameLanguage.getTextById(TIMES_SIGN);
    this.boxAtt03.getChildByName('adds').text = gradeBonusText(dog);
    // This row lies over a caption in the layout, which has the place to itself while the row is
    // hidden.
    this.boxAtt03.visible = isSpecialClientAction();
    // The total is the dog's own price and isn't multiplied out from the rows above.
    this.part3.setData(dog.price);
  }
}
