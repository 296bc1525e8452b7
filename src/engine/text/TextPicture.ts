import {
  type BoundsData,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Renderer,
  Sprite,
  SpritePipe,
  Texture,
  type WebGLRenderer,
} from 'pixi.js';
import { DESIGN_HEIGHT, DESIGN_WIDTH, stage } from '../Stage';
import { type PaintArea, paintedArea } from './paint';
import type { TextBlock } from './TextBlock';
import { type PaintedText, textTextures } from './TextTextures';

/** What a text picture shows: a laid out text and where its corner lies. */
export interface TextSource {
  readonly block: TextBlock;
  readonly blockX: number;
  readonly blockY: number;
}

const NO_TEXT: TextSource = { block: { lines: [], width: 0, height: 0 }, blockX: 0, blockY: 0 };

/** Windows swing a little beyond their size when they open. */
const SWING = 1.2;

const onShow = new Set<TextPicture>();

/** Has every text painted anew: fonts have come, or the screen has another resolution. */
export function repaintTexts(): void {
  textTextures.clear();
  for (const picture of onShow) picture.forget();
  onShow.clear();
}

/** Shows a text, which is painted when it is first drawn and never when it stays hidden. */
export class TextPicture extends Sprite {
  override renderPipeId = 'gameText';
  private painted: PaintedText | null = null;
  private stale = true;
  /** Pixels a unit that the text was painted with. */
  private density = 0;
  private area: PaintArea = { x: 0, y: 0, width: 0, height: 0 };
  private readonly quad: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  source: TextSource = NO_TEXT;

  constructor() {
    super(Texture.EMPTY);
    this.allowChildren = true;
    // Keeps each pixel of the text on a pixel of the screen.
    this.roundPixels = true;
  }

  /** The text or its look has changed. */
  textChanged(): void {
    this.stale = true;
    this.onViewUpdate();
  }

  /** The text has moved in its node. */
  textMoved(): void {
    this.onViewUpdate();
  }

  get isEmpty(): boolean {
    return this.painted === null;
  }

  /** Gets the painted text before it is drawn. */
  prepare(renderer: WebGLRenderer): void {
    if (!this.stale) return;
    this.stale = false;
    const old = this.painted;
    const { block } = this.source;
    if (block.lines.length === 0) this.painted = null;
    else {
      this.density = this.densityOnScreen(renderer);
      this.area = paintedArea(block);
      this.painted = textTextures.take(renderer, block, this.area, this.density);
      onShow.add(this);
    }
    this._texture = this.painted?.texture ?? Texture.EMPTY;
    if (old) textTextures.giveBack(old);
  }

  /** Paints a text anew that has grown on the screen; while a window swings open, it is left as it is. */
  keepCrisp(renderer: WebGLRenderer): void {
    if (this.densityOnScreen(renderer) > this.density * SWING) this.textChanged();
  }

  /** That of a page at rest, so that texts in a window that is still opening are painted once; more where needed. */
  private densityOnScreen(renderer: WebGLRenderer): number {
    const page = Math.min(stage.width / DESIGN_WIDTH, stage.height / DESIGN_HEIGHT);
    const { a, b } = this.worldTransform;
    const scale = Math.hypot(a, b);
    return renderer.resolution * (scale > page * SWING ? scale : page);
  }

  /** The painted text is gone. */
  forget(): void {
    this.painted = null;
    this.textChanged();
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

  override unload(): void {
    if (this.painted) textTextures.giveBack(this.painted);
    this.painted = null;
    this.stale = true;
    onShow.delete(this);
    super.unload();
  }
}

class TextPipe extends SpritePipe {
  static override readonly extension = { type: [ExtensionType.WebGLPipes], name: 'gameText' } as never;

  constructor(private readonly gl: Renderer) {
    super(gl);
    gl.runners.contextChange?.add(this);
  }

  /** What was painted is lost with the graphics context. */
  contextChange(): void {
    repaintTexts();
  }

  override addRenderable(picture: TextPicture, instructions: InstructionSet): void {
    picture.prepare(this.gl as WebGLRenderer);
    if (!picture.isEmpty) super.addRenderable(picture, instructions);
  }

  override updateRenderable(picture: TextPicture): void {
    if (picture.isEmpty) return;
    super.updateRenderable(picture);
    picture.keepCrisp(this.gl as WebGLRenderer);
  }

  /** True has the scene's instructions built anew. */
  override validateRenderable(picture: TextPicture): boolean {
    const wasEmpty = picture.isEmpty;
    picture.prepare(this.gl as WebGLRenderer);
    if (wasEmpty || picture.isEmpty) return wasEmpty !== picture.isEmpty;
    return super.validateRenderable(picture);
  }
}

extensions.add(TextPipe);
stage.on('resize', onShow, repaintTexts);
