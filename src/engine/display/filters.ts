import { ColorMatrixFilter, type Filter as PixiFilter } from 'pixi.js';
import { sharp } from './drawing';

/** A pixel effect on a node and its children. Many nodes can share one filter. */
export abstract class Filter {
  protected made: PixiFilter | null = null;

  /** The PixiJS filter, created on first use. */
  get pass(): PixiFilter {
    this.made ??= sharp(this.make());
    return this.made;
  }

  protected abstract make(): PixiFilter;
}

/** A colour matrix as PixiJS takes it: four rows of four weights and an offset. */
export type ColorRows = ArrayLike<number>;

const GRAY_ROWS = [0.3, 0.59, 0.11, 0, 0, 0.3, 0.59, 0.11, 0, 0, 0.3, 0.59, 0.11, 0, 0, 0, 0, 0, 1, 0];
const IDENTITY = [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1];

/**
 * Maps each colour to `matrix * colour + offset`; channels run from 0 to 1. Every `set...` replaces the transform;
 * `preConcat` and `postConcat` add a step before or after it.
 */
export class ColorFilter extends Filter {
  /** Rows are the output red, green, blue and alpha; columns are the input channels. */
  matrix = new Float32Array(16);
  offset = new Float32Array(4);

  /** Takes four rows of five numbers, the fifth being the offset. Defaults to greyscale. */
  constructor(rows: ColorRows = GRAY_ROWS) {
    super();
    for (let row = 0; row < 4; row++) {
      for (let column = 0; column < 4; column++) this.matrix[row * 4 + column] = rows[row * 5 + column] ?? 0;
      this.offset[row] = rows[row * 5 + 4] ?? 0;
    }
  }

  reset(): this {
    return this.replace(IDENTITY);
  }

  setScale(r: number, g: number, b: number, a: number): this {
    return this.replace([r, 0, 0, 0, 0, g, 0, 0, 0, 0, b, 0, 0, 0, 0, a]);
  }

  /** Rotates the colours about the red (0), green (1) or blue (2) axis. */
  setRotate(axis: number, degrees: number): this {
    const cos = Math.cos((degrees * Math.PI) / 180);
    const sin = Math.sin((degrees * Math.PI) / 180);
    if (axis === 0) return this.replace([1, 0, 0, 0, 0, cos, sin, 0, 0, -sin, cos, 0, 0, 0, 0, 1]);
    if (axis === 1) return this.replace([cos, 0, -sin, 0, 0, 1, 0, 0, sin, 0, cos, 0, 0, 0, 0, 1]);
    if (axis === 2) return this.replace([cos, sin, 0, 0, -sin, cos, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1]);
    return this.reset();
  }

  /** 1 keeps the colours, 0 gives greyscale. */
  setSaturation(value: number): this {
    const r = 0.213 * (1 - value);
    const g = 0.715 * (1 - value);
    const b = 0.072 * (1 - value);
    return this.replace([r + value, g, b, 0, r, g + value, b, 0, r, g, b + value, 0, 0, 0, 0, 1]);
  }

  setRGB2YUV(): this {
    return this.replace([
      0.299, 0.587, 0.114, 0, -0.16874, -0.33126, 0.5, 0, 0.5, -0.41869, -0.08131, 0, 0, 0, 0, 1,
    ]);
  }

  /** Converts YUV to RGB. */
  setYUV2GRB(): this {
    return this.replace([1, 0, 1.402, 0, 1, -0.34414, -0.71414, 0, 1, 1.772, 0, 0, 0, 0, 0, 1]);
  }

  /** Sets this filter to `b` followed by `a`; either may be this filter. */
  setConcat(a: ColorFilter, b: ColorFilter): this {
    const matrix = new Float32Array(16);
    const offset = new Float32Array(4);
    for (let row = 0; row < 4; row++) {
      offset[row] = a.offset[row]!;
      for (let i = 0; i < 4; i++) {
        const weight = a.matrix[row * 4 + i]!;
        offset[row]! += weight * b.offset[i]!;
        for (let column = 0; column < 4; column++) {
          matrix[row * 4 + column]! += weight * b.matrix[i * 4 + column]!;
        }
      }
    }
    return this.replace(matrix, offset);
  }

  /** Applies `first` before the current transform. */
  preConcat(first: ColorFilter): this {
    return this.setConcat(this, first);
  }

  /** Applies `last` after the current transform. */
  postConcat(last: ColorFilter): this {
    return this.setConcat(last, this);
  }

  protected override make(): PixiFilter {
    const filter = new ColorMatrixFilter();
    filter.matrix = this.rows();
    return filter;
  }

  private replace(matrix: ArrayLike<number>, offset: ArrayLike<number> = [0, 0, 0, 0]): this {
    this.matrix = Float32Array.from(matrix);
    this.offset = Float32Array.from(offset);
    if (this.made) (this.made as ColorMatrixFilter).matrix = this.rows();
    return this;
  }

  private rows(): ColorMatrixFilter['matrix'] {
    const { matrix, offset } = this;
    const rows: number[] = [];
    for (let row = 0; row < 4; row++) rows.push(...matrix.subarray(row * 4, row * 4 + 4), offset[row]!);
    return rows as unknown as ColorMatrixFilter['matrix'];
  }
}
