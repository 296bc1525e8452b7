import { ResManager } from '#res/ResManager';
import { showHead } from '#ui/components/showHead';
import type * as ui from '#ui/pages';
import { decoratedBubble } from '../text/decoratedBubble';
import { BUBBLE_Y, HEAD_SIZE, HEADME_X, HEADOHTER_X } from './sizes';

/** A copy of a `talkCell`. What its body holds differs. */
export type TalkCell = ui.game.SocialUI['world_chat_text_box'];

export interface TalkBubble {
  skin: string;
  sizeGrid: string;
  /** The space around the body: at the tail, opposite it, and above and below. */
  padding: readonly [near: number, far: number, top: number, bottom: number];
  color: string;
}

interface Talker {
  icon: string;
  avatar: string;
  avatar_ext_param: number;
  star: number;
  name: string;
  gender: number;
  month_card_lv: number;
}

const MARGIN = 12;
const PLAIN = [32, 22, 20, 24] as const;
const DECORATED = [38, 44, 28, 30] as const;
/** The bubble images are this wide at least, or their corners would overlap. */
const NARROWEST_BODY = 24;

/** The bubble of a message whose sender has chosen this decoration, if any. */
export function talkBubble(isOwn: boolean, decoration?: string): TalkBubble {
  const decorated = decoratedBubble(isOwn, decoration);
  if (decorated) return { ...decorated, padding: DECORATED };
  const skin = ResManager.getResDir(isOwn ? 'social/img_chat_3.png' : 'social/img_chat_2.png');
  return isOwn
    ? { skin, sizeGrid: '44,42,28,30', padding: PLAIN, color: '#347008' }
    : { skin, sizeGrid: '44,30,28,42', padding: PLAIN, color: '#ba5430' };
}

interface Place {
  /** The talker's player id. */
  id: string;
  isOwn: boolean;
  /** What stands after the name, perhaps with an icon before it. */
  note: string;
  icon?: string;
  from: string;
}

/** Shows who talks: on the right for the player's own messages, on the left with a name and a `note` for others. */
export function showTalker(
  cell: TalkCell,
  talker: Talker,
  { id, isOwn, note, icon = '', from }: Place,
): void {
  const head = cell.getChildByName('head');
  head.x = isOwn ? HEADME_X : HEADOHTER_X;
  showHead(head, id, talker, from);

  const stars = cell.getChildByName('img_star');
  stars.x = head.x;
  stars.visible = talker.star > 0;
  stars.getChildByName('lab_star').text = talker.star;

  const line = cell.getChildByName('playerInfoBox');
  line.visible = !isOwn;
  if (isOwn) return;
  const [name, place, text] = [
    line.getChildByName('name'),
    line.getChildByName('place'),
    line.getChildByName('lab_place'),
  ];
  line.getChildByName('gender').setGender(talker.gender, talker.month_card_lv);
  name.text = talker.name;
  place.skin = icon;
  place.x = name.x + name.textWidth + 20;
  text.text = note;
  text.x = place.x + (icon ? place.width + 4 : 0);
}

/** Fits the bubble around the body, beside the avatar, and gives the cell its height. */
export function wrapBody(
  cell: TalkCell,
  { skin, sizeGrid, padding }: TalkBubble,
  isOwn: boolean,
  hasBubble = true,
): void {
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
