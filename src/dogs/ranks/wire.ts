import type { PetRank, RankEntry } from '#player/records/Ranks';
import type { Kind, PetBreedInfo } from '../model/wire';

/** A ranked dog with its owner. `name` is the dog's. */
export interface DogRankEntry
  extends RankEntry,
    Pick<PetBreedInfo, 'tag' | 'evaluate' | 'price' | 'race_ratio' | 'level' | 'clothes_id' | 'char'> {
  tag_level: number;
  player_name: string;
  avatar: string;
  avatar_ext_param: number;
}

declare module '#net/Requests' {
  interface Requests {
    'realtime_rank/get_pet_rank': {
      args: { type: string; pet_type: string; begin: number; end: number };
      reply: PetRank;
    };
  }
}

/** How many places a leaderboard shows. */
export const RANKED_DOGS = 50;
/** The type of the leaderboards of the player's own server. */
export const ZONE_RANK = 'single_pet_rank';

/** The type of a kind's leaderboard across all servers. */
export const globalRankType = (kind: Kind): string => `pet_${kind}_rank`;
