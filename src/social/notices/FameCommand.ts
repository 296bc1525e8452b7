import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { PeekRankFameView } from './PeekRankFameView';
import type { FameNotice } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows a notice of the hall of fame, in place of any that is visible. */
    PEEK_FAME_RANK_NOTICE_INFO: FameNotice;
  }
}

const names = ['PEEK_FAME_RANK_NOTICE_INFO'] as const;

/** Opens the hall-of-fame notice. Unknown kinds of notice are ignored. */
export class FameCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_peek_fame_rank_notice_info(notice: FameNotice): void {
    if (!['peek', 'frame'].includes(notice.notice_type)) return;
    openView(PeekRankFameView, { layer: UI_ZORDER_POPUP + 1, opened: (view) => view.showNotice(notice) });
  }
}
