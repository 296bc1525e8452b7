/*
 * Runs the story of a pet that asks to be fostered, from the request to its departure.
 * `event_status` names the current row of the `pet_event/foster` table, and each answer picks the
 * row that follows. `refresh_time` is first the deadline for an answer and, after adoption, the
 * end of the stay; `sendFosterPetsHome` removes the event when it passes.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { PET_HAS_LEFT } from '#config/TextId';
import { FosterAnswer, PET_EVENT_TYPE } from '#home/events/enums';
import { whole } from '#server/check';
import type { Actor } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { HOUR, toSeconds } from '#server/time/days';
import { addEvent, endEvent, type StoredEvent } from './state';

const REWARD = 3000;
/** How long a pet waits for an answer, and how long it stays once adopted. */
const [PATIENCE, STAY] = [12 * HOUR, 8 * HOUR];

export function askToFoster({ server, player }: Actor, petOwner: PlayerState): void {
  Object.assign(addEvent(server, player, PET_EVENT_TYPE.PET_FOSTER, petOwner), {
    reward_list: [{ type: T.COIN, amount: REWARD }],
    refresh_time: toSeconds(server.time.now() + PATIENCE),
  });
}

/** Moves the story on. Adopting the pet pays the reward. */
export function answerFoster({ server, player }: Actor, event: StoredEvent, status: number): StoredEvent {
  const step = server.table('pet_event/foster')[event.event_status];
  // A missing row and a missing follow-up both give undefined, and are refused alike. A negative
  // value ends the story, and 0 means adopted.
  const next = whole(status, 0, 1) === FosterAnswer.AGREE ? step?.iAgree : step?.iRefuse;
  if (next === undefined) throw new Refused(textReason(PET_HAS_LEFT));
  if (next < 0) return endEvent(player, event);
  event.event_status = next;
  if (next === 0) {
    give(server, player, event.reward_list);
    event.refresh_time = toSeconds(server.time.now() + STAY);
  }
  return event;
}

/** Foster pets leave when their time is up. */
export function sendFosterPetsHome({ server, player }: Actor): void {
  const now = toSeconds(server.time.now());
  const isOver = ({ refresh_time }: StoredEvent) => refresh_time > 0 && refresh_time <= now;
  // A `refresh_time` of 0 counts as no deadline, so such events stay.
  if (player.pet_events.some(isOver)) player.pet_events = player.pet_events.filter((event) => !isOver(event));
}
