/*
 * Draws greenery for pots, beds and open ground, largely as flat sprites that rise from a foot at
 * 0. `foliage` makes the leafy clumps for the topiary, trees, bushes and hedges, and `raisedBed`
 * lays out the grid that the flower, sunflower and vegetable beds fill with a drawing per plant.
 * Where a piece reads `worn`, it loses leaves, blossoms or ornaments, and beds give way to
 * `weeds`. Layers within a sprite are concatenated from back to front, so the order of the strings
 * matters.
 */
import { chance, many } from '../../bg/nature';
import { area, box, down, ellipse, line, lumps, P, put, shade, smooth, solid, star, type Tone } from '../../kit';
import { LINE, shape, type Thing } from '../Sketch';
import { bloom } from './props';

/** Plants for rooms, gardens and the land around a house. */

const BLOSSOMS = [P.white, P.gold.light, P.pink.light];

/**
 * `x` and `y` are the centre of the clump. Its four leaf strokes are spread over the height: an
 * `ry` of 46 puts them at -18.4, -6.9, 4.6 and 16.1 from `y`. Their sideways shift depends on
 * `rx`, so clumps of different width needn't match.
 */
export const foliage = (x: number, y: number, rx: number, ry: number, leaf: Tone = P.green): string =>
  solid(smooth(lumps([x, y], rx, ry, rx * 0.07, 9, x)), down(leaf.light, [leaf.base, 45], leaf.dark), {
    line: LINE,
    depth: rx * 0.22,
    shade: 0.14,
    light: 0.3,
  }) +
  line(
    many(4, (i) => `M${x + (chance(i + rx) - 0.6) * rx} ${y + (i / 4 - 0.4) * ry}q5 6 10 0`),
    2,
    leaf.deep,
    0.45,
  );

export const houseplant: Thing = (s, { main, worn }) => {
  // Leaves shrink as they lean out: upright is full size, 26 gives 0.86 and 52 gives 0.73. On a
  // worn plant 52 becomes 98.8, past level, so the leaf droops.
  const leaf = (turn: number, i: number) =>
    put(
      0,
      0,
      shape('M0 0Q-3 -20 -12 -36Q-16 -58 0 -74Q16 -58 12 -36Q3 -20 0 0Z', i % 2 ? P.green.base : P.green.dark, 2.5) +
        line('M0 -20V-60', 1.5, P.green.light),
      { turn: worn ? turn * 1.9 : turn, scale: worn ? 0.55 : 1 - Math.abs(turn) / 190 },
    );
  s.standRound(16);
  s.drum(0, 0, 0, 12, 28, main, 16);
  // Outer leaves come first and the upright one last, in front. `map` also passes the index, which
  // gives the two leaves of a pair different greens.
  s.sprite(0, 0, 27, 104, 78, area(ellipse(0, 0, 17, 7), P.choco.dark) + [-52, 52, -26, 26, 0].map(leaf).join(''));
};

export const topiary: Thing = (s, { main }) => {
  s.stand(-16, -16, 32, 32);
  s.box(-16, -16, 0, 32, 32, 28, main);
  s.sprite(0, 0, 28, 62, 104, shape(box(-3, -70, 6, 72), P.wood.dark, 2) + foliage(0, -36, 27, 24) + foliage(0, -80, 19, 18));
};

export const tree =
  (leaf: Tone, fruit?: string): Thing =>
  (s, { worn }) => {
    const trunk = shape('M-16 2Q-7 -30 -9 -70L-38 -112L-30 -117L-2 -86L4 -136H13L12 -92L38 -116L43 -108L11 -68Q8 -30 17 2Q0 9 -16 2Z', P.wood.dark);
    // Eight fruits from x -56 to 56 at scattered heights. The last factor falls from 0.94 in the
    // middle to 0.61 at the ends and pulls the outer ones down into the crown: fruit 3 hangs at
    // about -143, fruit 0 at -104.
    const fruits = fruit ? many(8, (i) => shape(ellipse(i * 16 - 56, -104 - ((i * 37) % 70) * (1 - Math.abs(i - 3.5) / 9), 6), fruit, 2)) : '';
    s.standRound(30);
    s.sprite(
      0,
      0,
      0,
      176,
      worn ? 140 : 210,
      trunk + (worn ? '' : foliage(0, -156, 54, 46, leaf) + foliage(-38, -114, 43, 36, leaf) + foliage(36, -112, 45, 38, leaf) + fruits),
    );
  };

export const bush =
  (blossom?: string): Thing =>
  (s, { worn }) => {
    s.standRound(24);
    s.sprite(
      0,
      0,
      -6,
      90,
      62,
      foliage(0, -26, 40, 28) + (blossom && !worn ? many(5, (i) => bloom(i * 13 - 26, -20 - (i % 2) * 17, blossom, 0.55)) : ''),
    );
  };

export const cypress: Thing = (s) => {
  s.standRound(20);
  s.sprite(
    0,
    0,
    0,
    76,
    204,
    shape(box(-5, -20, 10, 22, 3), P.wood.dark) +
      solid('M0 -200Q40 -110 32 -44Q28 -12 0 -12T-32 -44Q-40 -110 0 -200Z', down(P.green.base, P.green.deep), {
        line: LINE,
        depth: 14,
        light: 0.25,
      }) +
      line('M-14 -110q5 6 10 0M4 -76q5 6 10 0M-18 -48q5 6 10 0', 2, P.green.light, 0.6),
  );
};

/** A fir, under snow or decorated for the holidays. */
export const fir =
  (dress: 'snow' | 'baubles'): Thing =>
  (s, { main, worn }) => {
    // Counts from the bottom up, with half widths 64, 49 and 34, so that upper tiers overlap lower
    // ones. The top tier's tip is at -190, and the star at -191 depends on it.
    const tier = (i: number) => {
      const [w, y] = [64 - i * 15, -22 - i * 46];
      const cap = area(
        `M0 ${y - 80}L${w} ${y - 30}L${w * 0.6} ${y - 18}Q${w * 0.4} ${y - 8} ${w * 0.2} ${y - 20}Q0 ${y - 6} ${-w * 0.25} ${y - 20}Q${-w * 0.5} ${y - 8} ${-w} ${y - 26}Z`,
        P.white,
      );
      const baubles =
        line(`M${-w * 0.6} ${y - 26}Q0 ${y - 4} ${w * 0.7} ${y - 18}`, 3, P.gold.light) +
        many(3, (j) => shape(ellipse((j - 1) * w * 0.55, y - 6 + (j % 2) * 5, 5.5), j % 2 ? P.gold.base : main, 2));
      const body = `M0 ${y - 76}Q${w * 0.4} ${y - 30} ${w} ${y - 4}Q0 ${y + 24} ${-w} ${y - 4}Q${-w * 0.4} ${y - 30} 0 ${y - 76}Z`;
      // Snow goes inside the tier's shape, while baubles are added after it because they hang over
      // its edge. Being worn strips the baubles and leaves the snow.
      return (
        solid(body, shade(P.teal.deep, 0.08 * i + 0.05), { line: LINE, light: 0.2, shade: 0.14, inside: dress === 'snow' ? cap : '' }) +
        (dress === 'baubles' && !worn ? baubles : '')
      );
    };
    s.standRound(36);
    s.sprite(
      0,
      0,
      0,
      134,
      208,
      shape(box(-8, -24, 16, 27, 4), P.wood.dark) +
        many(3, tier) +
        (dress === 'baubles' && !worn ? shape(star(0, -191, 16, 8), P.gold.base, 2.5) : ''),
    );
  };

export const palm: Thing = (s, { worn }) => {
  const frond = (turn: number, i: number) =>
    put(14, -152, shape('M0 0Q30 -34 78 4L62 0L58 8L46 -2L40 7L28 -2Z', i % 2 ? P.green.base : P.green.dark, 2.5), { turn });
  // One side of the crown. The mirrored copy maps x to 28 - x, which leaves the fronds' root at 14
  // in place, so both sides spring from the same point. Three fronds therefore show as six, and a
  // worn palm's one as two.
  const half = (worn ? [50] : [-58, 28, -16]).map(frond).join('');
  s.standRound(20);
  s.sprite(
    0,
    0,
    0,
    196,
    226,
    shape('M-12 2Q-12 -90 8 -152H20Q6 -80 12 2Q0 8 -12 2Z', P.wood.base) +
      line(
        many(6, (i) => `M${-10 + i * i * 0.4} ${-20 - i * 21}q8 5 ${18 - i} 0`),
        2,
        P.wood.deep,
      ) +
      half +
      `<g transform="translate(28 0) scale(-1 1)">${half}</g>` +
      shape(ellipse(7, -146, 8) + ellipse(22, -144, 8), P.choco.base, 2.5),
  );
};

export const weeds: Thing = (s) =>
  s.sprite(0, 0, 0, 44, 32, shape('M-12 0Q-13 -12 -20 -18Q-8 -14 -6 -6Q-4 -22 2 -30Q6 -16 5 -6Q10 -14 20 -16Q13 -8 12 0Z', P.green.dark, 2));

/** A raised bed with one plant every 26 units. */
const raisedBed =
  (w: number, d: number, plant: (i: number, colour: string) => string, h: number): Thing =>
  (s, { main, wood, worn }) => {
    s.stand(0, 0, w, d);
    s.box(0, 0, 0, w, d, 16, wood);
    s.top(5, 5, 16, w - 10, d - 10, area(box(0, 0, w - 10, d - 10, 3), P.choco.base));
    // The number of whole 26s that fit. The plants then share the full length, so a `w` of 100
    // holds three at 16.7, 50 and 83.3. Below 26 in either direction the bed stays empty.
    const [columns, rows] = [Math.floor(w / 26), Math.floor(d / 26)];
    // Row by row towards higher y, so a nearer plant covers the one behind it.
    for (let i = 0; i < columns * rows; i++) {
      const [x, y] = [((i % columns) + 0.5) * (w / columns), (Math.floor(i / columns) + 0.5) * (d / rows)];
      if (!worn) s.sprite(x, y, 16, 40, h, plant(i, main));
      else if (i % 3 === 0) s.place(x, y, 16, weeds);
    }
  };

const stem = (h: number): string =>
  line(`M0 0V${-h}`, 3, P.green.deep) + shape('M0 -2Q-16 -4 -14 -17Q-2 -14 0 -2Q2 -14 14 -17Q16 -4 0 -2Z', P.green.base, 2);

/**
 * Two in three blooms take the look's colour; the third is white at index 2 and pale gold at 5.
 * The closing 48 is the sprite height and must hold stem and bloom.
 */
export const flowerBed = (w: number, d: number): Thing =>
  raisedBed(w, d, (i, colour) => stem(24) + bloom(0, -26 - (i % 2) * 6, i % 3 === 2 ? BLOSSOMS[i % 2]! : colour, 0.78), 48);

export const sunflowers = (w: number): Thing =>
  raisedBed(
    w,
    30,
    (i) => stem(66) + put(0, -66 - (i % 2) * 16, shape(star(0, 0, 19, 12, 10, 3), P.gold.base, 2) + shape(ellipse(0, 0, 8), P.choco.base, 2)),
    104,
  );

/**
 * The kinds alternate by index, so an even number of columns gives a single kind per column and an
 * odd number gives a checkerboard.
 */
export const vegetables = (w: number, d: number): Thing =>
  raisedBed(
    w,
    d,
    (i) =>
      i % 2
        ? shape(ellipse(0, -8, 14, 11), P.orange.base, 2.5) +
          line('M-3 -18q-7 10 0 20M3 -18q7 10 0 20', 1.5, P.orange.deep) +
          line('M0 -18l2 -6', 4, P.green.deep)
        : shape(ellipse(0, -6, 15, 9), P.green.dark, 2) + shape(ellipse(0, -11, 9), P.green.light, 2),
    28,
  );

export const hedge =
  (w: number): Thing =>
  (s, { main, worn }) => {
    s.stand(0, 0, w, 28);
    for (let x = 14; x < w; x += 24) s.sprite(x, 14, 0, 56, 52, foliage(0, -20, 23, 25));
    // x rises by 22, so its remainder by 3 cycles through 2, 0 and 1 and the blooms sit at heights
    // 32, 16 and 24.
    if (!worn) for (let x = 14; x < w - 8; x += 22) s.sprite(x, 28, 16 + (x % 3) * 8, 16, 10, bloom(0, 0, main, 0.45));
  };

export const roseArch: Thing = (s, { main, worn }) => {
  s.stand(0, 0, 100, 20);
  s.front(0, 10, 0, 100, 150, line('M6 150V48A44 44 0 0 1 94 48V150', 13) + line('M6 150V48A44 44 0 0 1 94 48V150', 8, P.white));
  if (worn) return;
  // The points climb the left post, follow the arch and descend on the right, so they must move
  // with the path above. Roses 0, 3, 6 and 9 are white.
  for (const [i, [x, z]] of (
    [
      [6, 30],
      [6, 62],
      [6, 94],
      [14, 124],
      [36, 142],
      [64, 142],
      [86, 124],
      [94, 94],
      [94, 62],
      [94, 30],
    ] as const
  ).entries())
    s.sprite(
      x,
      12,
      z,
      38,
      20,
      shape(smooth(lumps([0, 0], 14, 13, 2, 5, i)), P.green.dark, 2) + bloom((i % 2) * 6 - 3, -1, i % 3 ? main : P.white, 0.55),
    );
};
