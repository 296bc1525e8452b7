import { crown } from '../icons/gifts';
import {
  area,
  around,
  blurred,
  box,
  centred,
  clear,
  ellipse,
  gloss,
  hole,
  line,
  lumps,
  mix,
  P,
  type Picture,
  type Point,
  put,
  rounded,
  slant,
  smooth,
  solid,
  spot,
  star,
  type Tone,
  toneOf,
} from '../kit';

const RADIUS = 172;
const HOLE = 46;

/** A ring's surface swells between its edges, so it is lightest in the middle, whichever way it is turned. */
const swell = ({ light, base, dark, deep }: Tone): string =>
  spot([deep, 26], [base, 42], [light, 60], [base, 80], [dark, 97]);

const glazeShape = (seed: number): string =>
  smooth(lumps([0, 0], 146, 146, 11, 12, seed)) + smooth(lumps([0, 0], 66, 66, 3, 8, seed + 2).reverse());

/** Places things evenly over the ring, each turned its own way. */
export function strew(count: number, thing: (i: number) => string, from = 84, to = 134, seed = 0): string {
  return Array.from({ length: count }, (_, i) => {
    const out = (i * 0.618034 + seed / 97) % 1;
    const [x, y] = around((i * 360) / count + seed, Math.sqrt(from * from + out * (to * to - from * from)));
    return put(Math.round(x), Math.round(y), thing(i), { turn: (i * 67 + seed) % 360 });
  }).join('');
}

const shaded = (d: string, fill: string, opacity = 0.25): string =>
  `<path d="${d}" fill="${P.ink}" opacity="${opacity}" transform="translate(1.5 3)"/>${area(d, fill)}`;

const sprinkle = (colour: string): string =>
  shaded(box(-10, -4, 20, 8, 4), colour, 0.3) + gloss('M-5 -1.500H3', 2, 0.6);

interface Donut {
  dough: Tone;
  glaze: Tone;
  topping: string;
  /** Lies in the glaze, cut to its shape. */
  inside?: string;
  seed: number;
  shine?: number;
}

function donut({ dough, glaze, topping, inside = '', seed, shine = 0.8 }: Donut): string {
  const ring = ellipse(0, 0, RADIUS) + hole(0, 0, HOLE);
  const icing = glazeShape(seed);
  return (
    solid(ring, swell(dough), {
      line: 8,
      depth: 0,
      shade: 0,
      light: 0,
      inside: line(icing, 15, dough.deep, 0.35),
    }) +
    solid(icing, swell(glaze), {
      line: 5,
      depth: 0,
      shade: 0,
      light: 0,
      inside: `${inside}${line(icing, 15, glaze.deep, 0.35)}${line(icing, 9, glaze.light, 0.5)}`,
    }) +
    topping +
    gloss(`M${around(-68, 134).join(' ')}A134 134 0 0 1 ${around(-22, 134).join(' ')}`, 11, shine) +
    gloss(`M${around(-13, 134).join(' ')}A134 134 0 0 1 ${around(-11, 134).join(' ')}`, 11, shine) +
    gloss(`M${around(128, 86).join(' ')}A86 86 0 0 1 ${around(158, 86).join(' ')}`, 7, shine * 0.6)
  );
}

const bright = [P.gold.base, P.sky.base, '#ffffff', P.green.base, P.red.base, P.purple.base];

/** A zigzag of icing over the whole ring. */
function drizzle(colour: string, width: number): string {
  const turns = Array.from({ length: 45 }, (_, i) =>
    around(i * 8, i % 2 ? 78 : 133)
      .map(Math.round)
      .join(' '),
  );
  const d = `M${turns.join('L')}Z`;
  return `<g transform="translate(1.500 3)">${line(d, width, P.ink, 0.25)}</g>${line(d, width, colour)}`;
}

const strawberry = (): string =>
  donut({ dough: P.dough, glaze: P.pink, seed: 0, topping: strew(38, (i) => sprinkle(bright[i % 6]!)) });

const nut = (i: number): string =>
  i % 3
    ? solid('M0 -13Q11 -2 7 8Q0 15 -7 8Q-11 -2 0 -13Z', slant(P.sand.light, P.dough.base), {
        line: 3,
        depth: 3,
      }) + line('M0 -6V6', 2, P.dough.deep, 0.6)
    : shaded(
        rounded(
          [
            [-5, -5],
            [6, -4],
            [4, 6],
            [-5, 5],
          ],
          2,
        ),
        P.dough.light,
      );

const chocolate = (): string =>
  donut({
    dough: P.dough,
    glaze: P.choco,
    seed: 3,
    inside: drizzle(P.sand.light, 6),
    topping: strew(24, nut, 90, 128),
    shine: 0.55,
  });

const leafDrop = solid('M0 -17Q14 -8 9 8Q0 18 -9 8Q-14 -8 0 -17Z', slant(P.green.base, P.green.deep), {
  line: 3,
  depth: 3,
  inside: line('M0 -12V14', 2, P.green.light),
});

const matcha = (): string =>
  donut({
    dough: toneOf('#d8b877'),
    glaze: toneOf('#9cc763'),
    seed: 5,
    inside: strew(90, (i) => area(ellipse(0, 0, 1.6 + (i % 3)), '#5f9440', 0.7), 76, 145),
    topping: strew(
      17,
      (i) =>
        i % 2 ? leafDrop : solid(ellipse(0, 0, 8, 7), slant('#ffffff', '#ffe9ef'), { line: 3, depth: 3 }),
      92,
      126,
    ),
  });

/** Bands that wind outwards from the hole. */
function swirl(colour: string, arms: number): string {
  const arm = Array.from({ length: 13 }, (_, i) => around(i * 9, 52 + i * 9));
  const edge = Array.from({ length: 13 }, (_, i) =>
    around(i * 9 + 180 / arms - i * 0.6, 52 + i * 9),
  ).reverse();
  const d = `M${[...arm, ...edge].map((point) => point.map(Math.round).join(' ')).join('L')}Z`;
  return Array.from({ length: arms }, (_, i) => put(0, 0, area(d, colour), { turn: (i * 360) / arms })).join(
    '',
  );
}

const berry =
  solid(ellipse(0, 0, 13), slant('#8fa8ff', '#4c62d1', '#32409a'), { line: 4, depth: 4 }) +
  area(star(0, 0, 6, 2.5, 5, 1), '#2a3585') +
  gloss('M-7 -4L-5 -7', 3, 0.9);

const blueberry = (): string =>
  donut({
    dough: P.dough,
    glaze: toneOf('#8d7cf0'),
    seed: 8,
    inside: swirl(clear('#ffffff', 0.6), 9),
    topping: strew(10, () => berry, 96, 126, 20),
  });

function rainbow(): string {
  const bands = ['#ff8f8f', '#ffb970', '#ffe57a', '#a5e887', '#86d5fb', '#b9a2fb'];
  const rings = bands.map((colour, i) => area(ellipse(0, 0, 160 - i * 16.5), colour)).join('');
  const cloud = solid(
    'M-16 8Q-25 6 -20 -3Q-16 -10 -9 -7Q-2 -17 7 -9Q17 -12 19 -2Q23 8 14 8Z',
    slant('#ffffff', '#dcecff'),
    { line: 3.5, depth: 4 },
  );
  return donut({
    dough: toneOf('#f7c4d8'),
    glaze: P.pink,
    seed: 11,
    inside: rings,
    topping: strew(
      13,
      (i) => (i % 2 ? cloud : shaded(star(0, 0, 13, 6.5, 5, 3), '#fffbe0', 0.35)),
      92,
      126,
      50,
    ),
  });
}

/** A jam biscuit: scalloped edge, pricked dough, a window of red jam. */
function cookie(): string {
  const edge = smooth(
    Array.from({ length: 36 }, (_, i) => around(i * 10, i % 2 ? 161 : 172)),
    0.2,
  );
  const crust = toneOf('#e9b06a');
  const chip = (i: number): string =>
    i % 3
      ? solid(
          rounded(
            [
              [-10, -8],
              [9, -10],
              [11, 7],
              [-7, 10],
            ],
            6,
          ),
          slant(P.choco.light, P.choco.dark),
          { line: 3.5, depth: 3 },
        )
      : shaded(ellipse(0, 0, 3.5), crust.deep, 0);
  const jam = ellipse(0, 0, 78) + hole(0, 0, HOLE);
  return (
    solid(edge + hole(0, 0, HOLE), swell(crust), {
      line: 8,
      depth: 0,
      shade: 0,
      light: 0,
      inside:
        strew(70, (i) => area(ellipse(0, 0, 2 + (i % 3)), i % 2 ? crust.light : crust.dark, 0.6), 84, 165) +
        line(ellipse(0, 0, 148), 3, crust.deep, 0.4),
    }) +
    strew(26, chip, 98, 140, 10) +
    solid(jam, spot([P.red.deep, 55], [P.red.base, 80], [P.red.light, 95]), {
      line: 5,
      depth: 0,
      shade: 0,
      light: 0.35,
    }) +
    gloss(`M${around(-70, 64).join(' ')}A64 64 0 0 1 ${around(-15, 64).join(' ')}`, 7, 0.8)
  );
}

function lava(): string {
  const rock = toneOf('#6a4a52');
  const crack = (i: number): string => {
    const at = (angle: number, r: number): string =>
      around(i * 32.7 + angle, r)
        .map(Math.round)
        .join(' ');
    return `M${at(0, 60)}L${at(7, 86)}L${at(-4, 108)}L${at(8, 132)}L${at(2, 165)}M${at(-4, 108)}L${at(-16, 122)}M${at(8, 132)}L${at(18, 142)}`;
  };
  const cracks = Array.from({ length: 11 }, (_, i) => crack(i)).join('');
  const ring = ellipse(0, 0, RADIUS) + hole(0, 0, HOLE);
  const ember =
    area(ellipse(0, 0, 4), P.gold.light) +
    `<circle r="9" fill="${clear(P.orange.base, 0.5)}" ${blurred(3)}/>`;
  return (
    solid(ring, swell(rock), {
      line: 8,
      depth: 0,
      shade: 0,
      light: 0,
      inside:
        `<g ${blurred(7)}>${line(cracks, 20, '#ff5a1f', 0.75)}</g>` +
        line(cracks, 12, '#d9342b') +
        line(cracks, 7.5, P.orange.base) +
        line(cracks, 3, '#fff3a0') +
        line(ellipse(0, 0, HOLE), 26, P.orange.base, 0.9) +
        line(ellipse(0, 0, HOLE), 15, P.gold.light),
    }) +
    strew(16, () => ember, 80, 150, 33) +
    gloss(`M${around(-66, 148).join(' ')}A148 148 0 0 1 ${around(-26, 148).join(' ')}`, 9, 0.35)
  );
}

function golden(): string {
  const gem = (tone: Tone): string =>
    solid(
      rounded(
        [
          [0, -13],
          [11, -3],
          [7, 11],
          [-7, 11],
          [-11, -3],
        ],
        3,
      ),
      slant('#ffffff', tone.light, tone.base),
      { line: 4, depth: 4 },
    );
  const jewels = [P.red, P.blue, P.green, P.purple];
  const around8 = Array.from({ length: 8 }, (_, i) => {
    const [x, y] = around(i * 45 + 22, 108);
    return put(x, y, i % 2 ? crown(0.62) : gem(jewels[(i / 2) % 4]!), { turn: i * 45 + 22, scale: 1.25 });
  }).join('');
  const little = (i: number): string => area(star(0, 0, i % 2 ? 8 : 5, i % 2 ? 2.5 : 1.6, 4, 0.5), '#ffffff');
  return donut({
    dough: toneOf('#f0a53a'),
    glaze: { light: '#fff5b8', base: '#ffd24a', dark: '#f3a62c', deep: '#c9781c' },
    seed: 14,
    inside: swirl(clear('#fff8d0', 0.5), 16),
    topping: strew(26, little, 80, 138, 5) + around8,
    shine: 0.95,
  });
}

const ice = (): string =>
  donut({
    dough: toneOf('#9fd6f5'),
    glaze: { light: '#ffffff', base: '#dff5ff', dark: '#a9dcf7', deep: '#5fa9dc' },
    seed: 17,
    topping: strew(
      13,
      () =>
        line('M0 -14V14M-12 -7L12 7M-12 7L12 -7M-4 -11L0 -7L4 -11M-4 11L0 7L4 11', 3.5, P.blue.base, 0.85),
      90,
      126,
    ),
    inside: strew(
      30,
      (i) =>
        area(
          rounded(
            [
              [0, -12],
              [7, 0],
              [0, 12],
              [-7, 0],
            ],
            1,
          ),
          i % 2 ? '#ffffff' : P.sky.base,
          0.55,
        ),
      76,
      145,
    ),
  });

const melon = (): string =>
  donut({
    dough: toneOf('#4fae52'),
    glaze: { light: '#ff9c97', base: '#ff6f73', dark: '#ea4e5c', deep: '#b93049' },
    seed: 20,
    inside: line(ellipse(0, 0, 158), 22, '#f3ffd2', 0.9),
    topping: strew(
      26,
      () => shaded('M0 -9Q7 2 4 6Q0 10 -4 6Q-7 2 0 -9Z', '#43221f', 0) + gloss('M-1 0V2', 2, 0.7),
      82,
      128,
    ),
  });

export const donuts = { strawberry, chocolate, matcha, blueberry, rainbow, cookie, lava, golden, ice, melon };
export type DonutName = keyof typeof donuts;

/** What flies off each donut: a bitten piece of its dough and glaze. */
const crumbColours: Record<DonutName, readonly [dough: string, glaze: string]> = {
  strawberry: [P.dough.base, P.pink.base],
  chocolate: [P.dough.base, P.choco.base],
  matcha: ['#d8b877', '#9cc763'],
  blueberry: [P.dough.base, '#8d7cf0'],
  rainbow: ['#f7c4d8', '#86d5fb'],
  cookie: ['#e9b06a', P.choco.base],
  lava: ['#6a4a52', P.orange.base],
  golden: ['#f0a53a', '#ffd24a'],
  ice: ['#9fd6f5', '#eefaff'],
  melon: ['#4fae52', '#ff6f73'],
};

const crumbShapes: readonly (readonly Point[])[] = [
  [
    [-24, -14],
    [-4, -24],
    [20, -18],
    [25, 6],
    [10, 23],
    [-14, 20],
    [-26, 6],
  ],
  [
    [-18, -12],
    [6, -19],
    [20, -4],
    [12, 15],
    [-10, 17],
    [-20, 4],
  ],
  [
    [-11, -9],
    [7, -12],
    [13, 3],
    [2, 12],
    [-12, 7],
  ],
];

export function crumb(name: DonutName, size: 0 | 1 | 2): Picture {
  const [dough, glaze] = crumbColours[name];
  const box = [64, 52, 36][size]!;
  const top =
    area(`M-40 -40H40V-2Q28 8 18 0T0 2T-18 0T-40 2Z`, glaze) +
    line('M-40 2Q-28 -6 -18 0T0 2T18 0T40 -2', 3, mix(glaze, P.ink, 0.45));
  return centred(
    box,
    box,
    solid(smooth(crumbShapes[size]!), slant(mix(dough, '#ffffff', 0.3), dough), {
      line: size === 2 ? 4 : 5,
      depth: 5,
      inside: top,
    }),
  );
}

/** The light that stays where it is while a donut turns below it. */
export const donutLight = (): string =>
  area(
    ellipse(0, 0, RADIUS) + hole(0, 0, HOLE),
    slant(['#ffffff66', 0], ['#ffffff00', 42], ['#5a203800', 52], ['#5a203866', 100]),
  );
