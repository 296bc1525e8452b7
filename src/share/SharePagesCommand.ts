import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP, UI_ZORDER_TIPS } from '#core/layers';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import type { InnerShareConfig } from '#platform/share/share';
import { openView } from '#scene/view/openView';
import { FriendRankView, FriendRankViewQQ, isOpenContntChannels } from './friendRank/FriendRankView';
import { InnerShareView } from './inner/InnerShareView';
import { CommentView } from './prompts/CommentView';
import { DesktopGuideView } from './prompts/DesktopGuideView';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the ranking of the player's friends on the host, where the host has one. */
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
      ended: () => picker?.isHandedOn || config.fail?.(),
    });
  }

  _do_show_comment_view(): void {
    openView(CommentView, { layer: UI_ZORDER_TIPS });
  }

  _do_show_desktop_guide(): void {
    openView(DesktopGuideView, { layer: UI_ZORDER_POPUP });
  }

  _do_show_friend_rank_view(): void {
    if (!isOpenContntChannels()) return;
    if (cur_sdk() === SDK_TYPE.SDK_QQMINI) openView(FriendRankViewQQ, { layer: UI_ZORDER_POPUP });
    else openView(FriendRankView, { layer: UI_ZORDER_POPUP });
  }
}
