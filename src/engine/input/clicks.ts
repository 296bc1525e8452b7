import type { Node } from '../display/Node';
import { clock } from '../kernel/Clock';
import type { Touch } from './Touch';

export interface ClickRules {
  /** Milliseconds after a click in which further ones are dropped. */
  throttle?: number;
  /** Accepts only taps: no click when the pointer moved 10 units or more on either axis. */
  strict?: boolean;
}

const holds = new WeakMap<Node, number>();

/**
 * Drops clicks on the controls, and on those inside them, until the returned function is called. Use it on a button and
 * its alternatives while its request is pending.
 */
export function holdClicks(...controls: Node[]): () => void {
  for (const control of controls) holds.set(control, (holds.get(control) ?? 0) + 1);
  return () => {
    for (const control of controls.splice(0)) holds.set(control, holds.get(control)! - 1);
  };
}

/** Whether clicks on a control are dropped for now. */
export function isHeld(control: Node | null): boolean {
  for (let node = control; node; node = node.parent) if (holds.get(node)) return true;
  return false;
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
