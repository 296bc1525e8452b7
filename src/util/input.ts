import { type Node, stage, type Touch } from '#engine';

declare module '#engine/kernel/Events' {
  interface Events {
    /** A minor's permitted play time is over. */
    ADDICT_LIMIT_TRRIGER: [];
  }
}

export { repeatWhileHeld as addMouseLongTimeDown } from '#engine';

/** Listens for taps only: a pointer that moved 10 units or more on either axis counts as a drag. */
export function AddStrictClickListen(node: Node | null, listener: (touch: Touch) => void): void {
  node?.onClick(node, listener, { strict: true });
}

export function nofifyAddictLimit(): void {
  stage.event('ADDICT_LIMIT_TRRIGER');
}
