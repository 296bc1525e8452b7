import { area, artSet, centred, ellipse, line, P, type Picture, put, solid } from '../kit';
import { SIDE, scenes } from './scenes';

const CELL = SIDE / 3;
/** A piece with room for its tabs, and the same as an icon. */
const [PIECE, ICON] = [272, 120];
const NUMBERS = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** An edge with a tab, from 0 to 1: three curves of along and outward coordinates. */
const TAB = [
  [0.46, 0, 0.42, 0.07, 0.39, 0.11],
  [0.33, 0.26, 0.67, 0.26, 0.61, 0.11],
  [0.58, 0.07, 0.54, 0, 0.62, 0],
] as const;
const CORNERS = [
  [-1, -1],
  [1, -1],
  [1, 1],
  [-1, 1],
] as const;

const cellOf = (n: number) => ({ column: (n - 1) % 3, row: Math.floor((n - 1) / 3) });

/** The outline of piece `n` around its centre. Tabs and sockets alternate, and outer edges are straight. */
function outlineOf(n: number): string {
  const { column, row } = cellOf(n);
  const out = (column + row) % 2 ? 1 : -1;
  const tabs = [row > 0 ? out : 0, column < 2 ? -out : 0, row < 2 ? out : 0, column > 0 ? -out : 0];
  const edges = CORNERS.map(([x, y], i) => {
    const [toX, toY] = CORNERS[(i + 1) % 4]!;
    const [dx, dy] = [(toX - x) / 2, (toY - y) / 2];
    const at = (along: number, outward: number) =>
      [x / 2 + dx * along + dy * outward * tabs[i]!, y / 2 + dy * along - dx * outward * tabs[i]!]
        .map((v) => (v * CELL).toFixed(1))
        .join(' ');
    return `L${at(0.38, 0)}${TAB.map(([a, b, c, d, e, f]) => `C${at(a, b)} ${at(c, d)} ${at(e, f)}`).join('')}L${at(1, 0)}`;
  });
  return `M${-CELL / 2} ${-CELL / 2}${edges.join('')}Z`;
}

/** The four looks of a piece: placed (a), its empty place (b), and its icon when owned (c) and when not (d). */
function looksOf(scene: () => string, n: number): [string, () => Picture][] {
  const { column, row } = cellOf(n);
  const d = outlineOf(n);
  // A pattern, not a clip: the renderer fails on shaded parts that lie wholly outside the image.
  const place = `x="${-(column + 0.5) * CELL}" y="${-(row + 0.5) * CELL}" width="${SIDE}" height="${SIDE}"`;
  const cut = () =>
    `<pattern id="scene" patternUnits="userSpaceOnUse" ${place}>${scene()}</pattern>${area(d, 'url(#scene)')}`;
  const faded = (opacity: number) => cut() + area(d, P.sand.base, opacity);
  const icon = (svg: string) => centred(ICON, ICON, put(0, 0, svg, { scale: 0.43 }));
  return [
    [`${n}_a`, () => centred(PIECE, PIECE, cut() + line(d, 2.5, P.ink, 0.45))],
    [`${n}_b`, () => centred(PIECE, PIECE, faded(0.84) + line(d, 3, P.sand.deep))],
    [`${n}_c`, () => icon(cut() + line(d, 9))],
    [`${n}_d`, () => icon(faded(0.8) + line(d, 8, P.sand.deep))],
  ];
}

/** The digits 1 to 9 as strokes. */
const DIGITS = [
  'M-4 -5L1 -9V9',
  'M-5 -5Q-4 -9 0 -9Q6 -8 5 -3Q3 2 -5 9H6',
  'M-5 -7Q5 -12 5 -4Q4 0 -1 0Q6 0 6 5Q4 12 -5 7',
  'M3 9V-9L-7 4H7',
  'M5 -9H-3L-4 -1Q6 -3 6 4Q4 12 -5 7',
  'M4 -9Q-6 -7 -5 4Q-4 9 0 9Q6 8 5 3Q3 -4 -5 2',
  'M-6 -9H6L-1 9',
  `${ellipse(0, -5, 4.5, 4)}${ellipse(0, 4.5, 5.5, 4.5)}`,
  'M-4 9Q6 7 5 -4Q4 -9 0 -9Q-6 -8 -5 -3Q-3 4 5 -2',
];

const numberOf = (n: number) => (): Picture =>
  centred(
    44,
    44,
    solid(ellipse(0, 0, 19), P.blue.base, { line: 4, depth: 4 }) + line(DIGITS[n - 1]!, 4, '#ffffff'),
  );

/** Each image has its own atlas, so that only the current one is downloaded. */
export default [
  artSet({
    name: 'Cutepetpuzzle',
    pictures: Object.fromEntries(NUMBERS.map((n) => [`img_num0${n}`, numberOf(n)])),
  }),
  ...Object.entries(scenes).map(([name, scene]) =>
    artSet({
      name: `Cutepetpuzzle/puzzle/${name}`,
      pictures: Object.fromEntries(NUMBERS.flatMap((n) => looksOf(scene, n))),
    }),
  ),
];
