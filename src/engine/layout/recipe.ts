import { Node } from '../display/Node';
import { reportError } from '../kernel/errors';
import { type Kind, kindOf } from './kinds';
import type { LayoutNode } from './Layout';
import { remember } from './remember';

type Write = (this: Node, value: unknown) => void;

/** One property that the layout sets. */
interface Setting {
  readonly property: string;
  readonly value: unknown;
  /** The property's setter, if it has one: calling it is much faster than assigning by a dynamic name. */
  readonly write: Write | undefined;
}

/** A layout node, preprocessed once so that it is quick to build repeatedly. */
export interface Recipe {
  readonly layout: LayoutNode;
  readonly Kind: Kind;
  readonly settings: readonly Setting[];
  /** The name of the page member that the node is assigned to. */
  readonly member: string | undefined;
  readonly children: readonly LayoutNode[];
}

const recipes = new WeakMap<LayoutNode, Recipe>();

/** `path` names the layout in errors. */
export function recipeOf(layout: LayoutNode, path: string): Recipe {
  const known = recipes.get(layout);
  if (known) return known;
  const Kind = kindOf(layout.type);
  if (!Kind) reportError(new Error(`The layout "${path}" has a node of the unknown kind "${layout.type}".`));
  const recipe = write(layout, Kind ?? Node);
  if (Kind) recipes.set(layout, recipe);
  return recipe;
}

/** Does ahead of time what the first build of a layout would do besides building. */
export function prepareLayout(layout: LayoutNode): void {
  // An unknown kind is reported by the build.
  if (kindOf(layout.type)) recipeOf(layout, '');
  for (const child of layout.child ?? []) prepareLayout(child);
}

function write(layout: LayoutNode, Kind: Kind): Recipe {
  const props = layout.props ?? {};
  const setters = settersOf(Kind);
  const settings: Setting[] = [];
  for (const name in props) {
    if (name === 'var') continue;
    const property = name === 'name' ? 'childName' : name;
    if (!setters.has(property)) setters.set(property, setterOf(Kind.prototype, property));
    settings.push({ property, value: props[name], write: setters.get(property) });
  }
  return { layout, Kind, settings, member: props.var, children: layout.child ?? [] };
}

/** The setters that have been looked up, by kind and property. */
const settersOf = remember((_: Kind) => new Map<string, Write | undefined>());

function setterOf(prototype: object | null, property: string): Write | undefined {
  if (!prototype) return undefined;
  const own = Object.getOwnPropertyDescriptor(prototype, property);
  return own ? own.set : setterOf(Object.getPrototypeOf(prototype), property);
}
