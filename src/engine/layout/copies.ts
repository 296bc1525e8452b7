import type { Node } from '../display/Node';
import { buildNode } from './build';
import type { LayoutNode } from './Layout';
import { layoutOf } from './layouts';

/** Builds the layout's child with the given name; null if there is none. */
export function instanceViewChildComponent<T extends Node = Node>(
  layout: LayoutNode | undefined,
  name: string,
  page = '',
): T | null {
  const child = layout?.child?.find(({ props }) => props?.name === name);
  return child ? buildNode<T>(child, page) : null;
}

/** The same for a page by its path; null also when the page is missing. */
export function instanceViewChildComponentEx<T extends Node = Node>(page: string, name: string): T | null {
  return instanceViewChildComponent<T>(layoutOf(page), name, page);
}

/**
 * Builds a new copy of a page element from its layout; null when the page is missing. Each element remembers its own
 * layout node, so `root` isn't needed to find it.
 */
export function cloneUIElment<T extends Node>(
  layout: LayoutNode | undefined,
  element: T,
  _root?: Node,
  page = '',
): T | null {
  return layout && element.builtFrom ? buildNode<T>(element.builtFrom, page) : null;
}

/** The same for a page by its path. */
export function cloneUIElmentEx<T extends Node>(page: string, element: T, root?: Node): T | null {
  return cloneUIElment(layoutOf(page), element, root, page);
}
