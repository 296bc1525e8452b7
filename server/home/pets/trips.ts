import { PET_AWAY, TRAVEL_CHANGED } from '#config/TextId';
import { TravelStatus } from '#home/pets/travel/rules';
import type { Travel } from '#home/pets/travel/wire';
import type { RedPoint } from '#player/Badges';
import { listOf, text } from '#server/check';
import type { Actor } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import { toSeconds } from '#server/time/days';

/** What a pet's own travel and the area travel have in common. */

export const petIds = (value: unknown): string[] => listOf(value, text, 2);

export const firstTrip = (pet_id: string): Travel => ({
  pet_id,
  travel_id: 1,
  status: TravelStatus.READY_FOR_TRAVEL,
  start_time: 0,
  end_time: 0,
  place_id: 0,
  travel_cnt: 0,
});

const secondsAway = ({ server }: Actor, travel: Travel): number =>
  travel.end_time - toSeconds(server.time.now());

/** Whether the pet is still counted as away although its time is up. */
export const isDue = (actor: Actor, travel: Travel): boolean =>
  travel.status === TravelStatus.TRAVEL_NOT_RETURN && secondsAway(actor, travel) <= 0;

/** On while a reward waits from either kind of travel. It names the pets that are back from an area. */
export function travelBadge(actor: Actor): RedPoint {
  const own = Object.values(actor.player.travels).map(({ travel }) => travel);
  const toAreas = Object.values(actor.player.area_travels).map(({ travel }) => travel);
  const all = [...own, ...toAreas];
  const isBack = (travel: Travel) => travel.status === TravelStatus.RETURN_NOT_REWARD || isDue(actor, travel);
  const waits = all.map((travel) => secondsAway(actor, travel)).filter((seconds) => seconds > 0);
  return {
    status: Number(all.some(isBack)),
    recheck_time: waits.length > 0 ? Math.min(...waits) : 0,
    cur_data: { back_from_area: toAreas.filter(isBack).map(({ pet_id }) => pet_id) },
  };
}

/** Refuses the request unless it names the pet's current travel, and that has this status. */
export function requireTravel(travel: Travel, travelId: unknown, status: TravelStatus): void {
  if (travel.travel_id !== travelId || travel.status !== status)
    throw new Refused(textReason(TRAVEL_CHANGED), { pet_id: travel.pet_id });
}

/** Whether a pet is out on either kind of travel. */
export function isAway(actor: Actor, petId: string): boolean {
  const { travels, area_travels } = actor.player;
  return [travels[petId], area_travels[petId]].some(
    (record) => record?.travel.status === TravelStatus.TRAVEL_NOT_RETURN && !isDue(actor, record.travel),
  );
}

/** Sends a pet off. Refuses the request while the pet is out on its other travel. */
export function depart(actor: Actor, travel: Travel, seconds: number, placeId: number): void {
  if (isAway(actor, travel.pet_id)) throw new Refused(textReason(PET_AWAY), { pet_id: travel.pet_id });
  travel.status = TravelStatus.TRAVEL_NOT_RETURN;
  travel.start_time = toSeconds(actor.server.time.now());
  travel.end_time = travel.start_time + seconds;
  travel.place_id = placeId;
}
