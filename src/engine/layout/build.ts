import { Node } from '../display/Node';
import { reportError } from '../kernel/errors';
import type { LayoutNode } from './Layout';
import type { AnimatedNodes } from './PageTimeline';
import { type Recipe, recipeOf } from './recipe';

/** A kind that gets the layout of its child instead of the child, to build it as often as it needs. */
export interface TemplateOwner {
  useTemplate(cell: LayoutNode): void;
}

/** What is built, and for whom. */
interface BuildContext {
  /** Gets the named nodes as members. */
  readonly page: Record<string, unknown> | null;
  /** Names the layout in errors. */
  readonly path: string;
  /** The nodes in the order in which they hear that they are complete: children first. */
  readonly built: Node[];
  readonly animated: Map<number, Node>;
}

/** Builds a node and all below it. `path` names the layout in errors. */
export function buildNode<T extends Node = Node>(layout: LayoutNode, path = ''): T {
  const context: BuildContext = { page: null, path, built: [], animated: new Map() };
  const node = make(layout, context);
  announce(context);
  return node as T;
}

/** Builds the nodes of a layout onto its page, which becomes the root, and has them as members where they are named. */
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

/** A kind that fails leaves an empty node, so that the rest of the page still works. */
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
  if (useTemplate) useTemplate.call(node, children[0]);
  else for (const child of children) node.addChild(make(child, context));
}

/** Gives a node the values of its layout, in their order. */
export function applySettings(node: Node, { settings, layout }: Recipe, path: string): void {
  for (const { property, value, write } of settings) {
    try {
      if (write) write.call(node, value);
      else (node as unknown as Record<string, unknown>)[property] = value;
    } catch (cause) {
      reportError(new Error(`The layout "${path}" can't set "${property}" of its "${layout.type}".`, { cause }));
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
