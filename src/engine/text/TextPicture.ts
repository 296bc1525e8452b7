import { type BoundsData, Sprite, Texture, type WebGLRenderer } from 'pixi.js';
import { drawWith, Quads } from '../display/Quads';
import { clock } from '../kernel/Clock';
import type { BitmapFont } from '../load/bitmapFonts';
import { DESIGN_HEIGHT, DESIGN_WIDTH, stage } from '../Stage';
import { fontChanges } from './fontChanges';
import { type PaintArea, paintedArea } from './paint';
import type { TextBlock } from './TextBlock';
import { keyOf, type PaintedText, textTextures } from './TextTextures';

/** What a text picture shows: a laid out text and where its corner lies. */
export interface TextSource {
  readonly block: TextBlock;
  readonly blockX: number;
  readonly blockY: number;
  /** Whether the text may wait for its turn while texts are paced. */
  readonly delayRender: boolean;
  /** Set when the letters are pictures. */
  readonly pictureFont: BitmapFont | undefined;
}

const NO_TEXT: TextSource = {
  block: { lines: [], width: 0, height: 0 },
  blockX: 0,
  blockY: 0,
  delayRender: true,
  pictureFont: undefined,
};

/** The renderer's mark of a view that is visible with all above it. */
const SHOWN = 7;

/** Windows swing a little beyond their size when they open. */
const SWING = 1.2;

/** Spreads the painting of new texts over frames, for devices on which a page full of them would stutter. */
export const textPace = { on: false, textsPerFrame: 2 };

const onShow = new Set<TextPicture>();
/** To be painted in the next frame: texts that wait their turn, and those found too coarse while they were drawn. */
const due = new Set<TextPicture>();
let paintedInFrame = 0;
let knownFonts = 0;

clock.each('sync', () => {
  paintedInFrame = 0;
  if (knownFonts !== fontChanges.count) repaintTexts();
  for (const picture of due) if (!picture.destroyed) picture.textChanged();
  due.clear();
});

/** Has every text painted anew: fonts have come, or the screen has another resolution. */
export function repaintTexts(): void {
  knownFonts = fontChanges.count;
  textTextures.clear();
  const pictures = [...onShow];
  onShow.clear();
  for (const picture of pictures) picture.forget();
}

stage.on('resize', onShow, repaintTexts);

/** Shows a text, which is painted when it is first drawn and never when it stays hidden. */
export class TextPicture extends Sprite {
  override renderPipeId = 'gameText';
  source: TextSource = NO_TEXT;
  private painted: PaintedText | null = null;
  private stale = true;
  /** Pixels a unit that the text was painted with. */
  private density = 0;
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
    const font = this.source.pictureFont;
    if (font || this.renderPipeId === 'quads') {
      drawWith(this, font ? 'quads' : 'gameText');
      this.texture = font?.texture ?? Texture.EMPTY;
      if (font) onShow.add(this);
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
    const { block, delayRender } = this.source;
    const old = this.painted;
    if (block.lines.length === 0) this.painted = null;
    else {
      const density = this.densityOnScreen(renderer);
      const key = keyOf(block, density);
      if (!textTextures.has(key) && !mayPaint(delayRender)) {
        due.add(this);
        return;
      }
      this.density = density;
      this.area = paintedArea(block);
      this.painted = textTextures.take(renderer, key, block, this.area, density);
      onShow.add(this);
    }
    this.stale = false;
    this._texture = this.painted?.texture ?? Texture.EMPTY;
    if (old) textTextures.giveBack(old);
  }

  /** Has a text painted anew that has grown on the screen; while a window swings open, it is left as it is. */
  keepCrisp(renderer: WebGLRenderer): void {
    if (this.densityOnScreen(renderer) > this.density * SWING) due.add(this);
  }

  /** What was painted is gone. */
  forget(): void {
    this.painted = null;
    this._texture = Texture.EMPTY;
    this.textChanged();
  }

  /** The letters of a picture font. */
  get quads(): Quads {
    this.letters ??= layLetters(this.source);
    return this.letters;
  }

  /** That of a page at rest, so that texts in a window that is still opening are painted once; more where needed. */
  private densityOnScreen(renderer: WebGLRenderer): number {
    const page = Math.min(stage.width / DESIGN_WIDTH, stage.height / DESIGN_HEIGHT);
    const { a, b } = this.worldTransform;
    const scale = Math.hypot(a, b);
    return renderer.resolution * (scale > page * SWING ? scale : page);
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
    if (this.painted) textTextures.giveBack(this.painted);
    this.painted = null;
    this.stale = true;
    onShow.delete(this);
    super.unload();
  }
}

function mayPaint(delayRender: boolean): boolean {
  return !textPace.on || !delayRender || paintedInFrame++ < textPace.textsPerFrame;
}

function layLetters({ block, blockX, blockY, pictureFont: font }: TextSource): Quads {
  const letters = block.lines.flatMap((line) => line.pieces.flatMap((piece) => [...piece.text]));
  const quads = new Quads(letters.length);
  if (!font) return quads;
  for (const line of block.lines) {
    let x = blockX + line.x;
    const y = blockY + line.y;
    for (const letter of line.pieces.flatMap((piece) => [...piece.text])) {
      const glyph = font.glyphs.get(letter);
      if (!glyph) continue;
      const { width, height } = glyph;
      const left = x + glyph.xOffset;
      const top = y + glyph.yOffset;
      quads.add(
        font.texture,
        { x0: glyph.x, y0: glyph.y, x1: glyph.x + width, y1: glyph.y + height },
        { x0: left, y0: top, x1: left + width, y1: top + height },
      );
      x += glyph.xAdvance;
    }
  }
  return quads;
}
