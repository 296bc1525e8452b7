import { chainOf, HitAreaWithHole, HitRect, type Node, type Point, stage } from '#engine';
import { drawOrder } from '#engine/display/arrange';
import { hitTest } from '#engine/input/hitTest';

/** A node that a finger can reach, and a point of the stage at which it does. */
export interface TouchTarget {
  node: Node;
  point: Point;
}

/** Where the visible part of a node is probed, as fractions of its size: its middle first, then towards its edges. */
const PROBES = [0.5, 0.05, 0.95].flatMap((y) => [0.5, 0.05, 0.95].map((x) => ({ x, y })));

/** Every enabled node on the screen that takes touches and isn't covered by another, in drawing order. */
export function touchTargets(root: Node = stage): TouchTarget[] {
  const targets = new Map<Node, Point>();

  /** Searches from front to back. Returns true at a node that covers the whole screen: nothing behind it is reachable. */
  const search = (node: Node, isClipped: boolean): boolean => {
    if (!node.visible || node.mouseEnabled === false || node.disabled) return false;
    const isInClip = isClipped || Boolean(node.clip);
    if (drawOrder(node).findLast((child) => search(child, isInClip))) return true;
    if (node.mouseThrough || !node.takesTouches) return false;

    const { hitArea } = node;
    const hasHole = hitArea instanceof HitAreaWithHole;
    if (hasHole && hitArea.hole instanceof HitRect) {
      // What lies under a guide's hole may be much larger than the hole.
      const point = pointIn(onScreen(node, hitArea.hole), PROBES[0]!);
      targets.set(hitTest(stage, point.x, point.y) ?? stage, point);
    }
    const area = onScreen(node, hitArea instanceof HitRect ? hitArea : undefined);
    if (area.width <= 0 || area.height <= 0) return false;
    const point = PROBES.map((probe) => pointIn(area, probe)).find(
      ({ x, y }) => hitTest(stage, x, y) === node,
    );
    if (point && !targets.has(node)) targets.set(node, point);
    const isWholeScreen = area.width === stage.width && area.height === stage.height;
    return point !== undefined && isWholeScreen && !isInClip && !hasHole;
  };

  search(root, false);
  return [...targets].map(([node, point]) => ({ node, point })).reverse();
}

/** The part of the stage that a rectangle of a node takes up; by default its whole size. */
function onScreen(node: Node, { x, y, width, height } = new HitRect(0, 0, node.width, node.height)): HitRect {
  const a = stage.globalToLocal(node.localToGlobal({ x, y }));
  const b = stage.globalToLocal(node.localToGlobal({ x: x + width, y: y + height }));
  const [left, right] = [Math.max(0, Math.min(a.x, b.x)), Math.min(stage.width, Math.max(a.x, b.x))];
  const [top, bottom] = [Math.max(0, Math.min(a.y, b.y)), Math.min(stage.height, Math.max(a.y, b.y))];
  return new HitRect(left, top, right - left, bottom - top);
}

function pointIn({ x, y, width, height }: HitRect, fraction: Point): Point {
  return { x: x + fraction.x * width, y: y + fraction.y * height };
}

/** Names a node by its page and its member name, such as `MailView.btnClose`. The rows of a list share a name. */
export function pathOf(node: Node): string {
  const chain = chainOf(node);
  const page = chain.at(-3) ?? node;
  for (const owner of chain.slice(1)) {
    const member = Object.keys(owner).find((key) => Reflect.get(owner, key) === node);
    if (member) return `${owner.constructor.name}.${member}`;
  }
  return `${page.constructor.name}.${node.childName || node.constructor.name}`;
}
