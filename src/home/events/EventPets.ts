import { ConstVal } from '#config/ConstVal';
import { NO_FREE_SPOT } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { PetID } from '#player/records/homePet';
import { homeData } from '../data/homeData';
import type { HomeMapView } from '../map/HomeMapView';
import { PET_ZORDER, PetItem } from '../pets/map/PetItem';
import { PET_EVENT_TYPE } from './enums';
import { eventKey, PetEventManager } from './PetEventManager';
import type { PetEvent, PetEvents } from './wire';

const TAP_PAUSE_MS = 500;

const manager = PetEventManager.getInstance;
const requestEvents = () => notify('REQ_GET_PET_EVENTS', { playerId: homeData().houseUserId });

/** Opens the page of an event as it is now. */
export function onEventPetClick(key: string): void {
  const event = manager().getEventByTypeAndPlayer(key);
  if (!event) return;
  manager().curEvent = event;
  notify('SHOW_PET_EVENT', event);
}

/** The pets that stand for the shown home's events, for as long as its map lives. */
export class EventPets {
  /** By event key. */
  private readonly eventPetItems = new Map<string, PetItem>();

  constructor(private readonly map: HomeMapView) {
    listen(map, {
      CREATE_OR_UPDATE_EVENT_PETS: (events) => this.createOrUpdateEventPets(events),
      // A new area has brought spots for the pets that had none.
      PET_DATA_CHANGE_NOTIFY: () =>
        manager().eventUserId === homeData().houseUserId && this.createOrUpdateEventPets(manager().allEvent),
      // The message may announce a red bag.
      PUSH_MESSAGE_COME: () => manager().eventUserId === playerId() && requestEvents(),
      RESYNC_PLAYER: requestEvents,
    });
    requestEvents();
  }

  private createOrUpdateEventPets(allEvent: PetEvents): void {
    const events = Object.values(allEvent).flat();
    const isVisit = manager().eventUserId !== playerId();
    // Pets leave first, so that those that were waiting get their spots.
    const keys = events.filter((event) => !isVisit || manager().checkVisitPetEvent(event)).map(eventKey);
    for (const key of this.eventPetItems.keys()) if (!keys.includes(key)) this.removePet(key);
    for (const event of events.slice(
      0,
      ConstVal('MAX_HOME_RED_POCKET_PET_CNT', Number.POSITIVE_INFINITY) + 1,
    )) {
      if (!keys.includes(eventKey(event))) continue;
      const { posId, imagePath, show_skin } = manager().getEventPosAndImg(event, this.takenSpots());
      const existing = this.eventPetItems.get(eventKey(event));
      if (!existing && event.event_status === -1) continue;
      if (!existing && !posId) {
        GameLogger.Log(getTextById(NO_FREE_SPOT));
        continue;
      }
      const pet = existing ?? this.create(event, posId);
      pet.overlays.updateInitImage(imagePath, show_skin);
      if (event.event_type === PET_EVENT_TYPE.PET_FOSTER) this.createOrUpdateFosterDog(pet, event);
    }
  }

  private takenSpots(): string[] {
    return this.map.petLayer.children.flatMap((pet) => (pet instanceof PetItem ? pet.petPosId : []));
  }

  private create(event: PetEvent, posId: string): PetItem {
    const key = eventKey(event);
    const usual =
      event.event_type === PET_EVENT_TYPE.PET_RETURN_RED_BAG ? PetID.DEFAULT_CAT : PetID.DEFAULT_DOG;
    const pet = this.map.petLayer.addChild(new PetItem(event.pet_id || usual, posId));
    // An adopted foster pet has no bubble, and behaves like the player's own.
    const tapped = () => (pet.overlays.bubble.visible ? onEventPetClick(key) : pet.react());
    pet.onClick(pet, tapped, { throttle: TAP_PAUSE_MS });
    if (event.pet_name) pet.overlays.updatePetNameBox(event.pet_name, false);
    this.eventPetItems.set(key, pet);
    return pet;
  }

  /** A foster event changes by itself at its time. Of several timers for one pet, the first ends the others with it. */
  private createOrUpdateFosterDog(pet: PetItem, event: PetEvent): void {
    const key = eventKey(event);
    const delay = event.refresh_time * 1000 - Now();
    pet.zOrder = PET_ZORDER.FOSTER;
    if (delay <= 0) return;
    clock.once(delay, pet, () => {
      const { curEvent } = manager();
      if (curEvent && eventKey(curEvent) === key) notify('HIDE_PET_EVENT');
      this.removePet(key);
      requestEvents();
    });
  }

  private removePet(key: string): void {
    this.eventPetItems.get(key)?.destroy();
    this.eventPetItems.delete(key);
  }
}
