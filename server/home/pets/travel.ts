/*
 * Runs a pet's travels as a cycle: its gear is bought piece by piece, it departs, it is back when
 * its time is up, and claiming the reward sets up the next travel. Each pet has one record in
 * `travels`, made on first use, whose current travel is replaced as a whole while the album grows.
 * The travel's `status` decides which request is accepted, and `catchUp` makes the one change that
 * time brings.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { BAG_NOT_PACKED, PACKED_ALREADY } from '#config/TextId';
import { CondState, RewardState, TravelStatus, withLove } from '#home/pets/travel/rules';
import type { PetTravel, TravelPhoto } from '#home/pets/travel/wire';
import { RedPointType } from '#hud/badges/enums';
import { text } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { give, pay } from '#server/player/inventory';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import { ownedPet } from './pets';
import { depart, firstTrip, isDue, petIds, requireTravel, travelBadge } from './trips';

declare module '#server/State' {
  interface PlayerState {
    /** By pet id. The album has the newest photo first. */
    travels: Record<string, { travel: PetTravel; album: TravelPhoto[] }>;
  }
}

/** A pet's own travel: the player buys its gear, and it returns with coins and a photo. */
export const travel: Feature = {
  newPlayer: () => ({ travels: {} }),

  gates: { travel: true },

  // Only a pet that is still out can be due, so the new status keeps a finished travel from being
  // handled twice.
  catchUp: (actor) => {
    for (const { travel } of Object.values(actor.player.travels)) {
      if (!isDue(actor, travel)) continue;
      travel.status = TravelStatus.RETURN_NOT_REWARD;
      travel.reward_state = RewardState.WAITING;
    }
  },

  badges: { [RedPointType.PET_TRAVEL]: travelBadge },

  handlers: {
    'pet_travel/query_travel_info': ({ pet_id }, actor) => ({
      arrPet: petIds(pet_id).map((id) => travelsOf(actor, id).travel),
    }),

    'pet_travel/get_travel_history': ({ pet_id }, actor) => ({
      arrPet: petIds(pet_id).map((id) => ({ pet_id: id, travel_list: travelsOf(actor, id).album })),
    }),

    'pet_travel/handup_cond': ({ pet_id, travel_id, cond_id }, actor) => {
      const { server, player } = actor;
      const { travel } = travelsOf(actor, pet_id);
      requireTravel(travel, travel_id, TravelStatus.READY_FOR_TRAVEL);
      // The table lookup below relies on this: an id that isn't among the travel's own conditions
      // never gets there.
      const cond = travel.arrCond.find((one) => one.cond_id === cond_id);
      if (!cond) throw wrongFormat();
      if (cond.state === CondState.BOUGHT) throw new Refused(textReason(PACKED_ALREADY));
      const { iGold, iGiveStar, iPetLove } = server.table('pet_travel/travel_cond')[cond_id]!;
      // Payment comes first, so if it throws, no stars or love are given and the gear stays open.
      pay(server, player, [{ type: T.COIN, amount: iGold }]);
      give(server, player, [{ type: T.STAR, amount: iGiveStar }]);
      const pet = ownedPet(player, pet_id);
      Object.assign(pet, withLove(server.table('pet/pet_exp')[pet_id]!, pet, iPetLove));
      cond.state = CondState.BOUGHT;
      return { pet_id, travel_id, cond_id, state: cond.state, ret_code: 0 };
    },

    'pet_travel/start_travel': ({ pet_id, travel_id }, actor) => {
      const { travel } = travelsOf(actor, pet_id);
      requireTravel(travel, travel_id, TravelStatus.READY_FOR_TRAVEL);
      if (travel.arrCond.some(({ state }) => state !== CondState.BOUGHT))
        throw new Refused(textReason(BAG_NOT_PACKED), { pet_id });
      // Minutes become seconds here, as `depart` expects: an `arrDuration` of [30, 60] gives a
      // draw between 1800 and 3600.
      const { arrDuration, mapPlace, iText } = taskOf(actor, travel_id);
      depart(
        actor,
        travel,
        actor.server.random.int(arrDuration[0]! * 60, arrDuration[1]! * 60),
        mapPlace[pet_id]!,
      );
      travel.text_id = iText;
      const { status, start_time, end_time } = travel;
      return { pet_id, travel_id, status, start_time, end_time };
    },

    'pet_travel/get_travel_reward': ({ pet_id, travel_id }, actor) => {
      const record = travelsOf(actor, pet_id);
      requireTravel(record.travel, travel_id, TravelStatus.RETURN_NOT_REWARD);
      const { place_id, text_id, end_time, travel_cnt } = record.travel;
      const { iNext, iReward } = taskOf(actor, travel_id);
      record.album.unshift({ travel_id, place_id, text_id, end_time });
      // The new travel is `READY_FOR_TRAVEL`, so a repeated request is refused even if `iNext` is
      // the same id. The count goes up by one, from 0 to 1 after the first travel.
      record.travel = newTravel(actor, pet_id, iNext, travel_cnt + 1);
      return { pet_id, old_travel_id: travel_id, reward_list: give(actor.server, actor.player, iReward) };
    },
  },
};

/**
 * The id must have a row. Callers pass 1, a row's `iNext` or an id that `requireTravel` has
 * matched.
 */
const taskOf = ({ server }: Actor, travelId: number) => server.table('pet_travel/travel_task')[travelId]!;

function travelsOf(actor: Actor, petId: string) {
  // The ownership check comes before the record is made. Even a query stores a first travel for a
  // pet without one.
  ownedPet(actor.player, text(petId));
  actor.player.travels[petId] ??= { travel: newTravel(actor, petId, 1, 0), album: [] };
  return actor.player.travels[petId];
}

function newTravel(actor: Actor, petId: string, travel_id: number, travel_cnt: number): PetTravel {
  const arrCond = taskOf(actor, travel_id).arrCond.map((cond_id) => ({ cond_id, state: CondState.OPEN }));
  // `firstTrip` has to be spread first, since the id and count after it replace its 1 and 0.
  return { ...firstTrip(petId), travel_id, travel_cnt, arrCond, reward_state: RewardState.NONE, text_id: 0 };
}
