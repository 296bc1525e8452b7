import { guard } from './errors';
import { TimerQueue, Timers } from './TimerQueue';

/** The phases of a frame, in order. Timers run before 'tween', end-of-frame calls before 'sync'. */
const PHASES = ['input', 'tween', 'physics', 'sync', 'draw'] as const;
export type Phase = (typeof PHASES)[number];

export const FRAME_MS = 1000 / 60;

/** The most that one frame adds to a time-out. A longer one has been spent in the background. */
const MAX_WAIT_MS = 1000;

/** Schedules a timer: its delay, owner, method and arguments. */
type Schedule = <A extends unknown[], O extends object | null>(
  time: number,
  owner: O,
  method: (this: O, ...args: A) => unknown,
  ...args: A
) => void;

/** The game clock. It drives every timer, tween, animation and physics step, once per display frame. */
export class Clock {
  /** Milliseconds since the start, as of this frame. */
  now = 0;
  /** Milliseconds since the last frame. */
  delta = 0;
  frame = 0;
  /** The device's Unix time in milliseconds; tests replace it. */
  wallTime: () => number = Date.now;
  private frameStart = 0;
  /** Like `now`, but without the time spent in the background. */
  private awake = 0;

  private readonly steps: Record<Phase, ((delta: number) => void)[]> = {
    input: [],
    tween: [],
    physics: [],
    sync: [],
    draw: [],
  };
  private readonly timers = new Timers();
  /** Separate from `timers`, so that `callLater` doesn't replace a running loop of the same method. */
  private readonly lateCalls = new Timers();
  private readonly byTime = new TimerQueue();
  private readonly byFrame = new TimerQueue();
  private readonly byAwake = new TimerQueue();
  private readonly late = new TimerQueue();

  /** Runs `step` in the given phase of every frame. Returns a function that removes it. */
  each(phase: Phase, step: (delta: number) => void): () => void {
    this.steps[phase].push(step);
    return () => {
      this.steps[phase] = this.steps[phase].filter((one) => one !== step);
    };
  }

  /** Real milliseconds that this frame has taken so far. */
  get spent(): number {
    return this.wallTime() - this.frameStart;
  }

  /** Runs one frame. */
  tick(delta: number): void {
    this.delta = delta;
    this.now += delta;
    this.awake += Math.min(delta, MAX_WAIT_MS);
    this.frame++;
    this.frameStart = this.wallTime();
    this.run('input');
    this.byTime.run(this.now, this.frame);
    this.byAwake.run(this.awake, this.frame);
    this.byFrame.run(this.frame, this.frame);
    this.run('tween');
    this.run('physics');
    this.late.run(0, this.frame + 1);
    this.run('sync');
    this.run('draw');
  }

  /** Runs frames until `ms` have passed; used by tests. */
  advance(ms: number, frameMs = FRAME_MS): void {
    for (let left = ms; left > 1e-6; left -= frameMs) this.tick(Math.min(left, frameMs));
  }

  /** Runs a method once after `ms` milliseconds. */
  readonly once: Schedule = (ms, owner, method, ...args) => {
    this.timers.add(this.byTime, owner, method, args, this.now + atLeast(0, ms), 0, this.frame);
  };

  /**
   * Like `once`, for giving up on a reply. Time spent in the background doesn't count: a reply that came meanwhile is
   * handled first.
   */
  readonly timeout: Schedule = (ms, owner, method, ...args) => {
    this.timers.add(this.byAwake, owner, method, args, this.awake + atLeast(0, ms), 0, this.frame);
  };

  /** Runs a method every `ms` milliseconds. When late, it runs once and skips the missed periods. */
  readonly loop: Schedule = (ms, owner, method, ...args) => {
    const period = atLeast(1, ms);
    this.timers.add(this.byTime, owner, method, args, this.now + period, period, this.frame);
  };

  /** Like `loop`, but catches up on missed periods, up to a limit per frame. */
  readonly loopAll: Schedule = (ms, owner, method, ...args) => {
    const period = atLeast(1, ms);
    this.timers.add(this.byTime, owner, method, args, this.now + period, period, this.frame, true);
  };

  /** Runs a method once after `frames` frames. */
  readonly frameOnce: Schedule = (frames, owner, method, ...args) => {
    this.timers.add(this.byFrame, owner, method, args, this.frame + atLeast(1, frames), 0, this.frame);
  };

  /** Runs a method every `frames` frames. */
  readonly frameLoop: Schedule = (frames, owner, method, ...args) => {
    const period = atLeast(1, frames);
    this.timers.add(this.byFrame, owner, method, args, this.frame + period, period, this.frame);
  };

  /** Runs a method once at the end of this frame, however often it is scheduled. */
  callLater<A extends unknown[], O extends object | null>(
    owner: O,
    method: (this: O, ...args: A) => unknown,
    ...args: A
  ): void {
    const pending = this.lateCalls.get(owner, method);
    if (pending) pending.args = args;
    else this.lateCalls.add(this.late, owner, method, args, 0, 0, this.frame);
  }

  /** Whether a timer of this owner and method is pending. */
  has(owner: object | null, method: (...args: never[]) => unknown): boolean {
    return (this.timers.get(owner, method) ?? this.lateCalls.get(owner, method)) !== undefined;
  }

  clear(owner: object | null, method: (...args: never[]) => unknown): void {
    this.timers.get(owner, method)?.end();
    this.lateCalls.get(owner, method)?.end();
  }

  clearAll(owner: object | null): void {
    this.timers.removeAll(owner);
    this.lateCalls.removeAll(owner);
  }

  /** How many timers are pending; for tests that look for leaks. */
  get timerCount(): number {
    return this.timers.count + this.lateCalls.count;
  }

  private run(phase: Phase): void {
    for (const step of this.steps[phase]) guard(null, step, this.delta);
  }
}

/** Clamps a delay to a minimum; undefined and NaN also become the minimum. */
function atLeast(least: number, value: number): number {
  return value > least ? value : least;
}

export const clock = new Clock();
