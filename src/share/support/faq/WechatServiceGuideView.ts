/*
 * Shows a guide page in the tips layer through the static `show`; both of its buttons close it
 * again.
 */
import { UI_ZORDER_TIPS } from '#core/layers';
import { openView } from '#scene/view/openView';
import * as ui from '#ui/pages';

/** Explains how to reach customer service on WeChat. */
export class WechatServiceGuideView extends ui.game.facebook.WeChatGuideUI {
  static show(): void {
    openView(WechatServiceGuideView, { layer: UI_ZORDER_TIPS });
  }

  override init(): void {
    super.init();
    for (const button of [this.btnClose, this.btnDone]) button.onClick(this, this.closeView);
  }
}
