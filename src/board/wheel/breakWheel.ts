import type { Part, Point } from '#engine';

/** The hole of a donut, as a part of its width. */
const HOLE = 0.13;
const PIECES = 7;
/** Cuts go to one side halfway through the dough. */
const BEND = 9;
/** So many straight lines stand for the arc of a piece. */
const LINES = 4;
const RADIANS = Math.PI / 180;

/** Breaks the ring in a square picture into pieces: for each the parts that it is made of. */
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
