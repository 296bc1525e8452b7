/*
 * Registers the chat's command and handles two pushes, ignoring those that are not ok. A new
 * message is announced directly, while changed messages are first written into their sessions and
 * then announced once together.
 */
import { notify } from '#core/GameFacade';
import type { Feature } from '#scene/Feature';
import { SocialMgr } from '../SocialMgr';
import { ChatCommand } from './ChatCommand';

export const chat: Feature = {
  commands: [ChatCommand],
  pushes: {
    'profile/new_chat_msg': (ok, push) =>
      ok && notify('SOCIALACTION_SENDMSGRESULT', [push.player_id, push.user_id, push]),
    'profile/update_chat_msg': (ok, push) => {
      if (!ok) return;
      const { sessions } = SocialMgr.getInstance();
      for (const chat of push.msg_list) sessions.updateSessionMsg(push.player_id, chat.index, chat);
      notify('UPDATE_SOCIAL_DIALOG');
    },
  },
};
