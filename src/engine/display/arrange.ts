import { clock } from '../kernel/Clock';
import type { Node } from './Node';

const waiting = new Set<Node>();

/** Schedules sorting a node's children into drawing order before the next render. */
export function arrangeLater(parent: Node): void {
  waiting.add(parent);
}

/** The children in drawing order, the front one last. */
export function drawOrder(parent: Node): readonly Node[] {
  if (waiting.has(parent)) arrange(parent);
  return parent.layers ?? parent.children;
}

function arrange(parent: Node): void {
  waiting.delete(parent);
  if (parent.destroyed) return;
  const layered = parent.children.some((child) => child.zOrder !== 0);
  parent.layers = [...parent.children].sort((a, b) => a.zOrder - b.zOrder);
  for (const [rank, child] of parent.layers.entries()) child.display.zIndex = rank;
  const holder = parent.layers[0]?.display.parent;
  if (holder) {
    holder.sortableChildren = true;
    holder.sortChildren();
    holder.sortableChildren = layered;
  }
  if (!layered) parent.layers = null;
}

clock.each('sync', () => {
  for (const parent of waiting) arrange(parent);
});
