import { FAME_AVA_RANK, type PerkRankType, RANK_TYPE, type RoundGiver } from '#compete/ranks/wire';
import type { ItemAmount } from '#config/items';
import { CHAMPIONS_GIFT, HALL_ROUND } from '#config/TextId';
import { constant } from '#server/constant';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { isOpen, starsReached } from '#server/gates/index';
import { hasPlayed, keepResult } from '#server/neighbours/results';
import { isNeighbour } from '#server/neighbours/rivals';
import { rewardItems } from '#server/player/inventory';
import { leaderboard } from '#server/player/ranks';
import { textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { toSeconds, WEEK } from '#server/time/days';
import type { Season } from '#server/time/seasons';
import type { FameNotice } from '#social/notices/wire';

declare module '#server/State' {
  interface PlayerState {
    /** The halls that the player has been welcomed to. */
    fame_entered: string[];
    /** How often the player has won each frame of the hall, by its item type. */
    fame_frames: Record<number, number>;
    /** Who sent the player the gift of the last round. */
    fame_giver: RoundGiver | null;
  }
}

export const HALLS: readonly PerkRankType[] = [RANK_TYPE.WORLD_STAR_RANK, RANK_TYPE.WORLD_PET_RANK];
export const HALL_SIZE = 50;
/** There is only one game server, so its hall stays at the first level. */
export const HALL_LEVEL = 1;
/** The rewards of the places without a frame, and of everyone outside the hall. */
const [GUEST_REWARD, GIFT_REWARD] = [26141, 26142];

/** The players in the hall of fame, the best first. */
export function hallOf(server: GameServer, type: PerkRankType): PlayerState[] {
  const stars = constant(server, 'RANKING_UPGRADE_STAR', 0);
  const players = leaderboard(server, type).filter((player) => starsReached(player) >= stars);
  return players.slice(0, HALL_SIZE);
}

/** Welcomes a player who sees their name in a hall for the first time. */
export function welcome({ server, player }: Actor, type: PerkRankType): void {
  const place = hallOf(server, type).indexOf(player);
  if (place < 0 || player.fame_entered.includes(type)) return;
  player.fame_entered.push(type);
  notice(player, type, 'peek', place);
}

/** Ends a round: the first places win a frame until the next one, and everybody who has played gets a reward. */
export function endRound(server: GameServer, season: Season): void {
  const halls = HALLS.map((type) => ({ type, players: hallOf(server, type) }));
  const champion = halls[0]!.players[0];
  const nextEnd = season.next + WEEK;
  for (const player of server.state.allPlayers()) {
    const actor = { server, player };
    const places = halls
      .map(({ type, players }) => ({ type, place: players.indexOf(player) }))
      .filter(({ place }) => place >= 0)
      .sort((a, b) => a.place - b.place);
    for (const { type, place } of [...places].reverse()) awardFrame(actor, type, place, nextEnd);
    if (!hasPlayed(server, player, season)) continue;
    const [best] = places;
    const result = { score: 0, claim_until: nextEnd, title: HALL_ROUND };
    if (best) {
      const reward_list = roundReward(server, best.type, best.place);
      player.fame_giver = null;
      keepResult(actor, season, { ...result, place: best.place + 1, reward_list });
    } else if (champion && isOpen(actor, 'rank')) {
      const { user_id: player_id, icon, star, name } = champion;
      const mail_text = textReason(CHAMPIONS_GIFT, { name });
      player.fame_giver = { player_id, icon, star, name };
      keepResult(actor, season, {
        ...result,
        place: 0,
        reward_list: rewardItems(server, GIFT_REWARD),
        mail_text,
      });
    }
  }
}

function roundReward(server: GameServer, type: PerkRankType, place: number): ItemAmount[] {
  return rewardItems(server, rowOf(server, type, place)?.iID ?? GUEST_REWARD);
}

function rowOf(server: GameServer, type: PerkRankType, place: number) {
  return server.table('rank/hof_reward')[type]?.[HALL_LEVEL]?.find(({ iLowerBound }) => place < iLowerBound);
}

/** Puts a frame of honour on a player until a time in milliseconds. */
function awardFrame({ server, player }: Actor, type: PerkRankType, place: number, until: number): void {
  if (place >= FAME_AVA_RANK) return;
  const [{ type: frame }] = roundReward(server, type, place) as [ItemAmount];
  const won = (player.fame_frames[frame] ?? 0) + 1;
  player.fame_frames[frame] = won;
  Object.assign(player, { avatar: String(frame), avatar_ext_param: won, expire_date: toSeconds(until) });
  if (!isNeighbour(server, player)) notice(player, type, 'frame', place);
}

/** A ranking has one notice at a time, the newest. */
function notice(
  player: PlayerState,
  rank_type: PerkRankType,
  notice_type: FameNotice['notice_type'],
  peek_cur_rank: number,
): void {
  const others = player.fame_notices.filter((other) => other.rank_type !== rank_type);
  player.fame_notices = [...others, { rank_type, notice_type, peek_cur_rank, peak_server_level: HALL_LEVEL }];
}
