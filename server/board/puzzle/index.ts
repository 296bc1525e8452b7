/*
 * Keeps each player's weekly puzzle progress. Placing fragments pays them from the inventory,
 * earns coins for each, and on the last one calls `complete`, which clears the image and may add a
 * bigger reward. The image shown is not stored but derived from the week and the number completed,
 * so raising `completed` is what moves the player on.
 */
import { FRAGMENTS } from '#board/puzzle/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { PIECE_ALREADY_PLACED } from '#config/TextId';
import { listOf, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { startOfWeek, toSeconds, weekOf } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** `completed` counts the images finished in `week`; `finished` holds the fragments placed on the current one. */
    puzzle: { week: number; completed: number; finished: number[] };
  }
}

/** The pet puzzle. Each week starts with an empty image, and a finished image is followed by the next. */
export const puzzle: Feature = {
  newPlayer: (now) => ({ puzzle: { week: weekOf(now), completed: 0, finished: [] } }),

  gates: { puzzle: true },

  catchUp: ({ server, player }) => {
    const week = weekOf(server.time.now());
    if (player.puzzle.week !== week) player.puzzle = { week, completed: 0, finished: [] };
  },

  handlers: {
    'puzzle/puzzle_info': (_, { server, player }) => {
      const { week, completed, finished } = player.puzzle;
      // With 12 images, week 2800 starts at index 2800 % 12 = 4 and moves to 5 after one completed
      // image. Week 2801 starts at 5, and the index wraps round at the end.
      const ids = Object.keys(server.table('puzzle/res'));
      return {
        end_time: toSeconds(startOfWeek(week + 1)),
        puzzle_id: Number(ids[(week + completed) % ids.length]),
        finished,
        get_reward_cnt: Math.min(completed, server.table('puzzle/args').MAX_REWARD_WEEK_CNT),
      };
    },

    'puzzle/use_frags': ({ frags }, session) => {
      const { server, player } = session;
      const { finished } = player.puzzle;
      const types = listOf(frags, (type) => whole(type, T.PUZZLE_FRAG_1, T.PUZZLE_FRAG_9), FRAGMENTS.length);
      for (const type of types) {
        // Because each piece is pushed before the next is checked, a type listed twice in one
        // request is refused at its second place.
        if (finished.includes(type)) throw new Refused(textReason(PIECE_ALREADY_PLACED));
        pay(server, player, [{ type, amount: 1 }]);
        finished.push(type);
      }
      const amount = server.table('puzzle/args').PIECE_GOLD;
      return {
        reward_list: give(
          server,
          player,
          types.map(() => ({ type: T.COIN, amount })),
        ),
        big_reward_list: finished.length === FRAGMENTS.length ? complete(session) : [],
      };
    },
  },
};

/** Starts the next image, and gives the week's next reward if one is left. */
function complete({ server, player }: Actor): ItemAmount[] {
  // A new array, not an emptied one: the caller still holds the old array.
  player.puzzle.finished = [];
  // Counts on past the weekly maximum, so the image keeps changing even when no reward is left.
  const count = ++player.puzzle.completed;
  if (count > server.table('puzzle/args').MAX_REWARD_WEEK_CNT) return [];
  // The count is already raised, so the first image of a week takes row 1. A missing row gives
  // nothing.
  return give(server, player, server.table('puzzle/reward')[count] ?? []);
}
