import { type HitArea, type Node, type Point, View } from '#engine';

const EVERYWHERE: HitArea = { contains: () => true };

/** A node's centre in stage coordinates. */
export function getStageCenter(node: Node): Point {
  return node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
}

/** The page that contains a node (or is the node). If there is none within 20 levels, the last ancestor reached. */
export function getCompParentView(node: Node): Node {
  let at = node;
  for (let level = 0; level < 20 && !(at instanceof View) && at.parent; level++) at = at.parent;
  return at;
}

/** Makes a page catch the touches of the whole screen, so that none reaches the nodes beneath it. */
export function ExtendViewFullScreenHit(page: Node | null): void {
  if (!page) return;
  page.hitArea = EVERYWHERE;
  page.mouseEnabled ??= true;
}

/** Enlarges backgrounds, anchored at their centre, to the width of a page. Call it in the page's `sizeChanged`. */
export function fillWidth(page: Node, ...backgrounds: (Node | undefined)[]): void {
  for (const background of backgrounds) {
    const scale = Math.max(1, page.width / (background?.width ?? 1));
    background?.scale(scale, scale);
  }
}
