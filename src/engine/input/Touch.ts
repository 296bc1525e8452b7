import type { Node } from '../display/Node';

declare module '../kernel/Events' {
  interface Events {
    /** The pointer goes down on a node, then up; in between and without a press it moves. */
    press: [touch: Touch];
    move: [touch: Touch];
    release: [touch: Touch];
    /** A press and its release both lay on the node, and nothing scrolled in between. */
    click: [touch: Touch];
    rightclick: [touch: Touch];
    wheel: [touch: Touch];
    /** The pointer enters a node or one of its children, and leaves them. */
    over: [touch: Touch];
    out: [touch: Touch];
    /** A press that the node got has ended: let go anywhere, lost, or taken over by a scroll. */
    pressEnd: [touch: Touch];
    /** What happens on a node or below it, also when a listener stops it. The stage hears of all. */
    anyPress: [touch: Touch];
    anyMove: [touch: Touch];
    anyRelease: [touch: Touch];
    /** After every click that reached a node, stopped or not. */
    STAGE_CLICK_EVENT: [touch: Touch];
  }
}

/** Listeners for one of these make a node take touches, unless `mouseEnabled` says otherwise. */
export const TOUCHES = ['click', 'press', 'release', 'move', 'over', 'out', 'rightclick', 'wheel'] as const;

/** What listeners for the pointer get. */
export class Touch {
  /** Set by `stopPropagation`. */
  stopped = false;
  /** The front node under the pointer, and the node whose listeners run now. */
  target: Node | null = null;
  currentTarget: Node | null = null;

  constructor(
    readonly type: 'press' | 'move' | 'release' | 'click' | 'rightclick' | 'wheel',
    /** Where the pointer is, in units of the stage. */
    readonly stageX: number,
    readonly stageY: number,
    /** Milliseconds on the clock of the host's events. */
    readonly time: number,
    /** Where the press began; the same place without one. */
    readonly startX = stageX,
    readonly startY = stageY,
    /** How far a wheel has turned, in units of the stage. */
    readonly wheelX = 0,
    readonly wheelY = 0,
  ) {}

  /** Keeps the event from the ancestors of the node that it has reached. */
  stopPropagation(): void {
    this.stopped = true;
  }

  /** Whether the pointer has left the place of its press by 10 or more on an axis: a drag rather than a tap. */
  get strayed(): boolean {
    return Math.abs(this.stageX - this.startX) >= 10 || Math.abs(this.stageY - this.startY) >= 10;
  }
}
