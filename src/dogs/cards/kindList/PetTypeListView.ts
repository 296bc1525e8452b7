/*
 * Fills one popup in two modes, which `showPanel` switches by setting `type` and showing one of
 * two boxes. `showTypeList` shows a kind's featured dog, its clothes and a list that mixes adults
 * with free and locked places. `showMyPetList` lists adults with a send button and leaves `type`
 * null, which also keeps the mediator from refreshing it. In both modes the cell renderer is set
 * before the list gets its array.
 */
import { GameLanguage } from '#config/GameLanguage';
import {
  CLOTHES_WORTH,
  DOG_COUNT,
  FREE_PLACE,
  MY_DOGS,
  NO_CLOTHES,
  OPENS_AT_STARS,
  TOTAL_WORTH,
} from '#config/TextId';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { backyard_pet_clothes, getBorderRes, Wardrobe } from '../../clothes/Wardrobe';
import { setImage, showLabelTrait, showPurity } from '../../components/parts';
import { sendReqShowOffToPlayer } from '../../lending/requests';
import { PetManager } from '../../model/PetManager';
import { isAdult } from '../../model/rules';
import { highestWorth, kindRow } from '../../model/tables';
import type { Kind, OwnedDog, PetBreedInfo } from '../../model/wire';
import { PetTypeListMediator } from './PetTypeListMediator';
import { bestAdultsFirst, type Place, placesOf } from './places';

/** The most adults of a kind, whose worth together fills the bar. */
const MOST_PLACES = 6;

/** Lists the adults of one kind, or those that the player can show to a chat partner. */
export class PetTypeListView extends ui.game.petBreed.petKindUI {
  static readonly mediator = PetTypeListMediator;

  /** The kind that is listed; null while the player chooses a dog to show. */
  type: Kind | null = null;

  /**
   * Can be called again on an open list, as the mediator does after a kennel change, so each part
   * is set for both its shown and its hidden state.
   */
  showTypeList(type: Kind, dogs: readonly OwnedDog[]): void {
    const adults = bestAdultsFirst(dogs);
    // With 2 adults, room for 4 and a table row that allows 5 at 80 stars, a player with 60 stars
    // gets dog, dog, 0, 0, 80.
    const { places, capacity } = placesOf(adults, PlayerProxy.getCurPlayerProxy().highestStar);
    this.showPanel(type, kindRow(type)?.cName ?? '');
    this.num.text = GameLanguage.getFormatTextByTextID(DOG_COUNT, { val0: adults.length, val1: capacity });
    // Takes the first adult in the caller's order, not the top of the sorted list. Without an
    // adult the panel shows its empty state.
    this.updateBestPet(dogs.find(({ breedInfo }) => isAdult(breedInfo))?.breedInfo);
    this.updateClothes(type);
    const list = this.petList.onRender(this, (cell, place: Place) => {
      const isDog = typeof place !== 'number';
      const nothing = cell.getChildByName('nothing');
      // For a dog this hides `nothing` and shows the other children; for a place it does the
      // reverse. Both are set on every render, so a cell can change from one to the other.
      for (const child of cell.children) child.visible = (child === nothing) !== isDog;
      if (isDog) {
        cell.setData(place);
        cell.getChildByName('labStar').text = place.breedInfo.star;
        return;
      }
      const [head, btnGoTo] = [nothing.getChildByName('head'), nothing.getChildByName('btnGoTo')];
      setImage(head, kindRow(type)?.cAdultDarkSrc);
      // 0 is a free place, with the dark dog and the button to mating. A higher number is a locked
      // place, and its text names that many stars.
      head.visible = btnGoTo.visible = place === 0;
      nothing.getChildByName('iconLock').visible = place > 0;
      nothing.getChildByName('text').text = GameLanguage.getFormatTextByTextID(
        place ? OPENS_AT_STARS : FREE_PLACE,
        { val0: place },
      );
      btnGoTo.onClick(this, this.goMating);
    });
    list.array = places;
  }

  showMyPetList(dogs: readonly OwnedDog[], talkerId: string): void {
    this.showPanel(null, GameLanguage.getTextById(MY_DOGS));
    const list = this.myPetList.onRender(this, (cell, { breedInfo }: OwnedDog) => {
      cell.setShowInfo(breedInfo);
      cell.getChildByName('btnSend').onClick(this, () => {
        // A dog is identified by its kind and its index together.
        sendReqShowOffToPlayer(talkerId, breedInfo.type, breedInfo.index);
        this.closeView();
      });
    });
    list.array = bestAdultsFirst(dogs);
  }

  private showPanel(type: Kind | null, title: string): void {
    this.type = type;
    this.labkind.text = title;
    this.boxPet.visible = type !== null;
    this.boxMyPet.visible = type === null;
  }

  private updateBestPet(dog?: PetBreedInfo): void {
    this.petItem.visible = !!dog;
    this.noBest.visible = !dog;
    if (!dog) return;
    // The sum covers the whole kind and goes to the label and the bar, while name, picture, purity
    // and trait are those of the one dog.
    const worth = PetManager.getInstance().getTypePetSumPrice(dog.type);
    this.labBest.text = dog.name;
    this.labIncome.text = GameLanguage.getFormatTextByTextID(TOTAL_WORTH, {
      val0: makeSplitNumberText(worth),
    });
    showPurity(this.boxPb, dog.race_ratio);
    setImage(this.imgBest, kindRow(dog.type)?.cAdultSrc);
    showLabelTrait(this.imgTezhi, this.labTezhi, dog);
    // If the highest worth were 1000, the bar would be full at 6000.
    this.part3.setData(worth, false, highestWorth() * MOST_PLACES);
  }

  private updateClothes(type: Kind): void {
    // While clothes are closed, the wardrobe isn't asked, and the slot, its placeholder and the
    // button are all hidden. The texts then move left from 104 to 16 into the empty space.
    const isOpen = backyard_pet_clothes();
    const clothes = isOpen ? Wardrobe.getInstance().getBestClothes(type) : null;
    this.btnHuoqu.visible = isOpen;
    this.boxClothes.visible = !!clothes;
    this.noClothes.visible = isOpen && !clothes;
    this.textname.x = this.text.x = isOpen ? 104 : 16;
    // Drops the first two characters of the clothes' name. The fallback text applies only when
    // there are no clothes, and the worth then reads +0.
    this.textname.text = clothes?.name.slice(2) ?? GameLanguage.getTextById(NO_CLOTHES);
    this.text.text = `${GameLanguage.getTextById(CLOTHES_WORTH)}+${clothes?.price ?? 0}`;
    if (!clothes) return;
    this.imgClothes.skin = clothes.icon;
    this.boxClothes.skin = getBorderRes(clothes.level);
  }

  private goMating(): void {
    notify('SHOW_PET_MATING_VIEW');
    this.closeView();
  }
}
