import type { NoArgs } from '#net/Requests';
import type { Battle, FamilyMark, FightPlayer, PlayerHead } from '../battle/wire';
import type { Team, TeamDog, TeamInfo } from '../team/wire';
import type { PeakArenaPlayerState, PeakArenaState } from './enums';

/** The teams with which a player enters a match. */
export const PEAK_TEAMS = 3;

/** The championship as the player takes part in it. Times are in seconds. */
export interface PeakDigest {
  state: PeakArenaState;
  player_state: PeakArenaPlayerState;
  /** The player's own division, from 1. */
  division_id: number;
  /** The current season, or between two seasons the next one. Both 0 while the championship isn't open to the player. */
  start_time: number;
  end_time: number;
  /** When the next group stage begins. */
  next_start_time: number;
  /** When the current season's best eight are known. */
  next_glory_time: number;
}

/** A place of the bracket. Without a player, it is still undecided. */
export interface BracketPlace extends Partial<FightPlayer> {
  /** The match that was won to get here. Absent if there was no opponent. */
  record_id?: string;
}

/** The place that the player has bet on. `slot_id` counts the bracket's places from 1. */
export interface BetSlot {
  slot_id: number | null;
  division_id: number | null;
}

/** A division: its last season's best, and its bracket. */
export interface PeakBasicInfo {
  division_id: number;
  /** Divisions count from 1 to this one. */
  max_division_id: number;
  /** At most eight, the champion first. */
  glory_peak: FightPlayer[];
  /** All places of the bracket, in the order of `rules.ts`. */
  top_map: BracketPlace[];
  quiz_slot_info: BetSlot;
}

/** A player in their group. `lsid` is their server, from 0. */
export interface GroupRow extends PlayerHead {
  lsid: number;
  score: number;
  /** 1 for those who enter the bracket. */
  win: 0 | 1;
}

/** How the player stands in a division. */
export interface PeakOpponentInfo {
  division_id: number;
  /** Absent if the player has no match in this stage. */
  opponent_info?: FightPlayer;
  /** The player's group, the best first. */
  group_rank: GroupRow[];
  state_end_time: number;
}

/** A match: two or three battles, each between one team of either player. */
export interface PeakMatch {
  winner_player_id: string;
  attack_player_info: FightPlayer;
  defense_player_info: FightPlayer;
  process_list: Battle[];
}

/** One of the player's matches in the group stage. */
export interface GroupMatch {
  win: 0 | 1;
  /** The opponent. `lsid` is their server, from 0. */
  player_info: PlayerHead & { lsid: number };
  record_id: string;
}

/** A player with what their card shows. */
export interface PeakCard extends PlayerHead, FamilyMark {
  star: number;
  gender: number;
  month_card_lv: number;
}

/** The teams of a player's last match, or before their first one those that they have set. */
export interface PeakDefense {
  player_info: PeakCard;
  battle_list: TeamDog[][];
  /** Which rows of the bonus tables apply. */
  version: number;
}

declare module '#net/Requests' {
  interface Requests {
    'peak_arena/query_digest': { args: NoArgs; reply: PeakDigest };
    /** Without a division, the player's own one. */
    'peak_arena/get_basic_info': { args: { division_id?: number }; reply: PeakBasicInfo };
    'peak_arena/get_opponent_info': { args: { division_id?: number }; reply: PeakOpponentInfo };
    'peak_arena/query_team': { args: NoArgs; reply: TeamInfo };
    'peak_arena/set_team': { args: { team_list: Team[] }; reply: NoArgs };
    /** Proposes dogs for the team at `team_idx`, none of which is in another team. Saves nothing. */
    'peak_arena/auto_set_one_team': {
      args: { team_list: Team[]; team_idx: number };
      reply: { team_list: Team[] };
    };
    'peak_arena/get_group_record_list': { args: NoArgs; reply: { record_list: GroupMatch[] } };
    'peak_arena/see_record': { args: { record_id: string }; reply: PeakMatch };
    'peak_arena/get_peak_defense_info': { args: { player_id: string }; reply: PeakDefense };
  }
}
