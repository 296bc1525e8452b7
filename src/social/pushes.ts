/*
 * Connects the chats to the server's pushes: four go straight to their handlers, and the two for
 * private messages are turned into notifications here. After a reconnect, the chats fetch what
 * they missed.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { onPush } from '#net/pushes';
import { responseRollScreenMsg } from './banner/feeders';
import { catchUpSystemMessages, responseChannelInfo, responsePushMsg } from './channels/pushes';
import { SocialMgr } from './SocialMgr';
import { responseWorldChatMsg } from './world/pushes';

/** Subscribes to the chats' pushes, and to reconnects, during which pushes are lost. */
export function registerSocialPushes(): void {
  onPush('msg/world_chat_msg', responseWorldChatMsg);
  onPush('msg/channel_info', responseChannelInfo);
  onPush('msg/push_msg', responsePushMsg);
  onPush('msg/roll_screen_msg', responseRollScreenMsg);

  onPush('profile/new_chat_msg', (ok, push) => {
    // Fills the same places as a message that the player sends: the sender, the receiver, the
    // message.
    if (ok) notify('SOCIALACTION_SENDMSGRESULT', [push.player_id, push.user_id, push]);
  });
  onPush('profile/update_chat_msg', (ok, push) => {
    if (!ok) return;
    const { sessions } = SocialMgr.getInstance();
    for (const chat of push.msg_list) sessions.updateSessionMsg(push.player_id, chat.index, chat);
    // Sent once, after the whole list has been stored, so a redraw finds every change.
    notify('UPDATE_SOCIAL_DIALOG');
  });

  listen(SocialMgr, {
    RECONNECT_TRY_TO_RESEND: () => {
      const { world, snapshots, sessions } = SocialMgr.getInstance();
      world.catchUp();
      catchUpSystemMessages();
      // Private chats catch up only if there is already a snapshot of the sessions.
      if (snapshots.getSessionSnapShot()) sessions.catchUp();
    },
  });
}
