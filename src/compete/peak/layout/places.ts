/** The 15 places of a part of the bracket. The best place is in the middle, and two halves lead to it from above and below. */

/** The room below an avatar, for a name and a family. */
const CAPTION = 62;

interface Spot {
  x: number;
  /** The middle of the avatar. */
  y: number;
  size: number;
}

const [TOP, UPPER, MIDDLE, LOWER, BOTTOM] = [146, 306, 484, 666, 828];
const COLUMNS = [100, 273, 447, 620];

/** By position, breadth-first: the children of position p are 2p + 1 and 2p + 2. */
export const SPOTS: readonly Spot[] = [
  { x: 360, y: MIDDLE, size: 104 },
  { x: 360, y: UPPER, size: 88 },
  { x: 360, y: LOWER, size: 88 },
  { x: 186, y: UPPER, size: 80 },
  { x: 534, y: UPPER, size: 80 },
  { x: 186, y: LOWER, size: 80 },
  { x: 534, y: LOWER, size: 80 },
  ...COLUMNS.map((x) => ({ x, y: TOP, size: 72 })),
  ...COLUMNS.map((x) => ({ x, y: BOTTOM, size: 72 })),
];

type Point = readonly [x: number, y: number];

/** The corners of the way from a position to the one it leads to. */
export function wayFrom(position: number): Point[] {
  const [from, to] = [SPOTS[position]!, SPOTS[Math.floor((position - 1) / 2)]!];
  if (from.y === to.y) return [edge(from, to), edge(to, from)];
  const [start, end] = from.y < to.y ? [below(from), above(to)] : [above(from), below(to)];
  const turn = (start + end) / 2;
  return [
    [from.x, start],
    [from.x, turn],
    [to.x, turn],
    [to.x, end],
  ];
}

const above = ({ y, size }: Spot): number => y - size / 2 - 6;
const below = ({ y, size }: Spot): number => y + size / 2 + CAPTION;
const edge = ({ x, y, size }: Spot, other: Spot): Point => [x + (size / 2 + 10) * Math.sign(other.x - x), y];
