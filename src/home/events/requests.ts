/*
 * Sends the pet event requests and spreads their replies. A fetched list replaces the manager's
 * events, while an answer or a theft swaps in one event, notifies the pets and the open page, and
 * then fetches the list again. Replies are checked against the home now shown, because the player
 * may have moved on while waiting.
 */
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { clock, type Node } from '#engine';
import { GameMessageMgr, readQuietly, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { homeData } from '../data/homeData';
import { PET_EVENT_TYPE } from './enums';
import { PetEventManager } from './PetEventManager';
import type { PetEvent, RedBagTheft } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** An event as it is after the player's answer. */
    EVENT_CHOICE_RET: PetEvent;
    EVENT_RED_BAG_RET: PetEvent;
    EVENT_RETURN_RED_BAG_RET: PetEvent;
    EVENT_STEAL_RED_BAG_RET: RedBagTheft;
  }
}

/**
 * Picks the notification by the kind of event, so each page hears replies about its own kind.
 */
const ANSWERED = {
  [PET_EVENT_TYPE.PET_FOSTER]: 'EVENT_CHOICE_RET',
  [PET_EVENT_TYPE.PET_RED_BAG]: 'EVENT_RED_BAG_RET',
  [PET_EVENT_TYPE.PET_RETURN_RED_BAG]: 'EVENT_RETURN_RED_BAG_RET',
} as const;
/** Lets the coins fly before the counter changes. */
const SYNC_DELAY_MS = 700;

const manager = PetEventManager.getInstance;
const isShown = (ownerId: string) => ownerId === homeData().houseUserId;
/**
 * Reads the shown home when called, so a late reload fetches the home where the player is now.
 */
const reload = () => sendReqGetPetEvents(homeData().houseUserId);
const syncCoins = () => notify('REQ_SYNC_BASIC_INFO');

/** A reply about a home that the player has left is ignored. */
export function sendReqGetPetEvents(player_id: string): void {
  if (!player_id) return;
  GameMessageMgr.ask(
    'pet_event/get_pet_events',
    { player_id },
    ({ pet_event }) => {
      if (!isShown(player_id)) return;
      for (const event of Object.values(pet_event).flat()) renderName(event);
      // The events and their owner are set together, before the notification, so listeners don't
      // see one home's events under another's id.
      Object.assign(manager(), { allEvent: pet_event, eventUserId: player_id });
      notify('CREATE_OR_UPDATE_EVENT_PETS', pet_event);
    },
    readQuietly,
  );
}

/** Answers an event in the player's own home. The controls in `hold` are disabled until the response. */
export function sendUpdatePetEvent({ event_type, player_id }: PetEvent, status: number, hold: Node[]): void {
  const answered = ({ pet_event }: { pet_event: PetEvent }) => {
    // The coins are synced even if the player has left the home, since the answer has been
    // accepted all the same.
    if (isShown(playerId())) responseUpdatePetEvent(pet_event);
    clock.once(SYNC_DELAY_MS, manager(), syncCoins);
  };
  const options = { hold, needReSend: true, onRefused };
  GameMessageMgr.ask('pet_event/update_pet_event', { event_type, player_id, status }, answered, options);
}

export function sendReqStealRedbag(player_id: string, sender_id: string, by_ad: 0 | 1, hold: Node[]): void {
  const tried = (theft: RedBagTheft) => {
    // With the home gone no wheel will spin, so the coins are synced at once instead of after the
    // result.
    if (!isShown(player_id)) return syncCoins();
    // The page starts its spin and holds its controls before the pets are updated and the list is
    // reloaded.
    notify('EVENT_STEAL_RED_BAG_RET', theft);
    responseUpdatePetEvent(theft.event);
  };
  const options = { hold, needReSend: true, onRefused };
  GameMessageMgr.ask('pet_event/steal_pet_red_bag', { player_id, sender_id, by_ad }, tried, options);
}

function responseUpdatePetEvent(event: PetEvent): void {
  const { allEvent } = manager();
  const { event_type, player_id } = renderName(event);
  // Swaps the event of the same sender and leaves the others alone. An event that is no longer
  // listed isn't added back.
  allEvent[event_type] = (allEvent[event_type] ?? []).map((old) =>
    old.player_id === player_id ? event : old,
  );
  notify('CREATE_OR_UPDATE_EVENT_PETS', allEvent);
  notify(ANSWERED[event_type], event);
  reload();
}

/** The event has probably changed meanwhile. */
function onRefused(refusal: Refusal): void {
  showReason(refusal);
  reload();
}

/**
 * Changes the event in place and returns the same object, so the stored event carries the rendered
 * name too.
 */
function renderName(event: PetEvent): PetEvent {
  event.pet_name = MessageTextTransUitl.checkString(event.pet_name);
  return event;
}
