import { type HitArea, type Node, type Point, View } from '#engine';

const EVERYWHERE: HitArea = { contains: () => true };

/** A node's middle on the stage. */
export function getStageCenter(node: Node): Point {
  return node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
}

/** The page that a node is or lies on; without one, where the search has ended after 20 levels. */
export function getCompParentView(node: Node): Node {
  let at = node;
  for (let level = 0; level < 20 && !(at instanceof View) && at.parent; level++) at = at.parent;
  return at;
}

/** Has a page take the touches of the whole screen, so that none reaches what lies under it. */
export function ExtendViewFullScreenHit(page: Node | null): void {
  if (!page) return;
  page.hitArea = EVERYWHERE;
  page.mouseEnabled ??= true;
}

/** Takes the mark of a sharing button away. */
export function removeShareId(button: Node): void {
  button.getChildByName('imgShareAd__')?.destroy();
}
