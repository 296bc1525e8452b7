/*
 * Draws outdoor pieces, from a kennel and a pond to a market stall, as functions that take a
 * sketch `s` and a look and issue drawing calls. Factories such as `pond`, `stall` and `fence` are
 * first called with a size or props and return such a function. Positions are x, y and height z;
 * art on a front is measured down from its top edge, while sprite art has 0 at its foot and goes
 * up into negative y. Calls run from back to front and from bottom to top, so reordering them
 * changes what covers what. In several pieces `worn` drops or recolours parts.
 */
import { chance, many } from '../../bg/nature';
import { area, box, ellipse, line, P, put, shade } from '../../kit';
import { type Sketch, shape, type Thing } from '../Sketch';
import { arrange, BONE, bloom, cushion, duck, glow } from './props';
import { legs } from './seats';

/** What stands in a garden. */

/** Rows of rounded roof tiles on a slope of `w` by `h`. */
export const roofTiles = (w: number, h: number, colour: string): string => {
  // `w` has to be at least 11: below that this rounds to 0, and the repeat count of an odd row
  // becomes -1, which throws. A `w` of 88 gives 4 tiles of 22 with `r` 11.
  const columns = Math.round(w / 22);
  const r = w / columns / 2;
  // Odd rows start half a tile in and hold one tile fewer, so they stay inside `w`: with 88 they
  // run from 11 to 77.
  return line(
    many(Math.floor(h / 18), (row) => `M${(row % 2) * r} ${row * 18 + 8}${`q${r} 14 ${r * 2} 0`.repeat(columns - (row % 2))}`),
    2,
    shade(colour, -0.28),
  );
};

/** A pitched roof over `w` by `d`, its gable facing y. */
export function gableRoof(s: Sketch, w: number, d: number, z: number, rise: number, colour: string): void {
  // The eaves hang 6 below the wall top and 8 out to either side, so the roof covers the joint
  // with the walls.
  const eave = z - 6;
  s.face(
    [
      [-8, -4, eave],
      [w / 2, -4, z + rise],
      [w / 2, d + 8, z + rise],
      [-8, d + 8, eave],
    ],
    shade(colour, 0.25),
  );
  // Length from wall to ridge without the overhang. For a `w` of 88 and a rise of 46 it is 63.7,
  // which gives three rows of tiles, while the edge with its overhang measures 73.5.
  const slope = Math.hypot(w / 2, rise);
  s.plane(
    [w / 2, -4, z + rise],
    [w / 2, d + 8, z + rise],
    [w + 8, -4, eave],
    d,
    slope,
    shape(box(0, 0, d, slope, 2), colour) + roofTiles(d, slope, colour),
  );
  // The two boards meet at the ridge on the near gable, and come last so that they cover the raw
  // ends of both slopes.
  for (const x of [-8, w + 8]) s.rod([x, d + 8, eave], [w / 2, d + 8, z + rise], 5, P.cream);
}

export const kennel: Thing = (s, { main, wood }) => {
  s.stand(0, 0, 88, 88);
  s.box(0, 0, 0, 88, 88, 64, shade(wood, 0.3));
  // The gable has its shoulders at 44 in a height of 108, which is z 64, the top of the box. Its
  // tip at z 108 stays 2 under the ridge of 64 + 46, so change wall height, gable and rise
  // together.
  s.front(
    0,
    88,
    0,
    88,
    108,
    shape('M0 108V44L44 0L88 44V108Z', shade(wood, 0.3)) +
      line('M2 60H86M2 76H86M2 92H86', 1.5, wood) +
      shape('M23 108V76Q23 52 44 52T65 76V108Z', P.choco.deep) +
      put(44, 36, shape(BONE, P.white, 2), { scale: 0.85 }),
  );
  gableRoof(s, 88, 88, 64, 46, main);
};

export const mailbox: Thing = (s, { main, wood }) => {
  s.standRound(14);
  s.box(-4, -4, 0, 8, 8, 56, wood);
  s.box(-14, -20, 54, 28, 40, 28, main, 11);
  s.front(-14, 20, 54, 28, 28, shape(box(5, 9, 18, 12, 2), P.white, 1.5) + line('M5 9l9 7l9 -7', 1.5));
  s.sprite(14, 0, 68, 40, 32, line('M0 0V-28', 3) + shape('M0 -28h16v11h-16Z', P.gold.base, 2));
};

export const lampPost: Thing = (s, { main, worn }) => {
  s.standRound(13);
  s.drum(0, 0, 0, 11, 18, main, 6);
  s.rod([0, 0, 18], [0, 0, 124], 5, main);
  s.sprite(
    0,
    0,
    122,
    100,
    70,
    (worn ? '' : glow(-18, 50)) + shape('M-9 0L-15 -32H15L9 0Z', P.gold.light) + line('M0 0V-32', 2) + shape('M-20 -32L0 -50L20 -32Z', main),
  );
};

export const swing: Thing = (s, { main, wood, trim, worn }) => {
  const frame = (x: number) => {
    for (const y of [0, 60]) s.rod([x, y, 0], [x, 30, 136], 7, wood);
  };
  // One frame goes before the seat and the other after it, because the seat hangs between them.
  s.stand(0, 0, 124, 60);
  frame(0);
  s.box(24, 14, 34, 76, 6, 34, main, 6);
  s.box(24, 18, 30, 76, 30, 9, main, 5);
  s.prop(50, 28, 38, cushion(trim));
  // A worn swing has lost the rope at its far end, x 98.
  for (const x of worn ? [26] : [26, 98]) s.rod([x, 40, 40], [x, 30, 134], 1.5, P.sand.base);
  s.rod([-6, 30, 136], [130, 30, 136], 8, main);
  frame(124);
};

export const steppingStones =
  (count: number): Thing =>
  (s) => {
    for (let i = 0; i < count; i++) s.drum((i % 2) * 14, i * 42, 0, 16 + chance(i) * 3, 4, i % 2 ? P.sand.base : P.grey.light);
  };

export const rock: Thing = (s) =>
  s.sprite(
    0,
    0,
    0,
    48,
    28,
    shape('M-21 0Q-22 -18 -6 -23Q14 -26 21 -2Q4 10 -21 0Z', P.grey.base, 2.5) + area('M-14 -10Q-10 -21 4 -19Q-6 -16 -14 -10Z', P.grey.light),
  );

export const pond =
  (r: number): Thing =>
  (s, { worn }) => {
    s.standRound(r);
    s.top(
      -r,
      -r,
      0,
      r * 2,
      r * 2,
      shape(ellipse(r, r, r), worn ? P.choco.light : P.sky.dark) +
        area(ellipse(r + 5, r + 5, r - 12), worn ? P.green.deep : P.sky.base) +
        line(ellipse(r + 16, r - 6, r * 0.36), 2, P.white, 0.6),
    );
    // Keeps the stones about 29 apart along the rim whatever the radius: an `r` of 60 gives 13
    // stones.
    const stones = Math.round(r / 4.6);
    // sin(a + 45°) grows with x + y, so this sorts the stones from the far side to the near one,
    // and nearer stones overlap those behind them. Size and colour are drawn from the angle and
    // not from the place in the list, so sorting doesn't change them.
    const angles = Array.from({ length: stones }, (_, i) => (i * Math.PI * 2) / stones).sort(
      (a, b) => Math.sin(a + Math.PI / 4) - Math.sin(b + Math.PI / 4),
    );
    for (const angle of angles)
      s.drum(Math.cos(angle) * r, Math.sin(angle) * r, 0, 11 + chance(angle) * 3, 9, chance(angle + 2) > 0.5 ? P.grey.base : P.sand.base, 9);
    s.prop(16, -8, 0, duck);
    s.prop(-r * 0.3, r * 0.4, 0, () => s.sprite(0, 0, 0, 36, 18, shape(ellipse(0, 0, 16, 7), P.green.base, 2) + bloom(0, -6, P.pink.base, 0.55)));
  };

export const fountain: Thing = (s, { main, worn }) => {
  // A bowl that widens from `foot` to `r`, with its water level with the rim and 7 inside it. The
  // upper bowl starts at z 60, 2 below the top of its column at 62, so no gap shows.
  const basin = (r: number, z: number, h: number, foot: number) => {
    s.drum(0, 0, z, foot, h, main, r);
    s.top(
      -r + 7,
      -r + 7,
      z + h,
      r * 2 - 14,
      r * 2 - 14,
      shape(ellipse(r - 7, r - 7, r - 7), worn ? P.grey.dark : P.sky.base, 2) + line(ellipse(r - 7, r - 7, r * 0.66), 2, P.white, 0.7),
    );
  };
  s.standRound(66);
  basin(66, 0, 22, 66);
  s.drum(0, 0, 22, 13, 40, P.cream, 8);
  basin(34, 60, 14, 16);
  s.drum(0, 0, 74, 6, 26, P.cream);
  const jets = 'M0 -104Q-22 -156 -32 -78M0 -104Q22 -156 32 -78M0 -102V-142M-46 -72Q-62 -64 -64 -22M46 -72Q62 -64 64 -22M0 -50V-2';
  if (!worn) s.sprite(0, 0, 0, 140, 150, line(jets, 7, P.sky.dark, 0.8) + line(jets, 3.5, P.white));
};

export const well: Thing = (s, { main, wood }) => {
  s.standRound(34);
  s.drum(0, 0, 0, 33, 38, P.grey.base);
  s.top(-24, -24, 38, 48, 48, shape(ellipse(24, 24, 24), P.blue.deep, 2));
  s.sprite(0, 0, 0, 90, 30, line('M-46 -18Q0 22 46 -18M-22 -17V0M18 -15V2M-2 4V22M-34 -6V14M32 -5V15', 2, P.grey.deep));
  for (const y of [-30, 30]) s.rod([0, y, 38], [0, y, 126], 6, wood);
  s.rod([0, 0, 70], [0, 0, 110], 1, P.sand.base);
  s.drum(0, 0, 56, 7, 14, wood, 9);
  // The offsets centre the roof on the shaft: with its overhang it reaches from -38 to 38 in both
  // x and y, and the ridge lies over the two posts.
  s.place(-30, -34, 0, () => gableRoof(s, 60, 64, 112, 28, main));
};

export const parasol: Thing = (s, { main }) => {
  // One cloth panel between two points of the hem. Neighbours work out their shared edge with the
  // same formula, so they meet without a gap: at 19 both get a hem height of 8.8.
  const gore = (from: number, to: number) =>
    `M0 -52Q${from * 0.8} -44 ${from} ${12 - Math.abs(from) / 6}Q${(from + to) / 2} ${24 - Math.abs(from + to) / 12} ${to} ${12 - Math.abs(to) / 6}Q${to * 0.8} -44 0 -52Z`;
  // Must stay in rising order, one entry more than there are panels. The widths shrink from 38 in
  // the middle to 24 at the sides, which makes the canopy look round.
  const edges = [-78, -54, -19, 19, 54, 78];
  s.standRound(10);
  s.drum(0, 0, 0, 10, 7, P.white);
  s.rod([0, 0, 7], [0, 0, 130], 4, P.white);
  s.sprite(
    0,
    0,
    124,
    160,
    62,
    many(5, (i) => shape(gore(edges[i]!, edges[i + 1]!), i % 2 ? P.white : main, 2.5)) + shape(ellipse(0, -55, 5), P.gold.base, 2),
  );
};

export const barbecue: Thing = (s, { main, worn }) => {
  s.stand(0, 0, 70, 42);
  legs(s, 70, 42, 40, P.steel.deep, 5);
  s.box(0, -2, 58, 70, 8, 36, main, 12);
  s.box(0, 0, 38, 70, 42, 22, main, 9);
  s.top(
    5,
    8,
    60,
    60,
    30,
    area(box(0, 0, 60, 30, 4), P.choco.deep) +
      (worn ? '' : many(4, (i) => shape(box(5 + i * 14, 4, 8, 22, 4), i % 2 ? P.gold.base : P.red.light, 1.5))),
  );
};

export const clothesline: Thing = (s, { main, wood, worn }) => {
  const shirt = (x: number, colour: string) =>
    put(x, 8, shape('M-10 0H10L22 10L16 18L12 15V42H-12V15L-16 18L-22 10Z', colour, 2.5) + line('M-9 24H9M-9 32H9', 3, P.cream));
  s.stand(0, 0, 150, 12);
  s.rod([0, 6, 0], [0, 6, 112], 5, wood);
  s.front(
    0,
    6,
    50,
    150,
    60,
    line('M0 2Q75 16 150 2', 2) + (worn ? '' : shirt(30, main) + shape(box(58, 9, 34, 48, 3), P.white, 2.5) + shirt(120, P.gold.base)),
  );
  s.rod([150, 6, 0], [150, 6, 112], 5, wood);
};

export const hurdle: Thing = (s, { main }) => {
  s.stand(0, 0, 76, 12);
  s.box(0, 0, 0, 9, 12, 50, P.white);
  for (const z of [14, 32]) s.front(8, 7, z, 60, 9, shape(box(0, 0, 60, 9), P.white, 2) + many(3, (i) => area(box(4 + i * 20, 1, 11, 7), main)));
  s.box(67, 0, 0, 9, 12, 50, P.white);
};

/** A counter under a striped awning. */
export const stall =
  (...props: Thing[]): Thing =>
  (s, { main, wood }) => {
    s.stand(0, 0, 132, 62);
    // The back posts go before the counter. The front posts follow after the goods, standing on
    // the counter top at 52 + 7 = 59.
    for (const x of [3, 129]) s.rod([x, 3, 0], [x, 3, 160], 5, wood);
    s.box(0, 14, 0, 132, 46, 52, P.cream);
    s.front(
      0,
      60,
      0,
      132,
      52,
      many(6, (i) => area(box(6 + i * 22, 2, 11, 48), main)),
    );
    s.box(-3, 12, 52, 138, 52, 7, wood);
    arrange(s, 132, 42, 59, props);
    for (const x of [3, 129]) s.rod([x, 56, 59], [x, 56, 146], 4, wood);
    // The awning drops from 166 to 142, and the posts are cut to suit: at y 56 it hangs at about
    // 146, where the front posts end.
    s.plane(
      [-6, -2, 166],
      [138, -2, 166],
      [-6, 68, 142],
      144,
      70,
      many(6, (i) => shape(`M${i * 24} 0h24v60q-12 18 -24 0Z`, i % 2 ? P.white : main, 2.5)),
    );
  };

export const fence =
  (w: number): Thing =>
  (s, { trim }) => {
    // Pickets are 16 wide with gaps of 9. When `w` is a multiple of 25, the last one ends 4 before
    // the edge and the next fence starts with 5, so joined fences keep the same gap.
    const pickets = many(Math.floor(w / 25), (i) => shape(`M${5 + i * 25} 66V10l8 -10l8 10V66Z`, trim, 2.5));
    s.front(0, 0, 0, w, 66, shape(box(0, 18, w, 8) + box(0, 44, w, 8), shade(trim, -0.12), 2.5) + pickets);
  };
