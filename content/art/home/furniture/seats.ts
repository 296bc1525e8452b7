/*
 * Builds seats and beds out of boxes, drums and flat drawings on a Sketch, where x and y run along
 * the floor and z is the height. A piece usually declares its footprint with `stand` or
 * `standRound` and then stacks its parts upwards, in colours from the look it is given. `sofa` and
 * `bed` take a size and return the Thing to draw, so a change of size moves their parts with it.
 */
import { many } from '../../bg/nature';
import { area, box, ellipse, line, P, put, shade } from '../../kit';
import { PAW } from '../finishes';
import { type Sketch, shape, type Thing } from '../Sketch';
import { bone, cushion } from './props';

/** Things to sit and sleep on. */

export function legs(s: Sketch, w: number, d: number, h: number, colour: string, size = 7): void {
  for (const y of [2, d - size - 2]) for (const x of [2, w - size - 2]) s.box(x, y, 0, size, size, h, colour, 2);
}

export const sofa =
  (seats: number): Thing =>
  (s, { main, trim, wood }) => {
    // Each seat takes 46, and 16 at either end is left for the arms: one seat gives 78, three give
    // 170. The arms are 17 wide, so they overlap the seats by 1 and leave no gap.
    const w = seats * 46 + 32;
    s.stand(0, 0, w, 68);
    legs(s, w, 68, 9, wood);
    s.box(4, 0, 8, w - 8, 18, 72, main, 14);
    s.box(0, 8, 8, 17, 60, 44, main, 10);
    s.box(16, 16, 8, w - 32, 50, 17, shade(main, -0.1), 4);
    for (let i = 0; i < seats; i++) {
      s.front(16 + i * 46, 18, 40, 46, 34, area(ellipse(15, 14, 2.2) + ellipse(31, 14, 2.2), shade(main, -0.35)));
      s.box(16 + i * 46, 18, 24, 46, 51, 14, shade(main, 0.16), 9);
    }
    // An armchair gets this cushion only. At its width of 78 the second one would land at x 34,
    // almost on top of the first at 36.
    s.prop(36, 32, 37, cushion(trim));
    if (seats > 1) s.prop(w - 44, 30, 37, cushion(P.gold.light));
    s.box(w - 17, 8, 8, 17, 60, 44, main, 10);
  };

export const armchair = sofa(1);

export const chair: Thing = (s, { main, wood }) => {
  s.stand(0, 0, 36, 36);
  legs(s, 36, 36, 28, wood, 6);
  s.box(0, 0, 28, 36, 6, 48, wood, 8);
  s.front(6, 6, 44, 24, 26, shape(box(0, 0, 24, 26, 8), main, 2));
  s.box(0, 5, 27, 36, 32, 9, main, 6);
};

export const stool: Thing = (s, { main, wood }) => {
  s.standRound(15);
  s.drum(0, 0, 0, 11, 4, wood);
  s.drum(0, 0, 4, 3, 30, wood);
  s.drum(0, 0, 32, 15, 10, main);
};

export const pouf: Thing = (s, { main }) => {
  s.standRound(21);
  s.drum(0, 0, 0, 21, 24, main, 20);
  s.top(-10, -10, 24, 20, 20, line('M10 -3V23M-3 10H23', 2, shade(main, -0.1)) + area(ellipse(10, 10, 3), shade(main, -0.3)));
};

export const bench: Thing = (s, { main, trim }) => {
  s.stand(0, 0, 110, 40);
  legs(s, 110, 40, 26, P.choco.base);
  for (const x of [8, 96]) s.box(x, 0, 26, 6, 5, 46, P.choco.base);
  for (const z of [42, 58]) s.box(0, 4, z, 110, 4, 13, main);
  for (const y of [6, 23]) s.box(0, y, 26, 110, 17, 6, main);
  s.prop(26, 18, 31, cushion(trim));
};

export const lounger: Thing = (s, { main, wood }) => {
  const stripes = (h: number) => shape(box(0, 0, 50, h, 4), P.white) + many(3, (i) => area(box(3 + i * 17, 2, 10, h - 4), main));
  s.stand(0, 0, 50, 112);
  legs(s, 50, 112, 16, wood);
  s.box(0, 0, 14, 50, 112, 6, wood);
  s.rod([46, 8, 20], [46, 4, 54], 3, wood);
  // The backrest is given by three corners. It falls from z 62 at the head to z 23 at y 38, just
  // where the flat seat begins, which runs 74 further to the full depth of 112.
  s.plane([0, 0, 62], [50, 0, 62], [0, 38, 23], 50, 50, stripes(50));
  s.top(0, 38, 23, 50, 74, stripes(74));
};

export const bed =
  (w: number): Thing =>
  (s, { main, trim, wood, worn }) => {
    s.stand(0, 0, w, 156);
    legs(s, w, 156, 10, wood, 9);
    s.front(
      0,
      8,
      10,
      w,
      92,
      shape(`M0 92V26Q${w / 2} -22 ${w} 26V92Z`, wood) +
        shape(`M10 80V32Q${w / 2} -6 ${w - 10} 32V80Z`, main, 2) +
        put(w / 2, 29, area(PAW, trim), { scale: 0.9 }),
    );
    s.box(0, 8, 8, w, 146, 16, wood);
    s.box(3, 9, 24, w - 6, 142, 16, P.white, 8);
    // At a width of 120, two pillows of 49 start at x 9 and 62, which leaves 4 between them and 9
    // at both ends. A worn bed has none.
    const pillows = w > 90 ? 2 : 1;
    if (!worn) for (let i = 0; i < pillows; i++) s.box(9 + (i * (w - 14)) / pillows, 14, 40, (w - 22) / pillows, 28, 12, trim, 11);
    s.box(0, 56, 20, w + 2, 97, 25, main, 10);
    s.top(
      8,
      80,
      45,
      w - 12,
      66,
      many(12, (i) => area(ellipse(10 + (i % 4) * ((w - 32) / 3), 10 + Math.floor(i / 4) * 22, 4.5), P.white, 0.65)),
    );
    s.box(0, 52, 36, w + 3, 20, 12, P.cream, 7);
    s.box(0, 152, 8, w, 7, 34, wood, 7);
  };

/** A bed under a draped crown. */
export const canopyBed: Thing = (s, { main }) => {
  // Only the left half is drawn; the mirrored copy maps x to 120 - x. That 120 is the bed's width,
  // so it must change together with the size passed to `bed` below.
  const drape = shape('M56 14Q40 90 -14 120L-16 196H20Q16 120 70 30Z', main) + line('M54 40Q34 100 0 126V190', 2, shade(main, -0.3));
  s.front(
    -20,
    2,
    0,
    160,
    216,
    put(
      20,
      20,
      `${area('M50 20L0 190H120L70 20Z', P.cream)}${drape}<g transform="translate(120 0) scale(-1 1)">${drape}</g>${shape('M34 26L30 -6L47 6L60 -14L73 6L90 -6L86 26Z', P.gold.base)}`,
    ),
  );
  s.place(0, 0, 0, bed(120));
};

export const dogBed: Thing = (s, { main, trim }) => {
  s.standRound(36);
  s.drum(0, 0, 0, 33, 19, main, 36);
  s.top(-28, -28, 19, 56, 56, shape(ellipse(28, 28, 27), shade(main, -0.25), 2) + area(ellipse(31, 31, 22), trim));
  s.sprite(25, 25, 7, 20, 10, put(0, 0, area(PAW, P.white), { scale: 0.6 }));
  s.prop(2, 2, 16, bone);
};
