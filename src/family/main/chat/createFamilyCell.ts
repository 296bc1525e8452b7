/*
 * Builds a chat message by copying templates of the page. The entry is a copy of `chatEntry`, and
 * into it goes a copy of one of three others, chosen by `msg_type`: a notice for system messages,
 * a gift cell for a reward shown off, a chat box for the rest. A talker's cell is filled first and
 * wrapped in its bubble last. The entry is added to the panel, but nothing here sets its position.
 */
import { GameLanguage } from '#config/GameLanguage';
import { SHOWS_GIFT_REWARD } from '#config/TextId';
import { playerId } from '#core/playerChange';
import { cloneUIElmentEx, type Node } from '#engine';
import { SocialMessageType as Type } from '#social/model/enums';
import { showTalker, type TalkCell, talkBubble, wrapBody } from '#social/talk/talkCell';
import { toWorldChatLabelText } from '#social/text/chatText';
import type * as ui from '#ui/pages';
import { iconOf } from '#ui/reward/AwardItem';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { FamilyMessage } from '../../wire';
import { postMark } from '../postMark';

type Center = ui.game.union.CenterUI;

/** The nodes of a page with a `FamilyChatList`. */
export type ChatPage = Node &
  Pick<Center, 'familyChatPanel' | 'noMessages' | 'chatEntry' | 'chatBox' | 'chatUnionGift' | 'noticeBox'>;
/** A message below the lines that belong to it. */
export type ChatEntry = Center['chatEntry'];

const PAGE = 'game/union/Center';

/** Adds a message's cell to the page's panel. */
export function createFamilyCell(page: ChatPage, message: FamilyMessage): ChatEntry {
  const entry = page.familyChatPanel.addChild(copyOf(page.chatEntry));
  const { msg_type, msg_meta, talker_info: talker } = message;
  // A notice shows no talker, so it returns before the player, the post and the bubble are looked
  // at.
  if (msg_type === Type.FAMILY_SYS) {
    const notice = entry.addChild(copyOf(page.noticeBox));
    notice.getChildByName('plate').getChildByName('notice_msg').text = msg_meta.text;
    return entry;
  }
  const isOwn = talker.player_id === playerId();
  // `chat_bubble` is read from texts alone; other kinds pass `undefined`.
  const bubble = talkBubble(isOwn, msg_type === Type.TEXT ? msg_meta.chat_bubble : undefined);
  const hasReward = msg_type === Type.FAMILY_LIVENESS_REWARD_SHOWOFF;
  const cell = entry.addChild(copyOf<Node>(hasReward ? page.chatUnionGift : page.chatBox)) as TalkCell;
  // Stays true for a reward. For a text `showText` decides, so it has to run before `wrapBody`,
  // which takes the answer.
  let hasBubble = true;
  if (hasReward) showReward(cell as unknown as Center['chatUnionGift'], message, bubble.color);
  else hasBubble = showText(cell, msg_meta.text ?? '', bubble.color);
  const from = 'family_chat_text_cell';
  showTalker(cell, talker, { id: talker.player_id, isOwn, note: postMark(talker.post), from });
  cell.getChildByName('iconUnion').visible = false;
  wrapBody(cell, bubble, isOwn, hasBubble);
  return entry;
}

function copyOf<T extends Node>(template: T): T {
  // `chatEntry` and `noticeBox` are laid out invisible, so the copy has to be switched on. Nodes
  // inside it keep their own visibility.
  return Object.assign(cloneUIElmentEx(PAGE, template)!, { visible: true });
}

/** Returns whether the text needs a bubble: an emotion stands on its own. */
function showText(cell: TalkCell, text: string, color: string): boolean {
  const body = cell.getChildByName('body');
  const label = body.getChildByName('lab_msg');
  const emotion = toWorldChatLabelText(text, label, { color, fontSize: 26 });
  // Takes the emotion's size if there is one, else that of the text, so the label must be filled
  // before this.
  body.size(emotion?.width ?? label.textWidth, emotion?.height ?? label.textHeight);
  return !emotion;
}

/** Shows what a member has found in one of the family's gifts. */
function showReward(cell: Center['chatUnionGift'], { talker_info, msg_meta }: FamilyMessage, color: string) {
  // Narrows the type of `msg_meta`; without a reward the label and the slot stay as the template
  // has them.
  if (!('reward_item' in msg_meta)) return;
  const body = cell.getChildByName('body');
  const [label, goods] = [body.getChildByName('lab_msg'), body.getChildByName('boxGoods01')];
  label.text = GameLanguage.getFormatTextByTextID(SHOWS_GIFT_REWARD, { name: talker_info.name });
  label.color = color;
  goods.getChildByName('goodImg').skin = iconOf(msg_meta.reward_item);
  goods.getChildByName('goodsNum').text = makeSplitNumberText(msg_meta.reward_item.amount);
}
