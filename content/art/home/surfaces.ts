/*
 * Draws floors and walls as SVG strings. Each exported pattern takes its colours first and returns
 * a function of width and height, so one choice of colours can cover surfaces of different sizes.
 * The pieces are joined in painting order: a later piece covers an earlier one, which is why the
 * panelling comes last on the walls that have it. Patterns on a grid use whole squares, and a
 * remainder at the right or bottom keeps the plain fill.
 */
import { chance, many, tuft } from '../bg/nature';
import { area, box, ellipse, line, P, put, shade } from '../kit';
import { PAW } from './finishes';

/** The side of an area's square floor, and the height of a storey. */
export const ROOM = 400;
export const WALL = 230;

/** A flat pattern that fills `w` by `h`: a floor or a wall. */
export type Surface = (w: number, h: number) => string;

const fill = (w: number, h: number, colour: string): string => area(box(0, 0, w, h), colour);

/** Calls `cell` for every square of a grid. */
const grid = (w: number, h: number, size: number, cell: (x: number, y: number, odd: boolean) => string): string =>
  many(Math.floor(h / size), (row) => many(Math.floor(w / size), (column) => cell(column * size, row * size, (row + column) % 2 === 1)));

/** The panelling along the foot of a wall. */
const wainscot = (w: number, h: number, colour: string): string =>
  area(box(0, h - 66, w, 66), colour) +
  line(
    many(Math.floor(w / 50), (i) => box(i * 50 + 8, h - 52, 34, 32, 3)),
    2,
    shade(colour, -0.14),
  ) +
  line(`M0 ${h - 65}H${w}M0 ${h - 10}H${w}`, 3, shade(colour, -0.22));

/**
 * Rows are 25 high, so a 400 floor has 16. The rows cover the surface themselves, with no fill
 * beneath.
 */
export const planks =
  (colour: string): Surface =>
  (w, h) =>
    many(h / 25, (row) => {
      // Start of a darker 130-wide board in the row. At a width of 400 and a chance of 0.5 it runs
      // from 140 to 270. The 200 taken off the width keeps its end 30 short of the edge when the
      // chance is 1.
      const joint = 40 + chance(row) * (w - 200);
      return (
        area(box(0, row * 25, w, 25), shade(colour, chance(row + 5) * 0.14)) +
        area(box(joint, row * 25, 130, 25), shade(colour, -0.06)) +
        line(`M0 ${row * 25}H${w}M${joint} ${row * 25}v25m130 0v-25`, 1.5, shade(colour, -0.22))
      );
    });

/**
 * Only the odd squares are painted; the even ones are the light fill showing through.
 */
export const checks =
  (light: string, dark: string): Surface =>
  (w, h) =>
    fill(w, h, light) + grid(w, h, 50, (x, y, odd) => (odd ? area(box(x + 1, y + 1, 48, 48, 4), dark, 0.8) : ''));

/**
 * Odd squares get a green tint and even ones a tuft, shifted sideways by a chance taken from the
 * square's position.
 */
export const lawn =
  (colour: string): Surface =>
  (w, h) =>
    fill(w, h, colour) +
    grid(w, h, 50, (x, y, odd) =>
      odd ? area(box(x, y, 50, 50), P.green.base, 0.28) : put(x + 14 + chance(x + y * 3) * 22, y + 30, tuft(P.green.base), { scale: 0.4, turn: -45 }),
    );

/**
 * For chances from 0 to 1, a centre lies 6 to 34 into its 40 square and the radius is 2 to 5, so a
 * speck stays between 1 and 39 and cannot touch its neighbours.
 */
export const specks =
  (colour: string, speck: string): Surface =>
  (w, h) =>
    fill(w, h, colour) +
    grid(w, h, 40, (x, y) => area(ellipse(x + 6 + chance(x + y * 7) * 28, y + 6 + chance(x * 3 + y) * 28, 2 + chance(x - y) * 3), speck, 0.6));

export const stripes =
  (colour: string, foot: string): Surface =>
  (w, h) =>
    fill(w, h, colour) + many(w / 40, (i) => area(box(i * 40 + 10, 0, 20, h), P.white, 0.35)) + wainscot(w, h, foot);

/**
 * The paws under the panelling are drawn too, then covered by it.
 */
export const dots =
  (colour: string, foot: string): Surface =>
  (w, h) =>
    fill(w, h, colour) +
    grid(w, h, 32, (x, y, odd) => (odd ? put(x + 22, y + 20, area(PAW, P.white, 0.55), { scale: 0.7 }) : '')) +
    wainscot(w, h, foot);

/**
 * The tiles fill the lowest 100 in four rows. Each is 23 wide in a 25 square, so the darker strip
 * behind shows as 2-wide joints.
 */
export const tiles =
  (colour: string, foot: string): Surface =>
  (w, h) =>
    fill(w, h, colour) +
    put(
      0,
      h - 100,
      fill(w, 100, shade(foot, -0.1)) + grid(w, 100, 25, (x, y, odd) => area(box(x + 1, y + 1, 23, 23, 3), shade(foot, odd ? 0.35 : 0))),
    );

export const siding =
  (colour: string, foot: string): Surface =>
  (w, h) =>
    fill(w, h, colour) +
    line(
      many(Math.floor(h / 22), (i) => `M0 ${i * 22 + 14}H${w}`),
      2,
      shade(colour, -0.11),
    ) +
    wainscot(w, h, foot);

/**
 * The count is fixed at 8, so the logs grow with the height: at 230 each takes 28.75, of which 2
 * is a dark gap.
 */
export const logs =
  (colour: string): Surface =>
  (w, h) =>
    fill(w, h, shade(colour, -0.35)) +
    many(
      8,
      (i) =>
        area(box(0, (i * h) / 8 + 1, w, h / 8 - 2, 8), shade(colour, chance(i) * -0.08)) +
        line(`M8 ${(i * h) / 8 + 7}H${w - 8}`, 4, shade(colour, 0.3)) +
        line(`M${chance(i + 2) * (w - 80)} ${(i * h) / 8 + 18}h60`, 1.5, shade(colour, -0.25)),
    );

/**
 * The frames end at h - 80, which leaves 14 above the panelling's top at h - 66.
 */
export const panels =
  (colour: string, foot: string): Surface =>
  (w, h) =>
    fill(w, h, colour) +
    line(
      many(Math.floor(w / 100), (i) => box(i * 100 + 12, 26, 76, h - 106, 12)),
      2.5,
      P.gold.light,
    ) +
    area(box(0, 0, w, 14), foot) +
    line(`M0 14H${w}`, 3, P.gold.base) +
    wainscot(w, h, foot);
