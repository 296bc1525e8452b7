import { PEAK_NOT_OPEN } from '#config/TextId';
import { tip } from '#config/tip';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { findView, openView } from '#scene/view/openView';
import { PeakArenaState } from './enums';
import { PeakArenaMainRankView } from './PeakArenaMainRankView';
import { peakArenaMgr } from './PeakArenaMgr';
import { queryPlayerTeams } from './records/requests';
import { queryPeakDigest } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** Loads the stage of the championship and the player's part in it. */
    QUERY_PEAK_ARENA_DIGEST: void;
  }
}

const names = ['QUERY_PEAK_ARENA_DIGEST', 'SHOW_PEAK_ARENA_MAIN_RANK', 'QUERY_GET_DEFENSE_INFO'] as const;

/** Opens the peak championship. */
export class PeakArenaCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_query_peak_arena_digest(): void {
    queryPeakDigest();
  }

  /** The page needs both records of a division. Between two seasons, it stays open but can't be entered. */
  _do_show_peak_arena_main_rank(): void {
    const peak = peakArenaMgr();
    if (!peak.basic_ret || !peak.opponent_ret) return;
    const isOver = !peak.digest || peak.digest.state === PeakArenaState.NONE;
    if (isOver && !findView(PeakArenaMainRankView)) return tip(PEAK_NOT_OPEN, 'peak_not_open');
    peak.basic_ret = peak.opponent_ret = false;
    // The editor or a replay may lie over the open page when a stage ends.
    openView(PeakArenaMainRankView, {
      layer: UI_ZORDER_POPUP,
      keepsPlace: true,
      opened: (view) => view.updateView(),
    });
  }

  _do_query_get_defense_info(player_id: string): void {
    queryPlayerTeams(player_id);
  }
}
