import { ConstVal } from '#config/ConstVal';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { type HomePet, PetID, PetInitStatus, PetStatus } from '#player/records/homePet';
import { showInTurn } from '#scene/view/PopUpQueue';
import { homeData } from '../../data/homeData';
import type { HomeMapView } from '../../map/HomeMapView';
import { changeSelfPetPos } from '../../map/petSpots';
import { getPetPosConfig } from '../../tables/petPositions';
import { homePets } from '../requests';
import { mealAt } from '../rules';
import { DogStory } from '../story/DogStory';
import { GuideMate } from '../story/GuideMate';
import { PetItem } from './PetItem';
import { WaitingCat } from './WaitingCat';

const { DEFAULT_DOG, DEFAULT_CAT } = PetID;
const IDLE_MS = 30_000;
const FEEDING_PAUSE_MS = 2000;
const MEAL_BUBBLE = 'game/home/icon_bubble_5.png';
const FEEDING_LINES = [100305, 100308, 100309] as const;

/**
 * The player's own pets on a map, for as long as it lives. The dog comes along to other players' homes. In the pet layer
 * they are named by their ids, which tells them from guests of the same kind.
 */
export class OwnPets {
  readonly selfPetItem = new Map<string, PetItem>();
  readonly mate: GuideMate;
  private readonly isOwnHouse = homeData().isOwnHouse;
  private petFeedTime = 0;

  constructor(private readonly map: HomeMapView) {
    this.mate = new GuideMate(map, this);
    listen(map, {
      PET_DATA_CHANGE_NOTIFY: () => this.reload(),
      PET_UPDATE_INIT: () => this.createSelfPet(),
      PET_CHANGE_NAME: () => this.createSelfPet(),
      PET_FEED: () => this.petBeFeed(),
      PET_PLAY_ANI: (aniID) => this.petPlayAni(aniID),
    });
    this.createSelfPet();
  }

  get dog(): PetItem | undefined {
    return this.selfPetItem.get(DEFAULT_DOG);
  }

  /** Shows the meal bubble during a meal, unless the dog has a guest. */
  checkPetFeeding(): void {
    this.dog?.overlays.updateInitImage(checkFeedingTime() && !this.mate.item ? MEAL_BUBBLE : '');
  }

  /** New records have the server's spots, not those of this map. */
  private reload(): void {
    changeSelfPetPos(homeData().houseId, this.selfPetItem);
    this.createSelfPet();
  }

  /** Brings the map into line with the pets' records. */
  private createSelfPet(): void {
    for (const pet of Object.values(homePets().allPetData)) {
      if (!pet) continue;
      if (this.isHere(pet)) this.update(this.selfPetItem.get(pet.petId) ?? this.create(pet), pet);
      else {
        this.selfPetItem.get(pet.petId)?.destroy();
        this.selfPetItem.delete(pet.petId);
      }
    }
  }

  private isHere({ petId, posID, petStatus, petInitStatus }: HomePet): boolean {
    if (getPetPosConfig()[posID]?.iHouse !== homeData().houseId) return false;
    if (petStatus <= PetStatus.NONE) return this.isOwnHouse && petInitStatus > PetInitStatus.NOT_TRIGGER;
    return petStatus !== PetStatus.OUTHOME && (this.isOwnHouse || petId !== DEFAULT_CAT);
  }

  private create(pet: HomePet): PetItem {
    const item = this.map.petLayer.addChild(new PetItem(pet.petId, pet.posID, pet.clothes));
    const isOwned = pet.petStatus > PetStatus.NONE;
    item.childName = pet.petId;
    this.selfPetItem.set(pet.petId, item);
    if (pet.petId === DEFAULT_CAT) {
      if (isOwned) settleCat(item, pet.petName === '');
      else new WaitingCat(item, this.map.camera, () => settleCat(item));
      notify('CHECK_COMMON_RED_POINT', RedPointType.ExchangeCat);
    } else if (isOwned) this.settleIn(item);
    else new DogStory(item, this.map.camera, () => this.settleIn(item));
    return item;
  }

  private update(item: PetItem, pet: HomePet): void {
    if (pet.petName) item.overlays.updatePetNameBox(pet.petName, this.isOwnHouse);
    if (pet.clothes && !item.petClothesID) item.changeClothes(pet.clothes);
  }

  /** Starts the daily life of the adopted dog. */
  private settleIn(dog: PetItem): void {
    const petDailyClick = () => this.mate.item || dog.react();
    dog.onClick(dog, petDailyClick);
    clock.loop(IDLE_MS, dog, petDailyClick);
    if (!this.isOwnHouse) return;
    const feed = () => checkFeedingTime() && !this.mate.item && notify('SHOW_PET_FEEDING_VIEW');
    dog.onClick(dog, feed, { throttle: FEEDING_PAUSE_MS });
    clock.loop(IDLE_MS, dog, () => this.checkPetFeeding());
    this.checkPetFeeding();
    this.mate.joinedBy(dog);
  }

  private petBeFeed(): void {
    this.dog?.randomPlayPetAni();
    this.dog?.overlays.showChatBox(getTextById(FEEDING_LINES[this.petFeedTime++ % FEEDING_LINES.length]!));
  }

  private petPlayAni(aniID: number): void {
    const { dog } = this;
    if (!dog?.isPetIdle()) return;
    notify('PLAY_PET_LIVE');
    dog.overlays.randomShowChatBox();
    dog.switchAni(aniID);
  }
}

/** A cat that moved in while the player was away from the home is still to be introduced and named. */
function settleCat(cat: PetItem, isNew = false): void {
  const act = () => cat.randomPlayPetAni();
  cat.onClick(cat, () => {
    notify('PLAY_EFFECT', 'ui_cat_meow');
    act();
  });
  clock.loop(IDLE_MS, cat, act);
  if (isNew) showInTurn(() => notify('PET_SHOW_BE_ADOPTED', DEFAULT_CAT), cat);
}

function checkFeedingTime(): boolean {
  return mealAt(ConstVal('PET_MEAL_TIME', []), Now()) > 0;
}
