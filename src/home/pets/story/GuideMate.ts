import { getGeneralConfig } from '#config/getGeneralConfig';
import { A_LITTLE_LONGER, PUPPY_BORN } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { Now } from '#core/serverTime';
import type { GuideDogInfo } from '#dogs/story/GuideDog';
import { GameLogger } from '#log/GameLogger';
import { PetStatus } from '#player/records/homePet';
import { showInTurn } from '#scene/view/PopUpQueue';
import { homeData } from '../../data/homeData';
import type { HomeMapView } from '../../map/HomeMapView';
import { PET_ZORDER, PetItem } from '../map/PetItem';
import { homePets } from '../requests';
import { BreedHeart } from './BreedHeart';

const HAPPY = 1001000;

/** The home's dog, as far as its guest concerns it. */
interface Host {
  readonly dog: PetItem | undefined;
  checkPetFeeding(): void;
}

/** The mate that the player chose in the tutorial. It stays with the home's dog until their puppy has been picked up. */
export class GuideMate {
  item: PetItem | null = null;
  /** Where the dog keeps its guest company, and its own place. */
  private dogPath = '';
  private dogSpot = '';

  constructor(
    private readonly map: HomeMapView,
    private readonly host: Host,
  ) {
    listen(map, {
      PET_BREED_TRIGGER_GUIDE_DOG: (info) => this.createOrUpdateGuideBreedPet(info),
      PET_MATING_GUIDE: () => this.leave(),
    });
  }

  private createOrUpdateGuideBreedPet({ type, start_time }: GuideDogInfo): void {
    const args = getGeneralConfig('breed_pet/args');
    const [dogPath, spot] = args?.[`GUIDE_PET_CUSTOM_POS_${homeData().houseId}`] ?? [];
    if (!args || this.item || !dogPath || !spot || !homeData().isOwnHouse) return;
    const duration = 60_000 * args.GUIDE_DOG_BREED_TIME;
    const endTime = start_time * 1000 + duration;
    const mate = this.map.petLayer.addChild(new PetItem(type, spot));
    this.item = mate;
    mate.zOrder = PET_ZORDER.GUIDE_BREED;
    mate.addChild(new BreedHeart(endTime, duration, () => this.puppyBorn(mate))).pos(80, -46);
    mate.onClick(
      mate,
      () => (Now() < endTime ? mate.overlays.showChatBox(getTextById(A_LITTLE_LONGER)) : pickPuppy()),
      { throttle: 1000 },
    );
    this.dogPath = dogPath;
    setDogStatus(PetStatus.BREEDING);
    if (this.host.dog) this.joinedBy(this.host.dog);
    this.host.checkPetFeeding();
  }

  /** Sends the dog to its guest, if there is one. It may have been on a travel when the guest came. */
  joinedBy(dog: PetItem): void {
    if (!this.item) return;
    this.dogSpot = dog.petPosId;
    dog.setPetMovePath(this.dogPath, () => dog.pose(HAPPY));
  }

  private puppyBorn(mate: PetItem): void {
    GameLogger.Log(getTextById(PUPPY_BORN));
    setDogStatus(PetStatus.BREED_FINISHED);
    showInTurn(() => this.pointAt(mate), mate);
  }

  private pointAt(mate: PetItem): void {
    const { camera } = this.map;
    notify('TRY_CLOSE_TASK_LIST');
    camera.mapViewMoveToAni(
      camera.centredOn(mate.centerPos),
      () => mate.destroyed || mate.overlays.petShowHand(),
    );
  }

  private leave(): void {
    if (!this.item) return;
    this.item.destroy();
    this.item = null;
    setDogStatus(PetStatus.INHOME);
    this.host.dog?.setPetMovePath(this.dogSpot);
    this.host.checkPetFeeding();
  }
}

/** The puppy's page lets the guides go on. */
function pickPuppy(): void {
  notify('STOP_TRIGGER_GUIDE');
  notify('PET_BREED_GUIDE_MATE_CLICK');
}

/** Only the client knows that the dog has a guest. */
function setDogStatus(status: PetStatus): void {
  const dog = homePets().getPetData();
  if (dog && dog.petStatus >= PetStatus.INHOME) dog.petStatus = status;
}
