/*
 * Builds one row of the world chat from a message. The message type picks a template of the view,
 * a body renderer fills its clone, and the shared steps at the end add the talker, the family mark
 * and the bubble. Pet invitations and recruitments need their payload as well as their type;
 * without it they fall through to the text branch.
 */
import { cloneUIElmentEx, type Node } from '#engine';
import { familyLevelIcon } from '#ui/components/drawFamilyLevel';
import { isInOwnFamily, isOwnMessage, talkerOf } from '../../model/convert';
import { SocialMessageType as Type } from '../../model/enums';
import type { WorldMessage } from '../../model/records';
import { showTalker, type TalkCell, talkBubble, wrapBody } from '../../talk/talkCell';
import { summaryOf } from '../../world/summary';
import type { SocialChatView } from '../SocialChatView';
import { renderDog, renderPatInvitation, renderShare, renderText } from './cellBodies';
import { renderRecruit } from './renderRecruit';

/** Adds a world message's cell to `parent`: on the right for the player's own, on the left with a name for others. */
export function createWorldCell(view: SocialChatView, message: WorldMessage, parent: Node): Node {
  const isOwn = isOwnMessage(message);
  // The clone joins `parent` before a renderer fills it. Each branch clones just its own template,
  // so one call adds one cell.
  const clone = <T extends Node>(template: T): T =>
    parent.addChild(cloneUIElmentEx('game/Social', template)!);
  const { msg_type, msg_meta, talker_info: talker } = message;
  const bubble = talkBubble(isOwn, msg_type === Type.TEXT ? msg_meta.chat_bubble : undefined);
  const ownerId = talkerOf(message);
  let cell: Node;
  // Stays true for cards. The text renderer alone can change it, and `wrapBody` needs the result.
  let hasBubble = true;

  if (msg_type === Type.SHARE) cell = renderShare(clone(view.world_chat_share_box), msg_meta, isOwn);
  else if (msg_type === Type.DAUT_PET && msg_meta.pet_info)
    cell = renderPatInvitation(clone(view.world_chat_daut_box), ownerId, msg_meta.pet_info, isOwn);
  else if (msg_type === Type.FAMILY_RECRUIT && msg_meta.family_info)
    cell = renderRecruit(clone(view.world_chat_recruit_box), msg_meta.family_info, ownerId);
  else if (msg_type === Type.PET_SHOWOFF || msg_type === Type.PET_BOX_MSG) {
    const isFromBag = msg_type === Type.PET_BOX_MSG;
    const template = isFromBag ? view.pet_gift_box : view.pet_showoff_box;
    cell = renderDog(clone(template), { ownerId, breedInfo: msg_meta.pet_info }, isFromBag);
  } else {
    // `??` falls back to the summary when there is no text at all; an empty string is kept as the
    // text.
    const text = 'text' in msg_meta ? msg_meta.text : undefined;
    const textCell = clone(view.world_chat_text_box);
    hasBubble = renderText(textCell, text ?? summaryOf(message), bubble.color);
    cell = textCell;
  }

  const family = { note: talker.family_name ?? '', icon: familyLevelIcon(talker) };
  showTalker(cell as TalkCell, talker, { id: ownerId, isOwn, ...family, from: 'world_chat_text_cell' });
  (cell as TalkCell).getChildByName('iconUnion').visible = !isOwn && isInOwnFamily(talker);
  wrapBody(cell as TalkCell, bubble, isOwn, hasBubble);
  return cell;
}
