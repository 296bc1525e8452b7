import type { NoArgs } from '#net/Requests';
import type { Battle, FamilyMark, FightPlayer, PlayerHead } from '../battle/wire';
import type { Team, TeamDog, TeamInfo } from '../team/wire';

/** The teams with which a player enters a match. */
export const PEAK_TEAMS = 3;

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
