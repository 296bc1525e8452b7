import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP, UI_ZORDER_TOP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { leaveReplay } from '../../battle/leaveReplay';
import type { GroupMatch, PeakDefense, PeakMatch } from '../wire';
import { PeakArenaFightRecordView } from './PeakArenaFightRecordView';
import { PeakArenaGroupRecordView } from './PeakArenaGroupRecordView';
import { PeakArenaLastTeamView } from './PeakArenaLastTeamView';
import { PeakArenaPlayerInfoView } from './PeakArenaPlayerInfoView';
import { PeakArenaRankResultView, type ShownResult } from './PeakArenaRankResultView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the player's matches of the group stage. */
    SHOW_PEAK_RANK_RECORDING: { record_list: GroupMatch[] };
    /** Opens the battles of a match. */
    SHOW_FIGHT_RECORD_VIEW: PeakMatch;
    /** Shows how a battle of a match ended, over its replay. */
    SHOW_PEAK_RANK_RESULT: ShownResult;
    /** Opens an opponent's teams with their strength. */
    SHOW_PEAK_LAST_TEAM: PeakDefense;
    /** Opens a competitor with their teams. */
    SHOW_PEAK_PLAYER_INFO: PeakDefense;
  }
}

const names = [
  'SHOW_PEAK_RANK_RECORDING',
  'SHOW_FIGHT_RECORD_VIEW',
  'SHOW_PEAK_RANK_RESULT',
  'SHOW_PEAK_LAST_TEAM',
  'SHOW_PEAK_PLAYER_INFO',
] as const;
const layer = UI_ZORDER_POPUP;

/** Opens the pages about matches and teams of the peak championship. */
export class PeakRecordsCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_peak_rank_recording({ record_list }: { record_list: GroupMatch[] }): void {
    openView(PeakArenaGroupRecordView, { layer, opened: (view) => view.updateView(record_list) });
  }

  _do_show_fight_record_view(match: PeakMatch): void {
    openView(PeakArenaFightRecordView, { layer, opened: (view) => view.updateView(match) });
  }

  _do_show_peak_rank_result(shown: ShownResult): void {
    openView(PeakArenaRankResultView, {
      layer: UI_ZORDER_TOP,
      opened: (view) => view.updateView(shown),
      ended: (how) => how === 'failed' && leaveReplay(),
    });
  }

  _do_show_peak_last_team(defense: PeakDefense): void {
    openView(PeakArenaLastTeamView, { layer, opened: (view) => view.updateView(defense) });
  }

  _do_show_peak_player_info(defense: PeakDefense): void {
    openView(PeakArenaPlayerInfoView, { layer, opened: (view) => view.updateView(defense) });
  }
}
