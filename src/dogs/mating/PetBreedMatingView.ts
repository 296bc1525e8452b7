import * as ui from '#ui/pages';
import type { OwnedDog } from '../model/wire';
import { GuideDog } from '../story/GuideDog';
import { MateListBox } from './choice/MateListBox';
import { Parents } from './choice/Parents';
import { PetBreedMatingMediator } from './PetBreedMatingMediator';
import { requestOneCultivationCheck, sendReqGetPetMatingInfo } from './requests';
import { SettlementBox } from './result/SettlementBox';

/** The kind of the home's dog. */
const HOME_DOG = '1001';

/** The mating page: the player chooses two parents, and then sees their puppy. */
export class PetBreedMatingView extends ui.game.petBreed.petFertilityUI {
  static readonly mediator = PetBreedMatingMediator;

  readonly open = this.petInfoBoxOpen;
  readonly close = this.petInfoBoxClose;
  readonly parents: Parents = new Parents(this, (place) => this.listBox.showMateListBox(place));
  readonly listBox: MateListBox = new MateListBox(this, this.parents);
  /** Null until a puppy is born. */
  result: SettlementBox | null = null;

  /** Starts the choice of parents, optionally with the first. */
  showView(dog?: OwnedDog): void {
    if (this.result) return;
    this.parents.reset(dog);
    sendReqGetPetMatingInfo();
  }

  /** Presents a puppy: that of the chosen parents, or in the tutorial that of the home's dog. */
  showSettlementBox(puppy: OwnedDog, isNewKind: boolean, isGuide = false): void {
    const { type, index } = puppy.breedInfo;
    const guideKinds = [HOME_DOG, GuideDog.getInstance().breed_guide_pet_info?.type ?? type];
    const kinds = isGuide ? guideKinds : this.parents.chosen.map(({ breedInfo }) => breedInfo.type);
    this.visible = true;
    this.petInfoBox.visible =
      this.viewBlack.visible =
      this.mateListBox.visible =
      this.popBlack02.visible =
        false;
    this.BtnAni.stop();
    this.result = new SettlementBox(this, puppy, isGuide);
    this.result.show(kinds, isNewKind);
    if (!isGuide) requestOneCultivationCheck(type, index);
  }

  override destroy(): void {
    if (!this.destroyed) this.result?.releasePuppy();
    super.destroy();
  }
}
