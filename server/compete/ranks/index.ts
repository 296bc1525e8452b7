/*
 * Answers requests for the world leaderboards and the hall of fame, and hooks the hall's weekly
 * round into the season clock. Both kinds of list go through one function that cuts out the rows
 * and adds the asking player's own entry. When a round ends, endRound stores a result for the
 * players it rewards; one settlement request only shows that result, the other claims it. Places
 * count from zero.
 */
import {
  LISTED_PLACES,
  RANK_TYPE,
  RANKED_BY,
  type WorldRankEntry,
  type WorldRankType,
} from '#compete/ranks/wire';
import { NOTHING_TO_CLAIM } from '#config/TextId';
import { text, whole } from '#server/check';
import { kennelWorth } from '#server/dogs/kennel/dogs';
import type { Actor, Feature } from '#server/Feature';
import { neighboursOf } from '#server/neighbours/index';
import { claimResult, resultOf } from '#server/neighbours/results';
import { leaderboard } from '#server/player/ranks';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { cardOf } from '#server/social/players/profiles';
import { toSeconds } from '#server/time/days';
import { seasonAt, seasonNow } from '#server/time/seasons';
import { frameHandlers, wearRankFrame } from './frames';
import { endRound, HALL_LEVEL, HALL_SIZE, HALLS, hallOf, welcome } from './hall';

const SERVER_NUMBER = 1;

/** The world leaderboards, and the weekly rounds of the hall of fame. */
export const worldRanks: Feature = {
  newPlayer: () => ({ fame_entered: [], fame_frames: {}, fame_giver: null }),

  gates: { rank: true },

  leaderboards: { [RANK_TYPE.WORLD_PET_RANK]: kennelWorth },

  neighbours: { rank_frames: wearRankFrame },

  handlers: {
    ...frameHandlers,

    'realtime_rank/get_rank': ({ type, begin, end }, session) => {
      const first = whole(begin);
      const last = whole(end, first, first + LISTED_PLACES);
      // Arguments are evaluated from left to right, so an unknown type is refused before its
      // leaderboard is looked up.
      return { ...listOf(session, known(type), leaderboard(session.server, type), first, last) };
    },

    'realtime_rank/get_peek_rank': ({ type }, session) => {
      const { server } = session;
      const hall = HALLS.find((one) => one === type);
      if (!hall) throw new Refused('this leaderboard has no hall of fame');
      welcome(session, hall);
      return {
        ...listOf(session, hall, hallOf(server, hall), 0, HALL_SIZE),
        show_id_list: [SERVER_NUMBER],
        peak_server_level: HALL_LEVEL,
        peek_rank_size: HALL_SIZE,
        cur_round_end_time: toSeconds(seasonAt('hall_of_fame', seasonNow(server)).end),
      };
    },

    'realtime_rank/get_simplify_rank': (_, { server, player }) => {
      // A player who isn't in a list gets -1. The two pairs can differ: with enough stars for
      // everyone, index 60 on the leaderboard is -1 in the hall, which ends after 50 players.
      const [star, pet] = HALLS.map((type) => leaderboard(server, type).indexOf(player));
      const [peek_star, peek_pet] = HALLS.map((type) => hallOf(server, type).indexOf(player));
      return { star: star!, pet: pet!, peek_star: peek_star!, peek_pet: peek_pet! };
    },

    'realtime_rank/query_pre_peak_settlement_reward': (_, { player }) => {
      const result = resultOf(player, 'hall_of_fame');
      if (!result || result.claimed) return { round_id: 0, is_owner: 0, reward_list: [] };
      const { season: round_id, reward_list } = result;
      // endRound clears the giver for players with a place of their own, so a giver here means
      // that the reward is the champion's gift.
      const giver = player.fame_giver;
      if (!giver) return { round_id, is_owner: 1, reward_list };
      return { round_id, is_owner: 0, reward_list, given_reward_user_info: giver };
    },

    'realtime_rank/get_pre_peak_settlement_reward': ({ round_id }, session) => {
      // The round must be the one whose result is kept, so a page left open since an earlier round
      // can't claim a later reward.
      const isCurrent = resultOf(session.player, 'hall_of_fame')?.season === whole(round_id);
      const reward_list = isCurrent && claimResult(session, 'hall_of_fame');
      if (!reward_list) throw new Refused(textReason(NOTHING_TO_CLAIM));
      return { reward_list };
    },
  },

  phaseEnds: {
    /** The neighbours don't sign in, so their frames are renewed here. */
    day: (server) => {
      for (const player of neighboursOf(server)) wearRankFrame({ server, player });
    },
    hall_of_fame: endRound,
  },
};

function known(type: unknown): WorldRankType {
  // Only own keys count, or inherited names such as 'toString' would pass as leaderboards.
  if (!Object.hasOwn(RANKED_BY, text(type))) throw new Refused('there is no such leaderboard');
  return type as WorldRankType;
}

function listOf(
  { server, player }: Actor,
  type: WorldRankType,
  players: readonly PlayerState[],
  begin: number,
  end: number,
) {
  const entry = (one: PlayerState, rank?: number): WorldRankEntry => ({
    ...cardOf({ server, player: one }),
    lsid: one.lsid,
    time: one.init_time,
    rank,
    [RANKED_BY[type]]: server.leaderboards.get(type)!(one, server),
  });
  const list = players.slice(begin, end).map((one, i) => entry(one, begin + i));
  // The own entry is sent even if the player is outside the requested rows; without a place, its
  // rank stays undefined.
  const place = players.indexOf(player);
  const me = entry(player, place < 0 ? undefined : place);
  // The end follows the rows found: asking for 40 to 60 among 45 players returns five rows and an
  // end of 45.
  return { type, begin, end: begin + list.length, list, me, show_id: SERVER_NUMBER };
}
