/*
 * Answers with the adults a player has now: their kinds by grade, their summed price, and the
 * player's place on the fame board. The place counts from 0, and is -1 if there is no board or the
 * player is not on it.
 */
import type {} from '#dogs/handbook/progress';
import type { Feature } from '#server/Feature';
import { leaderboard } from '#server/player/ranks';
import { playerNamed } from '../../social/players/profiles';
import { adultsOf } from '../kennel/dogs';

const FAME = 'world_pet_rank';

/** What a player's card shows of their dogs. */
export const handbookProgress: Feature = {
  handlers: {
    'pet_handbook/get_pet_handbook_progress_info': ({ player_id }, session) => {
      const owner = playerNamed(session, player_id);
      const dogs = adultsOf(owner);
      const handbook_pet: Record<number, string[]> = {};
      // Two grade 7 dogs of kind 1001 list that kind once.
      for (const { evaluate, type } of dogs)
        handbook_pet[evaluate] = [...new Set([...(handbook_pet[evaluate] ?? []), type])];
      return {
        player_id,
        handbook_pet,
        pet_price: dogs.reduce((sum, { price }) => sum + price, 0),
        world_pet_rank: session.server.leaderboards.has(FAME)
          ? leaderboard(session.server, FAME).indexOf(owner)
          : -1,
      };
    },
  },
};
