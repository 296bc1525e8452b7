import { type BoundsData, Sprite, Texture, type WebGLRenderer } from 'pixi.js';
import { drawing } from '../display/drawing';
import { invalidateInstructions } from '../display/instructions';
import { drawWith, type Quads } from '../display/Quads';
import { device } from '../host/device';
import { clock } from '../kernel/Clock';
import { pageScale, stage } from '../Stage';
import type { BitmapFont } from './bitmapFonts';
import { fontChanges } from './fontChanges';
import { layLetters } from './letters';
import { type PaintArea, paintedArea } from './paint';
import { paintBudget } from './paintBudget';
import type { TextBlock } from './TextBlock';
import { keyOf, type PaintedText, textTextures } from './TextTextures';

/** What a `TextSprite` shows: a laid-out text and its position. */
export interface TextSource {
  readonly block: TextBlock;
  readonly blockX: number;
  readonly blockY: number;
  /** Whether painting may be deferred to a later frame on a slow device. */
  readonly delayRender: boolean;
  /** Set when the text uses a bitmap font. */
  readonly bitmapFont: BitmapFont | undefined;
  /** Lays the text out again and resizes its node. */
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

/** PixiJS's `globalDisplayStatus` of a view that is visible, as are all its ancestors. */
const SHOWN = 7;

/** Low-end devices paint only a few texts per frame, since a page full of new ones would stutter. */
const TEXTS_PER_FRAME = 2;

/** Below this density a text is too small to repaint, as in a popup that is scaled down to a point. */
const MIN_DENSITY = 0.1;

const paintedSprites = new Set<TextSprite>();
/** Texts whose painting was deferred. */
const waiting = new Set<TextSprite>();
/** Texts drawn at a different scale than they were painted for, with their density in the last frame. */
const unsettled = new Map<TextSprite, number>();
let paintedInFrame = 0;
let knownFonts = 0;

clock.each('sync', () => {
  paintedInFrame = 0;
  if (fontChanges.needsRepaint) repaintTexts();
  else if (knownFonts !== fontChanges.count) renewBitmapTexts();
  for (const sprite of waiting) if (!sprite.destroyed) sprite.retry();
  waiting.clear();
  for (const [sprite, before] of unsettled) {
    const density = sprite.densityOnScreen;
    unsettled.set(sprite, density);
    if (density !== before) continue;
    // The scale has stopped changing. Texts aren't repainted during an animation such as a popup opening.
    unsettled.delete(sprite);
    sprite.settle(density);
  }
});

/** Repaints every text, after a change of fonts or of the screen resolution. */
export function repaintTexts(): void {
  knownFonts = fontChanges.count;
  fontChanges.needsRepaint = false;
  textTextures.clear();
  // The batches hold the destroyed textures, even of texts whose repainting has to wait.
  invalidateInstructions(stage.display);
  const sprites = [...paintedSprites];
  paintedSprites.clear();
  for (const sprite of sprites) sprite.forget();
}

/** Updates the texts whose bitmap font has come or gone. */
function renewBitmapTexts(): void {
  knownFonts = fontChanges.count;
  for (const { source, renderPipeId } of [...paintedSprites]) {
    if (source.bitmapFont || renderPipeId === 'quads') source.textChanged();
  }
}

stage.on('resize', paintedSprites, repaintTexts);

/** Shows a text. It is painted when first drawn, so a text that stays hidden is never painted. */
export class TextSprite extends Sprite {
  override renderPipeId = 'gameText';
  source: TextSource = NO_TEXT;
  private painted: PaintedText | null = null;
  private stale = true;
  /** Whether the texture shows an earlier text. Unlike a new or a blurred text, that can't wait for the paint budget. */
  private isOutdated = false;
  /** The pixels per unit that the text was painted at. */
  private density = 0;
  /** The density at which its scale last settled; 0 if it was never rescaled. */
  private restDensity = 0;
  private area: PaintArea = { x: 0, y: 0, width: 0, height: 0 };
  private readonly quad: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };
  private letters: Quads | null = null;

  constructor() {
    super(Texture.EMPTY);
    this.allowChildren = true;
    // Aligns the text's pixels with the screen's.
    this.roundPixels = true;
  }

  /** Called when the text or its style has changed. */
  textChanged(): void {
    this.stale = true;
    this.isOutdated ||= !this.isEmpty;
    const font = this.source.bitmapFont;
    if (font || this.renderPipeId === 'quads') {
      drawWith(this, font ? 'quads' : 'gameText');
      this.texture = font?.texture ?? Texture.EMPTY;
      if (font) paintedSprites.add(this);
    }
    this.onViewUpdate();
  }

  /** Called when the text has moved within its node. */
  textMoved(): void {
    this.onViewUpdate();
  }

  /** Has the renderer prepare a deferred text again. */
  retry(): void {
    this.onViewUpdate();
  }

  /** False while it or an ancestor is hidden, in which case it needs no painting. */
  get isOnScreen(): boolean {
    return this.globalDisplayStatus === SHOWN;
  }

  get isEmpty(): boolean {
    return this.painted === null;
  }

  /** Updates the texture before the text is drawn. */
  prepare(renderer: WebGLRenderer): void {
    if (!this.stale) return;
    const { source } = this;
    // Its bitmap font was registered while it was hidden: switch to that from the next frame on.
    if (source.bitmapFont) return clock.callLater(source, source.textChanged);
    // Before the layout, since measuring new glyphs is part of the cost.
    if (!this.isOutdated && source.delayRender && !paintBudget.hasTime()) {
      waiting.add(this);
      return;
    }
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
    this.isOutdated = false;
    this._texture = this.painted?.texture ?? Texture.EMPTY;
    if (old) textTextures.release(old);
  }

  /** Marks a text for repainting if it is drawn at a different scale than it was painted for. */
  keepCrisp(): void {
    const density = this.densityOnScreen;
    // This density may be from the previous frame, so store NaN: it must not count as settled.
    if (Math.abs(density / this.density - 1) > 0.0002) unsettled.set(this, Number.NaN);
  }

  /** The scale has settled: paints the text at this density from now on. */
  settle(density: number): void {
    if (density < MIN_DENSITY) return;
    this.restDensity = density;
    this.stale = true;
    this.onViewUpdate();
  }

  /** Drops the reference to a texture that has been destroyed. */
  forget(): void {
    this.painted = null;
    // It was visible, and must not flicker.
    this.isOutdated = true;
    this._texture = Texture.EMPTY;
    this.source.textChanged();
  }

  /** The glyph quads, for a bitmap font. */
  get quads(): Quads {
    this.letters ??= layLetters(this.source);
    return this.letters;
  }

  /** Screen pixels per text unit. */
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
    unsettled.delete(this);
    super.unload();
  }
}

/** The density of a fully opened page. Most texts first appear in popups that are still scaling up. */
function pageDensity(): number {
  return pageScale() * (drawing.renderer?.resolution ?? 1);
}

function mayPaint(delayRender: boolean): boolean {
  const isLimited = device.isPerformanceLevelLow && delayRender && paintBudget.isLimited;
  return !isLimited || paintedInFrame++ < TEXTS_PER_FRAME;
}
