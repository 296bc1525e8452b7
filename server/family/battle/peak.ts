import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { FamilyPeakUserRankItem, S2CFamilyPeakUserRankReward } from '#family/battle/wire';
import type { Actor, Handlers } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { pointsOf, type Ranked, ranked, seasonScore } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { toSeconds } from '#server/time/days';
import { seasonAt, seasonNow } from '#server/time/seasons';
import { playerHead } from '../../compete/players';
import { familyOf, keptFamily } from '../families';
import { peakRivals, requireBattle } from './battles';
import { familyRecord } from './records';
import type { FamilyBattle } from './state';

/** How many dogs an ordinary player beats in a peak battle. */
const PAR = 15;
const LISTED = 100;

/** What the family's members share once the battle is over. */
export function poolOf(server: GameServer, { beaten }: FamilyBattle): ItemAmount[] {
  const { PEAK_COIN, PEAK_FOOD } = server.table('family_pk/args');
  return [
    { type: T.COIN, amount: PEAK_COIN * beaten.length },
    { type: T.PreciousDogFood, amount: PEAK_FOOD * beaten.length },
  ].filter(({ amount }) => amount > 0);
}

/** Everyone with a family, or who had one, by the dogs that they have beaten in the latest peak battle. The best come first. */
export function peakRanking(server: GameServer): Ranked<PlayerState>[] {
  const season = seasonAt('peak_family_battle', seasonNow(server));
  const players = [...server.state.allPlayers()].filter(
    (player) => familyOf({ server, player }) || pointsOf(player, season) > 0,
  );
  return ranked(players, (player) =>
    season.phase === 'PREPARE' ? 0 : seasonScore(server, player, season, PAR),
  );
}

/**
 * The place of a player who has left their family in the last peak battle, as a share of all who fought in it. Undefined if
 * they didn't, or while the next battle is on.
 */
export function lastPeakRank(server: GameServer, player: PlayerState): number | undefined {
  const season = seasonAt('peak_family_battle', seasonNow(server));
  const points = pointsOf(player, season);
  if (season.phase !== 'OVER' || points === 0) return undefined;
  const others = peakRanking(server).filter(({ one, score }) => score > 0 && one !== player);
  return (others.filter(({ score }) => score > points).length + 1) / (others.length + 1);
}

interface Standing {
  place: number;
  cnt: number;
  /** The share of the others whom the player has passed. */
  percentage: number;
  reward_level: number;
}

export function standingOf(
  server: GameServer,
  ranking: readonly Ranked<PlayerState>[],
  player: PlayerState,
): Standing {
  const place = ranking.findIndex(({ one }) => one === player);
  const cnt = ranking[place]?.score ?? 0;
  if (cnt === 0) return { place: -1, cnt: 0, percentage: 0, reward_level: 0 };
  const percentage = ranking.filter(({ score }) => score < cnt).length / Math.max(1, ranking.length - 1);
  const level = levels(server).find(({ fShare }) => percentage >= fShare)?.level ?? 0;
  return { place, cnt, percentage, reward_level: level };
}

/** The levels of the personal rewards, the best first. */
function levels(server: GameServer): { level: number; fShare: number }[] {
  const rows = Object.entries(server.table('family_peak_pk/rank_user_reward'));
  return rows.map(([level, { fShare }]) => ({ level: Number(level), fShare }));
}

function rewardAhead(actor: Actor): S2CFamilyPeakUserRankReward {
  const { server, player } = actor;
  const { percentage, reward_level } = standingOf(server, peakRanking(server), player);
  const all = levels(server);
  const current = all.findIndex(({ level }) => level === reward_level);
  const next = current < 0 ? all.at(-1) : all[current - 1];
  return {
    percentage,
    next_percentage: next?.fShare ?? percentage,
    ...(next && { next_reward_level: next.level }),
  };
}

function rankItem(
  server: GameServer,
  ranking: readonly Ranked<PlayerState>[],
  player: PlayerState,
): FamilyPeakUserRankItem {
  const { place: rank, ...standing } = standingOf(server, ranking, player);
  const { gender = 0, family_name = '', family_score = 0, ...face } = playerHead({ server, player });
  const { player_id, name, icon, avatar, avatar_ext_param } = face;
  return {
    player_id,
    name,
    icon,
    avatar,
    avatar_ext_param,
    gender,
    family_name,
    family_score,
    rank,
    ...standing,
  };
}

/** The ladder of a peak battle, its pool, and how its players compare. */
export const peakHandlers: Handlers = {
  'family_peak_pk/reward_pool': (_, session) => ({
    reward_list: poolOf(session.server, requireBattle(session).battle),
  }),

  'family_peak_pk/rival_list': (_, session) => {
    const { server } = session;
    const { family, battle } = requireBattle(session);
    const records = (ids: readonly string[]) =>
      ids.flatMap((id) => keptFamily(server, id) ?? []).map((one) => familyRecord(server, one));
    const before = battle.beaten.filter((id) => id !== battle.rival);
    const ahead = peakRivals(server, family).map(({ id }) => id);
    return {
      before_family_data: records(before),
      cur_family_data: records([battle.rival]),
      after_family_data: records(ahead.filter((id) => id !== battle.rival && !before.includes(id))),
    };
  },

  'family_peak_pk/user_rank_reward': (_, session) => rewardAhead(session),

  'family_peak_pk/user_rank_list': (_, { server, player }) => {
    const ranking = peakRanking(server);
    const season = seasonAt('peak_family_battle', seasonNow(server));
    const next =
      season.phase === 'PREPARE' ? season.phaseEnd : seasonAt('peak_family_battle', season.next).phaseEnd;
    const placed = ranking.filter(({ score }) => score > 0).slice(0, LISTED);
    return {
      list: placed.map(({ one }) => rankItem(server, ranking, one)),
      me: rankItem(server, ranking, player),
      end_time: toSeconds(season.phaseEnd),
      next_start_time: toSeconds(next),
    };
  },
};
