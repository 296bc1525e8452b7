/*
 * Opens the follow list in two ways: for browsing, or as a picker for a share. In the second case
 * the selection is registered first, and the view then ends it, either with the player that was
 * tapped or with nobody when it closes.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications as Body } from '#core/Notifications';
import { openView } from '#scene/view/openView';
import { layerAbovePages } from '#scene/view/pageLayers';
import { endSelection, setSelectConcernCallback } from '../hub/selectPlayer';
import { SocialMessageType } from '../model/enums';
import { SocialMgr } from '../SocialMgr';
import { FollowListView } from './FollowListView';

const names = ['SHOW_FOLLOW_LIST', 'SHARE_TO_FOLLOWED'] as const;

/** Opens the follow lists, to browse them or to choose who gets a share. */
export class FollowCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_follow_list(): void {
    openView(FollowListView, { layer: UI_ZORDER_POPUP, opened: (view) => view.changeTab('friend') });
  }

  /** Exactly one of the two callbacks runs. */
  _do_share_to_followed({ meta, success, fail }: Body['SHARE_TO_FOLLOWED']): void {
    // Must be set before the view opens, as both ways out of the view end this selection.
    setSelectConcernCallback(({ id }) => {
      SocialMgr.getInstance().onSendSocialMessage(SocialMessageType.SHARE, id, { msg_meta: meta });
      success?.();
    }, fail);
    openView(FollowListView, {
      layer: layerAbovePages(UI_ZORDER_POPUP),
      opened: (view) => {
        view.changeTab('follow');
        // The view hands over the chosen player, which sends the share and reports success.
        view.onClickCallBack = endSelection;
      },
      // Closing also ends the selection, now without a player. If nobody was chosen, this is what
      // leads to `fail`.
      ended: () => endSelection(),
    });
  }
}
