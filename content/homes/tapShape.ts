import { TAP_GRID, type TapShape } from '#home/tables/tapShape';
import type { Sketch } from '../art/home/Sketch';

/** The directions in which the edges of isometric blocks face. A part's extents along them outline it closely. */
const AXES = [
  [1, 0],
  [0, 1],
  [1, 2],
  [1, -2],
] as const;
/** The guide's hand points at the middle of an image, so that always counts. */
const MIDDLE = [TAP_GRID / 2 - 1, TAP_GRID / 2];

/** The cells of a drawing's image whose centres are on or near one of its parts. */
export function tapShapeOf({ bounds, parts }: Sketch): TapShape {
  const [width, height] = [bounds.w / TAP_GRID, bounds.h / TAP_GRID];
  const extents = parts.map((corners) =>
    AXES.map(([dx, dy]) => {
      const along = corners.map(([x, y]) => x * dx + y * dy);
      const slack = Math.max(width * dx, height * Math.abs(dy)) / 2;
      return { dx, dy, from: Math.min(...along) - slack, to: Math.max(...along) + slack };
    }),
  );
  const isDrawn = (x: number, y: number) =>
    extents.some((part) => part.every(({ dx, dy, from, to }) => x * dx + y * dy >= from && x * dx + y * dy <= to));

  return Array.from({ length: TAP_GRID }, (_, row) => {
    let bits = 0;
    for (let column = 0; column < TAP_GRID; column++) {
      const isMiddle = MIDDLE.includes(row) && MIDDLE.includes(column);
      if (isMiddle || isDrawn(bounds.x + (column + 0.5) * width, bounds.y + (row + 0.5) * height)) bits |= 1 << column;
    }
    return bits;
  });
}
