/*
 * Sends a private message and turns the outcome into notifications: two for a message that was
 * sent, or one with a readable reason for a failure. If the configuration asks for it, a copy of
 * the request also goes to analytics.
 */
import { GameLanguage } from '#config/GameLanguage';
import { REQUEST_LOST } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { playerId } from '#core/playerChange';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import type { SocialMessageType } from '../model/enums';
import type { ChatRecord } from '../model/records';

export interface ChatDraft {
  content?: string;
  msg_meta?: object;
}

export function sendSocialMessage(
  player_id: string,
  msg_type: SocialMessageType,
  { content, msg_meta }: ChatDraft,
): void {
  const args = { player_id, msg_type, content, msg_meta };
  const sent = (chat: ChatRecord) => {
    notify('SOCIALACTION_SENDMSGRESULT', [playerId(), player_id, chat]);
    notify('SOCIALACTION_SEND_SUCC', chat);
  };
  GameMessageMgr.ask('profile/send_chat_msg', args, sent, {
    onRefused: (refusal) => notify('SOCIALACTION_SEND_FAIL', reasonText(refusal)),
  });
  // Doesn't wait for the reply, so a message that is refused later is reported as well.
  if (gameConfig.report_private_chats) reportChat(player_id, args);
}

/** Sends a copy of a message's request to the analytics service. */
export function reportChat(y_account_id: string, request: object): void {
  TelvoMgr.getInstance().postToTelvo(Telvotype.Chat, { y_account_id, content: JSON.stringify(request) });
}

/** Why a request failed, as a text to show. */
export function reasonText({ reason }: Refusal): string {
  // A missing or empty reason counts as a lost request and gets its text.
  return reason ? MessageTextTransUitl.checkString(reason) : GameLanguage.getTextById(REQUEST_LOST);
}
