import {
  area,
  blurred,
  box,
  clear,
  down,
  ellipse,
  lumps,
  mix,
  P,
  type Point,
  put,
  shade,
  smooth,
  solid,
  spot,
  star,
  type Tone,
} from '../kit';

/** Scenery has no outline and fades with distance, so that it stays behind the interactive objects. */

/** A deterministic pseudo-random number from 0 to 1 for `i`. */
export const chance = (i: number): number => {
  const value = Math.sin(i * 127.1 + 11.7) * 43758.5453;
  return value - Math.floor(value);
};

export const many = (count: number, thing: (i: number) => string): string =>
  Array.from({ length: count }, (_, i) => thing(i)).join('');

/** A soft body with shade at its lower right and light at its upper left. */
export const soft = (d: string, fill: string, depth = 16, strength = 0.16): string =>
  solid(d, fill, { line: 0, depth, shade: strength, light: 0.35 });

/** A heap of round puffs on a flat base, about 200 wide. */
export function cloud(top = '#ffffff', bottom = '#d5f0fd'): string {
  const d =
    'M-92 26Q-112 22 -104 2Q-96 -14 -76 -10Q-70 -40 -38 -40Q-20 -66 14 -56Q38 -52 44 -32Q74 -38 82 -12Q108 -10 104 12Q100 26 84 26Z';
  return solid(d, down(top, [top, 45], bottom), {
    line: 0,
    depth: 14,
    shade: 0.05,
    light: 0.8,
    inside: area('M-112 34V8Q-84 -8 -60 8Q-36 -14 -6 4Q24 -14 50 6Q82 -8 112 10V34Z', bottom, 0.55),
  });
}

/** A hill from edge to edge, filled down to the bottom of the image. */
export function hill(points: readonly Point[], bottom: number, fill: string, depth = 12): string {
  const curve = smooth([
    [-300, bottom + 300],
    [-200, points[0]![1]],
    ...points,
    [920, points.at(-1)![1]],
    [1020, bottom + 300],
  ]);
  return solid(curve, fill, { line: 0, depth, shade: 0, light: 0.35 });
}

/** A round tree, its foot at the origin, about 170 tall. */
export function tree(leaf: Tone, trunk: Tone = P.wood): string {
  const crown = smooth(lumps([0, -98], 60, 58, 6, 9, 1));
  return (
    area(ellipse(8, 0, 50, 9), clear('#1e4a34', 0.22)) +
    soft('M-11 2Q-6 -30 -9 -60H11Q8 -28 14 2Z', down(trunk.dark, trunk.base), 6) +
    solid(crown, down(leaf.light, [leaf.base, 45], leaf.dark), {
      line: 0,
      depth: 16,
      shade: 0.12,
      light: 0.4,
      inside: area(
        `${ellipse(-22, -100, 26, 18)}${ellipse(22, -128, 22, 14)}${ellipse(36, -84, 20, 13)}`,
        leaf.light,
        0.55,
      ),
    })
  );
}

/** A pointed tree, its foot at the origin, about 180 tall. */
export const pine = (leaf: Tone): string =>
  area(ellipse(6, 0, 42, 8), clear('#1e4a34', 0.22)) +
  area(box(-7, -24, 14, 26, 4), P.wood.dark) +
  [0, 1, 2]
    .map((i) => {
      const y = -18 - i * 42;
      const w = 52 - i * 11;
      return soft(
        `M0 ${y - 74}Q${w * 0.5} ${y - 26} ${w} ${y - 8}Q${w} ${y + 4} ${w * 0.7} ${y + 2}Q0 ${y + 12} ${-w * 0.7} ${y + 2}Q${-w} ${y + 4} ${-w} ${y - 8}Q${-w * 0.5} ${y - 26} 0 ${y - 74}Z`,
        down(leaf.light, leaf.base, leaf.dark),
        9,
      );
    })
    .join('');

export function bush(leaf: Tone, blossom = ''): string {
  const d = smooth(lumps([0, -24], 78, 38, 5, 9, 2));
  const dots = blossom
    ? many(7, (i) => put(-56 + i * 19, -18 - chance(i + 3) * 28, flower(blossom), { scale: 0.7 }))
    : '';
  return (
    area(ellipse(6, 16, 92, 12), clear('#1e4a34', 0.22)) +
    solid(d, down(leaf.light, [leaf.base, 50], leaf.dark), {
      line: 0,
      depth: 12,
      shade: 0.12,
      light: 0.4,
      inside: area(`${ellipse(-40, -32, 22, 12)}${ellipse(14, -50, 22, 11)}`, leaf.light, 0.5),
    }) +
    dots
  );
}

export const flower = (petals: string): string =>
  [0, 72, 144, 216, 288].map((turn) => put(0, 0, area(ellipse(0, -8, 6, 7.5), petals), { turn })).join('') +
  area(ellipse(0, 0, 5), P.gold.base);

export const tuft = (colour: string): string =>
  area('M-14 0Q-15 -12 -20 -18Q-8 -14 -6 -4Q-4 -20 2 -28Q6 -16 5 -4Q10 -14 20 -16Q13 -8 13 0Z', colour);

/** A path that winds from (`x`, `from`) to the bottom edge, widening as it comes closer. */
export class Way {
  constructor(
    private readonly x: number,
    private readonly from: number,
    private readonly to: number,
    private readonly width = 150,
  ) {}

  private side(y: number, sign: number): Point {
    const near = Math.max(0, (y - this.from) / (this.to - this.from));
    return [this.x + Math.sin(near * 5.2) * 90 * near ** 0.7 + sign * (16 + this.width * near ** 1.15), y];
  }

  shape(grow = 0): string {
    const ys = Array.from({ length: 12 }, (_, i) => this.from + ((this.to + 60 - this.from) * i) / 11);
    return smooth([
      ...ys.map((y) => this.side(y, -1 - grow)),
      ...ys.reverse().map((y) => this.side(y, 1 + grow)),
    ]);
  }

  has(x: number, y: number): boolean {
    return x > this.side(y, -1.25)[0] && x < this.side(y, 1.25)[0];
  }
}

/** Flowers and tufts of grass scattered over a meadow beside its path. Nearer ones are larger. */
export const meadow = (
  from: number,
  to: number,
  count: number,
  grass: string,
  petals: readonly string[],
  way?: Way,
): string =>
  many(count, (i) => {
    const deep = (i + chance(i)) / count;
    const y = Math.round(from + (to - from) * deep);
    const x = Math.round(chance(i * 3 + 1) * 720);
    if (way?.has(x, y)) return '';
    const thing = i % 3 ? tuft(grass) : put(0, -6, flower(petals[i % petals.length]!));
    return put(x, y, thing, { scale: 0.5 + deep * 0.6 });
  });

/** A garden fence along the origin, `count` boards wide. */
export const fence = (count: number, wood: Tone): string =>
  area(box(-10, -44, count * 34 + 6, 10, 4), wood.dark) +
  area(box(-10, -20, count * 34 + 6, 10, 4), wood.dark) +
  many(count, (i) =>
    soft(`M${i * 34} 0V-54L${i * 34 + 11} -66L${i * 34 + 22} -54V0Z`, down(wood.light, wood.base), 6),
  );

/** Rays of light from a point, wide enough for a whole page. */
export const rays = (colour: string, count = 14, length = 1200): string =>
  many(count, (i) => {
    const angle = (i * 360) / count;
    return put(
      0,
      0,
      area(
        `M0 0L${-length * 0.11} ${-length}H${length * 0.11}Z`,
        down([clear(colour, 0), 10], [clear(colour, 1), 75]),
      ),
      { turn: angle },
    );
  });

export const sun = (colour: string): string =>
  area(ellipse(0, 0, 210), spot([clear(colour, 0.75), 20], clear(colour, 0))) +
  area(ellipse(0, 0, 62), spot('#ffffff', [colour, 100]));

export const sparkle = (colour = '#ffffff'): string => area(star(0, 0, 10, 2.5, 4, 0.5), colour);

/** Dark, blurred foreground leaves at the image's edge. */
export const near = (leaf: Tone): string =>
  `<g ${blurred(3)}>${many(7, (i) => put(i * 22 - 66, 20, area('M0 0Q-34 -60 0 -130Q34 -60 0 0Z', mix(leaf.dark, shade(leaf.deep, -0.2), chance(i))), { turn: i * 17 - 50 }))}</g>`;
