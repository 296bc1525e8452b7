/*
 * Answers a request for a player's home with the owner's `user_id`, and refuses an id for which
 * the state has no player.
 */
import type {} from '#home/HomeInfoCommand';
import { text } from '#server/check';
import type { Feature } from '#server/Feature';
import { Refused } from '#server/refusals';

/** The players' homes. */
export const homeInfo: Feature = {
  handlers: {
    'home/get_home_info': ({ player_id }, { server }) => {
      const owner = server.state.player(text(player_id));
      if (!owner) throw new Refused('there is no such home');
      return { player_id: owner.user_id };
    },
  },
};
