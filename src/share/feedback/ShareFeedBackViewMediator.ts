/*
 * Passes feedback requests to the page, and has the order info fetched again once a friend has
 * helped with the player's order.
 */
import { OrderMgr } from '#board/orders/OrderMgr';
import { SHARE_TYPE } from '#platform/share/enums';
import { VexaMediator } from '#scene/VexaMediator';
import type { FeedbackRequest } from './notifications';
import type { ShareFeedBackView } from './ShareFeedBackView';

export class ShareFeedBackViewMediator extends VexaMediator<ShareFeedBackView> {
  static override readonly NAME = 'ShareFeedBackViewMediator';

  override readonly notifications = {
    SHOW_FEED_BACK_BOX: (feedback: FeedbackRequest) => {
      this.view.showFeedBackBox(feedback);
      const { feedBackType, data } = feedback;
      // `helpByOther` is the sharer's side. A follower who helped with somebody else's order
      // causes no query.
      const gotFruit = feedBackType === 'helpByOther' && data?.share_type === SHARE_TYPE.SHARE_HELP_ORDER;
      if (gotFruit) OrderMgr.getInstance().queryOrderInfo();
    },
  };
}
