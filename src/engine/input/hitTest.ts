import { drawOrder } from '../display/arrange';
import type { Node, Point } from '../display/Node';

/** The topmost touchable node at a point, given in the coordinates of `node`'s parent. */
export function hitTest(node: Node, x: number, y: number): Node | null {
  if (!node.visible || node.mouseEnabled === false) return null;
  const own = into(node.display, x, y);
  if (!node.shows(own.x, own.y)) return null;

  const children = drawOrder(node);
  if (children.length > 0) {
    const holder = children[0]!.display.parent;
    const at = holder && holder !== node.display ? into(holder, own.x, own.y) : own;
    for (let i = children.length - 1; i >= 0; i--) {
      const hit = hitTest(children[i]!, at.x, at.y);
      if (hit) return node.disabled ? node : hit;
    }
  }
  const takes = !node.mouseThrough && (node.disabled || node.takesTouches);
  return takes && node.covers(own.x, own.y) ? node : null;
}

/** A hit node and its ancestors, the stage last. */
export function chainOf(node: Node | null): Node[] {
  const chain: Node[] = [];
  for (let at = node; at; at = at.parent) chain.push(at);
  return chain;
}

/** Converts a point from the parent's coordinates to a container's local ones. */
function into(container: Node['display'], x: number, y: number): Point {
  container.updateLocalTransform();
  const { a, b, c, d, tx, ty } = container.localTransform;
  const scale = a * d - b * c;
  return { x: (d * (x - tx) - c * (y - ty)) / scale, y: (a * (y - ty) - b * (x - tx)) / scale };
}
