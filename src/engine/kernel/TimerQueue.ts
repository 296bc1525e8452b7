import { reportError } from './errors';
import { type Claim, disown, isEnded, own } from './ownership';

type Method = (...args: never[]) => unknown;

/** The most times that a catch-up timer may run in one frame. */
const MAX_CATCH_UP_RUNS = 8;

/** The map key for timers without an owner. */
const NO_OWNER = {};

export class Timer implements Claim {
  constructor(
    private readonly timers: Timers,
    readonly owner: object,
    readonly method: Method,
    public args: unknown[],
    readonly queue: TimerQueue,
    public due: number,
    /** 0 runs once. */
    readonly period: number,
    readonly frame: number,
    readonly order: number,
    /** Whether it also runs for missed periods. */
    readonly catchUp: boolean,
  ) {}

  end(): void {
    this.timers.remove(this);
  }
}

/** Timers counted in one unit (milliseconds or frames), run in the order in which they fall due. */
export class TimerQueue {
  private readonly waiting = new Set<Timer>();

  add(timer: Timer): void {
    this.waiting.add(timer);
  }

  delete(timer: Timer): void {
    this.waiting.delete(timer);
  }

  /** Runs the timers that are due. One scheduled during this frame waits for the next. */
  run(now: number, frame: number): void {
    const due: Timer[] = [];
    for (const timer of this.waiting) if (timer.due <= now && timer.frame < frame) due.push(timer);
    if (due.length > 1) due.sort((a, b) => a.due - b.due || a.order - b.order);
    for (const timer of due) {
      if (timer.catchUp) this.runMissed(timer, now);
      else if (this.waiting.has(timer)) {
        if (timer.period > 0) timer.due += periodsUntil(now, timer) * timer.period;
        call(timer);
      }
    }
  }

  /** Catches up on missed periods. The further behind a timer is, the more of them it skips. */
  private runMissed(timer: Timer, now: number): void {
    for (let run = 1; run <= MAX_CATCH_UP_RUNS && timer.due <= now && this.waiting.has(timer); run++) {
      const lag = (now - timer.due) / timer.period;
      timer.due += timer.period * (run < 4 ? 1 : Math.max(1, Math.ceil(lag / Math.max(1, 6 - run))));
      call(timer);
    }
  }
}

/** The number of periods needed to move a timer's due time past `now`. */
function periodsUntil(now: number, { due, period }: Timer): number {
  return Math.max(1, Math.ceil((now - due) / period + 1e-9));
}

function call(timer: Timer): void {
  const { owner, method, args, period } = timer;
  if (period === 0 || isEnded(owner)) timer.end();
  if (isEnded(owner)) return;
  const self = owner === NO_OWNER ? null : owner;
  try {
    (method as (...all: unknown[]) => unknown).apply(self, args);
  } catch (error) {
    reportError(error, self);
  }
}

/** Pending timers by owner and method. Scheduling the same pair again replaces the pending one. */
export class Timers {
  private readonly byOwner = new Map<object, Map<Method, Timer>>();
  private orders = 0;

  add(
    queue: TimerQueue,
    owner: object | null,
    method: Method,
    args: unknown[],
    due: number,
    period: number,
    frame: number,
    catchUp = false,
  ): void {
    if (isEnded(owner)) return;
    const holder = owner ?? NO_OWNER;
    this.get(holder, method)?.end();
    const timer = new Timer(this, holder, method, args, queue, due, period, frame, ++this.orders, catchUp);
    const methods = this.byOwner.get(holder) ?? new Map<Method, Timer>();
    this.byOwner.set(holder, methods.set(method, timer));
    queue.add(timer);
    own(holder, timer);
  }

  get(owner: object | null, method: Method): Timer | undefined {
    return this.byOwner.get(owner ?? NO_OWNER)?.get(method);
  }

  remove(timer: Timer): void {
    const methods = this.byOwner.get(timer.owner);
    methods?.delete(timer.method);
    if (methods?.size === 0) this.byOwner.delete(timer.owner);
    timer.queue.delete(timer);
    disown(timer.owner, timer);
  }

  removeAll(owner: object | null): void {
    for (const timer of [...(this.byOwner.get(owner ?? NO_OWNER)?.values() ?? [])]) timer.end();
  }

  get count(): number {
    let sum = 0;
    for (const methods of this.byOwner.values()) sum += methods.size;
    return sum;
  }
}
