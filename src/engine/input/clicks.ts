import type { Node } from '../display/Node';
import { clock } from '../kernel/Clock';
import type { List } from '../widgets/List';
import type { Touch } from './Touch';

export interface ClickRules {
  /** Milliseconds after a click in which further ones are dropped. */
  throttle?: number;
  /** Accepts only taps: no click when the pointer moved 10 units or more on either axis. */
  strict?: boolean;
}

/** A control on which clicks are dropped. In a list's row it is held for the row's item, wherever new data puts that. */
class Hold {
  private readonly list: List | null;
  private readonly key: unknown;

  constructor(private readonly control: Node) {
    this.list = listAround(control);
    this.key = this.list?.keyAt(control);
  }

  /** What the control never leaves. */
  get place(): Node {
    return this.list ?? this.control;
  }

  covers(node: Node): boolean {
    const { list, key, control } = this;
    if (!list || list.keyAt(control) === key) return control.contains(node);
    // Which row shows the item now can't be told if it came again as a new object. Then all of them are held.
    return list.keyAt(node) === key || (key instanceof Object && !list.hasKey(key));
  }
}

const holds = new WeakMap<Node, Set<Hold>>();

/**
 * Drops clicks on the controls, and on those inside them, until the returned function is called. Use it on a button and
 * its alternatives while its request is pending.
 */
export function holdClicks(...controls: Node[]): () => void {
  const added = controls.map((control) => new Hold(control));
  for (const hold of added) {
    const held = holds.get(hold.place);
    if (held) held.add(hold);
    else holds.set(hold.place, new Set([hold]));
  }
  return () => {
    for (const hold of added) holds.get(hold.place)?.delete(hold);
  };
}

/** Whether clicks on a control are dropped for now. */
export function isHeld(control: Node | null): boolean {
  for (let node = control; node; node = node.parent) {
    for (const hold of holds.get(node) ?? []) if (hold.covers(control!)) return true;
  }
  return false;
}

function listAround(control: Node): List | null {
  for (let node = control.parent; node; node = node.parent) if ('keyAt' in node) return node as List;
  return null;
}

/** The last click that passed each node's throttle. Stored per node, since list rows rebind their listeners. */
const passed = new WeakMap<Node, { click: Touch; time: number }>();

/** Creates the filter that decides which clicks on a node one listener gets. */
export function clickFilter(
  node: Node,
  { throttle = 0, strict = false }: ClickRules,
): (click: Touch) => boolean {
  return (click) => {
    if (isHeld(node) || (strict && click.strayed)) return false;
    if (throttle <= 0) return true;
    const last = passed.get(node);
    if (last && last.click !== click && clock.now < last.time + throttle) return false;
    passed.set(node, { click, time: clock.now });
    return true;
  };
}
