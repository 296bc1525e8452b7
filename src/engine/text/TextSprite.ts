import { type BoundsData, Sprite, Texture, type WebGLRenderer } from 'pixi.js';
import { drawing } from '../display/drawing';
import { drawWith, type Quads } from '../display/Quads';
import { device } from '../host/device';
import { clock } from '../kernel/Clock';
import type { BitmapFont } from '../load/bitmapFonts';
import { pageScale, stage } from '../Stage';
import { fontChanges } from './fontChanges';
import { layLetters } from './letters';
import { type PaintArea, paintedArea } from './paint';
import type { TextBlock } from './TextBlock';
import { keyOf, type PaintedText, textTextures } from './TextTextures';

/** What a text picture shows: a laid out text and where its corner lies. */
export interface TextSource {
  readonly block: TextBlock;
  readonly blockX: number;
  readonly blockY: number;
  /** Whether the text may wait for its turn on a weak device. */
  readonly delayRender: boolean;
  /** Set when the letters are pictures. */
  readonly bitmapFont: BitmapFont | undefined;
  /** Lays the text out anew, and fits its node to it. */
  textChanged(): void;
}

const NO_TEXT: TextSource = {
  block: { lines: [], width: 0, height: 0 },
  blockX: 0,
  blockY: 0,
  delayRender: true,
  bitmapFont: undefined,
  textChanged() {},
};

/** The renderer's mark of a view that is visible with all above it. */
const SHOWN = 7;

/** On weak devices a page full of new texts would stutter: they are painted a few in each frame. */
const TEXTS_PER_FRAME = 2;

/** A window that is closed to a point needs no texts. */
const MIN_DENSITY = 0.1;

const paintedSprites = new Set<TextSprite>();
/** Texts that wait for their turn. */
const waiting = new Set<TextSprite>();
/** Texts drawn larger or smaller than they were painted, with their size on the screen in the last frame. */
const unsettled = new Map<TextSprite, number>();
let paintedInFrame = 0;
let knownFonts = 0;

clock.each('sync', () => {
  paintedInFrame = 0;
  if (knownFonts !== fontChanges.count) repaintTexts();
  for (const sprite of waiting) if (!sprite.destroyed) sprite.textChanged();
  waiting.clear();
  for (const [sprite, before] of unsettled) {
    const density = sprite.destroyed ? before : sprite.densityOnScreen;
    unsettled.set(sprite, density);
    if (density !== before) continue;
    // While a window swings open its texts are left as they are; now it rests.
    unsettled.delete(sprite);
    if (!sprite.destroyed) sprite.settle(density);
  }
});

/** Has every text painted anew: fonts have come, or the screen has another resolution. */
export function repaintTexts(): void {
  knownFonts = fontChanges.count;
  textTextures.clear();
  const sprites = [...paintedSprites];
  paintedSprites.clear();
  for (const sprite of sprites) sprite.forget();
}

stage.on('resize', paintedSprites, repaintTexts);

/** Shows a text, which is painted when it is first drawn and never when it stays hidden. */
export class TextSprite extends Sprite {
  override renderPipeId = 'gameText';
  source: TextSource = NO_TEXT;
  private painted: PaintedText | null = null;
  private stale = true;
  /** Pixels a unit that the text was painted with. */
  private density = 0;
  /** Those that it came to rest with; 0 before it has moved. */
  private restDensity = 0;
  private area: PaintArea = { x: 0, y: 0, width: 0, height: 0 };
  private readonly quad: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  private letters: Quads | null = null;

  constructor() {
    super(Texture.EMPTY);
    this.allowChildren = true;
    // Keeps each pixel of the text on a pixel of the screen.
    this.roundPixels = true;
  }

  /** The text or its look has changed. */
  textChanged(): void {
    this.stale = true;
    const font = this.source.bitmapFont;
    if (font || this.renderPipeId === 'quads') {
      drawWith(this, font ? 'quads' : 'gameText');
      this.texture = font?.texture ?? Texture.EMPTY;
      if (font) paintedSprites.add(this);
    }
    this.onViewUpdate();
  }

  /** The text has moved in its node. */
  textMoved(): void {
    this.onViewUpdate();
  }

  /** False while it or a node above is hidden: then it needs no painting. */
  get isOnScreen(): boolean {
    return this.globalDisplayStatus === SHOWN;
  }

  get isEmpty(): boolean {
    return this.painted === null;
  }

  /** Gets the painted text before it is drawn. */
  prepare(renderer: WebGLRenderer): void {
    if (!this.stale) return;
    const { source } = this;
    // Its letters have come while it was hidden: from the next frame on it is drawn from them.
    if (source.bitmapFont) return clock.callLater(source, source.textChanged);
    const { block, delayRender } = source;
    const old = this.painted;
    if (block.lines.length === 0) this.painted = null;
    else {
      const density = this.restDensity || pageDensity();
      const key = keyOf(block, density);
      if (!textTextures.has(key) && !mayPaint(delayRender)) {
        waiting.add(this);
        return;
      }
      this.density = density;
      this.area = paintedArea(block, density);
      this.painted = textTextures.take(renderer, key, block, this.area, density);
      paintedSprites.add(this);
      this.keepCrisp();
    }
    this.stale = false;
    this._texture = this.painted?.texture ?? Texture.EMPTY;
    if (old) textTextures.release(old);
  }

  /** Watches a text that is drawn at another size than it was painted for. */
  keepCrisp(): void {
    const density = this.densityOnScreen;
    // What is measured here may be from before this frame, so that it says nothing about rest.
    if (Math.abs(density / this.density - 1) > 0.0002) unsettled.set(this, Number.NaN);
  }

  /** It rests at this density, which it is painted for from now on. */
  settle(density: number): void {
    if (density < MIN_DENSITY) return;
    this.restDensity = density;
    this.textChanged();
  }

  /** What was painted is gone. */
  forget(): void {
    this.painted = null;
    this._texture = Texture.EMPTY;
    this.source.textChanged();
  }

  /** The letters of a picture font. */
  get quads(): Quads {
    this.letters ??= layLetters(this.source);
    return this.letters;
  }

  /** Pixels of the screen for each unit of the text. */
  get densityOnScreen(): number {
    const { a, b } = this.worldTransform;
    return Math.round(Math.hypot(a, b) * (drawing.renderer?.resolution ?? 1) * 1e5) / 1e5;
  }

  override get visualBounds(): BoundsData {
    const { quad, area, source } = this;
    const { width, height } = this._texture.orig;
    quad.minX = source.blockX + area.x;
    quad.minY = source.blockY + area.y;
    quad.maxX = quad.minX + width;
    quad.maxY = quad.minY + height;
    return quad;
  }

  protected override updateBounds(): void {
    const { block, blockX, blockY } = this.source;
    const { x, y, width, height } = paintedArea(block);
    this._bounds.set(blockX + x, blockY + y, blockX + x + width, blockY + y + height);
  }

  protected override onViewUpdate(): void {
    this.letters = null;
    super.onViewUpdate();
  }

  override unload(): void {
    if (this.painted) textTextures.release(this.painted);
    this.painted = null;
    this.stale = true;
    paintedSprites.delete(this);
    super.unload();
  }
}

/** That of a page at rest: most texts first appear in windows that are still opening. */
function pageDensity(): number {
  return pageScale() * (drawing.renderer?.resolution ?? 1);
}

function mayPaint(delayRender: boolean): boolean {
  return !device.isPerformanceLevelLow || !delayRender || paintedInFrame++ < TEXTS_PER_FRAME;
}
