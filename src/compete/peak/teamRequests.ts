import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import { BattleMode } from '../battle/enums';
import type {} from '../team/notifications';

/** Opens the editor with the player's three teams. */
export function queryPeakTeams(hold: Hold): void {
  GameMessageMgr.ask(
    'peak_arena/query_team',
    {},
    ({ team_list, ...info }) =>
      notify('SHOW_SET_TEAM_VIEW', { ...info, defense_team_list: team_list, mode: BattleMode.WHEEL_BATTLE }),
    { hold },
  );
}
