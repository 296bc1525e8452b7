import { type Node, View } from '#engine';

const MAX_LEVELS = 20;

/** The page that a node is or lies on. Without one, the node where the search ended. */
export function getCompParentView(node: Node): Node {
  let at = node;
  for (let level = 1; level < MAX_LEVELS && !(at instanceof View) && at.parent; level++) at = at.parent;
  return at;
}
