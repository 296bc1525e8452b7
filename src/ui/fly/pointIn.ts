import type { Node, Point } from '#engine';
import type { Way } from './burst';

/** Converts a point of `node`, by default its top left corner, to `other`'s coordinates. */
export function pointIn(other: Node, node: Node, x = 0, y = 0): Point {
  return other.globalToLocal(node.localToGlobal({ x, y }));
}

/** The path from the centre of `src` to the counter's icon `dest`, in `parent`'s coordinates. */
export function wayBetween(parent: Node, src: Node, dest: Node): Way {
  const { x: startX, y: startY } = pointIn(parent, src, src.width / 2, src.height / 2);
  const { x: destX, y: destY } = pointIn(parent, dest);
  return { startX, startY, destX, destY };
}
