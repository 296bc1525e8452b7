import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { NoArgs, Refusal } from '#net/Requests';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { PlayerPetData } from '../model/PlayerPetData';
import type { OwnedDog } from '../model/wire';

/** The mate that the player chose for the home's dog. */
export interface GuideDogInfo {
  type: string;
  /** When it was chosen, in seconds. */
  start_time: number;
}

declare module '#net/Requests' {
  interface Requests {
    'breed_pet/choose_guide_dog': { args: { type: number }; reply: GuideDogInfo };
    'breed_pet/query_guide_dog': { args: NoArgs; reply: GuideDogInfo };
    /** Takes the puppy of the home's dog and its mate. */
    'breed_pet/pick_guide_dog': { args: NoArgs; reply: { new_pet?: OwnedDog } };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** The home's map shows the chosen mate. */
    PET_BREED_TRIGGER_GUIDE_DOG: GuideDogInfo;
    /** The mating page shows the player's first puppy. */
    PET_MATING_GUIDE: { new_pet: OwnedDog };
  }
}

/** The tutorial's first mating: the player chooses a mate for the home's dog, and then picks up their puppy. */
export class GuideDog {
  static readonly getInstance = perPlayer(() => new GuideDog());

  breed_guide_pet_info: GuideDogInfo | null = null;
  private isPicking = false;

  sendReqChooseGuideDog(type: number): void {
    GameMessageMgr.ask('breed_pet/choose_guide_dog', { type }, (dog) => this.setBreedGuidePetInfo(dog));
  }

  sendReqGuideDogInfo(): void {
    GameMessageMgr.ask('breed_pet/query_guide_dog', {}, (dog) => this.setBreedGuidePetInfo(dog));
  }

  /** A second tap on the mate does nothing while the first is pending. */
  sendReqPickGuideDog(): void {
    if (this.isPicking) return;
    this.isPicking = true;
    const responsePickGuideDog = ({ new_pet }: { new_pet?: OwnedDog }) => {
      this.isPicking = false;
      if (new_pet)
        notify('PET_MATING_GUIDE', { new_pet: new PlayerPetData(new_pet.ownerId, new_pet.breedInfo) });
      setStage(2);
      // The other admirer moves in. If its kind had no free place, a dog was sold for coins.
      notify('REQ_SYNC_PROP', [T.DOG_FOOD, T.STAR, T.COIN]);
      notify('REQ_GET_PET_BREED_INFO');
    };
    const onRefused = (refusal: Refusal) => {
      this.isPicking = false;
      showReason(refusal, 'pick guide dog error');
      // The guides were held back for the puppy's page.
      notify('START_TRIGGER_GUIDE');
    };
    GameMessageMgr.ask('breed_pet/pick_guide_dog', {}, responsePickGuideDog, { onRefused, needReSend: true });
  }

  setBreedGuidePetInfo(dog: GuideDogInfo): void {
    if (!this.breed_guide_pet_info) {
      this.breed_guide_pet_info = dog;
      notify('PET_BREED_TRIGGER_GUIDE_DOG', dog);
    }
    setStage(1);
    sdkPlatform()?.event('ASK_FOR_EVALUATE');
  }
}

function setStage(stage: 1 | 2): void {
  PlayerProxy.getCurPlayerProxy().guides.guideData.guide_breed_pet = stage;
}
