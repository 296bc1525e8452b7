/*
 * Builds tables, storage, rugs and a billiard table from the floor up, with flat drawings laid on
 * their fronts and tops. Pieces that carry `props` hand them to `arrange` with a width, a depth
 * and the height of the top, so that height must match the sum of the parts below it. `doors`
 * returns a bare string that the cupboards fit to their fronts. A worn look takes away the table
 * cloth, thins out the books and clears the billiard table.
 */
import { chance, many } from '../../bg/nature';
import { area, box, ellipse, line, P, put, shade } from '../../kit';
import { PAW } from '../finishes';
import { shape, type Thing } from '../Sketch';
import { arrange } from './props';
import { chair, legs, stool } from './seats';

/** Tables, cupboards and rugs. Those that take `props` carry them on top. */

export const table =
  (w: number, d: number, h: number, ...props: Thing[]): Thing =>
  (s, { main, wood, worn }) => {
    s.stand(0, 0, w, d);
    legs(s, w, d, h - 8, wood);
    s.box(-2, -2, h - 8, w + 4, d + 4, 8, wood, 5);
    if (!worn) s.top(0, d * 0.2, h, w, d * 0.6, area(box(0, 0, w, d * 0.6), main) + line(`M2 4H${w - 2}M2 ${d * 0.6 - 4}H${w - 2}`, 2, P.cream));
    arrange(s, w, d / 2, h, props);
  };

export const roundTable =
  (r: number, h: number, ...props: Thing[]): Thing =>
  (s, { main, wood }) => {
    s.standRound(r * 0.8);
    s.drum(0, 0, 0, r * 0.5, 5, wood);
    s.drum(0, 0, 5, 5, h - 12, wood);
    s.drum(0, 0, h - 10, r, 10, main);
    s.top(-r * 0.7, -r * 0.7, h, r * 1.4, r * 1.4, area(ellipse(r * 0.7, r * 0.7, r * 0.7), P.cream));
    // The table is centred on the origin, but `arrange` is given a width that starts there. For
    // `r` 40 the origin moves to x -32 and the width is 64, so the props are centred too.
    s.place(-r * 0.8, 0, 0, () => arrange(s, r * 1.6, 0, h, props));
  };

/** A table with chairs behind it and at its head, and stools in front. */
export const dining =
  (w: number, ...props: Thing[]): Thing =>
  (s) => {
    // Chairs come every 52: with `w` 120 they stand at x 48 and 100. The stools start 18 further
    // on, at the middle of a chair 36 wide, because a stool is placed by its centre. Their limit
    // is 18 higher as well, so both rows have the same number.
    for (let x = 48; x < w + 10; x += 52) s.place(x, 0, 0, chair);
    s.place(0, 52, 0, chair, true);
    s.place(38, 38, 0, table(w, 66, 52, ...props));
    for (let x = 66; x < w + 28; x += 52) s.place(x, 122, 0, stool);
  };

/** Doors or drawers that fill a face of `w` by `h`. */
export const doors = (w: number, h: number, columns: number, rows: number, colour: string): string =>
  many(columns * rows, (i) => {
    const [dw, dh] = [(w - 6) / columns, (h - 6) / rows];
    const [x, y] = [3 + (i % columns) * dw, 3 + Math.floor(i / columns) * dh];
    // Drawers have their knob in the middle. In a single row the knobs of a pair of doors meet:
    // with `w` 88 and two columns each door takes 41, and the knobs sit at x 36 and 52, both 8
    // from the centre line.
    const knob = rows > 1 ? dw / 2 : i % 2 ? 8 : dw - 8;
    return `<path d="${box(x + 2, y + 2, dw - 4, dh - 4, 4)}" fill="#fff" fill-opacity=".2" stroke="${shade(colour, -0.5)}" stroke-width="2"/>${shape(ellipse(x + knob, y + dh / 2, 2.8), P.gold.base, 1.5)}`;
  });

export const dresser =
  (w: number, h: number, ...props: Thing[]): Thing =>
  (s, { main, wood }) => {
    s.stand(0, 0, w, 42);
    legs(s, w, 42, 8, wood);
    s.box(0, 0, 7, w, 42, h - 13, main);
    s.front(0, 42, 7, w, h - 13, doors(w, h - 13, Math.max(1, Math.round(w / 46)), 2, main));
    s.box(-2, 0, h - 6, w + 4, 45, 6, wood);
    arrange(s, w, 22, h, props);
  };

export const wardrobe: Thing = (s, { main, wood }) => {
  s.stand(0, 0, 88, 46);
  s.box(0, 0, 0, 88, 46, 34, wood);
  s.front(0, 46, 0, 88, 34, doors(88, 34, 1, 2, wood));
  s.box(0, 0, 34, 88, 46, 112, main);
  s.front(0, 46, 34, 88, 112, doors(88, 112, 2, 1, main) + shape(ellipse(64, 42, 10, 24), P.sky.light, 2));
  s.box(-3, 0, 146, 94, 50, 9, wood);
  s.prop(40, 24, 155, () => s.drum(0, 0, 0, 15, 16, P.pink.light));
};

/**
 * `bookcase` steps through these by 3, so all seven colours appear before one repeats. With a
 * length divisible by 3, a shelf would show only a third of them.
 */
const SPINES = [P.red.light, P.teal.base, P.gold.base, P.blue.base, P.cream, P.purple.base, P.green.base];

export const bookcase =
  (w: number, ...props: Thing[]): Thing =>
  (s, { main, wood, worn }) => {
    // A worn bookcase keeps `r` books on shelf `r`: none, one and two. Otherwise a width of 100
    // gives 9 books, and 7 on the middle shelf.
    const row = (r: number) =>
      shape(box(6, 7 + r * 35, w - 12, 30, 2), shade(wood, -0.5), 2) +
      many(worn ? r : Math.floor((w - 16) / 9) - (r % 2) * 2, (i) => {
        const h = 18 + chance(i + r * 9) * 8;
        return shape(box(9 + i * 9, 37 + r * 35 - h, 9, h, 1), SPINES[(i * 3 + r * 2) % SPINES.length]!, 1.5);
      });
    s.stand(0, 0, w, 32);
    s.box(0, 0, 0, w, 32, 40, main);
    s.front(0, 32, 0, w, 40, doors(w, 40, 2, 1, main));
    s.box(0, 0, 40, w, 32, 112, wood);
    s.front(0, 32, 40, w, 112, many(3, row));
    s.box(-2, 0, 152, w + 4, 35, 6, main);
    arrange(s, w, 16, 158, props);
  };

export const chest =
  (...props: Thing[]): Thing =>
  (s, { main }) => {
    s.stand(0, 0, 66, 40);
    s.box(0, 0, 0, 66, 40, 28, main);
    s.box(-1, -1, 28, 68, 42, 13, main, 8);
    s.front(0, 41, 0, 66, 40, shape(box(8, 1, 7, 38) + box(51, 1, 7, 38) + box(28, 7, 10, 13, 3), P.gold.base, 1.5));
    arrange(s, 66, 20, 41, props);
  };

export const barrel =
  (...props: Thing[]): Thing =>
  (s, { wood }) => {
    s.standRound(20);
    s.drum(0, 0, 0, 17, 24, wood, 20);
    s.drum(0, 0, 22, 20, 5, P.steel.deep);
    s.drum(0, 0, 27, 20, 22, wood, 17);
    arrange(s, 0, 0, 49, props);
  };

/** A rug with its corner at the origin; a large `r` makes it round. */
export const rug =
  (w: number, d: number, r = 10): Thing =>
  (s, { main, trim }) => {
    // The corner radius shrinks with the inset, so the rings of a round rug stay round: with a
    // size of 120 and `r` 60, an inset of 13 leaves a width of 94 and a radius of 47, exactly
    // half.
    const inset = (by: number) => box(by, by, w - by * 2, d - by * 2, Math.max(3, r - by));
    const border = `<path d="${inset(13)}" fill="none" stroke="${trim}" stroke-width="6" stroke-dasharray="1 13" stroke-linecap="round"/>`;
    const paw = put(w / 2, d / 2, area(PAW, trim, 0.8), { scale: Math.min(w, d) / 70, turn: -45 });
    s.top(0, 0, 0, w, d, shape(inset(0), main, 2.5) + border + area(inset(23), trim) + area(inset(27), shade(main, 0.3)) + paw);
  };

export const billiards: Thing = (s, { main, wood, worn }) => {
  s.stand(0, 0, 150, 88);
  legs(s, 150, 88, 36, wood, 14);
  s.box(0, 0, 34, 150, 88, 18, wood, 6);
  s.top(8, 8, 52, 134, 72, shape(box(0, 0, 134, 72, 4), main, 2) + many(6, (i) => area(ellipse(3 + (i % 3) * 64, i < 3 ? 3 : 69, 5), P.eye)));
  if (worn) return;
  for (const [i, colour] of SPINES.entries()) s.sprite(30 + i * 14, 26 + chance(i) * 38, 52, 12, 12, shape(ellipse(0, -4, 5), colour, 1.5));
  s.rod([20, 70, 55], [110, 80, 55], 2, P.sand.base);
};
