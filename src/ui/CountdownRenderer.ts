import { Now } from '#core/serverTime';
import { clock, Handler, type Node } from '#engine';
import { showTimeBySecond } from '#util/time/durations';

/** Draws the milliseconds that are left; the node may be missing or have ended. */
export type TimeRender<T> = (target: T | null, time: number) => void;

/** How long the server's next state is waited for before it is asked again; each time twice as long. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 300_000;

/**
 * Draws the time that is left until a moment on the server's clock, at once and then with every tick. At the deadline it
 * draws 0, stops, and runs the end handler, which may start it anew. It ends with the node that it draws into; without
 * one its owner calls `stop`.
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
   * Counts down to what only the server knows: `ask` asks for it at the deadline, and the answer comes here with the next
   * one. Until that lies ahead, or `stop`, the server is asked again after growing pauses.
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

  /** Changes what a running countdown draws from its next tick on; a new tick interval waits for the next start. */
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

  /** Hours, minutes and seconds, on whatever has a text. */
  readonly defaultRender: TimeRender<T> = (target, time) => {
    if (target && 'text' in target) target.text = showTimeBySecond(Math.floor(time / 1000));
  };
}
