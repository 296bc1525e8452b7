import { listen } from '#core/listen';
import { clock, type Node } from '#engine';
import { timeLabels } from '#social/chat/timeLabels';
import { FamilyProxy } from '../../model/FamilyProxy';
import type { FamilyMessage } from '../../wire';
import { type ChatEntry, type ChatPage, createFamilyCell } from './createFamilyCell';

/**
 * The newest messages show at once: these, or as many as fill the panel. Older ones follow in steps, so that the page opens
 * smoothly.
 */
const [FIRST_CELLS, STEP_CELLS, STEP_MS] = [4, 6, 1200];
const [GAP, LINE_HEIGHT] = [5, 30];
/** The list follows new messages while it is at most this far from its end. */
const NEAR_END = 160;

/** The family's messages in a page's panel, the oldest at the top. */
export class FamilyChatList {
  /** By `msg_index`. A message keeps its cell for as long as it is shown. */
  readonly cells = new Map<number, ChatEntry>();
  private family_id = '';
  /** How many of the newest messages may show. */
  private most = FIRST_CELLS;

  constructor(
    private readonly view: ChatPage,
    /** Which messages this page shows. */
    private readonly accepts: (message: FamilyMessage) => boolean = () => true,
  ) {
    listen(view, { UPDATE_FAMILY_MSGS: ({ toButtom }) => this.update(toButtom) });
    this.update(true);
  }

  update(follows = this.isNearEnd): void {
    const { familyChatPanel: panel, noMessages } = this.view;
    const { family, familyMessages } = FamilyProxy.getInstance();
    if (this.family_id !== family?.id) this.clear(family?.id);
    const messages = familyMessages?.msg_list.filter(this.accepts) ?? [];
    noMessages.visible = familyMessages !== null && messages.length === 0;
    const show = () => this.show(messages, familyMessages?.min_index ?? 0);
    show();
    while (panel.scrollMax === 0 && this.most < messages.length) {
      this.most++;
      show();
    }
    if (follows) this.scrollToButtom();
    if (messages.length > this.most) clock.once(STEP_MS, this.view, this.lazyLoadMessages);
  }

  scrollToButtom(): void {
    const { familyChatPanel: panel } = this.view;
    panel.slideTo(panel.scrollMax, 0);
  }

  private get isNearEnd(): boolean {
    const { scrollMax, scrollValue } = this.view.familyChatPanel;
    return scrollMax - scrollValue < NEAR_END;
  }

  private readonly lazyLoadMessages = (): void => {
    this.most += STEP_CELLS;
    this.update(false);
  };

  /** Another family counts its messages from 1 as well. */
  private clear(family_id = ''): void {
    this.family_id = family_id;
    this.most = FIRST_CELLS;
    for (const cell of this.cells.values()) cell.destroy();
    this.cells.clear();
  }

  /** Brings the cells in line with the messages. What the reader sees stays in place. */
  private show(messages: readonly FamilyMessage[], min_index: number): void {
    const { familyChatPanel: panel } = this.view;
    const times = timeLabels(messages.map(({ timestamp }) => timestamp)).slice(-this.most);
    const shown = messages.slice(-this.most);
    const anchor: Node | undefined = shown.map(({ msg_index }) => this.cells.get(msg_index)).find(Boolean);
    const anchorY = anchor?.y ?? 0;
    let y = 0;
    for (const [i, message] of shown.entries()) {
      const { msg_index } = message;
      const cell = this.cells.get(msg_index) ?? createFamilyCell(this.view, message);
      this.cells.set(msg_index, cell);
      arrange(cell, msg_index === min_index && min_index > 1, times[i]!);
      cell.y = y;
      y += cell.height + GAP;
    }
    const known = new Set(shown.map(({ msg_index }) => msg_index));
    for (const [index, cell] of this.cells) {
      if (known.has(index)) continue;
      cell.destroy();
      this.cells.delete(index);
    }
    const scrolled = panel.scrollValue + (anchor?.y ?? 0) - anchorY;
    panel.refresh();
    panel.scrollValue = scrolled;
  }
}

/** Puts the lines above a message: that older ones are gone, and when it was sent. */
function arrange(entry: ChatEntry, isOldest: boolean, time: string): void {
  const [note, age] = [entry.getChildByName('no_msg'), entry.getChildByName('time')];
  const content = entry.children.at(-1)!;
  note.visible = isOldest;
  age.visible = time !== '';
  age.text = time;
  age.y = isOldest ? LINE_HEIGHT : 0;
  content.y = age.y + (age.visible ? LINE_HEIGHT : 0);
  entry.height = content.y + content.height;
}
