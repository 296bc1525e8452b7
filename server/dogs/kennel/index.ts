/*
 * Answers requests about dogs in a kennel: viewing, raising, selling, naming and opening them to
 * mating. A handler that changes a dog finds it by type and index with `dogOf`, turns the request
 * down by throwing `Refused` before it touches the dog, then writes straight to the dog held in
 * the player's state. Raising goes furthest: check, payment, `raiseDog`, then a gift for a grade
 * that is new to the player. The feature also supplies the starting state, the save repair and the
 * dogs of neighbours.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import {
  GROWN_UP,
  NAME_EMPTY,
  NAME_INVALID,
  NAME_TOO_LONG,
  NO_SUCH_PLAYER,
  STILL_A_PUPPY,
  STILL_FULL,
} from '#config/TextId';
import { canRaise, discounted, isAdult, isSameDog, RAISE_INTERVAL, saleRefusal } from '#dogs/model/rules';
import type { DogKey, KindOfDogs, PetBreedInfo } from '#dogs/model/wire';
import { nameProblem } from '#home/pets/rules';
import { text, whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { propValue } from '#server/player/buffs';
import { give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { toSeconds } from '#server/time/days';
import { withRank } from '../ranks/index';
import { dogOf, raiseDog, sellDog } from './dogs';
import { helpToday } from './friendlyFood';
import { fillKennel } from './neighbours';
import { repairDogs } from './repairDogs';

declare module '#server/State' {
  interface PlayerState {
    /** The grades that puppies of the player have reached. */
    raised_grades: number[];
    /** The tutorial's puppy, which needs no rest between raises. */
    first_puppy: DogKey;
  }
}

/** Each player's dogs: listing, raising, selling, naming and lending them. */
export const kennel: Feature = {
  // Day 0 with count 0 reads as no help yet, whatever day `helpToday` compares it with.
  newPlayer: () => ({
    dogs: [],
    dog_indexes: {},
    raised_grades: [],
    first_puppy: { type: '', index: 0 },
    dog_food_help: { day: 0, count: 0 },
  }),

  repair: repairDogs,
  neighbours: { dogs: fillKennel },

  handlers: {
    'breed_pet/query_pet_info': ({ player_id, type, index }, { server }) => {
      // The id may name another player, so kennels can be viewed by others. Dogs and ranks below
      // come from this owner, not from the one who asks.
      const owner = server.state.player(text(player_id));
      if (!owner) throw new Refused(textReason(NO_SUCH_PLAYER));
      // An empty type or an index of 0 switches its filter off; with both off, the whole kennel is
      // listed.
      const [kind, number] = [text(type), whole(index)];
      const dogs = owner.dogs.filter(
        (dog) => (!kind || dog.type === kind) && (!number || dog.index === number),
      );
      // Earnings are paid by the bank, so nothing is waiting with the dogs themselves.
      const last_reward_time = toSeconds(server.time.now());
      // The set keeps the order in which kinds first occur in the kennel. Kinds without a matching
      // dog get no entry.
      const pet_list = [...new Set(dogs.map((dog) => dog.type))].map(
        (type): KindOfDogs => ({
          type,
          list: dogs
            .filter((dog) => dog.type === type)
            .map((dog) => withRank({ server, player: owner }, dog)),
          acc_coin_cnt: 0,
          last_reward_time,
        }),
      );
      return { player_id, pet_list, acc_dogfood_cnt: 0, last_reward_time };
    },

    'breed_pet/upgrade_pet': (key, session) => {
      const { server, player } = session;
      const dog = dogOf(player, key);
      // Dogs keep their times in seconds, while the server clock counts milliseconds.
      const now = server.time.now() / 1000;
      if (isAdult(dog)) throw new Refused(textReason(GROWN_UP));
      if (!canRaise(dog, now)) {
        // Rounded up, so 5400 seconds left are shown as 2 hours. The minimum of 1 keeps the
        // message from naming 0 hours.
        const hours = Math.max(1, Math.ceil((dog.last_upgrade_time + RAISE_INTERVAL - now) / 3600));
        throw new Refused(textReason(STILL_FULL, { hours }));
      }
      // The price belongs to the raise about to happen: a dog with `upgrade_times` 2 pays for its
      // third. It has to be worked out before `raiseDog` runs.
      pay(server, player, [{ type: T.DOG_FOOD, amount: raiseCost(session, dog.upgrade_times + 1) }]);
      // The tutorial's puppy keeps its old time, so a raise starts no new wait for it.
      if (!isSameDog(dog, player.first_puppy)) dog.last_upgrade_time = Math.floor(now);
      const { trait, replace_reward } = raiseDog(session, dog);
      // Comes after `raiseDog`, so that the grade looked at is the one the dog has once raised.
      const evaluate_reward = rewardNewGrade(session, dog);
      return { pet_info: dog, upgrade_ret: { type: trait.type }, evaluate_reward, replace_reward };
    },

    'breed_pet/sell_pet': (key, session) => {
      const dog = dogOf(session.player, key);
      // The whole kennel is passed along because the answer may depend on the other dogs too.
      const refusal = saleRefusal(session.player.dogs, dog);
      if (refusal) throw new Refused(textReason(refusal));
      return { reward: sellDog(session, dog) };
    },

    'breed_pet/edit_pet_info': ({ name, ...key }, { server, player }) => {
      const dog = dogOf(player, key);
      const problem = nameProblem(text(name), constant(server, 'PET_NAME_MAX_LEN', 7));
      if (problem) throw new Refused(textReason(problem === 'empty' ? NAME_EMPTY : NAME_TOO_LONG));
      // Control characters such as tabs and line breaks are refused. `\p{Cc}` needs the `u` flag
      // to work as a character class.
      if (/\p{Cc}/u.test(name)) throw new Refused(textReason(NAME_INVALID));
      dog.name = name;
      // Marks a dog that the player has named, as `repairDogs` does for names that don't start
      // with `{`.
      dog.is_dear = 1;
      return { name };
    },

    'breed_pet/set_accept_mate': ({ accept_mate, ...key }, { player }) => {
      const dog = dogOf(player, key);
      if (!isAdult(dog)) throw new Refused(textReason(STILL_A_PUPPY));
      dog.accept_mate = whole(accept_mate, 0, 1) as 0 | 1;
      return { type: dog.type, index: dog.index, accept_mate: dog.accept_mate };
    },

    'breed_pet/get_share_dogfood': (_, session) => ({
      cur_cnt: helpToday(session),
      max_cnt: session.server.table('breed_pet/args').SHARE_DOG_FOOD_MAX_CNT,
    }),
  },
};

/** The dog food for a puppy's n-th raise, less the player's discount. */
function raiseCost({ server, player }: Actor, raise: number): number {
  // The `!` relies on the table having a row for this raise. `upgrade_pet` refuses grown dogs
  // before it asks for a price.
  const { iCost } = server.table('breed_pet/upgrade_cost')[raise]!;
  return discounted(iCost, propValue(server, player, 'breed_pet_discount'));
}

/**
 * Pays once per grade and player, not per dog: when a second puppy reaches grade 4, the list
 * already holds 4 and the result is empty. A grade without a gift isn't recorded.
 */
function rewardNewGrade({ server, player }: Actor, { evaluate }: PetBreedInfo): ItemAmount[] {
  const amount = server.table('breed_pet/char_evaluate')[evaluate]?.iFirstRaiseGem;
  if (!amount || player.raised_grades.includes(evaluate)) return [];
  player.raised_grades.push(evaluate);
  return give(server, player, [{ type: T.FREE_DIAMOND_ITEM_TYPE, amount }]);
}
