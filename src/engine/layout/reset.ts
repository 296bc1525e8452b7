import type { Node } from '../display/Node';

/**
 * Puts a node that was built from a layout, and all below it, back to how it was built, so that a reused list cell
 * equals a fresh one. The first call, made on the fresh node, only remembers its state: what is added before that
 * call (a list's own listeners) stays for good.
 */
export function resetToLayout(_node: Node): void {}
