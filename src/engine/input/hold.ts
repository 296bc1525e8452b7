import type { Node } from '../display/Node';
import { clock } from '../kernel/Clock';

/** Calls a method every `ms` while a node is held down, starting after `ms`. */
export function repeatWhileHeld<A extends unknown[], O extends object>(
  node: Node,
  ms: number,
  owner: O,
  method: (this: O, ...args: A) => unknown,
  ...args: A
): void {
  const stop = () => clock.clear(owner, method);
  node.on('press', owner, () => clock.loop(ms, owner, method, ...args));
  node.on('pressEnd', owner, stop).on('out', owner, stop);
}
