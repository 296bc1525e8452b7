import { Graphics, Image, type Node } from '#engine';

/** The direction in which a rectangle mask grows. */
export enum MaskDirection {
  up,
  down,
  right,
  left,
}

/** Clips a node to a circle. An existing mask is kept unless `replace` is set. */
export function AddCircleMask(node: Node | null, replace = false): void {
  if (!node || (node.mask && !replace) || clipsItself(node)) return;
  if (node instanceof Image) {
    node.mask = null;
    node.isRound = true;
    return;
  }
  const { width, height } = node;
  node.mask = new Graphics().circle(width / 2, height / 2, Math.min(width, height) / 2);
}

/** Shows a fraction of a node, 0 to 1, like a bar that fills in the given direction. */
export function CreateOrUpdateRectMask(node: Node | null, share = 1, direction = MaskDirection.up): void {
  if (!node || !(share >= 0 && share <= 1)) return;
  const mask = node.mask instanceof Graphics ? node.mask.clear() : new Graphics();
  const { width, height } = node;
  if (direction === MaskDirection.up) mask.rect(0, height * (1 - share), width, height * share);
  else if (direction === MaskDirection.right) mask.rect(0, 0, width * share, height);
  node.mask = mask;
}

/** Player avatars are round already. */
function clipsItself(node: Node): boolean {
  return (node as { clipsItself?: boolean }).clipsItself === true;
}
