import type { Part, Point } from '#engine';

/** The donut's hole, as a fraction of its width. */
const HOLE = 0.13;
const PIECES = 7;
/** How far a cut bends sideways halfway through the ring. */
const BEND = 9;
/** The number of line segments that approximate a shard's arc. */
const LINES = 4;
const RADIANS = Math.PI / 180;

/** Splits the ring in a square image into shards, and returns the parts of each. */
export function breakWheel(width: number): Part[][] {
  const middle = width / 2;
  const hole = width * HOLE;
  const radii = [hole, (hole + middle) / 2, middle];
  const at = (turn: number, ring: number): Point => {
    const angle = (turn + (ring === 1 ? BEND : 0)) * RADIANS;
    return { x: middle + radii[ring]! * Math.sin(angle), y: middle - radii[ring]! * Math.cos(angle) };
  };
  const step = 360 / (PIECES * LINES);
  const lines = (piece: number) => Array.from({ length: LINES }, (_, i) => (piece * LINES + i) * step);
  const part = (turn: number, ring: number): Part => [
    at(turn, ring),
    at(turn + step, ring),
    at(turn + step, ring + 1),
    at(turn, ring + 1),
  ];
  return Array.from({ length: PIECES }, (_, piece) =>
    lines(piece).flatMap((turn) => [part(turn, 0), part(turn, 1)]),
  );
}
