import type { Node, Point } from '#engine';
import type { Way } from './burst';

/** A point of a node, by default its upper left corner, in the units of another node. */
export function pointIn(other: Node, node: Node, x = 0, y = 0): Point {
  return other.globalToLocal(node.localToGlobal({ x, y }));
}

/** The way from the middle of a node to the counter's icon `dest`, in the units of `parent`. */
export function wayBetween(parent: Node, src: Node, dest: Node): Way {
  const { x: startX, y: startY } = pointIn(parent, src, src.width / 2, src.height / 2);
  const { x: destX, y: destY } = pointIn(parent, dest);
  return { startX, startY, destX, destY };
}
