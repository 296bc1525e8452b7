import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { playerId } from '#core/playerChange';
import { renderName } from '#dogs/model/texts';
import { PlayerProxy } from '#player/PlayerProxy';
import { SocialMessageType as Type } from './enums';
import type { ChatRecord, PlayerEntry, PrivateMessage, SocialPlayer, WorldMessage } from './records';

export function toSocialPlayer({
  player_id,
  is_block,
  can_steal = 0,
  ...profile
}: PlayerEntry): SocialPlayer {
  return { ...profile, id: player_id, is_banned: is_block > 0, can_steal: can_steal > 0 };
}

/** Renders a text that the server wrote as a text id with values. What a player wrote stays as it is. */
export function renderChatText(text = ''): string {
  return text.startsWith('{') ? MessageTextTransUitl.checkString(text) : text;
}

/** A message of the conversation with `partner`, with its texts rendered. */
export function toPrivateMessage({ player_id: from, ...chat }: ChatRecord, partner: string): PrivateMessage {
  if (chat.msg_type === Type.PET_SHOWOFF || chat.msg_type === Type.PET_MATING)
    renderName(chat.msg_meta.pet_info);
  const to = from === playerId() ? partner : playerId();
  return { ...chat, content: renderChatText(chat.content), from, to };
}

/** Renders a world message's texts in place. */
export function renderWorldMessage({ msg_type, msg_meta }: WorldMessage): void {
  if (msg_type === Type.TEXT) msg_meta.text = renderChatText(msg_meta.text);
  else if (msg_type === Type.PET_SHOWOFF || msg_type === Type.PET_BOX_MSG) renderName(msg_meta.pet_info);
  else if (msg_type === Type.DAUT_PET && msg_meta.pet_info)
    msg_meta.pet_info.petName = renderChatText(msg_meta.pet_info.petName);
}

export function talkerOf({ talker_info }: WorldMessage): string {
  return talker_info.player_id || talker_info.id || '';
}

export function isOwnMessage(message: WorldMessage): boolean {
  return talkerOf(message) === playerId();
}

export function isInOwnFamily({ family_id }: { family_id: string }): boolean {
  return family_id !== '' && family_id === PlayerProxy.getCurPlayerProxy().family_id;
}
