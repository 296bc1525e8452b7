import { type Node, stage, type Touch } from '#engine';

declare module '#engine/kernel/Events' {
  interface Events {
    /** The hours in which a minor may play are over. */
    ADDICT_LIMIT_TRRIGER: [];
  }
}

export { repeatWhileHeld as addMouseLongTimeDown } from '#engine';

/** Listens for taps: a pointer that went 10 or more on either axis has dragged. */
export function AddStrictClickListen(node: Node | null, listener: (touch: Touch) => void): void {
  node?.onClick(node, listener, { strict: true });
}

export function nofifyAddictLimit(): void {
  stage.event('ADDICT_LIMIT_TRRIGER');
}
