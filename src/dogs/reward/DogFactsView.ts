import * as ui from '#ui/pages';
import type { RewardDog } from '#ui/reward/awardPages';
import type { PetCharBox } from '../components/PetCharBox';
import { takeSaleText } from '../room/announceSales';

/** The worth and the traits on the card of a dog that is a reward, and which dog was sold to make room for it. */
export class DogFactsView extends ui.game.petBreed.DogFactsUI {
  constructor({ type, price, char }: RewardDog) {
    super();
    this.worth.setData(price);
    this.labSold.text = takeSaleText(type) ?? '';
    for (const [i, tile] of [...(this.traits.children as PetCharBox[])].entries()) {
      if (char[i]) tile.setShowInfo(char[i]);
      else tile.destroy();
    }
  }
}
