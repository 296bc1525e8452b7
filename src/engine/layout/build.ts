import { Node } from '../display/Node';
import { reportError } from '../kernel/errors';
import { kindOf } from './kinds';
import type { LayoutNode } from './Layout';

/**
 * A kind that builds its children itself, as often as it needs them: a list gets the layout of its cell here, and
 * builds cells with `buildNode`.
 */
export interface TemplateOwner extends Node {
  useTemplate(cell: LayoutNode): void;
}

/** Builds a node and all below it; `path` names the page in errors. */
export function buildNode<T extends Node = Node>(layout: LayoutNode, path = '', page?: Node): T {
  const Kind = kindOf(layout.type);
  if (!Kind)
    reportError(new Error(`The layout of "${path}" has a node of the unknown kind "${layout.type}".`));
  const node = new (Kind ?? Node)();
  for (const [property, value] of Object.entries(layout.props ?? {})) {
    if (property === 'var') (page as unknown as Record<string, Node> | undefined)?.[value as string];
    else (node as unknown as Record<string, unknown>)[property === 'name' ? 'nodeName' : property] = value;
  }
  for (const child of layout.child ?? []) node.addChild(buildNode(child, path, page));
  node.event('SET_COMP_VALUE_FINISHED');
  return node as T;
}
