/*
 * Draws the support conversation as bubbles, with the player's own on the right and the service's
 * on the left. The mediator passes the held channel to updateView on opening and after each
 * change. Messages are then rendered from oldest to newest, and each cell is placed below the
 * previous one by its measured height. Cells are kept by message index and reused, while their
 * content and positions are set anew. Since `last_time_str` carries the time header from one cell
 * to the next, the order of rendering matters.
 */
import { GameLanguage } from '#config/GameLanguage';
import { HOW_TO_ASK } from '#config/TextId';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { getTimestampString } from '#config/time/getTimestampString';
import { clock, cloneUIElmentEx } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ChannelMessage, MessageChannel } from '#player/records/Messages';
import { ShowMsg } from '#ui/message/ShowMsg';
import * as ui from '#ui/pages';
import { CustomerServiceMediator } from './CustomerServiceMediator';

type Cell = ui.game.ServiceChatUI['box_dialog'];

const SCROLL_DELAY_MS = 200;
/**
 * The player's bubble ends at `headX` and grows to the left, so its x follows from its width.
 * SERVICE names no skin because its bubbles keep the template's.
 */
const OWN = { headX: 497, skin: 'game/social/img_chat_3.png', sizeGrid: '44,42,36,30', color: '#347008' };
const SERVICE = { headX: 11, bubbleX: 97, textX: 130, color: '#ba5430' };
/** What a bubble adds to its text's width and height. */
const BUBBLE_PADDING = 46;

/** Shows the conversation with customer service as a chat. */
export class CustomerServiceView extends ui.game.ServiceChatUI {
  static readonly mediator = CustomerServiceMediator;

  /** The drawn messages by their index. */
  readonly cells = new Map<number, Cell>();
  /** The time header above the message that was laid out last. */
  private last_time_str = '';

  override init(): void {
    super.init();
    for (const node of [this.btn_close, this.black01]) node.onClick(this, this.closeView);
    this.btn_chat.onClick(this, () => ShowMsg(GameLanguage.getTextById(HOW_TO_ASK)));
  }

  updateView({ list }: MessageChannel): void {
    this.boxNothing.visible = list.length === 0;
    // Without this reset, the last header of the previous pass could match the first message's
    // time and hide its header.
    this.last_time_str = '';
    let top = 0;
    // Sorts a copy, because the list belongs to the player's records and the mediator reads its
    // first entry as the newest.
    for (const message of [...list].sort((a, b) => a.index - b.index)) {
      const cell = this.cellOf(message.index);
      this.renderCell(cell, message);
      cell.y = top;
      top += cell.height;
    }
    this.panel_message.refresh();
    clock.once(SCROLL_DELAY_MS, this, this.scrollToEnd);
  }

  private cellOf(index: number): Cell {
    // The template stays hidden, so each clone has to be made visible. Reusing the clone keeps a
    // redraw from adding a second cell for the same message.
    let cell = this.cells.get(index);
    if (!cell) {
      cell = cloneUIElmentEx(CustomerServiceView.uiPage, this.box_dialog)!;
      cell.visible = true;
      this.panel_message.addChild(cell);
      this.cells.set(index, cell);
    }
    return cell;
  }

  private renderCell(cell: Cell, { player_id, msg, time = 0 }: ChannelMessage): void {
    const { userId, userIcon } = PlayerProxy.getCurPlayerProxy();
    const [bubble, head, word] = [
      cell.getChildByName('img_chat_bg'),
      cell.getChildByName('head'),
      cell.getChildByName('lab_word'),
    ];
    const isOwn = player_id === userId;
    const top = this.renderTime(cell, getTimestampString(time));
    word.text = isOwn ? msg : MessageTextTransUitl.checkString(msg);
    word.color = isOwn ? OWN.color : SERVICE.color;
    // There is no branch that restores the service's look: a cell stays with one message index,
    // and so with one sender.
    if (isOwn) {
      Object.assign(bubble, { skin: OWN.skin, sizeGrid: OWN.sizeGrid });
      head.skin = userIcon || 'game/social/img_head.png';
    }
    // The text has to be set before this, as its measured size decides the bubble's. A text of 200
    // by 30 gives a bubble of 246 by 76; the player's own then starts at 497 - 246 = 251, with its
    // text at 271.
    bubble.size(word.textWidth + BUBBLE_PADDING, word.textHeight + BUBBLE_PADDING);
    bubble.pos(isOwn ? OWN.headX - bubble.width : SERVICE.bubbleX, top);
    head.pos(isOwn ? OWN.headX : SERVICE.headX, top - 3);
    word.pos(isOwn ? bubble.x + 20 : SERVICE.textX, top + 20);
    // The lower edge of bubble or head counts. With `top` at 55, a bubble 76 high ends at 131 but
    // the head, 80 high, at 132, so the cell is 137 high.
    cell.height = Math.max(top + bubble.height, head.y + head.height) + 5;
  }

  /** Shows the time header unless it repeats the one above. Returns where the message begins. */
  private renderTime(cell: Cell, text: string): number {
    const [plate, label] = [cell.getChildByName('img_time_bg'), cell.getChildByName('time')];
    plate.visible = label.visible = text !== this.last_time_str;
    label.text = this.last_time_str = text;
    // With the template's plate at y 10 and 40 high, a message begins at 55 below a header, and at
    // 10 without one.
    return plate.visible ? plate.y + plate.height + 5 : plate.y;
  }

  private scrollToEnd(): void {
    this.panel_message.slideTo(this.panel_message.scrollMax);
  }
}
