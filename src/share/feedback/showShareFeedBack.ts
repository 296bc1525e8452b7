import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { SHARE_TYPE } from '#platform/share/enums';
import { openView } from '#scene/view/openView';
import { layerAbovePages } from '#scene/view/pageLayers';
import type { FeedbackRequest } from './notifications';
import { ShareFeedBackView } from './ShareFeedBackView';

/** Opens the feedback page, or the super red bag's own. */
export function showShareFeedBack(feedback: FeedbackRequest): void {
  const { data } = feedback;
  if (data?.share_type === SHARE_TYPE.SHARE_SUPER_REDBAG) return notify('SHOW_SUPER_REDBAG_HELP', data);
  openView(ShareFeedBackView, {
    // A link may have been tapped in a chat.
    layer: layerAbovePages(UI_ZORDER_POPUP),
    opened: () => notify('SHOW_FEED_BACK_BOX', feedback),
  });
}
