import type { Node, Point } from '#engine';
import type { Way } from './burst';

/** Converts a point of `node`, by default its top left corner, to `other`'s coordinates. */
export function pointIn(other: Node, node: Node, x = 0, y = 0): Point {
  return other.globalToLocal(node.localToGlobal({ x, y }));
}

/** The centre of `node` in `other`'s coordinates. */
export function centreIn(other: Node, node: Node): Point {
  return pointIn(other, node, node.width / 2, node.height / 2);
}

/** The path from the centre of `src` to the counter's icon `dest`, in `parent`'s coordinates. */
export function wayBetween(parent: Node, src: Node, dest: Node): Way {
  const { x: startX, y: startY } = centreIn(parent, src);
  const { x: destX, y: destY } = pointIn(parent, dest);
  return { startX, startY, destX, destY };
}
