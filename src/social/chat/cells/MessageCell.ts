/*
 * Draws one chat message as a node in the dialog's message panel. The constructor clones the cell
 * and the template for the message's kind and shows the avatar; `draw` then fills the template,
 * which yields a bubble, and lays the parts out from top to bottom. Check `hasCell` before
 * building a cell, because the constructor looks the template up by kind without a fallback.
 * `draw` may run again on the same cell: for kinds that stay as sent it keeps the stored bubble
 * and only repeats the layout.
 */
import { playerId } from '#core/playerChange';
import { cloneUIElmentEx, type Label, type Node } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { showHead } from '#ui/components/showHead';
import { SocialMessageType as Type } from '../../model/enums';
import type { PrivateMessage } from '../../model/records';
import type { SocialChatDialog } from '../SocialChatDialog';
import { type Bubble, cardBubble } from './bubbles';
import { drawMating, drawShowOff } from './dog';
import { drawReward } from './reward';
import { drawShare } from './share';
import { drawText } from './text';

/**
 * The keys double as the list of kinds that can be drawn. Both dog messages share one box, so each
 * drawing must set the caption and buttons it needs.
 */
const TEMPLATES = {
  [Type.TEXT]: 'box_dialog',
  [Type.REWARD]: 'box_reward',
  [Type.SHARE]: 'box_oppo',
  [Type.PET_MATING]: 'box_mating',
  [Type.PET_SHOWOFF]: 'box_mating',
} as const;

const MARGIN = 8;
/** The distances of the avatar and of the bubble from the cell's edge. */
const [HEAD_INSET, BUBBLE_INSET] = [14, 102];

/**
 * A new kind needs an entry in the table and a branch in `fill`, whose last `else` treats whatever
 * is left as a show-off.
 */
export function hasCell({ msg_type }: PrivateMessage): boolean {
  return msg_type in TEMPLATES;
}

/** One message: the sender's avatar and a bubble, on the right for the player's own. */
export class MessageCell {
  readonly node: SocialChatDialog['box_cell'];
  /** What the bubble holds: a copy of the template for the message's kind. */
  readonly content: Node;
  private readonly isOwn: boolean;
  private bubble?: Bubble;

  constructor(view: SocialChatDialog, message: PrivateMessage) {
    this.isOwn = message.from === playerId();
    this.node = view.panel_message.addChild(copyOf(view.box_cell));
    this.content = this.node.addChild(copyOf<Node>(view[TEMPLATES[message.msg_type]]));
    const { avatar, avatar_ext_param } = message;
    const icon = this.isOwn ? PlayerProxy.getCurPlayerProxy().userIcon : view.talk_to.icon;
    const head = this.node.getChildByName('head');
    showHead(head, message.from, { icon, avatar, avatar_ext_param }, 'socialChatDialog');
  }

  /** `note` and `time` stand above the message, unless they are empty. */
  draw(message: PrivateMessage, note: string, time: string): void {
    const { node } = this;
    // With both texts empty, the bubble starts at y = 8.
    const belowNote = putLine(node.getChildByName('no_msg'), note, MARGIN);
    const top = putLine(node.getChildByName('time'), time, belowNote);
    // Only gifts and loans change after they have been sent.
    if (!this.bubble || message.msg_type === Type.REWARD || message.msg_type === Type.PET_MATING)
      this.bubble = this.fill(message);
    this.arrange(this.bubble, top);
  }

  private fill(message: PrivateMessage): Bubble {
    const { content, isOwn } = this;
    if (message.msg_type === Type.TEXT)
      return drawText(content as SocialChatDialog['box_dialog'], message, isOwn);
    if (message.msg_type === Type.REWARD)
      drawReward(content as SocialChatDialog['box_reward'], message, isOwn);
    else if (message.msg_type === Type.SHARE)
      drawShare(content as SocialChatDialog['box_oppo'], message, isOwn);
    else if (message.msg_type === Type.PET_MATING)
      drawMating(content as SocialChatDialog['box_mating'], message, isOwn);
    else drawShowOff(content as SocialChatDialog['box_mating'], message);
    return cardBubble(isOwn);
  }

  private arrange({ skin, sizeGrid, padding }: Bubble, top: number): void {
    const { node, content, isOwn } = this;
    const [head, bubble] = [node.getChildByName('head'), node.getChildByName('img_chat_bg')];
    // Mirrors an inset for the player's own messages. In a cell 600 wide, a bubble of width 200
    // and inset 102 starts at 102, or at 600 - 102 - 200 = 298 when own.
    const fromSide = (inset: number, width: number) => (isOwn ? node.width - inset - width : inset);
    // Reads the content's size, so the content must be filled before this runs.
    const width = content.width + padding.tail + padding.far;
    const height = content.height + padding.top + padding.bottom;
    Object.assign(bubble, { skin, sizeGrid, width, height, x: fromSide(BUBBLE_INSET, width), y: top });
    head.pos(fromSide(HEAD_INSET, head.width), top + 3);
    content.pos(fromSide(BUBBLE_INSET + padding.tail, content.width), top + padding.top);
    // The avatar sets a least height, so that a short text does not let the next cell run into it.
    // With top 8, a head of 80 and a bubble of 60 this gives 8 + 96 + 8 = 112.
    node.height = top + Math.max(height, head.height + 2 * MARGIN) + MARGIN;
  }
}

function copyOf<T extends Node>(template: T): T {
  return Object.assign(cloneUIElmentEx('game/Social1', template)!, { visible: true });
}

/** Returns the y below the line. */
function putLine(label: Label, text: string, y: number): number {
  // An empty text hides the label and takes no room, so what follows moves up.
  Object.assign(label, { text, y, visible: text !== '' });
  return text ? y + label.height + MARGIN : y;
}
