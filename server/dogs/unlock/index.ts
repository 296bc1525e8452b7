/*
 * Tracks which kinds a player has beyond the starting ones and how many they have earned. Days
 * played and the worth of the kennel raise achieve_level, and a kind can be unlocked only while
 * that level exceeds the number of kinds owned. A newly released kind skips this test and is
 * claimed as a gift. Both routes end in unlockKind, which records the time and grants a dog;
 * unlockedKinds reads those records, and draws and stalls choose from its result.
 */
import { BREED_NOT_AVAILABLE, NO_BREED_EARNED } from '#config/TextId';
import { PetQualificationScoreType } from '#dogs/model/enums';
import { DOG_ITEM_OFFSET } from '#dogs/model/rules';
import type { BreedPetLockData } from '#dogs/unlock/BreedLocks';
import { meetsCondition, STARTING_KINDS } from '#dogs/unlock/rules';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { dayOf, toSeconds } from '#server/time/days';
import { grantDog, kennelWorth } from '../kennel/dogs';

declare module '#server/State' {
  interface PlayerState {
    breed_locks: {
      /** When each kind beyond the starting ones was unlocked, in seconds. */
      unlocked: Record<number, number>;
      /** How many kinds the player may have. It never falls. */
      achieve_level: number;
      /**
       * Counts the days on which the player made a request, not the days since they joined.
       */
      play_days: number;
      /**
       * The day last counted, which keeps further requests on that day from adding to play_days.
       */
      last_day: number;
    };
  }
}

/** The grade of the dog that comes with a new kind. */
const GRADE = PetQualificationScoreType.S;

/** Further kinds of dogs: one for each condition met, and a newly released one as a gift. */
export const unlock: Feature = {
  newPlayer: () => ({
    breed_locks: { unlocked: {}, achieve_level: STARTING_KINDS.length, play_days: 0, last_day: 0 },
  }),

  // Not `catchUp`, which also runs when others visit the player.
  afterRequest: ({ server, player: { breed_locks: locks } }) => {
    const today = dayOf(server.time.now());
    if (locks.last_day === today) return;
    locks.last_day = today;
    locks.play_days++;
  },

  neighbours: {
    dogKinds: ({ player }) => {
      const kinds = player.dogs
        .map(({ type }) => type)
        .filter((kind) => !unlockedKinds(player).includes(kind));
      // Kinds that the kennel already holds are unlocked as of the player's init_time. Several
      // dogs of one kind just write the same entry again.
      for (const kind of kinds) player.breed_locks.unlocked[Number(kind)] = player.init_time;
      // Matches the level to the kinds just unlocked, so a further one needs the next condition.
      player.breed_locks.achieve_level = unlockedKinds(player).length;
    },
  },

  handlers: {
    'lock_breed_pet/query_pet_info': (_, session) => {
      const { unlocked, play_days } = session.player.breed_locks;
      // Starting kinds have no entry in `unlocked` and are reported with time 0.
      const kinds = unlockedKinds(session.player).map((kind) => [
        kind,
        { unlock_time: unlocked[Number(kind)] ?? 0 },
      ]);
      // Listing the kinds also raises the level where conditions have been met since, so this
      // query changes state.
      const achieve_level = updateAchieveLevel(session);
      return {
        unlock_breed_pet: Object.fromEntries(kinds),
        new_pet: releasedKind(session),
        achieve_level,
        play_days,
      };
    },

    'lock_breed_pet/unlock_breed_pet': ({ pet_type, unlock_times }, session) => {
      const { server, player } = session;
      const kind = String(whole(pet_type));
      const row = server.table('breed_pet/pet')[kind];
      const owned = unlockedKinds(player);
      // A kind whose release is still running is refused here, because it is given through the
      // new-breed reward instead.
      if (!row || row.cNewPetEndTime >= server.time.now() / 1000 || owned.includes(kind)) {
        throw new Refused(textReason(BREED_NOT_AVAILABLE));
      }
      // The request must name the count it leads to: with 4 kinds owned, unlock_times has to be 5
      // and the level at least 5.
      if (unlock_times !== owned.length + 1 || unlock_times > updateAchieveLevel(session)) {
        throw new Refused(textReason(NO_BREED_EARNED));
      }
      return { pet_info: unlockKind(session, pet_type) };
    },

    'lock_breed_pet/get_new_breed_pet_reward': (_, session) => {
      const released = releasedKind(session);
      // State 1 means released and not yet owned. The optional access makes this refuse as well
      // when there is no release.
      if (released?.state !== 1) throw new Refused(textReason(BREED_NOT_AVAILABLE));
      const dog = unlockKind(session, released.pet_type);
      return { reward_list: [{ type: DOG_ITEM_OFFSET + released.pet_type, amount: 1, attr: dog }] };
    },
  },
};

/** The kinds that a player may get from draws and gifts, or could get before a time in seconds. */
export function unlockedKinds({ breed_locks }: PlayerState, before = Number.POSITIVE_INFINITY): string[] {
  // An unlock at exactly `before` is left out. Numeric keys are listed in ascending order, so the
  // result follows the kinds' numbers and not the order of unlocking.
  const unlocked = Object.entries(breed_locks.unlocked).filter(([, time]) => time < before);
  return [...STARTING_KINDS, ...unlocked.map(([kind]) => kind)];
}

function unlockKind(owner: Actor, kind: number) {
  owner.player.breed_locks.unlocked[kind] = toSeconds(owner.server.time.now());
  return grantDog(owner, String(kind), GRADE, { isChosen: true }).dog;
}

function updateAchieveLevel({ server, player }: Actor): number {
  const locks = player.breed_locks;
  const worth = kennelWorth(player);
  for (const condition of server.table('breed_pet/unlock_condition')) {
    // Levels rise one step at a time, so an unmet condition holds back those after it. At level 4,
    // with the condition for 5 met and that for 6 not, the level becomes 5 and the row for 7 is
    // not next. Several steps in one call need rows in ascending order.
    const isNext = condition.iTimeOfUnlock === locks.achieve_level + 1;
    if (isNext && meetsCondition(condition, locks.play_days, worth)) locks.achieve_level++;
  }
  return locks.achieve_level;
}

function releasedKind({ server, player }: Actor): BreedPetLockData['new_pet'] {
  const kinds = Object.entries(server.table('breed_pet/pet'));
  // Takes the first row whose end time has not passed. The comparison matches the refusal in
  // unlock_breed_pet, so a kind is never open to both routes at once.
  const [kind, row] = kinds.find(([, row]) => row!.cNewPetEndTime >= server.time.now() / 1000) ?? [];
  if (!kind || !row) return undefined;
  return {
    pet_type: Number(kind),
    end_time: row.cNewPetEndTime,
    state: unlockedKinds(player).includes(kind) ? 2 : 1,
  };
}
