import { useHost } from '#engine';
import { SHARE_TYPE, type ShareType } from '#platform/share/enums';
import type { ShareQuery } from '#platform/share/query';
import type { TestGame } from '../testConnection';

const FRIEND = 'friend';

/** The player shares as on a web page: a friend follows each copied link. Some launches follow a link of the friend's. */
export function shareWithFriends(game: TestGame): void {
  const { random } = game.server!;
  const kinds: ShareType[] = Object.values(SHARE_TYPE);
  game.as(FRIEND);
  useHost({
    page: {
      query: (): Record<string, string> =>
        random.chance(0.3) ? { user_id: FRIEND, share_type: random.pick(kinds) } : {},
      forget() {},
      linkTo: (query) => JSON.stringify(query),
    },
    writeClipboard: (link, done) => {
      // A browser may refuse. The player then shares in the game.
      if (random.chance(0.3)) return done?.(false);
      const query: ShareQuery = JSON.parse(link);
      const { share_type = '', user_id = '' } = query;
      game.as(FRIEND).request('social/follow_share_link', { share_type, player_id: user_id, query });
      done?.(true);
    },
  });
}
