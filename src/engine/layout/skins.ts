import type { Layout, LayoutNode } from './Layout';
import { remember } from './remember';

/** The paths of all images in a layout: those of its nodes breadth-first, then those of its keyframes. */
export const skinsOf = remember((layout: Layout): readonly string[] => [
  ...new Set([...nodeSkins(layout), ...keyframeSkins(layout)]),
]);

function nodeSkins(layout: Layout): string[] {
  const nodes: LayoutNode[] = [layout];
  for (const node of nodes) nodes.push(...(node.child ?? []));
  return nodes.flatMap(({ props }) => (typeof props?.skin === 'string' && props.skin ? [props.skin] : []));
}

function keyframeSkins({ animations = [] }: Layout): string[] {
  const keyframes = animations.flatMap(({ nodes }) => nodes.flatMap((node) => node.keyframes.skin ?? []));
  return keyframes.flatMap(({ value }) => (typeof value === 'string' && value ? [value] : []));
}
