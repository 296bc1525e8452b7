import type { Node } from '../display/Node';
import { clock } from '../kernel/Clock';
import type { Touch } from './Touch';

export interface ClickRules {
  /** Milliseconds after a click in which further ones are dropped. */
  throttle?: number;
  /** Only taps: no click when the pointer went 10 or more on either axis. */
  strict?: boolean;
}

const holds = new WeakMap<Node, number>();

/**
 * Drops the clicks on controls until the returned function is called: a button and its rivals, while a request that it
 * started runs.
 */
export function holdClicks(...controls: Node[]): () => void {
  for (const control of controls) holds.set(control, (holds.get(control) ?? 0) + 1);
  return () => {
    for (const control of controls.splice(0)) holds.set(control, holds.get(control)! - 1);
  };
}

/** The last click that a node's throttled listeners got; it outlives them, since rows of lists bind theirs anew. */
const passed = new WeakMap<Node, { click: Touch; time: number }>();

/** Decides for one listener which clicks on a node it gets. */
export function clickFilter(
  node: Node,
  { throttle = 0, strict = false }: ClickRules,
): (click: Touch) => boolean {
  return (click) => {
    if (holds.get(node) || (strict && click.strayed)) return false;
    if (throttle <= 0) return true;
    const last = passed.get(node);
    if (last && last.click !== click && clock.now < last.time + throttle) return false;
    passed.set(node, { click, time: clock.now });
    return true;
  };
}
