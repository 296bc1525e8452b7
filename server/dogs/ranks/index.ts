/*
 * Registers one leaderboard per kind, on which a player scores the price of their dearest adult
 * dog of that kind, and answers requests for a slice of such a board. The scores, the board
 * entries and the place put on a single dog's record are all built on bestDog, so they agree on
 * which dog competes.
 */
import type { PetBreedInfo } from '#dogs/model/wire';
import { type DogRankEntry, globalRankType, RANKED_DOGS, ZONE_RANK } from '#dogs/ranks/wire';
import { ALL_KINDS } from '#dogs/unlock/rules';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { leaderboard } from '#server/player/ranks';
import type { PlayerState } from '#server/State';
import { adultsOf } from '../kennel/dogs';

/** The local server is the only one, so its own leaderboards are also the global ones. */
const SERVER_NUMBER = 1;

/**
 * The keys come from globalRankType, which the handler and placeOf also use to look a board up, so
 * both sides must keep building the name the same way.
 */
const byKind = <T>(value: (kind: string) => T) =>
  Object.fromEntries(ALL_KINDS.map((kind) => [globalRankType(kind), value(kind)]));

/** A leaderboard for each kind, on which each player's most valuable dog of that kind competes. */
export const ranks: Feature = {
  gates: { pet_rank: true },

  leaderboards: byKind((kind) => (player: PlayerState) => bestDog(player, kind)?.price ?? 0),
  rankFields: byKind((kind) => (owner: Actor) => dogEntry(owner.player, kind) ?? {}),

  handlers: {
    'realtime_rank/get_pet_rank': ({ pet_type, begin, end }, { server }) => {
      const owners = leaderboard(server, globalRankType(text(pet_type)));
      // The assertion relies on the board listing only players who own an adult dog of this kind,
      // since dogEntry gives undefined for others.
      const list = owners
        .slice(whole(begin), whole(end, begin, begin + RANKED_DOGS))
        .map((one) => dogEntry(one, pet_type)!);
      return { type: ZONE_RANK, pet_type, list, show_id: SERVER_NUMBER };
    },
  },
};

/** A dog's record with its place on its leaderboard. */
export const withRank = (owner: Actor, dog: PetBreedInfo): PetBreedInfo => ({
  ...dog,
  rank: placeOf(owner, dog),
});

function placeOf({ server, player }: Actor, { type, index }: PetBreedInfo): number {
  // Any dog but the owner's best gets -1, the same value that indexOf gives when the owner is not
  // among the first RANKED_DOGS. The top place is 0.
  if (bestDog(player, type)?.index !== index) return -1;
  return leaderboard(server, globalRankType(type)).slice(0, RANKED_DOGS).indexOf(player);
}

function bestDog(player: PlayerState, kind: string): PetBreedInfo | undefined {
  // The sort is stable, so of two dogs at the same price the one that adultsOf lists first
  // competes. Without adults the result is undefined, which scores 0.
  return adultsOf(player, kind).sort((a, b) => b.price - a.price)[0];
}

function dogEntry(owner: PlayerState, kind: string): DogRankEntry | undefined {
  const dog = bestDog(owner, kind);
  if (!dog) return undefined;
  const { name, tag, evaluate, price, race_ratio, level, clothes_id, char } = dog;
  const { user_id: player_id, name: player_name, icon, gender, star, avatar, avatar_ext_param } = owner;
  // The dog's tag is compared as text with the type of each char entry. A tag that matches none
  // counts as level 1.
  const tag_level = char.find(({ type }) => String(type) === tag)?.level ?? 1;
  return {
    name,
    tag,
    tag_level,
    evaluate,
    price,
    race_ratio,
    level,
    clothes_id,
    char,
    player_id,
    player_name,
    icon,
    gender,
    star,
    avatar,
    avatar_ext_param,
  };
}
