import { isWideScreen } from '#core/scene/screen';
import { type Node, type Point, stage } from '#engine';
import { UIScene } from './UIScene';

/** Returns a node's centre in the coordinates of its scene. */
export function getSceneCenter(node: Node): Point {
  let point = { x: node.width / 2, y: node.height / 2 };
  for (let at = node; !(at instanceof UIScene) && at.parent; at = at.parent) point = at.toParent(point);
  return point;
}

/** Returns the top-level view that contains a node, searching at most 20 levels up. */
export function getTopParentView(node: Node): Node | null {
  let at = node;
  for (let level = 0; level < 20; level++) {
    if (!at.parent) return null;
    if (at.parent instanceof UIScene) return at;
    at = at.parent;
  }
  return at;
}

/** Finds a descendant by name, checking direct children first. */
export function getChildEx<T extends Node = Node>(parent: Node | null, name: string): T | null {
  if (!parent) return null;
  const child = parent.getChildByName<T>(name);
  if (child) return child;
  for (const one of parent.children) {
    const found = getChildEx<T>(one, name);
    if (found) return found;
  }
  return null;
}

/** Adds a child, on wide screens in the middle of the stage. */
export function addChildToStageCenter(child: Node, parent: Node): void {
  if (isWideScreen()) {
    const { x, y } = parent.globalToLocal({ x: stage.width / 2, y: stage.height / 2 });
    child.pos(x - child.width / 2, y - child.height / 2);
  }
  parent.addChild(child);
}
