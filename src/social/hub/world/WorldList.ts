import { listen } from '#core/listen';
import { clock, type Node, own, type Panel, stage } from '#engine';
import { isOwnMessage } from '../../model/convert';
import type { WorldMessage } from '../../model/records';
import { SocialMgr } from '../../SocialMgr';
import type { SocialChatView } from '../SocialChatView';
import { createWorldCell } from './createWorldCell';

/** How many cells the first fill draws. More follow in steps, so that the window opens smoothly. */
const FIRST_CELLS = 8;
const LOADED_CELLS = 12;
const STEP_CELLS = 4;
const STEP_MS = 600;
/** How many cells a jump to the newest messages shows. */
const JUMP_CELLS = 16;
const [CELL_X, GAP] = [10, 5];
const SCROLL_MS = 200;

/** The world tab's messages. It shows a range of the channel's history, and draws only the cells near the visible part. */
export class WorldList {
  /** The cells by `msg_index`, the oldest first. A message keeps its cell for as long as it is shown. */
  cells = new Map<number, Node>();
  private readonly social = SocialMgr.getInstance();
  private readonly panel: Panel;
  /** A finger is on the list, which must then stay where it is. */
  private userTouchPanel = false;

  constructor(private readonly view: SocialChatView) {
    const panel = view.world_chat_panel;
    this.panel = panel;
    listen(view, {
      SOCIALDATA_WORLD_CHAT_MESSAGES_RET: () => view.box_world_chat.visible && this.fill(),
      SOCIALDATA_WORLD_CHAT_MSG_COME: ({ msg }) => view.box_world_chat.visible && this.onArrival(msg),
    });
    own(view, { end: () => this.setLoading(false) });
    panel.on('scroll', view, () => this.onScroll());
    panel.on('anyPress', view, () => this.setTouched(true));
    // The press ends as soon as a drag begins, but the finger stays on the list.
    stage.on('anyRelease', view, () => this.setTouched(false));
    view.btnNew.onClick(view, () => this.jumpToNewest());
  }

  private get history(): readonly WorldMessage[] {
    return this.social.world.history ?? [];
  }

  private get distanceToEnd(): number {
    return this.panel.scrollMax - this.panel.scrollValue;
  }

  /** Shows the newest messages, scrolled to the end. */
  fill(): void {
    const { history, cells } = this;
    this.show(history.slice(-Math.max(FIRST_CELLS, Math.min(cells.size, JUMP_CELLS))));
    this.scrollToButtom(0);
    if (this.cells.size >= Math.min(LOADED_CELLS, history.length)) return;
    this.setLoading(true);
    clock.once(STEP_MS, this.view, this.loadWorldMessages);
  }

  /** Adds older messages on top. The last step also adds those that arrived meanwhile, which weren't announced. */
  private readonly loadWorldMessages = (): void => {
    const { history, userTouchPanel } = this;
    const first = history.findIndex(({ msg_index }) => this.cells.has(msg_index));
    const more = Math.min(STEP_CELLS, LOADED_CELLS - this.cells.size, first);
    if (userTouchPanel || more > 0) {
      if (!userTouchPanel) this.show(history.slice(first - more, first + this.cells.size));
      clock.once(STEP_MS, this.view, this.loadWorldMessages);
      return;
    }
    this.setLoading(false);
    const newest = history.at(-1);
    if (newest) this.onArrival(newest);
  };

  /** The list follows a new message if it is near its end. Otherwise a button leads there. */
  private onArrival(message: WorldMessage): void {
    const { history, cells } = this;
    const indexes = [...cells.keys()];
    if (message.msg_index <= (indexes.at(-1) ?? 0)) return;
    const lastCell = cells.get(indexes.at(-1) ?? 0);
    const follows = this.distanceToEnd <= (lastCell ? 2 * lastCell.height : 20);
    this.view.btnNew.visible = true;
    if (!follows && !isOwnMessage(message)) return;
    const isFarBehind = history.filter(({ msg_index }) => msg_index > message.msg_index).length >= JUMP_CELLS;
    const from = indexes[0] ?? message.msg_index;
    const range = history.filter(({ msg_index }) => msg_index >= from && msg_index <= message.msg_index);
    this.show(isFarBehind ? history.slice(-JUMP_CELLS) : range);
    if (follows && !this.userTouchPanel) this.scrollToButtom(SCROLL_MS);
  }

  private jumpToNewest(): void {
    this.show(this.history.slice(-JUMP_CELLS));
    this.scrollToButtom(SCROLL_MS);
  }

  /** Makes the list show these messages. The cells that stay don't move on the screen. */
  private show(messages: readonly WorldMessage[]): void {
    const { panel, cells: before } = this;
    const anchor = messages.map(({ msg_index }) => before.get(msg_index)).find(Boolean);
    const anchorY = anchor?.y ?? 0;
    this.cells = new Map();
    let y = 0;
    for (const message of messages) {
      const cell = before.get(message.msg_index) ?? createWorldCell(this.view, message, panel);
      before.delete(message.msg_index);
      this.cells.set(message.msg_index, cell.pos(CELL_X, y));
      y += cell.height + GAP;
    }
    for (const cell of before.values()) cell.destroy();
    // Hidden cells don't count towards the panel's length, so an empty node marks its end.
    this.view.worldChatEnd.y = y;
    const scrolled = panel.scrollValue + (anchor?.y ?? 0) - anchorY;
    panel.refresh();
    panel.scrollValue = scrolled;
    this.view.img_nothing.visible = messages.length === 0;
    this.showPanelMessagesBeSeen();
  }

  private scrollToButtom(ms: number): void {
    this.view.btnNew.visible = false;
    this.panel.slideTo(this.panel.scrollMax, ms);
  }

  private onScroll(): void {
    this.showPanelMessagesBeSeen();
    if (this.distanceToEnd <= 0 && this.cells.has(this.history.at(-1)?.msg_index ?? 0))
      this.view.btnNew.visible = false;
  }

  private showPanelMessagesBeSeen(): void {
    const { scrollValue: top, height } = this.panel;
    for (const cell of this.cells.values())
      cell.visible = cell.y + cell.height >= top && cell.y <= top + height;
  }

  private setTouched(isTouched: boolean): void {
    this.userTouchPanel = isTouched;
  }

  private setLoading(isLoading: boolean): void {
    this.social.playback.doWorldMsgLoading = isLoading;
  }
}
