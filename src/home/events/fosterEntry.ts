import { playerId } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import type { Entry } from '#scene/entries';
import type { HomeScene } from '../scene/HomeScene';
import { getPetPosConfig } from '../tables/petPositions';
import { onEventPetClick } from './EventPets';
import { PET_EVENT_TYPE } from './enums';
import { eventKey, PetEventManager } from './PetEventManager';
import type { PetEvent } from './wire';

/** The foster request that waits for the player's answer. Only the first of the list counts. */
function waitingRequest(): PetEvent | undefined {
  const { allEvent, eventUserId } = PetEventManager.getInstance();
  const first = allEvent[PET_EVENT_TYPE.PET_FOSTER]?.[0];
  return eventUserId === playerId() && first && first.event_status > 0 ? first : undefined;
}

/** Scrolls to the pet that asks to be fostered, and opens its request. */
export const fosterEntry: Entry = {
  open() {
    const request = waitingRequest();
    if (!request) return;
    const { camera } = (getRunningScene() as HomeScene).homeMap!;
    const { posId } = PetEventManager.getInstance().getEventPosAndImg(request, []);
    const [x, y] = getPetPosConfig()[posId]?.cPos[0] ?? [];
    if (x !== undefined && y !== undefined) camera.mapViewMoveToAni(camera.centredOn({ x, y }));
    onEventPetClick(eventKey(request));
  },
  isShown: () => waitingRequest() !== undefined,
  isLively: () => true,
  refreshOn: ['CREATE_OR_UPDATE_EVENT_PETS'],
};
