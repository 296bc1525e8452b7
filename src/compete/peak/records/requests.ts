import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';

/** Opens the player's matches of the group stage. */
export function queryGroupRecords(hold: Hold): void {
  GameMessageMgr.ask(
    'peak_arena/get_group_record_list',
    {},
    (reply) => notify('SHOW_PEAK_RANK_RECORDING', reply),
    { hold },
  );
}

/** Opens the battles of a match. */
export function seePeakRecord(record_id: string, hold: Hold): void {
  GameMessageMgr.ask(
    'peak_arena/see_record',
    { record_id },
    (match) => notify('SHOW_FIGHT_RECORD_VIEW', match),
    { hold },
  );
}

/** Opens the teams of the player's opponent. */
export function queryLastTeams(player_id: string, hold: Hold): void {
  GameMessageMgr.ask(
    'peak_arena/get_peak_defense_info',
    { player_id },
    (reply) => notify('SHOW_PEAK_LAST_TEAM', reply),
    { hold },
  );
}

/** Opens a player's card with their teams. */
export function queryPlayerTeams(player_id: string, hold?: Hold): void {
  GameMessageMgr.ask(
    'peak_arena/get_peak_defense_info',
    { player_id },
    (reply) => notify('SHOW_PEAK_PLAYER_INFO', reply),
    { hold },
  );
}
