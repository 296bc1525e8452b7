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

/** The part of a tall screen's height that a page leaves free at the notch, and how far a page may shake. */
const BAND = 0.11;
const SHAKE = 20;

/**
 * Scales backgrounds, anchored at their centre, until they cover the whole screen behind a page. Call it in the page's
 * `sizeChanged`.
 */
export function fillPage({ width, height }: Node, ...backgrounds: (Node | undefined)[]): void {
  for (const background of backgrounds) {
    if (!background) continue;
    const scale = Math.max((width + SHAKE) / background.width, (height * (1 + BAND)) / background.height);
    background.scale(scale, scale);
  }
}
