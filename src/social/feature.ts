import { entries } from '#hud/entries/entries';
import { chatEntry, HubCommand } from './hub/HubCommand';
import './widgets';
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { ChannelCommand } from './channels/ChannelCommand';
import { showPushedMessage } from './channels/pushes';
import { showMessageTips } from './messageTips/showMessageTips';
import { registerSocialPushes } from './pushes';
import { SocialCommand } from './SocialCommand';

export const socialFeature: Feature = {
  commands: [SocialCommand, HubCommand, ChannelCommand],
  registerHooks() {
    sceneViews.MSG_TIP_COME = showMessageTips;
    sceneViews.PUSH_MESSAGE_COME = showPushedMessage;
    entries.chat = chatEntry;
    registerSocialPushes();
  },
};
