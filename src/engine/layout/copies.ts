import type { Node } from '../display/Node';
import { buildNode } from './build';
import { layoutOf } from './layouts';

/** Builds the child of a page's layout that has this name; null when the page or the child is missing. */
export function instanceViewChildComponentEx<T extends Node = Node>(page: string, name: string): T | null {
  const child = layoutOf(page)?.child?.find(({ props }) => props?.name === name);
  return child ? buildNode<T>(child, page) : null;
}

/**
 * Builds a fresh copy of an element of a page, with the values of its layout; null when the page is missing. An
 * element knows its part of the layout, wherever in the page it has gone: the root is not needed to find it.
 */
export function cloneUIElmentEx<T extends Node>(page: string, element: T, _root?: Node): T | null {
  return layoutOf(page) && element.builtFrom ? buildNode<T>(element.builtFrom, page) : null;
}
