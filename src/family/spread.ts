import type { Node } from '#engine';

const GAP = 10;

/** Shares the width of `place` evenly among those nodes that are visible. */
export function spread(nodes: readonly Node[], { x, width }: { x: number; width: number }): void {
  const shown = nodes.filter(({ visible }) => visible);
  const share = (width + GAP) / shown.length;
  for (const [i, node] of shown.entries()) Object.assign(node, { x: x + i * share, width: share - GAP });
}
