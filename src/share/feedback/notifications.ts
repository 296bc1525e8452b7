import type { ShareFeedback } from '../links/wire';

export interface FeedbackRequest {
  /** `helpOther` is for the follower of a link and `helpByOther` for its sharer; both come with `data`. */
  feedBackType: 'sharePet' | 'petSaveBySelf' | 'helpOther' | 'helpByOther';
  data?: ShareFeedback;
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the feedback page, which then receives the same body as `SHOW_FEED_BACK_BOX`. */
    SHARE_FEED_BACK: FeedbackRequest;
    SHOW_FEED_BACK_BOX: FeedbackRequest;
  }
}
