/*
 * Draws the player's marbles into the cells of the bag and answers taps on them. show redraws the
 * whole bag from the server's data, while put, take and create let a caller move single marbles.
 * Cells are numbered by their place among the panel's children, and the same numbers key the
 * server's data.
 */
import { GameLanguage } from '#config/GameLanguage';
import { CELL_LOCKED, MARBLE_BAG } from '#config/TextId';
import { tip } from '#config/tip';
import { cloneUIElmentEx, type Node } from '#engine';
import * as ui from '#ui/pages';
import { marbles, partnersOf, showCapsule } from './marbles';
import type { MarbleBag } from './wire';

type Page = ui.game.operatingActivities.MarblesHandbook.MarblesHandbookUI;

const THROTTLE = 300;

/** The player's marbles, and those on the move. */
export class Bag {
  /**
   * The marble in each filled cell. An empty cell has no entry, which is how a tap tells the two
   * apart.
   */
  private readonly shown = new Map<number, Node>();

  constructor(
    private readonly page: Page,
    look: (cell: number) => void,
  ) {
    for (const [cell, box] of page.bagPanel.children.entries()) {
      const tapped = () => {
        if (box.getChildByName('imgLock')!.visible) tip(CELL_LOCKED, 'lock tips');
        else if (this.shown.has(cell)) look(cell);
      };
      box.onClick(page, tapped, { throttle: THROTTLE });
    }
  }

  show({ bag_items, lock_indexs }: MarbleBag): void {
    const { bagPanel, myMarbleInfo } = this.page;
    for (const [cell, box] of bagPanel.children.entries()) {
      box.getChildByName('imgLock')!.visible = lock_indexs.includes(cell);
      // Clears the old marble before the new one goes in, as put doesn't remove what a cell
      // already holds.
      this.take(cell);
      const id = bag_items[cell];
      if (id) this.put(cell, id);
    }
    // Lights the marbles that are partners of those in the shop. This has to follow the loop
    // above, because each partner's cell must already hold its marble.
    for (const id of Object.values(marbles().shop?.shop_marbles ?? {}))
      for (const cell of partnersOf(id)) this.shown.get(cell)!.getChildByName('imgLight')!.visible = true;
    // Locked cells don't count as space: 20 cells with 5 locked and 3 marbles give 3 of 15.
    const space = bagPanel.children.length - lock_indexs.length;
    const values = { num: Object.keys(bag_items).length, all: space };
    myMarbleInfo.text = GameLanguage.getFormatTextByTextID(MARBLE_BAG, values);
  }

  put(cell: number, id: number): void {
    const box = this.cell(cell);
    const marble = this.create(id);
    // The cell's middle suits the marble's anchor, which create sets to its centre.
    marble.pos(box.width / 2, box.height / 2);
    box.addChild(marble);
    this.shown.set(cell, marble);
  }

  take(cell: number): void {
    this.shown.get(cell)?.destroy();
    this.shown.delete(cell);
  }

  cell(cell: number): Node {
    return this.page.bagPanel.children[cell]!;
  }

  /** A marble that isn't in a cell yet, anchored at its centre. */
  create(id: number): Node {
    const { uiPage } = ui.game.operatingActivities.MarblesHandbook.MarblesHandbookUI;
    const marble = cloneUIElmentEx(uiPage, this.page.marbleBagItem)!;
    // Ignoring the mouse leaves taps to the cell below, which has the handler.
    Object.assign(marble, { visible: true, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
    showCapsule(marble.getChildByName('boxDonut')!, id);
    return marble;
  }
}
