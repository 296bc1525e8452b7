import { type Constraints, noConstraints, place } from './constraints';
import type { Node } from './Node';
import { Placed, type Point } from './Placed';

/** The geometry of a node: its layout size (independent of scale), its pivot, and constraints to its parent's edges. */
export abstract class Sized extends Placed {
  abstract readonly children: readonly Node[];
  abstract parent: Node | null;

  protected layoutWidth: number | undefined;
  protected layoutHeight: number | undefined;
  private pivot: Point | null = null;
  private anchor: { x?: number; y?: number } | null = null;
  private edges: Constraints | null = null;

  /** The layout width: the value set, else the measured content width. Setting it never scales the content. */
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

  /** The explicit width; undefined when it is measured from the content. */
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

  /** Called when a child is added, removed or resized. */
  protected contentChanged(): void {
    this.measuredSizeChanged();
  }

  /** A node sized by its content reapplies its anchor and constraints, and notifies its parent. */
  protected measuredSizeChanged(): void {
    if (this.hasOwnSize) return;
    this.keepPlace();
    this.parent?.contentChanged();
  }

  private keepPlace(): void {
    if (this.anchor) this.applyPivot();
    else if (this.edges) this.placeByEdges();
  }

  // Pivot: the point that x and y position, and the centre of rotation and scaling

  /** In local units; ignored while an anchor is set. */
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

  /** The pivot as a fraction of the layout size; undefined uses `pivotX`. */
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

  // Constraints to the parent's edges; undefined removes one

  get left(): number | undefined {
    return this.edges?.left;
  }
  set left(value: number | undefined) {
    this.constrain('left', value);
  }

  get right(): number | undefined {
    return this.edges?.right;
  }
  set right(value: number | undefined) {
    this.constrain('right', value);
  }

  get top(): number | undefined {
    return this.edges?.top;
  }
  set top(value: number | undefined) {
    this.constrain('top', value);
  }

  get bottom(): number | undefined {
    return this.edges?.bottom;
  }
  set bottom(value: number | undefined) {
    this.constrain('bottom', value);
  }

  /** The offset of the node's centre from the parent's. */
  get centerX(): number | undefined {
    return this.edges?.centerX;
  }
  set centerX(value: number | undefined) {
    this.constrain('centerX', value);
  }

  get centerY(): number | undefined {
    return this.edges?.centerY;
  }
  set centerY(value: number | undefined) {
    this.constrain('centerY', value);
  }

  private constrain(edge: keyof Constraints, value: number | undefined): void {
    this.edges ??= noConstraints();
    this.edges[edge] = value;
    this.placeByEdges();
  }

  /** Applies the constraints. */
  protected placeByEdges(): void {
    if (this.edges && this.parent) place(this, this.parent, this.edges);
  }
}
