import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { ChannelCommand } from './channels/ChannelCommand';
import { showMessageTips } from './messageTips/showMessageTips';

export const socialFeature: Feature = {
  commands: [ChannelCommand],
  registerHooks() {
    sceneViews.MSG_TIP_COME = showMessageTips;
  },
};
