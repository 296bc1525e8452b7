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

/** An area that takes touches, in a node's own units. */
export interface HitArea {
  contains(x: number, y: number): boolean;
}

const NO_FILTERS: readonly Filter[] = [];

let lastId = 0;

/** A node of the display tree: it has children, takes touches, and ends with all that it has begun. */
export class Node extends Sized {
  readonly id = ++lastId;
  readonly children: Node[] = [];
  parent: Node | null = null;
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

  private rareLooks: Looks | null = null;
  private order = 0;

  /** Hears of nodes that are used after their end. */
  static onLateUse: (node: Node) => void = () => {};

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

  protected override usedLate(): void {
    Node.onLateUse(this);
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
