import type { LayoutNode } from '#engine';

/** Returns the path of names from a document node to the descendant with `compId`; empty for the node itself. */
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

/** Like `getPathByCompId`, but returns child indices. */
export function getChildPathByCompId(node: LayoutNode, compId: number): number[] | null {
  if (node.compId === compId) return [];
  for (const [index, child] of (node.child ?? []).entries()) {
    const below = getChildPathByCompId(child, compId);
    if (below) return [index, ...below];
  }
  return null;
}

/** Returns the node at a path of names, or the first name that wasn't found. */
export function findNode(nodes: readonly LayoutNode[], names: readonly string[]): LayoutNode | string {
  let found: LayoutNode | undefined;
  for (const name of names) {
    found = (found ? found.child : nodes)?.find(({ props }) => props?.name === name);
    if (!found) return name;
  }
  return found ?? '';
}
