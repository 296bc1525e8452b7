import { area, line, P, put, shade, solid } from '#content/art/kit/index';
import { curly, curve, type Point, whole } from './curve';
import type { Age, Face, Look, Mood } from './look';

export interface FigureOptions {
  age?: Age;
  mood?: Mood;
  /** Width of the outline in dog space, where a head is about 230 wide. */
  line?: number;
  collar?: boolean;
}

/** A dog to draw: its look, age, mood and line widths. */
export interface Figure<T extends Face = Look> extends Required<FigureOptions> {
  readonly look: T;
  /** How puppy-like it is, from 0 to 1. */
  readonly child: number;
  /** Width of the lines inside. */
  readonly detail: number;
}

export const childhood: Readonly<Record<Age, number>> = { puppy: 1, young: 0.5, adult: 0 };

/** The same dog with an outline of another width. */
export const inked = <T extends object>(dog: T, line: number) => ({ ...dog, line, detail: line * 0.72 });

export function figure<T extends Face>(look: T, options: FigureOptions = {}): Figure<T> {
  const { age = 'adult', mood = 'happy', line = 8, collar = true } = options;
  return inked({ look, age, mood, collar, child: childhood[age] }, line);
}

/** The body's spots or stripes, to be clipped to a body part that is offset by (x, y). */
export const marksOf = ({ marks }: Look, x = 0, y = 0): string =>
  marks ? put(x, y, area(marks.d, marks.fill)) : '';

/** The outline of a body on the ground, with `count` of the breed's curls. */
export const fur = ({ look }: Figure, shape: readonly Point[], count: number): readonly Point[] =>
  look.curls ? curly(shape, count, look.curls).map(([x, y, sharp]) => [x, Math.min(y, 0), sharp]) : shape;

/** A part attached to another. The last `seam` segments of its outline are left open. */
export function limb(shape: readonly Point[], fill: string, width: number, seam = 1, inside = ''): string {
  const body = solid(curve(shape), fill, { line: 0, depth: 8, light: 0, inside });
  return body + line(curve(shape, true, shape.length - seam), width);
}

/** The pale chest fur, from the neck over the shoulders. `w` is half the neck's width. */
export function bib({ look, detail }: Figure, w: number, top: number, depth: number): string {
  if (!look.bib) return '';
  const d = depth / 100;
  const half: Point[] =
    look.bib === 'tufts'
      ? [
          [0, top],
          [w, top + 8],
          [w * 1.04, top + 52 * d, 1],
          [w * 0.74, top + 54 * d],
          [w * 0.6, top + 84 * d, 1],
          [w * 0.3, top + 78 * d],
          [0, top + 104 * d, 1],
        ]
      : [
          [0, top],
          [w * 0.8, top + 6],
          [w * 0.74, top + 60 * d],
          [w * 0.4, top + 94 * d],
          [0, top + 102 * d],
        ];
  const shape = whole(half);
  const edge =
    look.bib === 'tufts' ? line(curve(shape.slice(2, -1), false), detail * 0.7, shade(look.pale, -0.2)) : '';
  return area(curve(shape), look.pale) + edge;
}

/** A collar with its tag at height `y`. `w` is half the neck's width. */
export function collar({ look, detail }: Figure, w: number, y: number): string {
  const band = `M${-w} ${y}Q0 ${y + 50} ${w} ${y}L${w + 3} ${y + 20}Q0 ${y + 74} ${-w - 3} ${y + 20}Z`;
  const tag = `M-15 ${y + 62}a15 15 0 1 0 30 0a15 15 0 1 0 -30 0Z`;
  return (
    solid(band, look.collar, { line: detail, depth: 5 }) +
    solid(tag, P.gold.base, { line: detail, depth: 5 }) +
    line(`M-5 ${y + 62}h10`, detail * 0.7)
  );
}
