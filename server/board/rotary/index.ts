import { type Box, BoxState, type Committed } from '#board/requests/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { whole } from '#server/check';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { amountOf, give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { type DealtBox, deal, formAfter } from './deal';
import { checkHits, crownsOf } from './hits';
import { isCleared, rewardOf } from './reward';

declare module '#server/State' {
  interface PlayerState {
    /** The wheel in play, or the last one. */
    box: DealtBox | null;
    /** How many wheels have been dealt. */
    wheels: number;
    /** How well the player has thrown lately: it decides how hard the next wheel is. */
    form: number;
  }
}

const NO_STRENGTH = 60800002;

/** The wheels of the classic board. Each is charged once and rewarded once. */
export const rotary: Feature = {
  newPlayer: () => ({ box: null, wheels: 0, form: 0 }),

  gates: { rotary: true },

  handlers: {
    'rotary/query_box': (_, { player, server }) => {
      const { box } = player;
      if (!box || box.reward) return toBoxReply(deal(server, player));
      if (!isPlayable(server, box)) throw new Refused('this wheel no longer exists');
      return toBoxReply(box);
    },

    'rotary/open_box': (_, { player, server }) => {
      const { box } = player;
      // A playable wheel is never replaced, so that players can't reroll for an easier one.
      return toBoxReply(box && !box.reward && isPlayable(server, box) ? box : deal(server, player));
    },

    'rotary/commit_box': ({ knife_list, cost_times }, { player, server }) => {
      const { box } = player;
      if (!box) return { state: BoxState.MISSING, reward: [], use_tili: 0 };
      const hits = checkHits(server, box, knife_list);
      const isComplete = hits.length === box.knife;
      if (box.reward) return toCommitReply(box, isComplete ? BoxState.STORED : BoxState.FINISHED);
      if (hits.length > 0 && box.use_tili === 0) charge(server, player, box, whole(cost_times, 1, 2));
      // Ignore a stale save: it has fewer hits than the stored one.
      if (hits.length >= box.knife_list.length) box.knife_list = hits;
      if (isComplete) finish(server, player, box);
      return toCommitReply(box, BoxState.COMMITTED);
    },
  },
};

/** False if the wheel's donut or layout has been removed from the tables. */
function isPlayable(server: GameServer, box: DealtBox): boolean {
  return crownsOf(server, box).length > 0;
}

function toBoxReply({ type, scheme_type, itemtype_list, knife, knife_list, use_tili }: DealtBox): Box {
  return { type, scheme_type, itemtype_list, knife, knife_list, use_tili, cost_times: use_tili };
}

function toCommitReply({ reward = [], use_tili }: DealtBox, state: BoxState): Committed {
  return { state, reward, use_tili };
}

function charge(server: GameServer, player: PlayerState, box: DealtBox, strength: number): void {
  if (amountOf(server, player, T.STRENGTH) < strength) {
    throw new Refused(textReason(NO_STRENGTH), { state: BoxState.NO_STRENGTH });
  }
  give(server, player, [{ type: T.STRENGTH, amount: -strength }]);
  box.use_tili = strength;
}

function finish(server: GameServer, player: PlayerState, box: DealtBox): void {
  box.reward = rewardOf(server, player, box);
  give(server, player, box.reward);
  player.form = formAfter(server, player.form, isCleared(server, box));
}
