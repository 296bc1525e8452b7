/*
 * Sends pets to areas that the player picks and collects the photos they bring back. A travel goes
 * from ready, through `depart`, to returned and unrewarded, and collecting the reward makes it
 * ready again. No timer ends a trip: `travelsOf` notices on reading that it is due, so each
 * handler has to get its record there. The photos decide which areas are unlocked, and the
 * travel's id says which task's stars, minutes and reward apply.
 */
import { AREA_LOCKED, TOO_FEW_STARS } from '#config/TextId';
import { AREAS, type AreaPhotos, getUnlockAreaInfo, placesOf, TravelStatus } from '#home/pets/travel/rules';
import type { Travel } from '#home/pets/travel/wire';
import { text } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { give, rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { ownedPet } from './pets';
import { depart, firstTrip, isDue, petIds, requireTravel } from './trips';

declare module '#server/State' {
  interface PlayerState {
    /** By pet id. `area` is where the current or last travel went. */
    area_travels: Record<string, { travel: Travel; area: string; photos: AreaPhotos }>;
  }
}

/** Travels to an area of the player's choice. They cost nothing, and their photos open further areas. */
export const areaTravel: Feature = {
  newPlayer: () => ({ area_travels: {} }),

  handlers: {
    'pet_travel/query_area_travel_info': ({ pet_id }, actor) => ({
      player_id: actor.player.user_id,
      remain_acc_cnt: 0,
      arrPet: petIds(pet_id).map((id) => {
        const { travel } = travelsOf(actor, id);
        return { ...travel, rewards: rewardItems(actor.server, tasks(actor)[travel.travel_id]!.iReward) };
      }),
    }),

    'pet_travel/get_area_travel_history': ({ pet_id }, actor) => ({
      arrPet: petIds(pet_id).map((id) => ({ pet_id: id, travel_list: travelsOf(actor, id).photos })),
    }),

    'pet_travel/start_area_travel': ({ pet_id, travel_id, area_id }, actor) => {
      const record = travelsOf(actor, pet_id);
      requireTravel(record.travel, travel_id, TravelStatus.READY_FOR_TRAVEL);
      const areas = actor.server.table('pet_area_travel/travel_area');
      const area = AREAS.find((id) => id === area_id);
      // Locks are worked out from this pet's own photos, so another pet's don't open an area for
      // it.
      if (!area || getUnlockAreaInfo(areas, record.photos)[area].lock)
        throw new Refused(textReason(AREA_LOCKED));
      const { iStarNeed, iMinutes } = tasks(actor)[travel_id]!;
      if (starsReached(actor.player) < iStarNeed) throw new Refused(textReason(TOO_FEW_STARS));
      const places = placesOf(areas[area]!);
      // New places come first: with places a, b and c and a photo of a, the pick is between b and
      // c. Once all have a photo, any of them may come again.
      const unseen = places.filter((place) => !record.photos[area]?.includes(place));
      depart(
        actor,
        record.travel,
        iMinutes * 60,
        actor.server.random.pick(unseen.length > 0 ? unseen : places),
      );
      // Kept from departure on, as the reward is collected later by a request that doesn't name
      // the area.
      record.area = area;
      return {};
    },

    'pet_travel/get_area_travel_reward': ({ pet_id, travel_id }, actor) => {
      // Only the first pet named is served.
      const { travel, area, photos } = travelsOf(actor, petIds(pet_id)[0] ?? '');
      requireTravel(travel, travel_id, TravelStatus.RETURN_NOT_REWARD);
      // The set keeps a place that was visited again from being listed twice.
      photos[area] = [...new Set([...(photos[area] ?? []), travel.place_id])];
      travel.status = TravelStatus.READY_FOR_TRAVEL;
      travel.travel_cnt++;
      // Moves on to the next task if the table has one; at the last task the id stays, and that
      // travel repeats.
      if (tasks(actor)[travel_id + 1]) travel.travel_id++;
      // Uses the request's `travel_id`, because the record's may just have moved on to the next
      // task.
      return { reward_list: give(actor.server, actor.player, tasks(actor)[travel_id]!.iReward) };
    },
  },
};

const tasks = ({ server }: Actor) => server.table('pet_area_travel/travel_task');

function travelsOf(actor: Actor, petId: string) {
  // Comes before the record is created, so that a pet the player doesn't own leaves no entry
  // behind.
  ownedPet(actor.player, text(petId));
  actor.player.area_travels[petId] ??= { travel: firstTrip(petId), area: '', photos: {} };
  const record = actor.player.area_travels[petId];
  // Writes the return into the record, so the status checks that follow see it.
  if (isDue(actor, record.travel)) record.travel.status = TravelStatus.RETURN_NOT_REWARD;
  return record;
}
