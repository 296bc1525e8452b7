import { HitRect, type Node, type Point, stage } from '#engine';
import { hitTest } from '#engine/input/hitTest';

/** A node that a finger can reach, and a point of the stage at which it does. */
export interface TouchTarget {
  node: Node;
  point: Point;
}

/** Where a node is probed, as fractions of its size: its middle first, then towards its edges. */
const PROBES = [0.5, 0.1, 0.9].flatMap((y) => [0.5, 0.1, 0.9].map((x) => ({ x, y })));

/** Every enabled node on the screen that takes touches and isn't covered by another, parents before their children. */
export function touchTargets(node: Node = stage): TouchTarget[] {
  if (!node.visible || node.mouseEnabled === false || node.disabled) return [];
  const point = node.takesTouches && !node.mouseThrough ? reachablePoint(node) : undefined;
  const inside = node.children.flatMap((child) => touchTargets(child));
  return point ? [{ node, point }, ...inside] : inside;
}

function reachablePoint(node: Node): Point | undefined {
  const { width, height, hitArea } = node;
  const area = hitArea instanceof HitRect ? hitArea : new HitRect(0, 0, width, height);
  for (const { x, y } of PROBES) {
    const local = { x: area.x + x * area.width, y: area.y + y * area.height };
    const point = stage.globalToLocal(node.localToGlobal(local));
    const isOnScreen = point.x >= 0 && point.y >= 0 && point.x < stage.width && point.y < stage.height;
    if (isOnScreen && hitTest(stage, point.x, point.y) === node) return point;
  }
  return undefined;
}
