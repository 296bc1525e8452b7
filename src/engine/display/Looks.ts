import { AlphaFilter, type BLEND_MODES, type Container } from 'pixi.js';
import { clock } from '../kernel/Clock';
import { type Claim, disown, own } from '../kernel/ownership';
import { drawing, sharp } from './drawing';
import type { Filter } from './filters';
import { isGray, setGray } from './gray';
import { maskArea, maskFor } from './masks';
import type { Node } from './Node';

/** How a node's pixels combine with those below: cover them, add to them, or erase them from their layer. */
export type BlendMode = 'normal' | 'lighter' | 'destination-out';

/**
 * 'normal' keeps a subtree's draw calls, whatever changes around it, and moves it as a whole on the GPU. 'bitmap' draws it
 * as one layer. Either way, changes show at once.
 */
export type CacheMode = 'none' | 'normal' | 'bitmap';

const MODES: Record<BlendMode, BLEND_MODES> = {
  normal: 'inherit',
  lighter: 'add',
  'destination-out': 'erase',
};

/** A pass-through filter that renders a layer offscreen; shared by all layers. */
let layerFilter: AlphaFilter | null = null;

/** The nodes that cut holes, and the layers rendered offscreen for them in the last frame. */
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

/** The layer that an eraser cuts through: the nearest ancestor with `cacheAs = 'bitmap'`, else its parent. */
function layerOf(parent: Node): Node {
  for (let at: Node | null = parent; at; at = at.parent) if (at.cacheAs === 'bitmap') return at;
  return parent;
}

/** Rarely used visual effects of a node: filters, mask, grey, blending. Created when the first one is set. */
export class Looks {
  filters: readonly Filter[] = [];
  private cache: CacheMode = 'none';
  private mode: BlendMode = 'normal';
  private cover: Node | null = null;
  private isLayer = false;
  /** Unmasks the node when its mask is destroyed. */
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

  get cacheAs(): CacheMode {
    return this.cache;
  }
  set cacheAs(value: CacheMode) {
    this.cache = value;
    this.display.isRenderGroup = value === 'normal';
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

  /** Renders the node offscreen, so that holes cut into it reveal what is behind it. */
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
    // A mask without a parent is placed at the node's origin.
    if (!mask.parent) this.display.addChild(mask.display);
    this.display.setMask({ mask: maskFor(mask.display), channel: 'alpha' });
    this.node.clip = maskArea(mask);
  }

  /** Cleans up when the node is destroyed. */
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
