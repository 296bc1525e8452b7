import { REWARD_NOT_CLAIMABLE } from '#config/TextId';
import type { Actor, Feature } from '#server/Feature';
import { builtPositions } from '#server/home/building/positions';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { othersThan } from '#server/social/players/profiles';
import { isWelcome } from './returns';

const REWARD = 28_110;
/** The greeting shows this many players, and as many places of the home are swept. */
const FRIENDS = 4;
const DIRTY_PLACES = 3;

/** The greeting and the reward for a player who was away for long, and the sweeping of their home. */
export const welcome: Feature = {
  handlers: {
    'back_flow_play/query_back_flow_info': (_, session) => ({
      reward_id: isOwed(session) ? REWARD : 0,
      leave_days: session.player.returning.away,
      players_info: isOwed(session) ? nearestPlayers(session) : [],
    }),

    'back_flow_play/get_back_flow_reward': (_, session) => {
      if (!isOwed(session)) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      session.player.returning.greeted = true;
      return { reward_list: give(session.server, session.player, REWARD) };
    },

    'back_flow_play/query_has_furniture_need_clean': (_, session) => {
      const { returning } = session.player;
      if (!isWelcome(session) || returning.swept) return { pos_list: [] };
      returning.swept = true;
      return { pos_list: lastCleaned(session) };
    },
  },
};

const isOwed = (actor: Actor): boolean => isWelcome(actor) && !actor.player.returning.greeted;

/** Those whose stars are nearest to the player's. */
function nearestPlayers({ server, player }: Actor) {
  const distance = ({ star }: { star: number }) => Math.abs(star - player.star);
  const others = othersThan(server, player).sort((a, b) => distance(a) - distance(b));
  return others.slice(0, FRIENDS).map(({ icon }) => ({ icon }));
}

/** The places that the player has cleaned last, in one house. */
function lastCleaned(actor: Actor): string[] {
  const cleaned = [...builtPositions(actor)].filter(([, { cleaned }]) => cleaned === 1).map(([pos]) => pos);
  const houses = Object.values(actor.server.table('home/all_pos'));
  const house = houses.find((places) => places?.includes(cleaned.at(-1) ?? ''));
  return cleaned.filter((pos) => house?.includes(pos)).slice(-DIRTY_PLACES);
}
