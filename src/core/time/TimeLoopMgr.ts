import { clock, Handler } from '#engine';
import { Now } from '../serverTime';

interface TimeLoop {
  /** It runs when more than this many milliseconds have passed since the last run. */
  delay: number;
  /** Gets the server's time. */
  callback: Handler<[now: number]>;
  last_time: number;
}

/** Jobs by name that repeat by the server's clock. A late one runs once and counts from then. */
export class TimeLoopMgr {
  private static instance?: TimeLoopMgr;
  private readonly loops = new Map<string, TimeLoop>();

  static getInstance(): TimeLoopMgr {
    TimeLoopMgr.instance ??= new TimeLoopMgr();
    return TimeLoopMgr.instance;
  }

  /** Adds a loop that counts from `lastTime`, or from now. One of the same name stays as it is. */
  addTimeLoop(name: string, delay: number, callback: (now: number) => void, lastTime = 0): void {
    if (this.loops.has(name)) return;
    this.loops.set(name, { delay, callback: Handler.many(null, callback), last_time: lastTime || Now() });
    clock.frameLoop(1, this, this.run);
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
