import { NOT_YOUR_OWN_YARD, YARD_CLOSED } from '#config/TextId';
import { BANK_STORAGE_TYPE_LIST } from '#dogs/bank/rules';
import { cooldownEnd, STEAL_WAITING_HOURS } from '#dogs/visits/rules';
import type { Backyard, Candidate, StealState } from '#dogs/visits/wire';
import { constant } from '#server/constant';
import type { Actor } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { areBlocked, othersThan, playerNamed, profileOf } from '#server/social/players/profiles';
import { dayOf } from '#server/time/days';
import { idleOf, isVip, nowOf, windowOf } from '../bank/stores';
import { adultsOf, kennelWorth } from '../kennel/dogs';

declare module '#server/State' {
  interface PlayerState {
    outings: {
      /** The player's thefts whose cooldown may still run, with their time in seconds. */
      thefts: { owner_id: string; time: number }[];
      /** The attempt that waits for another spin or for the player to give up, with the time of its last spin in seconds. */
      open_try: { owner_id: string; spins: number; time: number } | null;
      /** The owners whose yards the player has liked on `day`. */
      liked: { day: number; owners: string[] };
      last_owner_id: string;
    };
  }
}

/** Neither kennel may be worth more than this many times the other. Small kennels all count as `LEAST_WORTH`. */
const WORTH_RATIO = 4;
const LEAST_WORTH = 50_000;

/** Only players who can visit others are visited themselves. */
const takesPart = (actor: Actor): boolean => isOpen(actor, 'steal_food');

/** The owner of the yard that a request names, brought up to date. */
export function ownerNamed(visitor: Actor, player_id: unknown): Actor {
  const owner = { server: visitor.server, player: playerNamed(visitor, player_id) };
  if (owner.player === visitor.player) throw new Refused(textReason(NOT_YOUR_OWN_YARD));
  if (!takesPart(visitor) || !takesPart(owner) || areBlocked(visitor.player, owner.player))
    throw new Refused(textReason(YARD_CLOSED));
  owner.server.catchUp(owner.player);
  return owner;
}

/** Everyone whose yard a player may visit. */
export function yardOwners({ server, player }: Actor): PlayerState[] {
  return othersThan(server, player).filter(
    (other) => adultsOf(other).length > 0 && takesPart({ server, player: other }),
  );
}

export function isFairMatch(a: PlayerState, b: PlayerState): boolean {
  const worths = [a, b].map((player) => Math.max(LEAST_WORTH, kennelWorth(player)));
  return Math.max(...worths) <= WORTH_RATIO * Math.min(...worths);
}

export function isCoolingDown(visitor: Actor, ownerId: string): boolean {
  const hours = constant(visitor.server, 'BACKYARD_VISIT_STEAL_WAITING_TIME', STEAL_WAITING_HOURS);
  const time = lastTheft(visitor.player, ownerId);
  return time !== undefined && nowOf(visitor) <= cooldownEnd(time, hours);
}

/** Whether a theft from this player's yard would be allowed now. */
export function mayStealFood(visitor: Actor, owner: PlayerState): boolean {
  const { server, player } = visitor;
  const isReachable =
    owner !== player &&
    !areBlocked(player, owner) &&
    takesPart(visitor) &&
    takesPart({ server, player: owner });
  return isReachable && isFairMatch(player, owner) && !isCoolingDown(visitor, owner.user_id);
}

function lastTheft({ outings }: PlayerState, ownerId: string): number | undefined {
  return outings.thefts.find(({ owner_id }) => owner_id === ownerId)?.time;
}

export function stealState(visitor: PlayerState, owner: PlayerState): StealState {
  return {
    can_steal: Number(isFairMatch(visitor, owner)),
    last_steal_timestamp: lastTheft(visitor, owner.user_id),
  };
}

export function likedToday({ server, player: { outings } }: Actor): string[] {
  return outings.liked.day === dayOf(server.time.now()) ? outings.liked.owners : [];
}

export function backyardOf(visitor: Actor, owner: Actor): Backyard {
  const { name, icon, avatar, avatar_ext_param, star, gender } = profileOf(owner);
  const { user_id: player_id } = owner.player;
  const kinds = [...new Set(adultsOf(owner.player).map(({ type }) => String(type)))];
  return {
    user_info: { player_id, name, icon, avatar, avatar_ext_param, star, gender },
    breed_pet: { pet_list: kinds.map((type) => ({ type, list: adultsOf(owner.player, type) })) },
    breed_pet_bank: Object.fromEntries(
      BANK_STORAGE_TYPE_LIST.map((store) => [store, { ...windowOf(owner, store), acc_idle_time: 0 }]),
    ),
    is_breed_vip: isVip(owner),
    today_liked: Number(likedToday(visitor).includes(player_id)),
    ...stealState(visitor.player, owner.player),
  };
}

export function candidateOf(visitor: PlayerState, owner: Actor): Candidate {
  const { name, icon, avatar, avatar_ext_param, gender } = profileOf(owner);
  const { user_id } = owner.player;
  const look = { name, icon, avatar, avatar_ext_param: String(avatar_ext_param), gender };
  return {
    user_id,
    ...look,
    acc_idle_time: idleOf(owner, 'ALL_COIN'),
    last_steal_timestamp: lastTheft(visitor, user_id),
  };
}
