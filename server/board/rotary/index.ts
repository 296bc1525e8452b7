import { type Box, BoxState, type Committed } from '#board/requests/wire';
import { whole } from '#server/check';
import type { Feature } from '#server/Feature';
import { Refused } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { type DealtBox, deal } from './deal';
import { checkHits, crownsOf } from './hits';
import { checkPace } from './pace';
import { charge, finish, isPlayable, saveHits, wheelInPlay } from './play';

declare module '#server/State' {
  interface PlayerState {
    /** The wheel in play, or the last one. */
    box: DealtBox | null;
    /** How many wheels have been dealt. */
    wheels: number;
    /** How well the player has thrown lately: it decides how hard the next wheel is. */
    form: number;
    /** The strength that cleared wheels have refunded on a day. */
    refunded: { day: number; strength: number };
  }
}

/** The wheels of the classic board. Each is charged once and rewarded once. */
export const rotary: Feature = {
  newPlayer: () => ({ box: null, wheels: 0, form: 0, refunded: { day: 0, strength: 0 } }),

  gates: { rotary: true },

  handlers: {
    'rotary/query_box': (_, { player, server }) => {
      const { box } = player;
      if (!box || box.reward) return toBoxReply(player, deal(server, player));
      if (!isPlayable(server, box)) throw new Refused('this wheel no longer exists');
      return toBoxReply(player, box);
    },

    'rotary/open_box': (_, { player, server }) => {
      return toBoxReply(player, wheelInPlay(server, player));
    },

    'rotary/commit_box': ({ knife_list, cost_times, version }, { player, server }) => {
      const { box } = player;
      const isStale = version !== undefined && version !== String(player.wheels);
      if (!box || isStale) return { state: BoxState.MISSING, reward: [], use_tili: 0 };
      const hits = checkHits(crownsOf(server, box), box.knife, knife_list);
      const isComplete = hits.length === box.knife;
      if (box.reward) return toCommitReply(box, isComplete ? BoxState.STORED : BoxState.FINISHED);
      if (isComplete) checkPace(server, box, hits.length);
      if (hits.length > 0) charge(server, player, box, whole(cost_times, 1, 2));
      saveHits(box, hits);
      if (isComplete) finish(server, player, box);
      return toCommitReply(box, BoxState.COMMITTED);
    },
  },
};

function toBoxReply(
  { wheels }: PlayerState,
  { type, scheme_type, itemtype_list, knife, knife_list, use_tili }: DealtBox,
): Box {
  return {
    type,
    scheme_type,
    itemtype_list,
    knife,
    knife_list,
    use_tili,
    cost_times: use_tili,
    version: String(wheels),
  };
}

function toCommitReply({ reward = [], use_tili }: DealtBox, state: BoxState): Committed {
  return { state, reward, use_tili };
}
