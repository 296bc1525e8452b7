import type { Node } from '../display/Node';
import { nameOf } from '../kernel/errors';
import { buildNode } from '../layout/build';
import type { LayoutNode } from '../layout/Layout';
import { resetToLayout } from '../layout/reset';

/** The cells of a list: built from one template, and recycled when their items scroll out of view. */
export class Cells {
  /** The visible cells, for the items from `first` on. */
  shown: Node[] = [];
  first = 0;

  private spare: Node[] = [];
  /** The item that each cell was last rendered for. */
  private readonly items = new WeakMap<Node, unknown>();
  private layout: LayoutNode | null = null;

  constructor(private readonly list: Node) {}

  get template(): LayoutNode | null {
    return this.layout;
  }
  set template(layout: LayoutNode) {
    this.destroy();
    this.layout = layout;
  }

  /** The size of a cell; builds one if there is none yet. */
  measure(): { width: number; height: number } {
    const cell = this.shown[0] ?? this.spare[0] ?? this.build();
    if (!cell.parent) this.spare = [cell, ...this.spare.filter((one) => one !== cell)];
    return { width: cell.width * Math.abs(cell.scaleX), height: cell.height * Math.abs(cell.scaleY) };
  }

  /**
   * Provides cells, in order, for the items from `from` up to but excluding `to`. Returns the newly visible indices.
   */
  show(from: number, to: number): number[] {
    const { shown, first, list } = this;
    const added: number[] = [];
    if (from === first && to === first + shown.length) return added;
    for (const [row, cell] of shown.entries()) {
      if (first + row < from || first + row >= to) this.spare.push(list.removeChild(cell));
    }
    this.shown = [];
    for (let index = from; index < to; index++) {
      let cell = shown[index - first];
      if (!cell) {
        cell = list.addChildAt(this.spare.pop() ?? this.build(), index - from);
        added.push(index);
      }
      this.shown.push(cell);
    }
    this.first = from;
    return added;
  }

  /** Resets the cell at an index to its layout, ready to be rendered for an item. */
  renew(index: number, item: unknown): Node {
    const cell = this.shown[index - this.first]!;
    // A cell that has never been rendered is still at its layout.
    if (this.items.has(cell)) resetToLayout(cell, this.items.get(cell) === item);
    this.items.set(cell, item);
    return cell;
  }

  /** The index of the item whose cell contains a node; -1 for none. */
  indexOf(node: Node | null): number {
    const row = this.shown.findIndex((cell) => cell.contains(node));
    return row < 0 ? -1 : this.first + row;
  }

  /** The item for which the visible cell that contains a node was last rendered. */
  itemAt(node: Node): unknown {
    const cell = this.shown[this.indexOf(node) - this.first];
    return cell && this.items.get(cell);
  }

  /** Whether the cell at an index was last rendered for this item. */
  shows(index: number, item: unknown): boolean {
    const cell = this.shown[index - this.first];
    return cell !== undefined && this.items.has(cell) && this.items.get(cell) === item;
  }

  destroy(): void {
    for (const cell of [...this.shown, ...this.spare]) cell.destroy();
    this.shown = [];
    this.spare = [];
  }

  private build(): Node {
    if (!this.layout) throw new Error(`${nameOf(this.list)} has no layout for its cells.`);
    const cell = buildNode(this.layout, nameOf(this.list));
    // The first call records the cell's initial state.
    resetToLayout(cell);
    return cell;
  }
}
