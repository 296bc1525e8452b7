import type { Node } from '../display/Node';
import type { Events } from '../kernel/Events';
import { type Claim, claimsOf } from '../kernel/ownership';
import { Timer } from '../kernel/TimerQueue';
import { Timeline } from '../motion/Timeline';
import { buildNode } from './build';
import { type Property, propertiesOf } from './properties';

/** A node's state just after it was built. */
interface Origin {
  readonly properties: readonly Property[];
  readonly values: readonly unknown[];
  readonly children: Node[];
  readonly listeners: ReadonlyMap<keyof Events, readonly object[]>;
  readonly claims: readonly Claim[];
}

const origins = new WeakMap<Node, Origin>();

/** Kinds with no behaviour of their own: any timers they own were added from outside. */
const PLAIN = new Set(['Sprite', 'Box', 'Image']);
/** Not part of the layout, and not reset: touch state ends by itself, and an avatar is made round only once. */
const HELD = new Set(['squeeze', 'isRound']);
/** When the node shows the same item again, its scroll position isn't reset either. */
const HELD_BY_SAME = new Set([...HELD, 'scrollValue']);

/**
 * Restores a node built from a layout, and its descendants, so that a reused list cell equals a new one: properties,
 * children, listeners and, on plain kinds, timers. The first call only records the state to restore, including
 * anything added before it. `isSame` means that the node will show the same item as before.
 */
export function resetToLayout(node: Node, isSame = false): void {
  const origin = origins.get(node);
  if (origin) putBack(node, origin, isSame);
  else note(node);
}

function note(node: Node): void {
  const properties = propertiesOf(node.constructor.prototype);
  const children = node.children.filter((child) => child.builtFrom);
  origins.set(node, {
    properties,
    values: properties.map(({ read }) => read.call(node)),
    children,
    listeners: node.listenersNow(),
    claims: claimsOf(node),
  });
  for (const child of children) note(child);
}

function putBack(node: Node, origin: Origin, isSame: boolean): void {
  const plain = PLAIN.has(node.builtFrom?.type ?? '');
  const held = isSame ? HELD_BY_SAME : HELD;
  for (const claim of claimsOf(node)) {
    const ends = claim instanceof Timeline ? !claim.moves(node, held) : plain && claim instanceof Timer;
    if (ends && !origin.claims.includes(claim)) claim.end();
  }
  node.keepListeners(origin.listeners);
  putChildrenBack(node, origin.children, plain, isSame);
  // Size, position and constraints affect each other: a second pass corrects what the first one moved.
  if (putValuesBack(node, origin, held)) putValuesBack(node, origin, held);
}

function putValuesBack(node: Node, { properties, values }: Origin, held: ReadonlySet<string>): boolean {
  let changed = false;
  for (let i = 0; i < properties.length; i++) {
    const { name, read } = properties[i]!;
    if (Object.is(read.call(node), values[i]) || held.has(name)) continue;
    (node as unknown as Record<string, unknown>)[name] = values[i];
    changed = true;
  }
  return changed;
}

function putChildrenBack(node: Node, children: Node[], plain: boolean, isSame: boolean): void {
  if (plain) for (const child of [...node.children]) if (!children.includes(child)) child.destroy();
  for (const [index, child] of children.entries()) {
    if (child.destroyed) {
      const successor = node.addChildAt(buildNode(child.builtFrom!), index);
      children[index] = successor;
      note(successor);
    } else {
      if (child.parent !== node || (plain && node.children[index] !== child)) node.addChildAt(child, index);
      resetToLayout(child, isSame);
    }
  }
}
