import { Node } from '../display/Node';
import { reportError } from '../kernel/errors';
import type { LayoutNode } from './Layout';
import type { AnimatedNodes } from './PageTimeline';
import { type Recipe, recipeOf } from './recipe';

/** A kind that receives its child's layout as a template instead of a built child. */
export interface TemplateOwner {
  useTemplate(cell: LayoutNode): void;
}

/** The state of one build. */
interface BuildContext {
  /** The object that receives the named nodes as members. */
  readonly page: Record<string, unknown> | null;
  /** Names the layout in errors. */
  readonly path: string;
  /** The built nodes in the order they are notified of completion: children first. */
  readonly built: Node[];
  readonly animated: Map<number, Node>;
}

/** Builds a node and its descendants. `path` names the layout in errors. */
export function buildNode<T extends Node = Node>(layout: LayoutNode, path = ''): T {
  const context: BuildContext = { page: null, path, built: [], animated: new Map() };
  const node = make(layout, context);
  announce(context);
  return node as T;
}

/** Builds a layout with `page` as its root, and assigns the named nodes to the page's members. */
export function fillPage(page: Node, layout: LayoutNode, path: string): AnimatedNodes {
  const members = page as unknown as Record<string, unknown>;
  const context: BuildContext = { page: members, path, built: [], animated: new Map() };
  fill(page, recipeOf(layout, path), context);
  announce(context);
  return context.animated;
}

function make(layout: LayoutNode, context: BuildContext): Node {
  const recipe = recipeOf(layout, context.path);
  const node = create(recipe, context);
  fill(node, recipe, context);
  return node;
}

/** Falls back to an empty node when the constructor throws, so that the rest of the page still works. */
function create({ Kind, layout }: Recipe, { path }: BuildContext): Node {
  try {
    return new Kind();
  } catch (cause) {
    reportError(new Error(`The layout "${path}" can't create its "${layout.type}".`, { cause }));
    return new Node();
  }
}

function fill(node: Node, recipe: Recipe, context: BuildContext): void {
  const { member, children, layout } = recipe;
  node.builtFrom = layout;
  applySettings(node, recipe, context.path);
  if (member && context.page) context.page[member] = node;
  if (layout.compId !== undefined) context.animated.set(layout.compId, node);
  if (children.length > 0) addChildren(node, children, context);
  context.built.push(node);
}

function addChildren(node: Node, children: readonly LayoutNode[], context: BuildContext): void {
  const { useTemplate } = node as Node & Partial<TemplateOwner>;
  if (useTemplate) useTemplate.call(node, children[0]!);
  else for (const child of children) node.addChild(make(child, context));
}

/** Sets a node's properties in layout order. */
export function applySettings(node: Node, { settings, layout }: Recipe, path: string): void {
  for (const { property, value, write } of settings) {
    try {
      if (write) write.call(node, value);
      else (node as unknown as Record<string, unknown>)[property] = value;
    } catch (cause) {
      reportError(
        new Error(`The layout "${path}" can't set "${property}" of its "${layout.type}".`, { cause }),
      );
    }
  }
}

function announce({ built }: BuildContext): void {
  for (const node of built) {
    if (!node.hasListener('SET_COMP_VALUE_FINISHED')) continue;
    try {
      node.event('SET_COMP_VALUE_FINISHED');
    } catch (error) {
      reportError(error, node);
    }
  }
}
