import { type LastSeason, LastSeasonState } from '#compete/goldTournament/wire';
import { GOLD_TOURNAMENT_NAME, NOTHING_TO_CLAIM } from '#config/TextId';
import { RedPointType } from '#hud/badges/enums';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { isOpen } from '#server/gates/index';
import { claimResult, keepResult, resultOf } from '#server/neighbours/results';
import { isNeighbour, type Ranked, ranked, rivalScore } from '#server/neighbours/rivals';
import { rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { cardOf } from '#server/social/players/profiles';
import { WEEK } from '#server/time/days';
import { type Season, seasonAt, seasonNow } from '#server/time/seasons';

declare module '#server/State' {
  interface PlayerState {
    /** The main level at which the player began a season. The level board itself never starts again. */
    gold_start: { season: number; level: number };
    /** What the page about the last season shows besides its result. */
    gold_result: Pick<LastSeason, 'reward_level' | 'round_count' | 'user_percent'> | null;
  }
  interface WorldState {
    /** The seasons that have ended. */
    gold_rounds: number;
  }
}

const NAME = 'gold_tournament';
/** The main levels that an ordinary player passes in a season. */
const PAR = 110;
const LISTED = 10;

/** A weekly race on the level board, which wins bones. */
export const goldTournament: Feature = {
  newPlayer: () => ({ gold_start: { season: -1, level: 1 }, gold_result: null }),
  newWorld: () => ({ gold_rounds: 0 }),

  gates: { gold_tournament: true },

  /** Each season has a badge until the player has seen it. */
  badges: {
    [RedPointType.GOLD_TOURNAMENT]: (actor, seen) =>
      isOpen(actor, NAME) && seen < seasonOf(actor.server).start,
  },

  catchUp: ({ server, player }) => {
    const { number: season } = seasonOf(server);
    if (player.gold_start.season !== season) player.gold_start = { season, level: levelOf(player) };
  },

  handlers: {
    'crown_tournament/query_tournament_info': (_, session) => {
      if (!isOpen(session, NAME)) throw new Refused('');
      const { server, player } = session;
      const season = seasonOf(server);
      const ranking = rankingFor(server, season);
      const own = ranking.find(({ one }) => one === player)!;
      return {
        user_main_level: own.score,
        user_top_percentage: shareAhead(own, ranking),
        top_ten_user_list: ranking.slice(0, LISTED).map(({ one, score }) => {
          const { name, star, month_card_lv, ...card } = cardOf({ server, player: one });
          return { ...card, user_name: name, main_level: score };
        }),
        cur_round_remain: Math.ceil((season.end - seasonNow(server)) / 1000),
        cur_reward_level: rewardLevel(server, own, ranking),
      };
    },

    'crown_tournament/query_tournament_reward_info': (_, { player }) => {
      const result = resultOf(player, NAME);
      const { gold_result } = player;
      if (!result || !gold_result) {
        const none = { reward_level: 0, round_count: 0, user_percent: 0, tournament_reward: [] };
        return { state: LastSeasonState.NONE, ...none };
      }
      const state = result.claimed ? LastSeasonState.CLAIMED : LastSeasonState.UNCLAIMED;
      return { state, ...gold_result, tournament_reward: result.reward_list };
    },

    'crown_tournament/request_give_tournament_reward': (_, session) => {
      const reward_list = claimResult(session, NAME);
      if (!reward_list) throw new Refused(textReason(NOTHING_TO_CLAIM));
      return { reward_list };
    },
  },

  phaseEnds: { gold_tournament: settle },
};

const seasonOf = (server: GameServer) => seasonAt(NAME, seasonNow(server));

/** The player's main level, with those that an event has won and the board hasn't shown yet. */
const levelOf = ({ levels }: PlayerState): number => levels.main + levels.skipped;

function scoreOf(server: GameServer, player: PlayerState, season: Season): number {
  if (isNeighbour(server, player)) return rivalScore(player, season, seasonNow(server), PAR);
  const { gold_start } = player;
  return gold_start.season === season.number ? levelOf(player) - gold_start.level : 0;
}

/** Everybody who takes part: the neighbours, and the players who see the tournament. */
function rankingFor(server: GameServer, season: Season): Ranked<PlayerState>[] {
  const competitors = [...server.state.allPlayers()].filter(
    (player) => isNeighbour(server, player) || isOpen({ server, player }, NAME),
  );
  return ranked(competitors, (player) => scoreOf(server, player, season));
}

const shareAhead = ({ place }: Ranked<unknown>, ranking: readonly unknown[]): number =>
  (place - 1) / ranking.length;

/** The row of the reward table that a place earns. Without a passed level it is the number after the last one. */
function rewardLevel(server: GameServer, entry: Ranked<unknown>, ranking: readonly unknown[]): number {
  const rows = Object.values(server.table('crown/tournament_reward'));
  const share = shareAhead(entry, ranking) * 1_000_000;
  const index = entry.score > 0 ? rows.findIndex((row) => share <= row!.iProportion) : rows.length;
  return index + 1;
}

function settle(server: GameServer, season: Season<typeof NAME>): void {
  const round_count = ++server.state.world.gold_rounds;
  const ranking = rankingFor(server, season);
  for (const entry of ranking) {
    const { one: player, place, score } = entry;
    if (score === 0 || isNeighbour(server, player)) continue;
    const reward_level = rewardLevel(server, entry, ranking);
    player.gold_result = { reward_level, round_count, user_percent: shareAhead(entry, ranking) };
    keepResult({ server, player }, season, {
      place,
      score,
      reward_list: rewardItems(server, server.table('crown/tournament_reward')[reward_level]!.iReward),
      claim_until: season.next + WEEK,
      title: GOLD_TOURNAMENT_NAME,
    });
  }
}
