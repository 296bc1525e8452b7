import { cloneUIElmentEx, type Node } from '#engine';
import { ResManager } from '#res/ResManager';
import { showHead } from '#ui/components/showHead';
import { isInOwnFamily, isOwnMessage, talkerOf } from '../../model/convert';
import { SocialMessageType as Type } from '../../model/enums';
import type { WorldMessage } from '../../model/records';
import { decoratedBubble } from '../../text/decoratedBubble';
import { summaryOf } from '../../world/summary';
import { BUBBLE_Y, HEAD_SIZE, HEADME_X, HEADOHTER_X } from '../layout/sizes';
import type { SocialChatView } from '../SocialChatView';
import { renderDog, renderPatInvitation, renderShare, renderText } from './cellBodies';

/** Every template has this one's parts, except those in the body. */
type Cell = SocialChatView['world_chat_text_box'];

interface Bubble {
  skin: string;
  sizeGrid: string;
  /** The space around the body: at the tail, opposite it, and above and below. */
  padding: readonly [near: number, far: number, top: number, bottom: number];
  color: string;
}

const MARGIN = 12;
const PLAIN = [32, 22, 20, 24] as const;
const DECORATED = [38, 44, 28, 30] as const;
/** The bubble images are this wide at least, or their corners would overlap. */
const NARROWEST_BODY = 24;

/** Adds a world message's cell to `parent`: on the right for the player's own, on the left with a name for others. */
export function createWorldCell(view: SocialChatView, message: WorldMessage, parent: Node): Node {
  const isOwn = isOwnMessage(message);
  const bubble = bubbleOf(message, isOwn);
  const clone = <T extends Node>(template: T): T =>
    parent.addChild(cloneUIElmentEx('game/Social', template)!);
  const { msg_type, msg_meta } = message;
  const ownerId = talkerOf(message);
  let cell: Node;
  let hasBubble = true;

  if (msg_type === Type.SHARE) cell = renderShare(clone(view.world_chat_share_box), msg_meta, isOwn);
  else if (msg_type === Type.DAUT_PET && msg_meta.pet_info)
    cell = renderPatInvitation(clone(view.world_chat_daut_box), ownerId, msg_meta.pet_info, isOwn);
  else if (msg_type === Type.PET_SHOWOFF || msg_type === Type.PET_BOX_MSG) {
    const isFromBag = msg_type === Type.PET_BOX_MSG;
    const template = isFromBag ? view.pet_gift_box : view.pet_showoff_box;
    cell = renderDog(clone(template), { ownerId, breedInfo: msg_meta.pet_info }, isFromBag);
  } else {
    const text = 'text' in msg_meta ? msg_meta.text : undefined;
    const textCell = clone(view.world_chat_text_box);
    hasBubble = renderText(textCell, text ?? summaryOf(message), bubble.color);
    cell = textCell;
  }

  renderTalker(cell as Cell, message, isOwn);
  wrapBody(cell as Cell, bubble, isOwn, hasBubble);
  return cell;
}

function bubbleOf({ msg_type, msg_meta }: WorldMessage, isOwn: boolean): Bubble {
  const decorated = msg_type === Type.TEXT && decoratedBubble(isOwn, msg_meta.chat_bubble);
  if (decorated) return { ...decorated, padding: DECORATED };
  const skin = ResManager.getResDir(isOwn ? 'social/img_chat_3.png' : 'social/img_chat_2.png');
  return isOwn
    ? { skin, sizeGrid: '44,42,28,30', padding: PLAIN, color: '#347008' }
    : { skin, sizeGrid: '44,30,28,42', padding: PLAIN, color: '#ba5430' };
}

function renderTalker(cell: Cell, message: WorldMessage, isOwn: boolean): void {
  const talker = message.talker_info;
  const head = cell.getChildByName('head');
  head.x = isOwn ? HEADME_X : HEADOHTER_X;
  showHead(head, talkerOf(message), talker, 'world_chat_text_cell');

  const stars = cell.getChildByName('img_star');
  stars.x = head.x;
  stars.visible = talker.star > 0;
  stars.getChildByName('lab_star').text = talker.star;

  cell.getChildByName('iconUnion').visible = !isOwn && isInOwnFamily(talker);
  const line = cell.getChildByName('playerInfoBox');
  line.visible = !isOwn;
  if (isOwn) return;
  const [name, family] = [line.getChildByName('name'), line.getChildByName('lab_place')];
  line.getChildByName('gender').setGender(talker.gender, talker.month_card_lv);
  name.text = talker.name;
  family.text = talker.family_name ?? '';
  family.x = name.x + name.textWidth + 20;
}

/** Fits the bubble around the body, beside the avatar, and gives the cell its height. */
function wrapBody(cell: Cell, { skin, sizeGrid, padding }: Bubble, isOwn: boolean, hasBubble: boolean): void {
  const [body, bubble] = [cell.getChildByName('body'), cell.getChildByName('img_chat_bg')];
  const [near, far, top, bottom] = hasBubble ? padding : [16, 0, 0, 0];
  const inner = Math.max(body.width, NARROWEST_BODY);
  const [width, height] = [near + inner + far, Math.ceil(top + body.height + bottom)];
  const x = isOwn ? HEADME_X - 10 - width : HEADOHTER_X + HEAD_SIZE + 10;
  const y = isOwn ? MARGIN : BUBBLE_Y;
  Object.assign(bubble, { skin, sizeGrid, x, y, width, height, visible: hasBubble });
  body.pos(x + (isOwn ? far : near) + (inner - body.width) / 2, y + top);
  const stars = cell.getChildByName('img_star');
  cell.height = Math.max(stars.y + stars.height, y + height) + MARGIN / 2;
}
