/*
 * Fills the sale dialog with a sad picture of the dog and its price in coins and dog food, and
 * passes the player's consent to the caller.
 */
import { type DogKind, dogPictures } from '#content/art/dogs/breeds';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { isAdult, salePrice } from '../../model/rules';
import { worthTables } from '../../model/tables';
import type { PetBreedInfo } from '../../model/wire';

/** Asks the player to confirm the sale of a dog. */
export class PetSellView extends ui.game.petBreed.petSellUI {
  show(dog: PetBreedInfo, confirmed: () => void): void {
    this.imgDog.skin = dogPictures.pose(dog.type as DogKind, isAdult(dog) ? 'adult' : 'puppy', 'sad');
    const { coin, food } = salePrice(worthTables().grades, dog);
    this.labGoldNum.text = makeSplitNumberText(coin);
    this.labFoodNum.text = food;
    // Clearing the old handlers first keeps an earlier `show` from confirming again. It must
    // precede the line that adds `confirmed`, or that handler would be lost.
    for (const button of [this.btnClose, this.btnCancel, this.btnOk])
      button.offAll('click').onClick(this, this.closeView);
    this.btnOk.onClick(this, confirmed);
  }
}
