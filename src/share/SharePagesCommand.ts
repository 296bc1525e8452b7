/*
 * Answers four notifications, each through the `_do_` method that has its name in lower case. The
 * share picker and the desktop guide open directly, while the rating prompt goes through the
 * pop-up queue. The handler for the friend ranking is empty, so that request has no effect.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP, UI_ZORDER_TIPS } from '#core/layers';
import type { InnerShareConfig } from '#platform/share/share';
import { openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { InnerShareView } from './inner/InnerShareView';
import { CommentView } from './prompts/CommentView';
import { DesktopGuideView } from './prompts/DesktopGuideView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Asks for the ranking of the player's friends on the host. */
    SHOW_FRIEND_RANK_VIEW: void;
  }
}

const names = [
  'SHOW_INNER_SHARE',
  'SHOW_COMMENT_VIEW',
  'SHOW_DESKTOP_GUIDE',
  'SHOW_FRIEND_RANK_VIEW',
] as const;

/** Opens the pages that depend on the host. */
export class SharePagesCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_inner_share(config: InnerShareConfig): void {
    let picker: InnerShareView | undefined;
    openView(InnerShareView, {
      layer: UI_ZORDER_TIPS,
      opened: (view) => {
        picker = view;
        view.show(config);
      },
      // Runs when the page ends. If the share wasn't handed on, the caller hears of it through
      // `fail`. The same happens if the page ends before `opened` has set `picker`, as `undefined`
      // is falsy too.
      ended: () => picker?.isHandedOn || config.fail?.(),
    });
  }

  _do_show_comment_view(): void {
    showInTurn(askForRating);
  }

  _do_show_desktop_guide(): void {
    openView(DesktopGuideView, { layer: UI_ZORDER_POPUP });
  }

  /** The ranking is switched off. */
  _do_show_friend_rank_view(): void {}
}

function askForRating(): void {
  openView(CommentView, { layer: UI_ZORDER_TIPS });
}
