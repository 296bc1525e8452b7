import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import { type AskOptions, GameMessageMgr } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import { BattleMode } from '../battle/enums';
import type { Team } from '../team/wire';

/** Opens the editor with the player's three teams, which their badge has pointed to. */
export function queryPeakTeams(hold: Hold): void {
  notify('CANCEL_RED_POINT', RedPointType.PEAK_ARENA_DEFENSE);
  GameMessageMgr.ask(
    'peak_arena/query_team',
    {},
    ({ team_list, ...info }) =>
      notify('SHOW_SET_TEAM_VIEW', { ...info, defense_team_list: team_list, mode: BattleMode.WHEEL_BATTLE }),
    { hold },
  );
}

/** Saves the player's three teams. */
export function setPeakTeams(team_list: Team[], saved: () => void, hold: Hold): void {
  GameMessageMgr.ask('peak_arena/set_team', { team_list }, saved, { hold });
}

/** Asks for a proposal for the team at `team_idx`, of dogs that are in no other team. */
export function proposePeakTeam(
  team_list: Team[],
  team_idx: number,
  use: (teams: Team[]) => void,
  options: AskOptions,
): void {
  GameMessageMgr.ask(
    'peak_arena/auto_set_one_team',
    { team_list, team_idx },
    (reply) => use(reply.team_list),
    options,
  );
}
