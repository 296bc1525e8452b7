/*
 * Serves the level board on top of the classic board's wheel, which stays in `player.box`. The
 * query applies skipped levels and describes the wheel in play; the commit saves hits until all
 * knives have landed, then charges strength and finishes the turn. A cleared wheel moves the track
 * on through `passSubLevel`. `box.reward` marks a finished turn, and `level_result` keeps its
 * reply for a repeated commit.
 */
import { type LevelCommitted, LevelResult } from '#board/newCrown/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { ROUND_NOT_COUNTED } from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { resultOf } from '#server/neighbours/results';
import { amountOf } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { DealtBox } from '../rotary/deal';
import { checkHits, crownsOf } from '../rotary/hits';
import { checkPace } from '../rotary/pace';
import { charge, finish, saveHits, wheelInPlay } from '../rotary/play';
import { isCleared } from '../rotary/reward';
import { levelRow, passSubLevel } from './track';

const STARS_PER_LEVEL = 2;

/** The level board. It plays the classic board's wheels for the same rewards, and each cleared wheel is a sub-level. */
export const levels: Feature = {
  newPlayer: () => ({ levels: { main: 1, sub: 1, skipped: 0 }, level_result: null }),

  neighbours: {
    levels: ({ player }) => {
      // Rounds up: 10 stars give level 5, and 7 stars give level 4.
      player.levels.main = Math.ceil(player.star / STARS_PER_LEVEL);
    },
  },

  handlers: {
    'crown_challenge/query_challenge_info': ({ cost_times }, { server, player }) => {
      const box = wheelInPlay(server, player);
      const { main, sub, skipped } = player.levels;
      // Skipped levels are added once and reset. The reply still names the old level next to the
      // skip: with `main` 4 and `skipped` 2 it says 4 and 2, counts the sub-levels of level 6, and
      // 6 is stored.
      player.levels = { main: main + skipped, sub, skipped: 0 };
      const rules = server.table('donut/info')[box.type]!.cRotateType.split(',');
      // At least 1, even without strength. A request for 2 with a strength of 1 becomes 1, unless
      // the wheel already has a `use_tili`, which goes first.
      const affordable = Math.max(1, amountOf(server, player, T.STRENGTH));
      return {
        cost_times: box.use_tili || Math.min(whole(cost_times, 1, 2), affordable),
        main_level_id: main,
        sub_level_count: levelRow(server, main + skipped).iSubLevels,
        cur_sub_level: sub,
        rotate_type: rules[player.wheels % rules.length]!,
        version: String(player.wheels),
        donut_id: box.type,
        knife_count: box.knife,
        hit_knife_list: box.knife_list,
        item_info_list: crownsOf(server, box).map((angle, i) => ({ angle, type: box.itemtype_list[i]! })),
        pre_tournament_finished: Number(resultOf(player, 'gold_tournament')?.claimed === 0),
        skip_main_level: skipped,
      };
    },

    'crown_challenge/commit_challenge_result': ({ knife_list, version, cost_times }, session) => {
      const { server, player } = session;
      const { box } = player;
      // The version is the player's wheel count as the query sent it, so a commit for another
      // wheel is refused.
      if (!box || version !== String(player.wheels)) throw new Refused(textReason(ROUND_NOT_COUNTED));
      // The turn is already finished, so a repeated commit gets the stored reply and is neither
      // charged nor rewarded again.
      if (box.reward) return player.level_result ?? { ret_code: LevelResult.SAVED, reward_list: [] };
      saveHits(box, checkHits(crownsOf(server, box), box.knife, knife_list));
      // Knives are left, so the hits are kept and the wheel stays in play.
      if (box.knife_list.length < box.knife) return { ret_code: LevelResult.SAVED, reward_list: [] };
      checkPace(server, box, box.knife);
      // Only a finished turn is charged: the client doesn't learn of strength that a saved turn holds.
      charge(server, player, box, whole(cost_times, 1, 2));
      player.level_result = finishTurn(session, box);
      return player.level_result;
    },
  },
};

function finishTurn(actor: Actor, box: DealtBox): LevelCommitted {
  // Has to run first, as the next line reads the reward from the box.
  finish(actor.server, actor.player, box);
  const reward_list = [...box.reward!];
  // A wheel that wasn't cleared still pays its reward, but the sub-level stays where it was.
  if (!isCleared(actor.server, box)) return { ret_code: LevelResult.FAILED, reward_list };
  const { lottery, pass_reward_list } = passSubLevel(actor);
  return { ret_code: LevelResult.PASSED, reward_list: [...reward_list, ...lottery], pass_reward_list };
}
