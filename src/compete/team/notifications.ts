import type { PreChallenge } from '../arena/wire';
import type { BattleMode } from '../battle/enums';
import type { Team, TeamInfo } from './wire';

/** What the editor of defence teams edits: one team in the arena, three in the peak championship. */
export interface TeamSetup extends Omit<TeamInfo, 'team_list'> {
  defense_team_list: Team[];
  mode: BattleMode;
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the editor of defence teams. */
    SHOW_SET_TEAM_VIEW: TeamSetup;
    /** Opens the page on which the player chooses a team against an opponent, whose place is `rank`. */
    SHOW_PRE_CHALLENGE_VIEW: PreChallenge & { rank: number };
  }
}
