import type { Node } from '../display/Node';
import { buildNode } from './build';
import type { LayoutNode } from './Layout';
import { layoutOf } from './layouts';

/** Builds the child of a layout that has this name; null without one. */
export function instanceViewChildComponent<T extends Node = Node>(layout: LayoutNode | undefined, name: string, page = ''): T | null {
  const child = layout?.child?.find(({ props }) => props?.name === name);
  return child ? buildNode<T>(child, page) : null;
}

/** The same for a page by its path; null also when the page is missing. */
export function instanceViewChildComponentEx<T extends Node = Node>(page: string, name: string): T | null {
  return instanceViewChildComponent<T>(layoutOf(page), name, page);
}

/**
 * Builds a fresh copy of an element of a page, with the values of its layout; null when the page is missing. An
 * element knows its part of the layout, wherever in the page it has gone: the root is not needed to find it.
 */
export function cloneUIElment<T extends Node>(layout: LayoutNode | undefined, element: T, _root?: Node, page = ''): T | null {
  return layout && element.builtFrom ? buildNode<T>(element.builtFrom, page) : null;
}

/** The same for a page by its path. */
export function cloneUIElmentEx<T extends Node>(page: string, element: T, root?: Node): T | null {
  return cloneUIElment(layoutOf(page), element, root, page);
}
