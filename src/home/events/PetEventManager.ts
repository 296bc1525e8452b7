import { ConstVal } from '#config/ConstVal';
import { perPlayer, playerId } from '#core/playerChange';
import { homeData } from '../data/homeData';
import { homePets } from '../pets/requests';
import { getPetPosConfig } from '../tables/petPositions';
import { PET_EVENT_TYPE } from './enums';
import { mayStealFrom } from './rules';
import type { PetEvent, PetEvents } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Loads the events of a home; without a body, of the player's own. */
    REQ_GET_PET_EVENTS: { playerId: string } | undefined;
    /** The events of the shown home have loaded or changed. */
    CREATE_OR_UPDATE_EVENT_PETS: PetEvents;
    SHOW_PET_EVENT: PetEvent;
    HIDE_PET_EVENT: void;
  }
}

/** What a pet position is for. */
const SCENARIO = { fosterRequest: 1, redBag: 2, fostered: 4 };

export const eventKey = ({ event_type, player_id }: PetEvent): string => event_type + player_id;

/** The pet events of the home being shown. */
export class PetEventManager {
  static readonly getInstance = perPlayer(() => new PetEventManager());

  allEvent: PetEvents = {};
  /** The owner of the home that `allEvent` belongs to. */
  eventUserId = '';
  /** The event whose page is open. */
  curEvent: PetEvent | null = null;

  getEventByTypeAndPlayer(key: string): PetEvent | undefined {
    return Object.values(this.allEvent)
      .flat()
      .find((event) => eventKey(event) === key);
  }

  /** The first spot for an event's pet that isn't `taken`, and its bubble. Either may be empty. */
  getEventPosAndImg(event: PetEvent, taken: readonly string[]) {
    const { scenario, imagePath, show_skin = false } = lookOf(event);
    const spots = getPetPosConfig();
    const fits = (id: string) =>
      spots[id]?.iHouse === homeData().houseId && spots[id].cScenario.includes(scenario);
    const posId = homePets().petPosList.find((id) => fits(id) && !taken.includes(id)) ?? '';
    return { posId, imagePath, show_skin };
  }

  /** A visitor sees only the red bags that they may still steal from. */
  checkVisitPetEvent(event: PetEvent): boolean {
    return event.event_type === PET_EVENT_TYPE.PET_RED_BAG && this.checkVisit_PET_RED_BAG(event);
  }

  checkVisit_PET_RED_BAG(event: PetEvent): boolean {
    return mayStealFrom(event, playerId(), {
      tries: ConstVal('STEAL_MAX_TRY_CNT', Number.POSITIVE_INFINITY),
      thefts: ConstVal('STEAL_RED_BAG_MAX_CNT', Number.POSITIVE_INFINITY),
    });
  }
}

function lookOf({ event_type, event_status, redbag_skin }: PetEvent): {
  scenario: number;
  imagePath: string;
  show_skin?: boolean;
} {
  if (event_type === PET_EVENT_TYPE.PET_FOSTER) {
    if (event_status > 0)
      return { scenario: SCENARIO.fosterRequest, imagePath: 'game/home/icon_bubble_1.png' };
    return { scenario: SCENARIO.fostered, imagePath: '' };
  }
  const show_skin = redbag_skin === 1 || redbag_skin === 2;
  return {
    scenario: SCENARIO.redBag,
    imagePath: `game/home/${show_skin ? 'icon_rankbuff_gift01' : 'icon_bubble'}.png`,
    show_skin,
  };
}
