import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { Battle, FamilyMark, FightPlayer, PlayerHead } from '../battle/wire';
import type { DefenseDog, Team, TeamInfo } from '../team/wire';

/** The `ret_code` of a refusal for want of diamonds, or of a free challenge or a ticket. */
export const NOT_ENOUGH = 9;
/** How many places the ladder lists. Players behind them are shown as unranked. */
export const LISTED = 50;

/** The current season. Times are in seconds. All places count from 0 on the wire and from 1 on pages. */
export interface ArenaDigest {
  start_time: number;
  end_time: number;
  /** Absent until the player takes part. */
  rank?: number;
  /** The strength of the player's defence team. */
  defense_fight_point: number;
}

/** A player on the ladder. */
export interface LadderRow extends PlayerHead, FamilyMark {
  rank?: number;
  score: number;
  /** Above 0 for a player who would enter the peak championship as a seed. */
  seed: number;
}

export interface Ladder {
  list: LadderRow[];
  me: LadderRow;
  /** Above 0 if the seeds can be looked at. */
  show_score_rank: number;
  /** The dog food that the player's place has earned since the last claim. */
  day_reward_list: ItemAmount[];
}

/** How many challenges are left for free today, and how many tickets were bought. */
export interface ChallengeCounts {
  free_cnt: number;
  pay_cnt: number;
}

export interface Opponent extends PlayerHead {
  rank: number;
  defense_fight_point: number;
  /** How much more dog food their place earns an hour. Absent if it isn't more. */
  diff_amount?: number;
}

export interface ChallengeList extends ChallengeCounts {
  list: Opponent[];
}

/** What the player needs to know before a challenge. `team_hash` and `round_id` go back with the challenge. */
export interface PreChallenge extends TeamInfo {
  defense_info: { player_id: string; battle_list: DefenseDog[][] };
  team_hash: string;
  round_id: number;
}

/** A fight as the replay and the result page show it. */
export interface ArenaFight {
  attack_player_info: FightPlayer;
  defense_player_info: FightPlayer;
  process_list: Battle[];
  winner_player_id: string;
  /** The challenger's place before and after the fight. */
  prev_rank?: number;
  post_rank?: number;
}

export interface FightRecord {
  record_id: string;
  /** The other player, and their place at the time. */
  player_info: PlayerHead;
  player_rank?: number;
  /** The strength of the other player's team. */
  fight_point: number;
  win: 0 | 1;
  create_time: number;
}

declare module '#net/Requests' {
  interface Requests {
    'pet_arena/get_digest': { args: NoArgs; reply: ArenaDigest };
    'pet_arena/query_user_rank_list': { args: NoArgs; reply: Ladder };
    /** `refresh` 1 draws new opponents. */
    'pet_arena/get_challenge_list': { args: { refresh: 0 | 1 }; reply: ChallengeList };
    /** `pay_cnt` is the number of tickets that the price was shown for. */
    'pet_arena/buy_arena_ticket': {
      args: { buy_cnt: number; pay_cnt: number };
      reply: ChallengeCounts & { reward_list: ItemAmount[] };
    };
    'pet_arena/get_record_list': { args: NoArgs; reply: { list: FightRecord[] } };
    'pet_arena/query_score_rank_list': { args: NoArgs; reply: { list: LadderRow[]; seed_cnt: number } };
    'pet_arena/get_arena_daily_reward': {
      args: NoArgs;
      reply: { reward_list: ItemAmount[]; reason?: string };
    };
    'pet_arena/query_pre_challenge': { args: { player_id: string }; reply: PreChallenge };
    'pet_arena/challenge': {
      args: { team_list: Team[]; player_id: string; rank: number; team_hash: string; round_id: number };
      reply: ArenaFight & { reward_list: ItemAmount[] };
    };
    'pet_arena/see_record': { args: { record_id: string }; reply: ArenaFight };
    'pet_arena/query_team': { args: NoArgs; reply: TeamInfo };
    'pet_arena/set_team': { args: { team_list: Team[] }; reply: NoArgs };
    /** Proposes a team without saving it. */
    'pet_arena/auto_set_team': { args: NoArgs; reply: { team_list: Team[] } };
  }
}
