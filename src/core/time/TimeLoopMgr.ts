import { clock, Handler } from '#engine';
import { Now } from '../serverTime';

export interface TimeLoop {
  /** It runs when more than this many milliseconds have passed since the last run. */
  delay: number;
  /** Gets the server's time. */
  callback: (now: number) => void;
  /** Server time of the last run, or of its beginning; 0 is now. */
  last_time?: number;
}

interface RunningLoop {
  delay: number;
  callback: Handler<[now: number]>;
  last_time: number;
}

/** Jobs by name that repeat by the server's clock. A late one runs once and counts from then. */
export class TimeLoopMgr {
  private static instance?: TimeLoopMgr;
  private readonly loops = new Map<string, RunningLoop>();
  private stopped = false;

  static getInstance(): TimeLoopMgr {
    TimeLoopMgr.instance ??= new TimeLoopMgr();
    return TimeLoopMgr.instance;
  }

  /** Takes loops again after `stop`. */
  start(): void {
    this.stopped = false;
  }

  /** Drops every loop, and takes none until `start`. */
  stop(): void {
    for (const name of [...this.loops.keys()]) this.removeTimeLoop(name);
    this.stopped = true;
  }

  /** One of the same name stays as it is. */
  addTimeLoop(name: string, { delay, callback, last_time }: TimeLoop): void {
    if (this.stopped || this.loops.has(name)) return;
    this.loops.set(name, { delay, callback: Handler.many(null, callback), last_time: last_time || Now() });
    clock.frameLoop(1, this, this.run);
  }

  /** Replaces what is given; the rest stays. */
  updateTimeLoop(name: string, { delay, callback, last_time }: Partial<TimeLoop>): void {
    const loop = this.loops.get(name);
    if (!loop) return;
    if (delay) loop.delay = delay;
    if (last_time) loop.last_time = last_time;
    if (!callback) return;
    loop.callback.clear();
    loop.callback = Handler.many(null, callback);
  }

  removeTimeLoop(name: string): void {
    this.loops.get(name)?.callback.clear();
    this.loops.delete(name);
    if (this.loops.size === 0) clock.clear(this, this.run);
  }

  hasTimeLoop(name: string): boolean {
    return this.loops.has(name);
  }

  /** The due ones run in the order in which they were added; one that an earlier one removes doesn't. */
  private run(): void {
    const now = Now();
    for (const loop of this.loops.values()) {
      if (now - loop.last_time <= loop.delay) continue;
      loop.last_time = now;
      loop.callback.run(now);
    }
  }
}
