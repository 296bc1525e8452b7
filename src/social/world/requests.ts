/*
 * Sends the player's own messages to the world channel, either written by them or composed by the
 * server from a type and its parameters. Both kinds of request end in the same handler, which adds
 * the message from the reply to the channel and has the trumpets synchronised. Refusals are shown
 * as a tip, some of them in other words.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import type { SocialMessageType, SysTextMsgType } from '../model/enums';
import type { WorldMessage } from '../model/records';
import type { WorldDraft } from '../model/wire';
import { reportChat } from '../requests/chat';
import type { WorldChannel } from './WorldChannel';

/** Reasons of the server, and the friendlier texts shown in their place. */
const REWORDED = [
  [100026, 100028],
  [100023, 100024],
] as const;

/** A message that may have arrived is never sent again. */
const options = { needReSend: false, onRefused: showSendRefusal };

/** `answered` learns whether the server has accepted the message. */
export function sendWorldMessage(
  world: WorldChannel,
  msg_type: SocialMessageType,
  msg_meta: WorldDraft,
  answered?: (isAccepted: boolean) => void,
): void {
  const args = { channel_name: world.worldMessageChannel, msg_type, msg_meta };
  const accepted = (reply: { msg: WorldMessage }) => {
    responseSendWorldMsg(world, reply);
    answered?.(true);
  };
  // Replaces the handler in `options`, so it has to show the refusal itself before it tells the
  // caller.
  const onRefused = (refusal: Refusal) => {
    showSendRefusal(refusal);
    answered?.(false);
  };
  GameMessageMgr.ask('msg/send_world_msg', args, accepted, { ...options, onRefused });
  // Doesn't wait for the answer, so a message that is then refused has been reported too.
  reportChat('chat_to_world', args);
}

/** Has the server post a request for an item in the player's name. */
export function sendSysText(world: WorldChannel, type: SysTextMsgType, params: { item_id: number }): void {
  const args = { type, params, lang: GameLanguage.getCurLanTail() };
  GameMessageMgr.ask('msg/send_sys_text', args, (reply) => responseSendWorldMsg(world, reply), options);
}

function responseSendWorldMsg(world: WorldChannel, { msg }: { msg: WorldMessage }): void {
  world.updateWorldChatMsg({ channel_name: world.worldMessageChannel ?? '', new_msg: [msg] });
  notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.TRUMPET_ITEM]);
  notify('SEND_WORLD_SOCIAL_RET');
}

function showSendRefusal(refusal: Refusal): void {
  const reason = MessageTextTransUitl.checkString(refusal.reason);
  // Compares texts rather than ids: a reason that reads like text 100026 in the current language
  // is shown as text 100028.
  const reworded = REWORDED.find(([original]) => GameLanguage.getTextById(original) === reason);
  if (reworded) tip(reworded[1], 'message error content tip');
  else showReason(refusal);
}
