import { PET_HAS_LEFT } from '#config/TextId';
import type { PET_EVENT_TYPE } from '#home/events/enums';
import type { PetEvent } from '#home/events/wire';
import { PetID } from '#player/records/enums';
import type { GameServer } from '#server/GameServer';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { PET_NAMES } from '../pets/pets';

/** An event without the other party's profile. `since` is when it came, in milliseconds. */
export interface StoredEvent
  extends Omit<PetEvent, 'player_name' | 'icon' | 'star' | 'gender' | 'month_card_lv'> {
  since: number;
}

declare module '#server/State' {
  interface PlayerState {
    /** The pets that wait in the player's home, at most one of each kind from each other player. */
    pet_events: StoredEvent[];
    /** When a neighbour next sends a red bag and a foster request, in milliseconds; 0 before the first look. */
    next_pet_events: { red_bag: number; foster: number };
  }
}

export function findEvent(
  owner: PlayerState,
  kind: PET_EVENT_TYPE,
  senderId: string,
): StoredEvent | undefined {
  return owner.pet_events.find(({ event_type, player_id }) => event_type === kind && player_id === senderId);
}

/** The event that a request names. */
export function eventNamed(owner: PlayerState, kind: PET_EVENT_TYPE, senderId: string): StoredEvent {
  const event = findEvent(owner, kind, senderId);
  if (!event) throw new Refused(textReason(PET_HAS_LEFT));
  return event;
}

/** Sends the sender's pet to the owner's home, with nothing in its paws yet. */
export function addEvent(
  server: GameServer,
  owner: PlayerState,
  kind: PET_EVENT_TYPE,
  sender: PlayerState,
): StoredEvent {
  const pet_name = sender.pets[PetID.DEFAULT_DOG]?.petName || server.random.pick(PET_NAMES);
  const start = { event_status: 1, reward_list: [], refresh_time: 0, since: server.time.now() };
  owner.pet_events.push({ event_type: kind, player_id: sender.user_id, pet_name, ...start });
  return owner.pet_events.at(-1)!;
}

/** Takes an event out of the home, and returns it as ended. */
export function endEvent(owner: PlayerState, event: StoredEvent): StoredEvent {
  owner.pet_events.splice(owner.pet_events.indexOf(event), 1);
  return { ...event, event_status: -1 };
}

export function withProfile(server: GameServer, { since: _, ...event }: StoredEvent): PetEvent {
  const {
    name = '',
    icon = '',
    star = 0,
    gender = 0,
    month_card_lv = 0,
  } = server.state.player(event.player_id) ?? {};
  return { ...event, player_name: name, icon, star, gender, month_card_lv };
}
