import type { Node } from '../display/Node';
import { device } from '../host/device';
import type { HostPointer } from '../host/Host';
import { clock } from '../kernel/Clock';
import { raiseError, stage } from '../Stage';
import { runForTap, waitForTap } from './afterTap';
import { chainOf, hitTest } from './hitTest';
import { Touch } from './Touch';

/** A press in progress: where it began, and which nodes to notify when it ends. */
interface Press {
  id: number;
  right: boolean;
  x: number;
  y: number;
  /** The time of this pointer's last event. */
  lastEventTime: number;
  chain: Node[];
  /** The nodes that received the press and will get `pressEnd`. */
  pressed: Node[];
  /** Set once the touch is cancelled for the nodes inside this one; it then produces no click. */
  quiet: Node | null;
  /** The node that has taken the touch over as a drag. */
  taker: Node | null;
  /** Nothing opens by itself between a press and its click, which would then miss its node. */
  ended: () => void;
}

/** When a second finger comes down and the first sent no event for this many ms, the host has lost its release. */
const LOST_AFTER = 2000;

/** The pointer events of nodes. */
type TouchEvents = TouchType | 'over' | 'out' | 'pressEnd' | 'anyPress' | 'anyMove' | 'anyRelease';
type TouchType = 'press' | 'move' | 'release' | 'click' | 'rightclick' | 'wheel';

/** The single pointer. Queues the host's events and dispatches them to nodes once per frame. */
class Pointer {
  /** On a low-end device, touches are queued while this is false. The game sets it at start-up. */
  playerMouseEnable = false;

  private queue: HostPointer[] = [];
  /** The nodes that were under the presses queued while input was disabled. */
  private readonly gatedTargets = new Map<HostPointer, Node | null>();
  private press: Press | null = null;
  private under: Node[] = [];

  /** Queues a host event for the next frame. Its position is in stage units. */
  push(event: HostPointer): void {
    this.queue.push(event);
    if (event.kind === 'down' && this.isClosed)
      this.gatedTargets.set(event, hitTest(stage, event.x, event.y));
    // Phones open the keyboard only from inside the touch handler, so dispatch this event at once.
    if (event.kind === 'up' && hitTest(stage, event.x, event.y)?.opensKeyboard) this.process();
  }

  /** Cancels the current touch for the nodes in `area`: pressed ones are released and nothing is clicked. */
  quiet(area: Node): void {
    const { press } = this;
    if (!press || press.quiet) return;
    press.quiet = area;
    this.endPress(press);
  }

  /** Takes the current touch over for a drag. Returns false when another node already has it. */
  take(node: Node): boolean {
    const { press } = this;
    if (!press) return false;
    press.taker ??= node;
    this.quiet(node);
    return press.taker === node;
  }

  process(): void {
    if (this.queue.length === 0 || this.isClosed) return;
    const events = this.queue;
    this.queue = [];
    let chain: Node[] = [];
    for (const [index, event] of events.entries()) {
      // Consecutive moves are all delivered, but only the last one is hit-tested.
      const follows = event.kind === 'move' && events[index - 1]?.kind === 'move';
      if (!follows) {
        let last = index;
        while (event.kind === 'move' && events[last + 1]?.kind === 'move') last++;
        chain = chainOf(this.targetOf(events[last]!));
      }
      // Drop a queued press if a different node is under it by now.
      const isLate = this.gatedTargets.has(event) && this.gatedTargets.get(event) !== (chain[0] ?? null);
      if (!isLate) this.handle(event, chain);
    }
    this.gatedTargets.clear();
  }

  /** The moves of a drag go to the node that has taken it, which saves a hit test in every frame. */
  private targetOf({ kind, id, x, y }: HostPointer): Node | null {
    const taker = kind === 'move' && id === this.press?.id ? this.press.taker : null;
    return taker && stage.contains(taker) ? taker : hitTest(stage, x, y);
  }

  private get isClosed(): boolean {
    return device.isPerformanceLevelLow && !this.playerMouseEnable;
  }

  private handle(event: HostPointer, chain: Node[]): void {
    const { press } = this;
    if (press && event.id !== press.id && event.kind !== 'wheel') {
      if (event.kind !== 'down' || clock.now - press.lastEventTime < LOST_AFTER) return;
    } else if (press) press.lastEventTime = clock.now;
    this.hover(event, chain);
    if (event.kind === 'down') {
      if (press) this.release(event, press, chain, true);
      this.down(event, chain);
    } else if (event.kind === 'move') {
      this.send('move', event, chain, 'anyMove');
    } else if (event.kind === 'wheel') {
      this.send('wheel', event, chain);
    } else if (press) {
      this.release(event, press, chain, event.kind === 'cancel');
    }
  }

  private down(event: HostPointer, chain: Node[]): void {
    const press: Press = {
      id: event.id,
      right: event.button === 2,
      x: event.x,
      y: event.y,
      lastEventTime: clock.now,
      chain,
      pressed: [],
      quiet: null,
      taker: null,
      ended: waitForTap(),
    };
    this.press = press;
    if (press.right) return;
    const touch = this.touch('press', event);
    this.observe('anyPress', touch, chain);
    // A touch that only stops a scroll doesn't reach the nodes inside the scroller.
    const reached = press.quiet ? chain.slice(chain.indexOf(press.quiet)) : chain;
    this.deliver('press', touch, reached, press.pressed);
  }

  /** Handles a release. A lost pointer is released too, but produces no click. */
  private release(event: HostPointer, press: Press, chain: Node[], lost: boolean): void {
    if (!press.right) this.send('release', event, chain, 'anyRelease');
    this.endPress(press);
    const idle = lost || press.quiet || chain[0]?.disabled;
    const clicked = idle ? [] : chain.filter((node) => press.chain.includes(node));
    const click = this.touch(press.right ? 'rightclick' : 'click', event);
    this.press = null;
    press.ended();
    if (clicked.length > 0) {
      runForTap(() => {
        this.deliver(click.type, click, clicked);
        stage.event('STAGE_CLICK_EVENT', click);
      });
    }
    // A lifted finger hovers over nothing.
    if (!event.hovers) this.hover(event, []);
  }

  private endPress(press: Press): void {
    const touch = new Touch('release', press.x, press.y, clock.now);
    for (const node of press.pressed.splice(0)) this.guarded(node, 'pressEnd', touch);
  }

  private send(
    type: TouchType,
    event: HostPointer,
    chain: Node[],
    observers?: 'anyMove' | 'anyRelease',
  ): void {
    const touch = this.touch(type, event);
    if (observers) this.observe(observers, touch, chain);
    this.deliver(type, touch, chain);
  }

  private touch(type: TouchType, { x, y, time = clock.now, wheelX, wheelY }: HostPointer): Touch {
    return new Touch(type, x, y, time, this.press?.x, this.press?.y, wheelX, wheelY);
  }

  private observe(type: 'anyPress' | 'anyMove' | 'anyRelease', touch: Touch, chain: Node[]): void {
    touch.target = chain[0] ?? null;
    for (const node of chain.length > 0 ? chain : [stage]) {
      this.guarded(node, type, touch);
    }
  }

  /** Bubbles an event from the hit node through its ancestors, until it is stopped or a node is destroyed. */
  private deliver(type: TouchType, touch: Touch, chain: Node[], reached?: Node[]): void {
    touch.target = chain[0] ?? null;
    for (const node of chain) {
      if (node.destroyed) return;
      touch.currentTarget = node;
      reached?.push(node);
      this.guarded(node, type, touch);
      if (touch.stopped) return;
    }
  }

  private hover(event: HostPointer, chain: Node[]): void {
    const { under } = this;
    if (chain === under || (chain[0] === under[0] && chain.length === under.length)) return;
    this.under = chain;
    const touch = this.touch('move', event);
    for (const node of under) if (!chain.includes(node)) this.guarded(node, 'out', touch);
    for (const node of chain) if (!under.includes(node)) this.guarded(node, 'over', touch);
  }

  private guarded(node: Node, type: TouchEvents, touch: Touch): void {
    if (node.destroyed || node.disabled) return;
    try {
      node.touched?.(type, touch);
      node.event(type, touch);
    } catch (error) {
      console.error('send_event_error');
      raiseError(error, node);
    }
  }
}

export const pointer = new Pointer();
clock.each('input', () => pointer.process());
