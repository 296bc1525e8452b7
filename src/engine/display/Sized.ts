import { type Constraints, place } from './constraints';
import type { Node } from './Node';
import { Placed, type Point } from './Placed';

/**
 * What takes up room: it has a layout size that never scales, a point that `x` and `y` place, and constraints to its
 * parent's edges.
 */
export abstract class Sized extends Placed {
  abstract readonly children: readonly Node[];
  abstract parent: Node | null;

  protected layoutWidth: number | undefined;
  protected layoutHeight: number | undefined;
  private pivot: Point | null = null;
  private anchor: { x?: number; y?: number } | null = null;
  private edges: Constraints | null = null;

  /** The layout width: as set, else what the content measures. It never scales the content. */
  get width(): number {
    return this.layoutWidth ?? this.measureWidth();
  }
  set width(value: number | undefined) {
    if (this.layoutWidth === value) return;
    this.layoutWidth = value;
    this.sizeChanged();
  }

  get height(): number {
    return this.layoutHeight ?? this.measureHeight();
  }
  set height(value: number | undefined) {
    if (this.layoutHeight === value) return;
    this.layoutHeight = value;
    this.sizeChanged();
  }

  size(width: number, height: number): this {
    if (this.layoutWidth === width && this.layoutHeight === height) return this;
    this.layoutWidth = width;
    this.layoutHeight = height;
    this.sizeChanged();
    return this;
  }

  /** The width as it was set; undefined where the content gives it. */
  get ownWidth(): number | undefined {
    return this.layoutWidth;
  }

  get ownHeight(): number | undefined {
    return this.layoutHeight;
  }

  /** Whether the size was set, rather than measured from the content. */
  get hasOwnSize(): boolean {
    return this.layoutWidth !== undefined && this.layoutHeight !== undefined;
  }

  protected measureWidth(): number {
    let right = 0;
    for (const child of this.children) {
      if (child.visible) right = Math.max(right, child.x + (child.width - child.pivotX) * child.scaleX);
    }
    return right;
  }

  protected measureHeight(): number {
    let bottom = 0;
    for (const child of this.children) {
      if (child.visible) bottom = Math.max(bottom, child.y + (child.height - child.pivotY) * child.scaleY);
    }
    return bottom;
  }

  /** Runs whenever the layout size or the measured content has changed. */
  protected sizeChanged(): void {
    for (const child of this.children) child.placeByEdges();
    this.keepPlace();
    this.parent?.contentChanged();
    this.event('resize');
  }

  /** Runs when a child has come, gone or changed its size. A node as large as its content keeps its place. */
  protected contentChanged(): void {
    if (this.hasOwnSize) return;
    this.keepPlace();
    this.parent?.contentChanged();
  }

  private keepPlace(): void {
    if (this.anchor) this.applyPivot();
    else if (this.edges) this.placeByEdges();
  }

  // The point that x and y place, and about which the node turns and scales

  /** In units of the node; an anchor set beside it wins. */
  get pivotX(): number {
    return this.anchor?.x === undefined ? (this.pivot?.x ?? 0) : this.anchor.x * this.width;
  }
  set pivotX(value: number) {
    this.pivot = { x: value, y: this.pivot?.y ?? 0 };
    this.applyPivot();
  }

  get pivotY(): number {
    return this.anchor?.y === undefined ? (this.pivot?.y ?? 0) : this.anchor.y * this.height;
  }
  set pivotY(value: number) {
    this.pivot = { x: this.pivot?.x ?? 0, y: value };
    this.applyPivot();
  }

  /** As a fraction of the layout size; undefined leaves it to the pivot. */
  get anchorX(): number | undefined {
    return this.anchor?.x;
  }
  set anchorX(value: number | undefined) {
    this.anchor = { ...this.anchor, x: value };
    this.applyPivot();
  }

  get anchorY(): number | undefined {
    return this.anchor?.y;
  }
  set anchorY(value: number | undefined) {
    this.anchor = { ...this.anchor, y: value };
    this.applyPivot();
  }

  private applyPivot(): void {
    this.display.pivot.set(this.pivotX, this.pivotY);
    if (this.edges) this.placeByEdges();
  }

  // Constraints to the parent's edges; undefined drops one

  get left(): number | undefined {
    return this.edges?.left;
  }
  set left(value: number | undefined) {
    this.constrain({ left: value });
  }

  get right(): number | undefined {
    return this.edges?.right;
  }
  set right(value: number | undefined) {
    this.constrain({ right: value });
  }

  get top(): number | undefined {
    return this.edges?.top;
  }
  set top(value: number | undefined) {
    this.constrain({ top: value });
  }

  get bottom(): number | undefined {
    return this.edges?.bottom;
  }
  set bottom(value: number | undefined) {
    this.constrain({ bottom: value });
  }

  /** Distance of the node's middle from the parent's. */
  get centerX(): number | undefined {
    return this.edges?.centerX;
  }
  set centerX(value: number | undefined) {
    this.constrain({ centerX: value });
  }

  get centerY(): number | undefined {
    return this.edges?.centerY;
  }
  set centerY(value: number | undefined) {
    this.constrain({ centerY: value });
  }

  private constrain(change: Constraints): void {
    this.edges = { ...this.edges, ...change };
    this.placeByEdges();
  }

  /** Puts it where its constraints say. */
  protected placeByEdges(): void {
    if (this.edges && this.parent) place(this, this.parent, this.edges);
  }
}
