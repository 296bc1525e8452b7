import '../host/globals';
import type { Container } from 'pixi.js';
import { type ClickRules, clickFilter } from '../input/clicks';
import { TOUCHES, type Touch } from '../input/Touch';
import type { Events } from '../kernel/Events';
import { release } from '../kernel/ownership';
import type { LayoutNode } from '../layout/Layout';
import { arrangeLater } from './arrange';
import type { Filter } from './filters';
import { type BlendMode, type CacheMode, Looks } from './Looks';
import { Sized } from './Sized';

export type { Point } from './Placed';

/** An area that receives touches, in a node's local coordinates. */
export interface HitArea {
  contains(x: number, y: number): boolean;
}

const NO_FILTERS: readonly Filter[] = [];

let lastId = 0;

/** A node of the display tree. It has children and receives touches; destroying it releases everything it owns. */
export class Node extends Sized {
  readonly id = ++lastId;
  readonly children: Node[] = [];
  parent: Node | null = null;
  /** The name that the parent's `getChildByName` looks for. */
  childName = '';
  /** The part of a layout that the node was built from. */
  builtFrom: LayoutNode | null = null;
  /** Arbitrary data for the node's user. */
  tag: unknown;
  dataSource: unknown;

  /** True receives touches; false disables them for the whole subtree; unset, it depends on having touch listeners. */
  mouseEnabled: boolean | undefined;
  /** Swallows the touches on the node and its descendants. */
  disabled = false;
  /** Only the children receive touches, not the node's own area. */
  mouseThrough = false;
  /** Replaces the layout size as the touchable area. */
  hitArea: HitArea | null = null;
  /** The area of the node and its children that a mask leaves visible and touchable. */
  clip: HitArea | null = null;

  /** The children in drawing order; set only while a child has a z-order. */
  layers: Node[] | null = null;

  private rareLooks: Looks | null = null;
  private order = 0;

  /** Called when a node is used after it was destroyed. */
  static onLateUse: (node: Node) => void = () => {};

  /** Filters, mask and other rarely used effects, created on first use. */
  get looks(): Looks {
    this.rareLooks ??= new Looks(this);
    return this.rareLooks;
  }

  /** Draws the node and its descendants in greyscale. Touches are not affected. */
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

  /** Shows the node only where the mask has pixels; an empty mask hides it. */
  get mask(): Node | null {
    return this.rareLooks?.mask ?? null;
  }
  set mask(value: Node | null) {
    if (value !== this.mask) this.looks.mask = value;
  }

  /** 'bitmap' draws the subtree as one layer that erasers cut through. Its content is never frozen. */
  get cacheAs(): CacheMode {
    return this.rareLooks?.cacheAs ?? 'none';
  }
  set cacheAs(value: CacheMode) {
    if (value !== this.cacheAs) this.looks.cacheAs = value;
  }

  // Hierarchy

  /** Siblings are drawn in ascending z-order; ties in the order they were added. */
  get zOrder(): number {
    return this.order;
  }
  set zOrder(value: number) {
    if (this.order === value) return;
    this.order = value;
    if (this.parent) arrangeLater(this.parent);
  }

  /** Adds a child in front of the siblings with its z-order. Adding an existing child moves it to the front. */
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
      // The container may also hold a mask, so its indices can differ from those of `children`.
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

  /** Whether a node is this one or a descendant. */
  contains(node: Node | null): boolean {
    for (let at = node; at; at = at.parent) if (at === this) return true;
    return false;
  }

  /** The container that holds the children; overridden by widgets with a viewport. */
  protected get contentHolder(): Container {
    return this.display;
  }

  private detach(): void {
    const { parent } = this;
    if (!parent) return;
    this.parent = null;
    // A destroyed parent has already dropped all its children.
    if (parent.destroyed) return;
    parent.children.splice(parent.children.lastIndexOf(this), 1);
    if (parent.layers) arrangeLater(parent);
    this.display.removeFromParent();
  }

  // Touches

  /** Whether the node's own area receives touches. */
  get takesTouches(): boolean {
    return this.mouseEnabled ?? TOUCHES.some((type) => this.hasListener(type));
  }

  /** Whether a local point is inside the clip area, if there is one. */
  shows(x: number, y: number): boolean {
    return this.clip?.contains(x, y) ?? true;
  }

  /** Whether a local point is inside the node's touchable area. */
  covers(x: number, y: number): boolean {
    if (this.hitArea) return this.hitArea.contains(x, y);
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** A widget's built-in touch handling. Runs before its listeners, whatever they do. */
  touched?(type: keyof Events, touch: Touch): void;

  /** Whether a tap on the node opens the device's keyboard. */
  get opensKeyboard(): boolean {
    return false;
  }

  /** Listens for clicks, except those dropped by `rules` or during a pending request (`holdClicks`). */
  onClick<O extends object>(
    owner: O,
    method: (this: O, touch: Touch) => unknown,
    rules: ClickRules = {},
  ): this {
    return this.on('click', owner, method, clickFilter(this, rules));
  }

  // Destruction

  /** Destroys the node and its children, and cancels their listeners, timers, tweens and loads. */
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

  protected override usedLate(): void {
    Node.onLateUse(this);
  }

  /** Cleans up whatever was done to the node after it was destroyed. */
  endLateUse(): void {
    if (!this.destroyed) return;
    this.removeSelf();
    release(this);
    this.dropDisplay();
    this.destroyChildren();
    this.children.length = 0;
  }
}
