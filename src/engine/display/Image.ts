import { Texture } from 'pixi.js';
import { clock } from '../kernel/Clock';
import type { Claim } from '../kernel/ownership';
import { registerKind } from '../layout/kinds';
import { holdTexture, requestTexture, type TextureOptions } from '../load/textures';
import { Node } from './Node';
import { dropTile, placeholderTexture } from './placeholderTexture';
import { StretchSprite } from './StretchSprite';

declare module '../kernel/Events' {
  interface Events {
    /** An image's texture has loaded and is shown. */
    loaded: [];
    /** An image's texture has been removed. */
    cleared: [];
  }
}

declare module '../layout/kinds' {
  interface Components {
    Image: Image;
  }
}

/** The pauses before a missing image is requested again double from the first to the longest. */
const [FIRST_RETRY_MS, LONGEST_RETRY_MS] = [2000, 30_000];

/** Shows an image file by its path. Children keep their size when the image is stretched. */
export class Image extends Node {
  declare readonly display: StretchSprite;
  /** Shown when `skin` fails to load. */
  defaultSkin = '';
  /** Options for loading the texture; set them before `skin`. */
  loadOptions: TextureOptions | undefined;

  private path = '';
  private grid = '';
  /** Keeps the current texture from being released. */
  private claim: Claim | null = null;
  private tile: Texture | null = null;

  constructor(skin = '') {
    super(new StretchSprite());
    if (skin) this.skin = skin;
  }

  /** Whether the image could not be loaded so far, and a labelled tile is shown in its place. */
  get isMissing(): boolean {
    return this.tile !== null;
  }

  /** A resource path or URL; empty shows nothing. If it is set again during a load, the last value wins. */
  get skin(): string {
    return this.path;
  }
  set skin(value: string) {
    const path = value ?? '';
    if (path === this.path) return;
    this.path = path;
    const { claim, tile } = this;
    if (path) this.load(path, path);
    // Remove the old texture, unless the load has already replaced it synchronously.
    if (claim && this.claim === claim) this.clearTexture();
    else if (tile && this.tile === tile) this.showTile(null);
  }

  /** Shows a texture created at run time instead of a skin. The caller must destroy it. */
  showTexture(texture: Texture | null): void {
    this.skin = '';
    this.put(texture ?? Texture.EMPTY);
  }

  /** Whether the skin has loaded. */
  get isLoaded(): boolean {
    return this.claim !== null;
  }

  /** The original size of the image, before atlas trimming. */
  get sourceWidth(): number {
    const { texture } = this.display;
    return texture === Texture.EMPTY ? 0 : texture.orig.width;
  }

  get sourceHeight(): number {
    const { texture } = this.display;
    return texture === Texture.EMPTY ? 0 : texture.orig.height;
  }

  /** The nine-slice borders, which keep their size when the image is stretched: "top,right,bottom,left". */
  get sizeGrid(): string {
    return this.grid;
  }
  set sizeGrid(value: string) {
    if (value === this.grid) return;
    this.grid = value;
    const [top = 0, right = 0, bottom = 0, left = 0] = value.split(',').map(Number);
    this.display.slice(value ? { top, right, bottom, left } : null);
  }

  /** Cuts the image, but not its children, to a circle. Unlike a mask, this costs no draw calls. */
  get isRound(): boolean {
    return this.display.round;
  }
  set isRound(value: boolean) {
    if (value !== this.isRound) this.display.round = value;
  }

  /** Multiplies the colours of the image and its children; white changes nothing. */
  get tint(): string | number {
    return this.display.tint;
  }
  set tint(value: string | number) {
    this.display.tint = value;
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy();
    if (this.tile) dropTile(this.tile);
  }

  protected override measureWidth(): number {
    return this.sourceWidth || super.measureWidth();
  }

  protected override measureHeight(): number {
    return this.sourceHeight || super.measureHeight();
  }

  protected override sizeChanged(): void {
    this.display.stretch(this.layoutWidth, this.layoutHeight);
    super.sizeChanged();
  }

  private load(skin: string, file: string, pause = FIRST_RETRY_MS): void {
    requestTexture(file, this, (texture) => this.arrived(skin, file, texture, pause), this.loadOptions);
  }

  private retry(pause: number): void {
    if (this.isMissing) this.load(this.path, this.path, Math.min(2 * pause, LONGEST_RETRY_MS));
  }

  private arrived(skin: string, file: string, texture: Texture | null, pause: number): void {
    if (skin !== this.path) return;
    if (texture) {
      const before = this.claim;
      this.claim = holdTexture(file, this);
      before?.end();
      this.showTile(null);
      this.put(texture);
      this.event('loaded');
    } else if (this.defaultSkin && file !== this.defaultSkin) this.load(skin, this.defaultSkin, pause);
    else {
      if (this.claim) this.clearTexture();
      this.showTile(placeholderTexture(skin, this.layoutWidth, this.layoutHeight));
      clock.once(pause, this, this.retry, pause);
    }
  }

  private clearTexture(): void {
    this.claim?.end();
    this.claim = null;
    this.put(Texture.EMPTY);
    this.event('cleared');
  }

  private showTile(tile: Texture | null): void {
    const before = this.tile;
    this.tile = tile;
    if (tile || before) this.put(tile ?? Texture.EMPTY);
    if (before) dropTile(before);
  }

  private put(texture: Texture): void {
    if (this.display.texture === texture) return;
    this.display.texture = texture;
    if (!this.hasOwnSize) this.sizeChanged();
  }
}

registerKind('Image', Image);
