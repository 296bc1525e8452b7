/*
 * Keeps a set of trade offers for each player, lists them with their prices and carries out the
 * trades. Only the listing restocks: the first one after the offers expire replaces player.stalls,
 * while a trade on expired offers is refused, so a listing has to come first. Prices are not
 * stored with an offer but looked up by task_level, for the list and the trade alike. The dog is
 * made when the offer is, so the player receives the one that was shown.
 */
import { DOG_LEVEL_TOO_LOW, STALL_CLOSED, TOO_FEW_DOGS, WRONG_GRADE } from '#config/TextId';
import { isAdult, saleRefusal } from '#dogs/model/rules';
import type { DogKey, PetBreedInfo } from '#dogs/model/wire';
import type { Stall } from '#dogs/stalls/wire';
import { listOf, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { pay } from '#server/player/inventory';
import { offeredIcons } from '#server/player/profile';
import { Refused, textReason } from '#server/refusals';
import { dayOf, startOfDay, toSeconds } from '#server/time/days';
import { addDog, dogOf, newAdult, removeDog } from '../kennel/dogs';
import { unlockedKinds } from '../unlock/index';

/**
 * What is stored of a stall, with the complete dog that it gives away. The price and the dog's
 * visible traits are added when the offers are listed.
 */
interface Offer extends Pick<Stall, 'task_level' | 'icon' | 'finish'> {
  dog: PetBreedInfo;
}

declare module '#server/State' {
  interface PlayerState {
    /** The offers that the player was last shown, and when they end, in seconds. */
    stalls: { expire_time: number; offers: Offer[] };
  }
}

/** Stalls that each trade one dog for some of the player's dogs and an item. New offers come every few days. */
export const stalls: Feature = {
  // An end time of 0 has already passed, so the first listing stocks the stalls.
  newPlayer: () => ({ stalls: { expire_time: 0, offers: [] } }),

  gates: { cute_house: true },

  handlers: {
    'cute_house/get_stall_info': (_, session) => {
      // Running offers stay, even if trading dogs away has cost the player the stars that opened the stalls.
      if (hasExpired(session)) {
        if (!isOpen(session, 'cute_house')) throw new Refused(textReason(STALL_CLOSED));
        restock(session);
      }
      const { expire_time, offers } = session.player.stalls;
      // The dog is split off, so the reply carries only its kind, grade and tag.
      const stall_info_list = offers.map(({ dog, ...offer }) => ({
        ...offer,
        pet_type: dog.type,
        target_evaluate: dog.evaluate,
        pet_tag: dog.tag,
        require: priceOf(session, offer.task_level),
      }));
      return { expire_time, stall_info_list };
    },

    'cute_house/exchange_pet': ({ pet_indexes, stall_index }, session) => {
      const { server, player } = session;
      const offer = player.stalls.offers[whole(stall_index)];
      // An unknown stall, a finished one and an expired set all get the same refusal.
      if (!offer || offer.finish || hasExpired(session)) throw new Refused(textReason(STALL_CLOSED));
      const { pet_cnt, evaluate, level, item_list } = priceOf(session, offer.task_level);
      const given = listOf(pet_indexes, (key) => dogOf(player, { ...(key as DogKey) }));
      // Catches a dog that is named twice. For a price of 3 dogs, the keys A, A and B have the
      // right length but make a set of only 2.
      const different = new Set(given.map(({ type, index }) => `${type}/${index}`));
      if (given.length !== pet_cnt || different.size !== pet_cnt) throw new Refused(textReason(TOO_FEW_DOGS));
      if (given.some((dog) => !isAdult(dog) || dog.evaluate !== evaluate))
        throw new Refused(textReason(WRONG_GRADE));
      // A dog without a level counts as level 0.
      if (given.some((dog) => (dog.level ?? 0) < level)) throw new Refused(textReason(DOG_LEVEL_TOO_LOW));
      pay(server, player, item_list);
      for (const dog of given) {
        const refusal = saleRefusal(player.dogs, dog);
        if (refusal) throw new Refused(textReason(refusal));
        removeDog(session, dog);
      }
      offer.finish = 1;
      // The kennel receives a deep copy, so later changes to the player's dog cannot reach the
      // offer, which stays in the list as finished until the next restock.
      return { pet_info: addDog(session, JSON.parse(JSON.stringify(offer.dog)), { isChosen: true }).dog };
    },
  },
};

/**
 * expire_time is in seconds and the clock in milliseconds. The exact end already counts as
 * expired.
 */
const hasExpired = ({ server, player }: Actor) => player.stalls.expire_time * 1000 <= server.time.now();

const priceOf = ({ server }: Actor, task_level: number) =>
  server.table('cute_house/task_info')[task_level]!.cRequire;

function restock({ server, player }: Actor): void {
  const keepers = Object.entries(server.table('cute_house/task_info'));
  // Needs at least one icon for each row of the table, as the offers below take them by position.
  const icons = server.random.sample(offeredIcons(server), keepers.length);
  // The end falls on the start of a day. With 3 as CUTE_HOUSE_DAYS, offers made at any hour of day
  // 100 end when day 103 begins, so the first day is usually a partial one.
  player.stalls = {
    expire_time: toSeconds(
      startOfDay(dayOf(server.time.now()) + server.table('cute_house/args').CUTE_HOUSE_DAYS),
    ),
    offers: keepers.map(([level, keeper], i) => ({
      task_level: Number(level),
      icon: icons[i]!,
      finish: 0,
      dog: newAdult(server, server.random.pick(unlockedKinds(player)), keeper!.iEvaluate),
    })),
  };
}
