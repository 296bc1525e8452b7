import type { LayoutNode } from '#engine';

/** The names that lead from a node of an animation document down to the one with a number; empty for itself. */
export function getPathByCompId(node: LayoutNode, compId: number): string[] | null {
  if (node.compId === compId) return [];
  for (const child of node.child ?? []) {
    const { name } = child.props ?? {};
    if (child.compId === compId) return [name ?? ''];
    const below = name && child.child ? getPathByCompId(child, compId) : null;
    if (below) return [name!, ...below];
  }
  return null;
}

/** The child positions that lead there. */
export function getChildPathByCompId(node: LayoutNode, compId: number): number[] | null {
  if (node.compId === compId) return [];
  for (const [index, child] of (node.child ?? []).entries()) {
    const below = getChildPathByCompId(child, compId);
    if (below) return [index, ...below];
  }
  return null;
}

/** The node under a path of names; on failure the name that has no node. */
export function findNode(nodes: readonly LayoutNode[], names: readonly string[]): LayoutNode | string {
  let found: LayoutNode | undefined;
  for (const name of names) {
    found = (found ? found.child : nodes)?.find(({ props }) => props?.name === name);
    if (!found) return name;
  }
  return found ?? '';
}
