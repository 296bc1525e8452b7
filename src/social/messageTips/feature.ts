/*
 * Makes `MSG_TIP_COME` open the message banner once `registerHooks` has run.
 */
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { showMessageTips } from './showMessageTips';

export const messageTips: Feature = {
  registerHooks() {
    sceneViews.MSG_TIP_COME = showMessageTips;
  },
};
