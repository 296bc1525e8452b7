/*
 * Holds up to two dogs as parents and draws their cards, the cost and the expected puppies on the
 * page. `add` checks a dog before it stores and draws it, and once both places are filled it
 * brings up the preview and the mating button. `reset` puts the page back to the hint. The cost is
 * worked out from whichever dogs are in place, so it can also be asked for with fewer than two.
 */
import { CHANGE, DOG_ALREADY_CHOSEN, OWN_DOG_NEEDED } from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { setImage } from '../../components/parts';
import { dogFood, showFoodCost } from '../../food/dogFood';
import { isEqualPet } from '../../model/PetManager';
import { kindRow, worthTables } from '../../model/tables';
import type { OwnedDog, PetBreedInfo } from '../../model/wire';
import { matingCost, offspringKinds, offspringPurity, RANDOM_KIND } from '../rules';

export type Place = 'pet01' | 'pet02';

/**
 * This order decides the order of `chosen`, whichever place was filled first.
 */
const PLACES = ['pet01', 'pet02'] as const;

/** The two places for parents, with what their mating costs and may bring. */
export class Parents {
  private dogs: { [P in Place]?: OwnedDog } = {};

  constructor(
    private readonly page: ui.game.petBreed.petFertilityUI,
    choose: (place: Place) => void,
  ) {
    for (const place of PLACES) page[place].onClick(page, () => choose(place));
    page.courting.play(0, true);
  }

  /** The dogs in the places, in their order. */
  get chosen(): OwnedDog[] {
    // An empty place gives an empty array, which `flatMap` drops, so the result has zero to two
    // dogs and no gaps.
    return PLACES.flatMap((place) => this.dogs[place] ?? []);
  }

  /**
   * Empties the second place in any case. With one dog at most, the preview and the button stay
   * hidden until `add` fills the other place.
   */
  reset(first?: OwnedDog): void {
    this.dogs = { pet01: first };
    this.page.bottomBtnBox.visible = this.page.boxpuppy.visible = false;
    this.page.boxHint.visible = true;
    for (const place of PLACES) this.renderPetInfoCell(place);
  }

  existPetToAdd(dog: OwnedDog): boolean {
    return this.chosen.some((other) => isEqualPet(other, dog));
  }

  /** Puts a dog into a place. Returns false, and shows why, if it can't be a parent. */
  add(place: Place, dog: OwnedDog): boolean {
    // Only the other place matters for ownership, since the dog in this one is about to be
    // replaced. With a borrowed dog in `pet01`, a second borrowed dog is refused for `pet02` but
    // may replace the first.
    const partner = this.dogs[place === 'pet01' ? 'pet02' : 'pet01'];
    if (this.existPetToAdd(dog)) tip(DOG_ALREADY_CHOSEN, 'exist pet to add');
    else if (partner && [partner, dog].every(({ ownerId }) => ownerId !== playerId()))
      tip(OWN_DOG_NEEDED, 'choose own pet');
    else {
      this.dogs[place] = dog;
      this.renderPetInfoCell(place);
      this.page[`${place}Arrives`].play();
      const { pet01, pet02 } = this.dogs;
      if (pet01 && pet02) this.showBottomBtnBox([pet01.breedInfo, pet02.breedInfo]);
      notify('PLAY_EFFECT', 'ui_pet_pick');
      return true;
    }
    return false;
  }

  /** Returns whether the player's dog food covers the cost. */
  showMateCost(): boolean {
    const cost = matingCost(
      worthTables().grades,
      this.chosen.map(({ breedInfo }) => breedInfo),
    );
    showFoodCost(this.page.matingCostNum, cost, makeSplitNumberText(cost));
    return dogFood() >= cost;
  }

  private renderPetInfoCell(place: Place): void {
    const dog = this.dogs[place]?.breedInfo;
    const card = this.page[place].getChildByName('petMsg');
    card.visible = !!dog;
    this.page[place].getChildByName('petNothing').visible = !dog;
    if (!dog) return;
    card.setShowInfo(dog);
    card.getChildByName('imgDog').showDog(dog.type, dog.clothes_id);
    card.getChildByName('labnum').text = matingCost(worthTables().grades, [dog]);
    card.getChildByName('btnInfo').label = getTextById(CHANGE);
  }

  private showBottomBtnBox(parents: [PetBreedInfo, PetBreedInfo]): void {
    const { page } = this;
    const isCovered = this.showMateCost();
    // Runs when the pair first becomes complete. Swapping a parent later refreshes the numbers
    // below without playing the entrance again.
    if (!page.bottomBtnBox.visible) {
      page.bottomBtnBox.visible = page.boxpuppy.visible = true;
      page.boxHint.visible = false;
      page.petInfoBoxInfo.play();
      if (isCovered) page.BtnAni.play(0, true);
    }
    // Purity is counted in hundredths of a percent: 3500 and 6000 are shown as 35% - 60%.
    const [min, max] = offspringPurity(worthTables().grades, parents);
    page.chuznhongdu.text = `${min / 100}% - ${max / 100}%`;
    // The renderer is set before the array, so it is in place when the cells are filled. The
    // random kind shows the `head` image.
    page.bottomPetList.onRender(page, (cell, kind: string) => {
      cell.getChildByName('head').visible = kind === RANDOM_KIND;
      setImage(cell.getChildByName('Puppy01'), kindRow(kind)?.cPuppySrc);
    }).array = offspringKinds(parents);
  }
}
