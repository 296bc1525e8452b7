/*
 * Runs mating from the choice of parents to the grown puppy. `mate_pets` takes the player's own
 * dog first and an own or borrowed one second, checks both, takes the dog food, starts the rest
 * and adds a puppy whose kind and purity are drawn from the parents. `skip_mate_cd` ends that rest
 * for a price. The one-click handlers share `puppyOf` and `cultivationOffer`, so the check and the
 * raise itself apply the same conditions. Loans are kept in `loans.ts`, but their list gets its
 * starting value here.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import {
  DOG_ALREADY_CHOSEN,
  DOG_STILL_RESTING,
  GROWN_UP,
  NO_FULL_RAISES_LEFT,
  OWN_DOG_NEEDED,
  PUPPY_BEDS_FULL,
  RESTED,
  STILL_A_PUPPY,
} from '#config/TextId';
import {
  cultivationCost,
  getSkipCDCostInfo,
  matingCost,
  offspringKinds,
  offspringPurity,
  type Parents,
  RANDOM_KIND,
  SkipCDCostType,
} from '#dogs/mating/rules';
import type { CultivationCheck, Parent } from '#dogs/mating/wire';
import { isAdult, isSameDog, restLeft } from '#dogs/model/rules';
import type { DogKey, PetBreedInfo } from '#dogs/model/wire';
import { listOf, text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { pay } from '#server/player/inventory';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import { toSeconds } from '#server/time/days';
import { isVip } from '../bank/stores';
import { addDog, adultsOf, dogOf, newPuppy, puppiesOf, raiseDog, worthTables } from '../kennel/dogs';
import { unlockedKinds } from '../unlock';
import { borrowedDogs, useLoan } from './loans';

declare module '#server/State' {
  interface PlayerState {
    /** How many of the free one-click raises the player has used. */
    one_cultivations: number;
  }
}

/** How much likelier a parent's kind is than a surprise. */
const PARENT_WEIGHT = 3;

/** Mating own and borrowed dogs, skipping the rest after it, and raising the puppy in one click. */
export const mating: Feature = {
  newPlayer: () => ({ dog_loans: [], one_cultivations: 0 }),

  handlers: {
    'breed_pet/query_mating_info': (_, session) => ({
      self_pets: adultsOf(session.player).map((breedInfo) => ({
        ownerId: session.player.user_id,
        breedInfo,
      })),
      other_pets: borrowedDogs(session),
    }),

    'breed_pet/mate_pets': ({ pets }, session) => {
      const { server, player } = session;
      // Order matters: the first entry has to be the player's own dog, and only the second may be
      // borrowed.
      const [own, other] = listOf(pets, parentKey, 2);
      if (!own || !other) throw wrongFormat();
      if (own.ownerId !== player.user_id) throw new Refused(textReason(OWN_DOG_NEEDED));
      const isBorrowed = other.ownerId !== player.user_id;
      // `useLoan` removes the loan before the checks and the payment below. The loan test expects
      // a mating that fails for lack of dog food to leave the loan usable, so this order counts on
      // a refusal undoing the request's changes.
      const parents = [
        dogOf(player, own),
        isBorrowed ? useLoan(session, other).breedInfo : dogOf(player, other),
      ] as const;
      const tables = worthTables(server);
      // Type and index identify a dog only within one kennel, so a borrowed dog may share both
      // with the player's own.
      if (!isBorrowed && isSameDog(own, other)) throw new Refused(textReason(DOG_ALREADY_CHOSEN));
      if (!parents.every(isAdult)) throw new Refused(textReason(STILL_A_PUPPY));
      // The borrowed dog has to be rested as well, although this mating won't make it rest.
      if (parents.some((dog) => restOf(session, dog) > 0)) throw new Refused(textReason(DOG_STILL_RESTING));
      if (puppiesOf(player).length >= tables.args.MAX_INFAINT_NUM)
        throw new Refused(textReason(PUPPY_BEDS_FULL));
      pay(server, player, [{ type: T.DOG_FOOD, amount: matingCost(tables.grades, parents) }]);
      // Only the player's dogs start a rest. A borrowed dog belongs to its owner's state and keeps
      // its `last_mate_time`.
      for (const dog of isBorrowed ? [parents[0]] : parents)
        dog.last_mate_time = toSeconds(server.time.now());
      const purity = server.random.int(...offspringPurity(tables.grades, parents));
      const puppy = newPuppy(server, puppyKind(session, parents, isBorrowed), purity);
      const { dog } = addDog(session, puppy, { isChosen: false });
      return { new_pet: { ownerId: player.user_id, breedInfo: dog } };
    },

    'breed_pet/skip_mate_cd': ({ cost_type, ...key }, session) => {
      const { server, player } = session;
      const dog = dogOf(player, key);
      const rest = restOf(session, dog);
      if (rest === 0) throw new Refused(textReason(RESTED));
      // The price depends on the rest that is left, and a rested dog has been refused by now.
      const { dogfood, gem } = getSkipCDCostInfo(server.table('breed_pet/mate_cd_skip'), rest)!;
      const inDiamonds = whole(cost_type, 0, 1) === SkipCDCostType.gem;
      pay(server, player, [
        inDiamonds ? { type: T.DIAMOND_ITEM_TYPE, amount: gem } : { type: T.DOG_FOOD, amount: dogfood },
      ]);
      // A mating time of 0 lies so far back that no rest remains.
      dog.last_mate_time = 0;
      return { type: dog.type, index: dog.index };
    },

    'breed_pet/one_cultivation_check': (key, session) => {
      // Called for its refusals alone: the offer doesn't depend on the dog, but a grown one must
      // not get an offer.
      puppyOf(session, key);
      return cultivationOffer(session);
    },

    'breed_pet/one_cultivation': (key, session) => {
      const { server, player } = session;
      const dog = puppyOf(session, key);
      const { is_vip, one_cultivation_count } = cultivationOffer(session);
      if (!is_vip && one_cultivation_count <= 0) throw new Refused(textReason(NO_FULL_RAISES_LEFT));
      // A VIP's raises leave the free ones untouched.
      if (!is_vip) player.one_cultivations++;
      // Covers all the raises still to come, so it has to be computed before `raiseDog` moves the
      // dog on.
      const amount = cultivationCost(server.table('breed_pet/upgrade_cost'), dog.upgrade_times);
      pay(server, player, [{ type: T.DOG_FOOD, amount }]);
      let arrival = raiseDog(session, dog);
      // `puppyOf` has ruled out grown dogs, so the first raise is always due. Waiting times aren't
      // checked between raises, and only the last raise's `replace_reward` is returned.
      while (!isAdult(dog)) arrival = raiseDog(session, dog);
      return { pet_info: dog, replace_reward: arrival.replace_reward };
    },
  },
};

/**
 * A missing entry is read as an empty object, so it goes through the same field checks as a
 * malformed one.
 */
function parentKey(value: unknown): Parent {
  const { ownerId, type, index } = (value ?? {}) as Partial<Parent>;
  return { ownerId: text(ownerId), type: text(type), index: whole(index) };
}

function restOf({ server }: Actor, dog: PetBreedInfo): number {
  return restLeft(worthTables(server), dog, server.time.now() / 1000);
}

/** One of the kinds that the page previews. The surprise is a parent's kind or any that the player has unlocked. */
function puppyKind({ server, player }: Actor, [own, other]: Parents, isBorrowed: boolean): string {
  const { random } = server;
  // The preview depends on the parents' places, but a request always lists a borrowed dog second.
  const kinds = new Set([
    ...offspringKinds([own, other]),
    ...(isBorrowed ? offspringKinds([other, own]) : []),
  ]);
  // The set holds each kind once, so a kind previewed both ways gets no extra weight. Two parent
  // kinds and the surprise have chances of 3, 3 and 1 in 7.
  const kind = random.weighted([...kinds], (kind) => (kind === RANDOM_KIND ? 1 : PARENT_WEIGHT));
  // If the second parent's kind is also unlocked, it is in this list twice and so comes up more
  // often.
  return kind === RANDOM_KIND ? random.pick([other.type, ...unlockedKinds(player)]) : kind;
}

function puppyOf({ player }: Actor, key: DogKey): PetBreedInfo {
  const dog = dogOf(player, key);
  if (isAdult(dog)) throw new Refused(textReason(GROWN_UP));
  return dog;
}

/**
 * With three free raises and one used, the count is 2.
 */
function cultivationOffer(owner: Actor): CultivationCheck {
  const { server, player } = owner;
  return {
    is_vip: isVip(owner),
    one_cultivation_count: server.table('breed_pet/args').ONE_CULTIVATION_FREE_CNT - player.one_cultivations,
  };
}
