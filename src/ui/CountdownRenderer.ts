import { Now } from '#core/serverTime';
import { clock, Handler, type Node } from '#engine';
import { showTimeBySecond } from '#util/time/durations';

/** Renders the remaining milliseconds. The node may be null or destroyed. */
export type TimeRender<T> = (target: T | null, time: number) => void;

/** The delay before a refresh is retried. It doubles with each retry. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 300_000;

/** The earliest of a page's deadlines, for `refreshAt`. They are in server seconds, or missing with the part that has them. */
export function earliest(...deadlines: (number | undefined)[]): number {
  return Math.min(...deadlines.map((deadline) => deadline ?? Number.POSITIVE_INFINITY)) * 1000;
}

/**
 * Renders the time left until a deadline on the server's clock, immediately and then on every tick. At the deadline it
 * renders 0, stops and runs the end handler, which may restart it. It stops when its node is destroyed; without a node,
 * the owner must call `stop`.
 */
export class CountdownRenderer<T extends Node = Node> {
  /** Runs when the deadline is reached. */
  onEnd: Handler | null = null;
  private deadline = 0;
  private timeRender: TimeRender<T> | null = null;
  private tickInterval = 1000;
  private looping = false;
  private refresh: () => void = () => {};
  private pause = FIRST_PAUSE;

  constructor(private node: T | null = null) {}

  get target(): T | null {
    return this.node;
  }

  bindTarget(target: T | null): void {
    this.node = target;
  }

  get isLooping(): boolean {
    return this.looping;
  }

  resetAndStart(
    deadline: number,
    timeRender?: TimeRender<T> | null,
    tickInterval?: number,
    onEnd?: Handler | null,
  ): void {
    this.stop();
    this.set(deadline, timeRender, tickInterval, onEnd);
    this.start();
  }

  /**
   * Counts down to a server-side change and calls `refresh` at the deadline. Call this again with the deadline in the
   * response. `refresh` is retried with growing delays until a future deadline is set or `stop` is called, so a page has one
   * for all that it shows, at the earliest deadline. That of a part that is no longer shown would never get a new one.
   *
   *     countdown.refreshAt(shop.refresh_time * 1000, () => sendReqShop(this));
   */
  refreshAt(deadline: number, refresh: () => void, timeRender?: TimeRender<T> | null): void {
    this.refresh = refresh;
    if (deadline <= Now() && clock.has(this, this.refreshNow)) return;
    this.pause = FIRST_PAUSE;
    this.resetAndStart(
      deadline,
      timeRender,
      undefined,
      Handler.once(null, () => this.refreshNow()),
    );
  }

  /** Updates a running countdown from its next tick on. A new tick interval applies from the next start. */
  set(
    deadline: number,
    timeRender: TimeRender<T> | null = null,
    tickInterval = 1000,
    onEnd: Handler | null = null,
  ): void {
    Object.assign(this, { deadline, timeRender, tickInterval, onEnd });
  }

  start(): void {
    if (this.looping) return;
    this.looping = true;
    clock.loop(this.tickInterval, this, this.loopRender);
    this.loopRender();
  }

  stop(): void {
    this.looping = false;
    clock.clear(this, this.loopRender);
    clock.clear(this, this.refreshNow);
  }

  /** One tick. */
  loopRender(): void {
    if (this.node?.destroyed) return this.stop();
    const remaining = Math.max(0, this.deadline - Now());
    (this.timeRender ?? this.defaultRender)(this.node, remaining);
    if (remaining > 0) return;
    this.stop();
    this.onEnd?.run();
  }

  private refreshNow(): void {
    if (this.node?.destroyed) return;
    clock.once(this.pause, this, this.refreshNow);
    this.pause = Math.min(2 * this.pause, LONGEST_PAUSE);
    this.refresh();
  }

  /** Writes hours, minutes and seconds to any node that has a `text`. */
  readonly defaultRender: TimeRender<T> = (target, time) => {
    if (target && 'text' in target) target.text = showTimeBySecond(Math.floor(time / 1000));
  };
}
