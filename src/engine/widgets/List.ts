import type { Node } from '../display/Node';
import { isHeld } from '../input/clicks';
import type { Touch } from '../input/Touch';
import { clock } from '../kernel/Clock';
import type { Events } from '../kernel/Events';
import { reportError, stackOf } from '../kernel/errors';
import { Handler } from '../kernel/Handler';
import type { TemplateOwner } from '../layout/build';
import { registerKind } from '../layout/kinds';
import type { LayoutNode } from '../layout/Layout';
import type { EaseName } from '../motion/eases';
import { stage } from '../Stage';
import { Cells } from './Cells';
import { Grid } from './Grid';
import { ScrollBox } from './ScrollBox';

declare module '../layout/kinds' {
  interface Components {
    List: List;
  }
}

declare module '../kernel/Events' {
  interface Events {
    /** The stack of an error thrown while rendering a list cell. */
    LIST_RENDER_ITEM_EXCEPTION: [stack: string];
  }
}

/** The row events that a list forwards. */
const ROW_TOUCHES: readonly (keyof Events)[] = ['press', 'release', 'click', 'rightclick'];

/**
 * A scrolling list with one cell per array item. Only the visible cells exist, and a reused cell is reset to its
 * layout first. Cells are rendered at the end of the frame in which the data was set.
 */
export class List<T = unknown> extends ScrollBox implements TemplateOwner {
  /** Whether a tap selects a row. */
  selectable = false;
  /**
   * Extra space after the last row of a scrolling list. A negative value keeps a slightly too long list from
   * scrolling.
   */
  extraCellOffset = 0;

  private items: readonly T[] = [];
  private readonly cells = new Cells(this);
  private readonly grid = new Grid();
  private side = { columns: 0, rows: 0 };
  /** The rows to render again. */
  private stale: number[] = [];
  private allStale = false;
  private chosen = -1;
  private renderHandler: Handler<[row: Node, item: T, index: number]> | null = null;
  private keyOf: (item: T) => unknown = (item) => item;
  private selectHandler: Handler<[index: number]> | null = null;
  private mouseHandler: Handler<[touch: Touch, index: number]> | null = null;

  // Data

  /** Setting it, even to the same array, renders all rows again. Scroll position, cells and presses are kept. */
  get array(): readonly T[] {
    return this.items;
  }
  set array(items: readonly T[] | null | undefined) {
    this.items = items ?? [];
    if (this.chosen >= this.items.length) this.chosen = -1;
    this.refreshLater();
  }

  addItem(item: T): void {
    this.items = [...this.items, item];
    this.measuredSizeChanged();
    clock.callLater(this, this.draw);
  }

  /** Sets the method that renders a cell when it becomes visible or its data may have changed. */
  onRender<C extends Node, O extends object>(
    owner: O,
    method: (this: O, row: C, item: T, index: number) => void,
  ): this {
    this.renderHandler = Handler.many(owner, method as (this: O, row: Node, item: T, index: number) => void);
    this.refreshLater();
    return this;
  }

  /**
   * Sets what items are known by, such as an id, when they come again as new objects. A row's button that is held for a
   * request is then held for the same item, wherever new data puts that. Without it, all rows are held.
   */
  identifyBy(key: (item: T) => unknown): this {
    this.keyOf = key;
    return this;
  }

  /** The key of the item whose row contains a node. */
  keyAt(node: Node): unknown {
    const item = this.cells.itemAt(node);
    return item === undefined ? undefined : this.keyOf(item as T);
  }

  hasKey(key: unknown): boolean {
    return this.items.some((item) => this.keyOf(item) === key);
  }

  /** Renders one row again at the end of the frame. */
  redraw(index: number): void {
    this.stale.push(index);
    clock.callLater(this, this.draw);
  }

  /** Renders all rows again immediately. */
  override refresh(): void {
    clock.clear(this, this.refresh);
    clock.clear(this, this.refreshIfShown);
    this.allStale = true;
    this.draw();
  }

  // Selection

  /** -1 selects nothing. A change runs the handler of `onSelect`. */
  get selectedIndex(): number {
    return this.chosen;
  }
  set selectedIndex(index: number) {
    if (index === this.chosen) return;
    this.markSelected(index);
    this.selectHandler?.run(index);
  }

  /** Selects a row without running the handler. */
  markSelected(index: number): void {
    if (index === this.chosen) return;
    this.redraw(this.chosen);
    this.redraw(index);
    this.chosen = index;
  }

  /** Sets the handler for selections, including taps on the row that is already selected. */
  onSelect<O extends object>(owner: O, method: (this: O, index: number) => unknown): this {
    this.selectHandler = Handler.many(owner, method);
    return this;
  }

  /** Sets the handler for presses, releases and clicks on rows; it runs after the selection is updated. */
  onMouse<O extends object>(owner: O, method: (this: O, touch: Touch, index: number) => unknown): this {
    this.mouseHandler = Handler.many(owner, method);
    this.refreshLater();
    return this;
  }

  override touched(type: keyof Events, touch: Touch): void {
    super.touched(type, touch);
    if (!this.hasRowListeners || !ROW_TOUCHES.includes(type)) return;
    if (type === 'click' && isHeld(touch.target)) return;
    const index = this.cells.indexOf(touch.target);
    // In a slow frame, a second tap may hit a row whose item has just been replaced.
    if (index < 0 || !this.cells.shows(index, this.items[index])) return;
    if (this.selectable && type === 'click') {
      this.markSelected(index);
      this.selectHandler?.run(index);
    }
    this.mouseHandler?.run(touch, index);
  }

  private get hasRowListeners(): boolean {
    return this.selectable || this.mouseHandler !== null;
  }

  // Cells

  /** The cell of an item; null while it isn't visible. */
  getCell<C extends Node = Node>(index: number): C | null {
    if (clock.has(this, this.refresh) || clock.has(this, this.refreshIfShown)) this.refresh();
    else if (clock.has(this, this.draw)) this.draw();
    return (this.cells.shown[index - this.cells.first] as C | undefined) ?? null;
  }

  /** Scrolls an item's line to the start of the visible area, or as near as the content allows. */
  scrollTo(index: number, ms = 0, ease?: EaseName): void {
    if (this.items.length > 0) this.arrange();
    this.slideTo(this.isVertical ? this.grid.y(index) : this.grid.x(index), ms, ease);
  }

  /** The cells per row of a vertical list; 0 uses as many as fit. */
  get columns(): number {
    return this.side.columns;
  }
  set columns(value: number) {
    this.side.columns = value;
    this.refreshLater();
  }

  /** The cells per column of a horizontal list; 0 uses as many as fit. */
  get rows(): number {
    return this.side.rows;
  }
  set rows(value: number) {
    this.side.rows = value;
    this.refreshLater();
  }

  /** The gap between cells; a negative one makes them overlap. */
  get gapX(): number {
    return this.grid.gapX;
  }
  set gapX(value: number) {
    this.grid.gapX = value;
    this.refreshLater();
  }

  get gapY(): number {
    return this.grid.gapY;
  }
  set gapY(value: number) {
    this.grid.gapY = value;
    this.refreshLater();
  }

  /** Sets the layout that cells are built from. */
  useTemplate(cell: LayoutNode): void {
    this.cells.template = cell;
    this.grid.cellWidth = 0;
    this.refreshLater();
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy();
    this.cells.destroy();
  }

  // Drawing

  protected override refreshLater(): void {
    this.measuredSizeChanged();
    clock.callLater(this, this.refreshIfShown);
  }

  /** A hidden list waits for the next frame, so that it doesn't delay the first frame of its page. */
  private refreshIfShown(): void {
    if (isHidden(this)) clock.frameOnce(1, this, this.refresh);
    else this.refresh();
  }

  protected get contentLength(): number {
    const length = this.measureLength();
    return length > this.viewLength ? length + this.extraCellOffset : length;
  }

  protected override measureWidth(): number {
    return this.isVertical ? this.across(this.grid.cellWidth, this.gapX) : this.measureLength();
  }

  protected override measureHeight(): number {
    return this.isVertical ? this.measureLength() : this.across(this.grid.cellHeight, this.gapY);
  }

  /** The total length of all cells along the scroll axis. */
  private measureLength(): number {
    // Measuring builds a cell, which an empty list may never need.
    if (this.items.length === 0) return 0;
    this.arrange();
    return this.grid.length(this.items.length);
  }

  private across(size: number, gap: number): number {
    this.arrange();
    return this.grid.perLine * (size + gap) - gap;
  }

  protected override contentChanged(): void {}

  protected override move(value: number): void {
    // Drawing sets the position too, and must not schedule itself again.
    if (value === this.scrollValue) return;
    super.move(value);
    clock.callLater(this, this.draw);
  }

  /** Updates the grid for the current cell size, gaps and list size. */
  private arrange(): void {
    const { grid, isVertical } = this;
    grid.vertical = isVertical;
    if (grid.cellWidth === 0 && this.cells.template) {
      const { width, height } = this.cells.measure();
      grid.cellWidth = width;
      grid.cellHeight = height;
    }
    const side = isVertical ? this.side.columns : this.side.rows;
    const room = isVertical ? this.layoutWidth : this.layoutHeight;
    grid.perLine = side || (room === undefined ? 1 : grid.fitting(room));
  }

  /** Provides a cell for every visible item, and renders the new and stale ones. */
  private draw(): void {
    clock.clear(this, this.draw);
    this.fit();
    if (!this.cells.template) return;
    const start = this.scrollValue;
    const [from, to] = this.grid.range(start, start + this.viewLength, this.items.length);
    const added = this.cells.show(from, to);
    const { stale, allStale } = this;
    this.stale = [];
    this.allStale = false;
    for (let index = from; index < to; index++) {
      if (allStale || added.includes(index) || stale.includes(index)) this.render(index);
    }
  }

  private render(index: number): void {
    const item = this.items[index] as T;
    const cell = this.cells.renew(index, item);
    cell.childName = `item${index}`;
    cell.pos(this.grid.x(index) + cell.pivotX, this.grid.y(index) + cell.pivotY);
    if (this.hasRowListeners) cell.mouseEnabled ??= true;
    try {
      this.renderHandler?.run(cell, item, index);
    } catch (error) {
      reportError(error, this);
      stage.event('LIST_RENDER_ITEM_EXCEPTION', stackOf(error));
    }
  }
}

function isHidden(node: Node | null): boolean {
  return node !== null && (!node.visible || isHidden(node.parent));
}

registerKind('List', List);
