import { AlphaFilter, type BLEND_MODES, type Container } from 'pixi.js';
import { clock } from '../kernel/Clock';
import { type Claim, disown, own } from '../kernel/ownership';
import { drawing, sharp } from './drawing';
import type { Filter } from './filters';
import { isGray, setGray } from './gray';
import { maskArea, maskFor } from './masks';
import type { Node } from './Node';

/** How a node's pixels meet those below: cover them, add light to them, or cut them out of their layer. */
export type BlendMode = 'normal' | 'lighter' | 'destination-out';

/** Whether a subtree is drawn as one layer. It is a hint: what changes in it always shows at once. */
export type CacheMode = 'none' | 'normal' | 'bitmap';

const MODES: Record<BlendMode, BLEND_MODES> = {
  normal: 'inherit',
  lighter: 'add',
  'destination-out': 'erase',
};

/** Draws a layer apart and then lays it over the rest; one for all. */
let layerFilter: AlphaFilter | null = null;

/** Nodes that cut holes, and the layers that were drawn apart for them in the last frame. */
const erasers = new Set<Node>();
let layers = new Set<Looks>();

clock.each('sync', () => {
  if (erasers.size === 0 && layers.size === 0) return;
  const needed = new Set<Looks>();
  for (const eraser of erasers) if (eraser.visible && eraser.parent) needed.add(layerOf(eraser.parent).looks);
  for (const layer of layers) if (!needed.has(layer)) layer.setLayer(false);
  for (const layer of needed) layer.setLayer(true);
  layers = needed;
});

/** A hole goes through the nearest subtree that is drawn as one, else through what lies beside the eraser. */
function layerOf(parent: Node): Node {
  for (let at: Node | null = parent; at; at = at.parent) if (at.cacheAs === 'bitmap') return at;
  return parent;
}

/** The looks that few nodes have; a node makes this when the first of them is set. */
export class Looks {
  filters: readonly Filter[] = [];
  cacheAs: CacheMode = 'none';
  private mode: BlendMode = 'normal';
  private cover: Node | null = null;
  private isLayer = false;
  /** A mask that ends leaves the node whole. */
  private readonly maskClaim: Claim = {
    end: () => {
      this.mask = null;
    },
  };

  constructor(private readonly node: Node) {}

  private get display(): Container {
    return this.node.display;
  }

  get gray(): boolean {
    return isGray(this.display);
  }
  set gray(value: boolean) {
    setGray(this.display, value);
  }

  get blendMode(): BlendMode {
    return this.mode;
  }
  set blendMode(value: BlendMode) {
    this.mode = value;
    this.display.blendMode = MODES[value];
    if (value === 'destination-out') erasers.add(this.node);
    else erasers.delete(this.node);
  }

  setFilters(filters: readonly Filter[]): void {
    this.filters = filters;
    this.applyFilters();
  }

  /** Has the node drawn apart, so that holes cut into it show what lies below it. */
  setLayer(isLayer: boolean): void {
    if (this.isLayer === isLayer || this.node.destroyed) return;
    this.isLayer = isLayer;
    this.applyFilters();
  }

  get mask(): Node | null {
    return this.cover;
  }
  set mask(mask: Node | null) {
    if (mask === this.cover) return;
    const before = this.cover;
    this.cover = mask;
    this.display.mask = null;
    if (before) disown(before, this.maskClaim);
    if (before && !before.destroyed && !before.parent) before.display.removeFromParent();
    this.node.clip = null;
    if (!mask) return;
    own(mask, this.maskClaim);
    // One that isn't in the tree lies at the node's origin.
    if (!mask.parent) this.display.addChild(mask.display);
    this.display.setMask({ mask: maskFor(mask.display), channel: 'alpha' });
    this.node.clip = maskArea(mask);
  }

  /** The node is going. */
  end(): void {
    setGray(this.display, false);
    erasers.delete(this.node);
    const { cover } = this;
    this.mask = null;
    if (cover && !cover.parent) cover.destroy();
  }

  private applyFilters(): void {
    if (!drawing.renderer) return;
    const passes = this.filters.map((filter) => filter.pass);
    if (this.isLayer && passes.length === 0) {
      layerFilter ??= sharp(new AlphaFilter());
      passes.push(layerFilter);
    }
    this.display.filters = passes;
  }
}
