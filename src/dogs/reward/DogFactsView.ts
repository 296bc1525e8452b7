import * as ui from '#ui/pages';
import type { RewardDog } from '#ui/reward/awardPages';
import type { PetCharBox } from '../components/PetCharBox';

/** The worth and the traits on the card of a dog that is a reward. */
export class DogFactsView extends ui.game.petBreed.DogFactsUI {
  constructor({ price, char }: RewardDog) {
    super();
    this.worth.setData(price);
    for (const [i, tile] of [...(this.traits.children as PetCharBox[])].entries()) {
      if (char[i]) tile.setShowInfo(char[i]);
      else tile.destroy();
    }
  }
}
