import type { Part, Point } from '#engine';

/** Cuts go to one side halfway through the dough. */
const BEND = 9;
/** Straight lines stand for the arcs. */
const CORNERS = 4;
const RADIANS = Math.PI / 180;

/** Breaks the ring in a square picture into pieces: for each the parts that it is made of, in units of the picture. */
export function breakRing(width: number, hole: number, pieces: number): Part[][] {
  const middle = width / 2;
  const radii = [hole, (hole + middle) / 2, middle];
  const at = (turn: number, ring: number): Point => {
    const angle = (turn + (ring === 1 ? BEND : 0)) * RADIANS;
    return { x: middle + radii[ring]! * Math.sin(angle), y: middle - radii[ring]! * Math.cos(angle) };
  };
  const step = 360 / (pieces * CORNERS);
  return Array.from({ length: pieces }, (_, piece) =>
    Array.from({ length: CORNERS }, (_, corner) => (piece * CORNERS + corner) * step).flatMap((turn) =>
      [0, 1].map(
        (ring): Part => [
          at(turn, ring),
          at(turn + step, ring),
          at(turn + step, ring + 1),
          at(turn, ring + 1),
        ],
      ),
    ),
  );
}
