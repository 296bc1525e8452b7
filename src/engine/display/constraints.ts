import type { Sized } from './Sized';

/** Distances from the parent's edges, and offsets from its centre. */
export interface Constraints {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
}

/** Has every key, so that all nodes' constraints share one shape and `place` stays fast. */
export function noConstraints(): Constraints {
  const none = undefined;
  return { left: none, right: none, top: none, bottom: none, centerX: none, centerY: none };
}

/** Places a node by its constraints; two opposite edges stretch it. */
export function place(node: Sized, parent: Sized, edges: Constraints): void {
  const { left, right, top, bottom, centerX, centerY } = edges;
  if (left !== undefined && right !== undefined) node.width = Math.max(0, parent.width - left - right);
  if (top !== undefined && bottom !== undefined) node.height = Math.max(0, parent.height - top - bottom);

  if (centerX !== undefined) {
    node.x = (parent.width - node.width * node.scaleX) / 2 + centerX + node.pivotX * node.scaleX;
  } else if (left !== undefined) node.x = left + node.pivotX * node.scaleX;
  else if (right !== undefined) node.x = parent.width - right - (node.width - node.pivotX) * node.scaleX;

  if (centerY !== undefined) {
    node.y = (parent.height - node.height * node.scaleY) / 2 + centerY + node.pivotY * node.scaleY;
  } else if (top !== undefined) node.y = top + node.pivotY * node.scaleY;
  else if (bottom !== undefined) node.y = parent.height - bottom - (node.height - node.pivotY) * node.scaleY;
}
