/*
 * Looks up the player whose home is asked for and returns that player's `user_id`, or refuses when
 * none is found.
 */
import type {} from '#home/HomeInfoCommand';
import { text } from '../check';
import type { Feature } from '../Feature';
import { Refused } from '../refusals';

/** The players' homes. */
export const home: Feature = {
  handlers: {
    'home/get_home_info': ({ player_id }, { server }) => {
      const owner = server.state.player(text(player_id));
      if (!owner) throw new Refused('there is no such home');
      return { player_id: owner.user_id };
    },
  },
};
