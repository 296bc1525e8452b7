import { type BoundsData, Sprite, Texture } from 'pixi.js';
import { disc } from './disc';
import { drawWith, Quads } from './Quads';

/** The nine-slice borders, which keep their size when the texture is stretched. */
export interface Slices {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** A sprite that stretches its texture to a box, whole, round or as a nine-slice, without scaling its children. */
export class StretchSprite extends Sprite {
  override renderPipeId = 'sprite';
  private boxWidth: number | undefined;
  private boxHeight: number | undefined;
  private slices: Slices | null = null;
  private isRound = false;
  private sliced: Quads | null = null;
  private readonly quad: BoundsData = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  constructor() {
    super(Texture.EMPTY);
    this.allowChildren = true;
  }

  /** Sets the size of the box; undefined uses the texture's size. */
  stretch(width: number | undefined, height: number | undefined): void {
    if (width === this.boxWidth && height === this.boxHeight) return;
    this.boxWidth = width;
    this.boxHeight = height;
    this.onViewUpdate();
  }

  slice(slices: Slices | null): void {
    this.slices = slices;
    this.shapeChanged();
  }

  /** Shows only the largest circle in the middle of the box. */
  get round(): boolean {
    return this.isRound;
  }
  set round(value: boolean) {
    this.isRound = value;
    this.shapeChanged();
  }

  get quads(): Quads {
    this.sliced ??= this.isRound ? disc(this._texture, this.bounds, this.visualBounds) : this.cut();
    return this.sliced;
  }

  /** The bounds of the texture's visible part, allowing for trimmed edges. */
  override get visualBounds(): BoundsData {
    const { quad, _texture: texture } = this;
    const { orig, trim } = texture;
    const scaleX = this.boxWidth === undefined ? 1 : this.boxWidth / orig.width;
    const scaleY = this.boxHeight === undefined ? 1 : this.boxHeight / orig.height;
    quad.minX = (trim?.x ?? 0) * scaleX;
    quad.minY = (trim?.y ?? 0) * scaleY;
    quad.maxX = quad.minX + (trim?.width ?? orig.width) * scaleX;
    quad.maxY = quad.minY + (trim?.height ?? orig.height) * scaleY;
    return quad;
  }

  protected override updateBounds(): void {
    const { orig } = this._texture;
    this._bounds.set(0, 0, this.boxWidth ?? orig.width, this.boxHeight ?? orig.height);
  }

  protected override onViewUpdate(): void {
    this.sliced = null;
    super.onViewUpdate();
  }

  private shapeChanged(): void {
    drawWith(this, this.slices || this.isRound ? 'quads' : 'sprite');
    this.onViewUpdate();
  }

  /** Builds the nine-slice quads. Borders that don't fit the box shrink proportionally. */
  private cut(): Quads {
    const { _texture: texture, slices } = this;
    const { orig, trim } = texture;
    const { top, right, bottom, left } = slices ?? { top: 0, right: 0, bottom: 0, left: 0 };
    const width = this.boxWidth ?? orig.width;
    const height = this.boxHeight ?? orig.height;
    const shrink = Math.min(1, width / (left + right || 1), height / (top + bottom || 1));
    const columns = cuts(orig.width, width, left, right, shrink, trim?.x ?? 0, trim?.width ?? orig.width);
    const rows = cuts(orig.height, height, top, bottom, shrink, trim?.y ?? 0, trim?.height ?? orig.height);
    const quads = new Quads();
    for (const row of rows) {
      for (const column of columns) {
        quads.add(
          texture,
          { x0: column.from0, x1: column.from1, y0: row.from0, y1: row.from1 },
          { x0: column.to0, x1: column.to1, y0: row.to0, y1: row.to1 },
        );
      }
    }
    return quads;
  }
}

interface Cut {
  /** The range in the texture, from its first untrimmed pixel. */
  from0: number;
  from1: number;
  /** The range in the box. */
  to0: number;
  to1: number;
}

/** The three slices along one axis, excluding what was trimmed off the source. */
function cuts(
  source: number,
  box: number,
  first: number,
  last: number,
  shrink: number,
  trimStart: number,
  trimLength: number,
): Cut[] {
  const [from2, to1, to2] = [source - last, first * shrink, box - last * shrink];
  const slices = [
    { from: 0, length: first, to: 0, size: to1 },
    { from: first, length: from2 - first, to: to1, size: to2 - to1 },
    { from: from2, length: last, to: to2, size: box - to2 },
  ];
  return slices.flatMap(({ from, length, to, size }) => {
    if (length <= 0) return [];
    const from0 = Math.max(from, trimStart);
    const from1 = Math.min(from + length, trimStart + trimLength);
    const scale = size / length;
    return {
      from0: from0 - trimStart,
      from1: from1 - trimStart,
      to0: to + (from0 - from) * scale,
      to1: to + (from1 - from) * scale,
    };
  });
}
