import type { RankRewardRow } from '#config/ranks';
import { rewards } from '../rewards';

/** Each place up to the given one brings the reward below it, counted from `firstReward`. */
function places(firstReward: number, ...lastPlaces: number[]): RankRewardRow[] {
  return lastPlaces.map((iLowerBound, i) => ({
    iUpperBound: (lastPlaces[i - 1] ?? 0) + 1,
    iLowerBound,
    iID: firstReward + i,
  }));
}

/** The three perk tiers: the first place, the top 10, and the better half of the server's players. */
const TIERS = [1, 10, 30];
/** The places in the hall of fame that win its frame. */
const FRAMED = [1, 3, 10];

export default {
  'rank/reward': {
    world_rank: { 0: places(26101, ...TIERS) },
    world_pet_rank: { 0: places(26111, ...TIERS) },
  },
  'rank/hof_reward': {
    world_rank: { 1: places(26121, ...FRAMED) },
    world_pet_rank: { 1: places(26131, ...FRAMED) },
  },
  ...rewards({
    26101: { rank_star_1: 1 },
    26102: { rank_star_2: 1 },
    26103: { rank_star_3: 1 },
    26111: { rank_dog_1: 1 },
    26112: { rank_dog_2: 1 },
    26113: { rank_dog_3: 1 },
    // What a round in the hall of fame pays.
    26121: { hall_star: 1, coin: 100_000, diamond: 60 },
    26122: { hall_star: 1, coin: 60_000, diamond: 40 },
    26123: { hall_star: 1, coin: 40_000, diamond: 20 },
    26131: { hall_dog: 1, coin: 100_000, diamond: 60 },
    26132: { hall_dog: 1, coin: 60_000, diamond: 40 },
    26133: { hall_dog: 1, coin: 40_000, diamond: 20 },
    // The other places of the hall, and the champion's gift to everyone else.
    26141: { coin: 25_000, diamond: 10 },
    26142: { coin: 8000 },
  }),
};
