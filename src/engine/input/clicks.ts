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

/** Decides for one listener which clicks on a node it gets. */
export function clickFilter(
  node: Node,
  { throttle = 0, strict = false }: ClickRules,
): (touch: Touch) => boolean {
  let openAt = 0;
  return (touch) => {
    if (holds.get(node) || clock.now < openAt || (strict && touch.strayed)) return false;
    openAt = clock.now + throttle;
    return true;
  };
}
