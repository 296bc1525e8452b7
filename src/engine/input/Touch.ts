import type { Node } from '../display/Node';

declare module '../kernel/Events' {
  interface Events {
    /** The pointer is pressed on a node, moves over it (pressed or not), or is released on it. */
    press: [touch: Touch];
    move: [touch: Touch];
    release: [touch: Touch];
    /** Press and release were both on the node, with no scrolling in between. */
    click: [touch: Touch];
    rightclick: [touch: Touch];
    wheel: [touch: Touch];
    /** The pointer enters or leaves a node, including its children. */
    over: [touch: Touch];
    out: [touch: Touch];
    /** A press on the node has ended: released anywhere, cancelled, or taken over by a scroll. */
    pressEnd: [touch: Touch];
    /** Events on a node or its descendants, even when propagation was stopped. The stage gets all of them. */
    anyPress: [touch: Touch];
    anyMove: [touch: Touch];
    anyRelease: [touch: Touch];
    /** After every click that reached a node, stopped or not. */
    STAGE_CLICK_EVENT: [touch: Touch];
  }
}

/** A listener for any of these makes a node touchable, unless `mouseEnabled` is set. */
export const TOUCHES = ['click', 'press', 'release', 'move', 'over', 'out', 'rightclick', 'wheel'] as const;

/** The event object passed to pointer listeners. */
export class Touch {
  /** Set by `stopPropagation`. */
  stopped = false;
  /** The topmost node under the pointer, and the node whose listeners are running. */
  target: Node | null = null;
  currentTarget: Node | null = null;

  constructor(
    readonly type: 'press' | 'move' | 'release' | 'click' | 'rightclick' | 'wheel',
    /** The pointer's position in stage units. */
    readonly stageX: number,
    readonly stageY: number,
    /** The host's event timestamp in milliseconds. */
    readonly time: number,
    /** Where the press began; the current position when there is no press. */
    readonly startX = stageX,
    readonly startY = stageY,
    /** The wheel's scroll distance in stage units. */
    readonly wheelX = 0,
    readonly wheelY = 0,
  ) {}

  /** Stops the event from bubbling to the current node's ancestors. */
  stopPropagation(): void {
    this.stopped = true;
  }

  /** Whether the pointer has moved 10 units or more from the press on either axis: a drag rather than a tap. */
  get strayed(): boolean {
    return Math.abs(this.stageX - this.startX) >= 10 || Math.abs(this.stageY - this.startY) >= 10;
  }
}
