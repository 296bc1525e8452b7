import { text } from '#server/check';
import type { Feature } from '#server/Feature';
import type { FameNotice } from '#social/notices/wire';

declare module '#server/State' {
  interface PlayerState {
    /** The hall-of-fame notices that the player hasn't seen yet. */
    fame_notices: FameNotice[];
  }
}

/** Hall-of-fame notices, and the operator's texts on the scrolling banner. */
export const notices: Feature = {
  newPlayer: () => ({ fame_notices: [] }),

  handlers: {
    'peek_rank/get_peek_fame_notice_info': (_, { player }) => ({ notice_list: player.fame_notices }),

    'peek_rank/cancel_notice': ({ rank_type }, { player }) => {
      player.fame_notices = player.fame_notices.filter((notice) => notice.rank_type !== rank_type);
      return {};
    },
  },

  debug: {
    /** Puts a text on everyone's banner: `banner Back in ten minutes`. */
    banner: ({ server }, ...words) => {
      server.pushToAll('msg/roll_screen_msg', { text: text(words.join(' ')) }, 'common');
      return 'sent';
    },
  },
};
