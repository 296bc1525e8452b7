import '../host/globals';
import { Container } from 'pixi.js';
import { type ClickRules, clickFilter } from '../input/clicks';
import { TOUCHES, type Touch } from '../input/Touch';
import { EventDispatcher } from '../kernel/EventDispatcher';
import type { Events } from '../kernel/Events';
import { release } from '../kernel/ownership';
import type { LayoutNode } from '../layout/Layout';
import { arrangeLater } from './arrange';
import { type Constraints, place } from './constraints';
import type { Filter } from './filters';
import { type BlendMode, type CacheMode, Looks } from './Looks';

export interface Point {
  x: number;
  y: number;
}

/** An area that takes touches, in a node's own units. */
export interface HitArea {
  contains(x: number, y: number): boolean;
}

const NO_FILTERS: readonly Filter[] = [];

let lastId = 0;

/**
 * A node of the display tree. It holds a PixiJS container and adds what the game needs: a layout size that never
 * scales, anchors beside pivots, z-order, constraints to its parent's edges, and listeners that end with it.
 */
export class Node extends EventDispatcher {
  readonly id = ++lastId;
  /** The PixiJS object. */
  declare readonly display: Container;
  readonly children: Node[] = [];
  parent: Node | null = null;
  destroyed = false;
  /** Found by `getChildByName` of the parent. */
  childName = '';
  /** The part of a layout that the node was built from. */
  builtFrom: LayoutNode | null = null;
  /** Free for whoever uses the node. */
  tag: unknown;
  dataSource: unknown;

  /** True takes touches, false keeps them from the whole subtree; unset, listeners for touches decide. */
  mouseEnabled: boolean | undefined;
  /** Takes touches in its area and below it, and does nothing with them. */
  disabled = false;
  /** Only children take touches, not the node's own area. */
  mouseThrough = false;
  /** Takes touches in place of the layout size. */
  hitArea: HitArea | null = null;
  /** What a mask leaves of the node and its children to see and to touch. */
  clip: HitArea | null = null;

  /** Set while a child has a z-order of its own: the children in drawing order. */
  layers: Node[] | null = null;

  protected layoutWidth: number | undefined;
  protected layoutHeight: number | undefined;
  private rareLooks: Looks | null = null;
  private pivot: Point | null = null;
  private anchor: { x?: number; y?: number } | null = null;
  private order = 0;
  private edges: Constraints | null = null;

  private container: Container | null;
  private displayType: new () => Container = Container;

  constructor(display: Container = new Container()) {
    super();
    this.container = display;
  }

  /** Hears of nodes that are used after their end. */
  static onLateUse: (node: Node) => void = () => {};

  static {
    Object.defineProperty(Node.prototype, 'display', {
      get(this: Node): Container {
        return this.container ?? this.standIn();
      },
    });
  }

  // Place and look

  get x(): number {
    return this.display.position.x;
  }
  set x(value: number) {
    this.display.position.x = value;
  }

  get y(): number {
    return this.display.position.y;
  }
  set y(value: number) {
    this.display.position.y = value;
  }

  pos(x: number, y: number): this {
    this.display.position.set(x, y);
    return this;
  }

  get scaleX(): number {
    return this.display.scale.x;
  }
  set scaleX(value: number) {
    this.display.scale.x = value;
  }

  get scaleY(): number {
    return this.display.scale.y;
  }
  set scaleY(value: number) {
    this.display.scale.y = value;
  }

  scale(x: number, y = x): this {
    this.display.scale.set(x, y);
    return this;
  }

  /** Degrees, clockwise; never brought back into one turn. */
  get rotation(): number {
    return this.display.angle;
  }
  set rotation(value: number) {
    this.display.angle = value;
  }

  /** Degrees. */
  get skewX(): number {
    return (this.display.skew.x * 180) / Math.PI;
  }
  set skewX(value: number) {
    this.display.skew.x = (value * Math.PI) / 180;
  }

  get skewY(): number {
    return (this.display.skew.y * 180) / Math.PI;
  }
  set skewY(value: number) {
    this.display.skew.y = (value * Math.PI) / 180;
  }

  get alpha(): number {
    return this.display.alpha;
  }
  set alpha(value: number) {
    this.display.alpha = value;
  }

  get visible(): boolean {
    return this.display.visible;
  }
  set visible(value: boolean) {
    this.display.visible = value;
  }

  /** Filters, masks and other looks that few nodes have. */
  get looks(): Looks {
    this.rareLooks ??= new Looks(this);
    return this.rareLooks;
  }

  /** Drawn without colour, with all below it. It says nothing about touches. */
  get gray(): boolean {
    return this.rareLooks?.gray ?? false;
  }
  set gray(value: boolean) {
    if (value !== this.gray) this.looks.gray = value;
  }

  get blendMode(): BlendMode {
    return this.rareLooks?.blendMode ?? 'normal';
  }
  set blendMode(value: BlendMode) {
    if (value !== this.blendMode) this.looks.blendMode = value;
  }

  get filters(): readonly Filter[] {
    return this.rareLooks?.filters ?? NO_FILTERS;
  }
  set filters(value: readonly Filter[] | null) {
    if (value?.length || this.filters.length) this.looks.setFilters(value ?? NO_FILTERS);
  }

  /** Shows the node only where another one has pixels: none, when that one is empty. */
  get mask(): Node | null {
    return this.rareLooks?.mask ?? null;
  }
  set mask(value: Node | null) {
    if (value !== this.mask) this.looks.mask = value;
  }

  /** 'bitmap' has the subtree drawn as one layer, which holes go through; it never shows what has changed since. */
  get cacheAs(): CacheMode {
    return this.rareLooks?.cacheAs ?? 'none';
  }
  set cacheAs(value: CacheMode) {
    if (value !== this.cacheAs) this.looks.cacheAs = value;
  }

  // Size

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
    if (this.anchor) this.applyPivot();
    for (const child of this.children) child.placeByEdges();
    if (this.edges) this.placeByEdges();
    this.parent?.contentChanged();
    this.event('resize');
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

  private placeByEdges(): void {
    if (this.edges && this.parent) place(this, this.parent, this.edges);
  }

  // Family

  /** Siblings are drawn by rising z-order; equal ones as they were added. */
  get zOrder(): number {
    return this.order;
  }
  set zOrder(value: number) {
    if (this.order === value) return;
    this.order = value;
    if (this.parent) arrangeLater(this.parent);
  }

  /** Adds a node in front of its equals; one that is here already comes to the front. */
  addChild<T extends Node>(child: T): T {
    return this.addChildAt(child, this.children.length);
  }

  addChildAt<T extends Node>(child: T, index: number): T {
    const moved = child.parent === this;
    child.detach();
    const { children, contentHolder } = this;
    if (index >= children.length) {
      children.push(child);
      contentHolder.addChild(child.display);
    } else {
      const at = Math.max(0, index);
      // A mask may lie among the containers of the children.
      const before = contentHolder.children.indexOf(children[at]!.display);
      children.splice(at, 0, child);
      contentHolder.addChildAt(child.display, Math.max(0, before));
    }
    child.parent = this;
    if (this.layers || child.order !== 0) arrangeLater(this);
    child.placeByEdges();
    if (!moved) child.event('added');
    this.contentChanged();
    return child;
  }

  removeChild<T extends Node>(child: T): T {
    if (child.parent !== this) return child;
    child.detach();
    child.event('removed');
    if (!this.destroyed) this.contentChanged();
    return child;
  }

  removeSelf(): this {
    this.parent?.removeChild(this);
    return this;
  }

  removeChildren(): void {
    for (const child of [...this.children]) this.removeChild(child);
  }

  destroyChildren(): void {
    for (const child of [...this.children]) child.destroy();
  }

  getChildByName<T extends Node = Node>(name: string): T | null {
    return (this.children.find((child) => child.childName === name) as T | undefined) ?? null;
  }

  getChildAt<T extends Node = Node>(index: number): T | null {
    return (this.children[index] as T | undefined) ?? null;
  }

  getChildIndex(child: Node): number {
    return this.children.indexOf(child);
  }

  /** Whether a node is this one or somewhere below it. */
  contains(node: Node | null): boolean {
    for (let at = node; at; at = at.parent) if (at === this) return true;
    return false;
  }

  /** Where the children's containers go; a widget with a viewport gives its own. */
  protected get contentHolder(): Container {
    return this.display;
  }

  /** Runs when a child has come, gone or changed its size. A node as large as its content keeps its place. */
  protected contentChanged(): void {
    if (this.hasOwnSize) return;
    if (this.anchor) this.applyPivot();
    else if (this.edges) this.placeByEdges();
    this.parent?.contentChanged();
  }

  private detach(): void {
    const { parent } = this;
    if (!parent) return;
    this.parent = null;
    // A destroyed parent has let go of all its children at once.
    if (parent.destroyed) return;
    parent.children.splice(parent.children.lastIndexOf(this), 1);
    if (parent.layers) arrangeLater(parent);
    this.display.removeFromParent();
  }

  // Points

  localToGlobal(point: Point): Point {
    const { x, y } = this.display.toGlobal(point);
    return { x, y };
  }

  globalToLocal(point: Point): Point {
    const { x, y } = this.display.toLocal(point);
    return { x, y };
  }

  /** A point of this node in the units of its parent. */
  toParent(point: Point): Point {
    this.display.updateLocalTransform();
    const { x, y } = this.display.localTransform.apply(point);
    return { x, y };
  }

  fromParent(point: Point): Point {
    this.display.updateLocalTransform();
    const { x, y } = this.display.localTransform.applyInverse(point);
    return { x, y };
  }

  // Touches

  /** Whether a touch on the node's own area is the node's. */
  get takesTouches(): boolean {
    return this.mouseEnabled ?? TOUCHES.some((type) => this.hasListener(type));
  }

  /** Whether a point is left to see and to touch. */
  shows(x: number, y: number): boolean {
    return this.clip?.contains(x, y) ?? true;
  }

  /** Whether the area in which the node takes touches holds a point of its own units. */
  covers(x: number, y: number): boolean {
    if (this.hitArea) return this.hitArea.contains(x, y);
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** What a widget does by itself on touches, before its listeners and whatever becomes of them. */
  touched?(type: keyof Events, touch: Touch): void;

  /** Whether a tap on the node opens the device's keyboard. */
  get opensKeyboard(): boolean {
    return false;
  }

  /** Listens for clicks, less those that the rules or a running request (`holdClicks`) drop. */
  onClick<O extends object>(
    owner: O,
    method: (this: O, touch: Touch) => unknown,
    rules: ClickRules = {},
  ): this {
    return this.on('click', owner, method, clickFilter(this, rules));
  }

  // End

  /** Ends the node and its children: their listeners, timers, tweens and loads go with them. */
  destroy(): void {
    if (this.destroyed) return;
    this.removeSelf();
    this.destroyed = true;
    release(this);
    this.rareLooks?.end();
    this.dropDisplay();
    this.destroyChildren();
    this.children.length = 0;
    this.offAll();
  }

  private dropDisplay(): void {
    const { container } = this;
    this.container = null;
    if (!container) return;
    this.displayType = container.constructor as new () => Container;
    container.destroy();
  }

  /** Code that comes late and still uses a destroyed node does no harm: it gets a hidden object of its own. */
  private standIn(): Container {
    this.container = new this.displayType();
    this.container.visible = false;
    release(this);
    Node.onLateUse(this);
    return this.container;
  }

  /** Takes away what late code has made of a destroyed node. */
  endLateUse(): void {
    if (!this.destroyed) return;
    this.removeSelf();
    release(this);
    this.dropDisplay();
    this.destroyChildren();
    this.children.length = 0;
  }
}
