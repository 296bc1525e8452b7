import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { UI_LAYOUT } from '#scene/placement';
import { openView } from '#scene/view/openView';
import type { PreChallenge } from '../arena/wire';
import type { BattleMode } from '../battle/enums';
import { ArenaPreChallengeView } from './challenge/ArenaPreChallengeView';
import { ArenaSetTeamView } from './defense/ArenaSetTeamView';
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

const PLACE = { layer: UI_ZORDER_POPUP, layout: UI_LAYOUT.RELATIVE_POS };

export class TeamCommand
  extends FeatureCommand
  implements Handles<'SHOW_SET_TEAM_VIEW' | 'SHOW_PRE_CHALLENGE_VIEW'>
{
  static override readonly commands = ['SHOW_SET_TEAM_VIEW', 'SHOW_PRE_CHALLENGE_VIEW'] as const;

  _do_show_set_team_view(setup: TeamSetup): void {
    openView(ArenaSetTeamView, { ...PLACE, opened: (view) => view.updateView(setup) });
  }

  _do_show_pre_challenge_view(info: PreChallenge & { rank: number }): void {
    openView(ArenaPreChallengeView, { ...PLACE, opened: (view) => view.updateView(info) });
  }
}
