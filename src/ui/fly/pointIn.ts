import type { Node, Point } from '#engine';

/** A point of a node, by default its upper left corner, in the units of another node. */
export function pointIn(other: Node, node: Node, x = 0, y = 0): Point {
  return other.globalToLocal(node.localToGlobal({ x, y }));
}
