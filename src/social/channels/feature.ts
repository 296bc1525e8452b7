/*
 * Connects message channels to the game: commands request pages and claim rewards, pushes bring
 * new messages, and each scene entry requests the system channel if it isn't held yet.
 */
import { onPlayerChange } from '#core/playerChange';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { sceneViews } from '#scene/view/ViewCommand';
import { ChannelCommand, loadSystemMessagesOnce } from './ChannelCommand';
import { responseChannelInfo, responsePushMsg, showPushedMessage } from './pushes';
import { forgetUnreadCount } from './unread';

export const channels: Feature = {
  commands: [ChannelCommand],
  pushes: { 'msg/channel_info': responseChannelInfo, 'msg/push_msg': responsePushMsg },
  registerHooks() {
    stage.on('SCENE_ENTERED', channels, loadSystemMessagesOnce);
    sceneViews.PUSH_MESSAGE_COME = showPushedMessage;
    // The number of unread messages is unknown until the system channel has been loaded.
    forgetUnreadCount();
    // The unread count belongs to one player, so the next must not inherit it.
    onPlayerChange(forgetUnreadCount);
  },
};
