import { clock, Handler } from '#engine';
import { Now } from '../serverTime';

export interface TimeLoop {
  /** It runs when more than this many milliseconds have passed since the last run. */
  delay: number;
  /** Receives the server time. */
  callback: (now: number) => void;
  /** The server time of the last run, or of the start; 0 means now. */
  last_time?: number;
}

interface RunningLoop {
  delay: number;
  callback: Handler<[now: number]>;
  last_time: number;
}

/** Named jobs that repeat on the server's clock. An overdue job runs once; missed runs are skipped. */
export class TimeLoopMgr {
  private static instance?: TimeLoopMgr;
  private readonly loops = new Map<string, RunningLoop>();
  private stopped = false;

  static getInstance(): TimeLoopMgr {
    TimeLoopMgr.instance ??= new TimeLoopMgr();
    return TimeLoopMgr.instance;
  }

  /** Accepts new loops again after `stop`. */
  start(): void {
    this.stopped = false;
  }

  /** Removes all loops and ignores new ones until `start`. */
  stop(): void {
    for (const name of [...this.loops.keys()]) this.removeTimeLoop(name);
    this.stopped = true;
  }

  /** Adds a loop, unless one with the same name exists. */
  addTimeLoop(name: string, { delay, callback, last_time }: TimeLoop): void {
    if (this.stopped || this.loops.has(name)) return;
    this.loops.set(name, { delay, callback: Handler.many(null, callback), last_time: last_time || Now() });
    clock.frameLoop(1, this, this.run);
  }

  /** Updates only the given fields. */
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

  /** Runs due loops in insertion order, skipping any that an earlier one removes. */
  private run(): void {
    const now = Now();
    for (const loop of this.loops.values()) {
      if (now - loop.last_time <= loop.delay) continue;
      loop.last_time = now;
      loop.callback.run(now);
    }
  }
}
