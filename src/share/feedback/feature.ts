/*
 * Registers the feedback page, so that the `SHARE_FEED_BACK` notification opens it.
 */
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { showShareFeedBack } from './showShareFeedBack';

export const feedback: Feature = {
  registerHooks() {
    sceneViews.SHARE_FEED_BACK = showShareFeedBack;
  },
};
