import { Now } from '#core/serverTime';
import { clock, type Handler, type Node } from '#engine';
import { showTimeBySecond } from '#util/time/durations';

/** Draws the milliseconds that are left; the node may be missing or have ended. */
export type TimeRender<T> = (target: T | null, time: number) => void;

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

  /** Hours, minutes and seconds, on whatever has a text. */
  readonly defaultRender: TimeRender<T> = (target, time) => {
    if (target && 'text' in target) target.text = showTimeBySecond(Math.floor(time / 1000));
  };
}
