import { reportError } from './errors';
import { type Claim, disown, isEnded, own } from './ownership';

type Method = (...args: never[]) => unknown;

/** Owner of the timers that nobody owns. */
const nobody = {};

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

  /** Runs what is due. A timer asked for during this frame waits for the next one. */
  run(now: number, frame: number): void {
    const due: Timer[] = [];
    for (const timer of this.waiting) if (timer.due <= now && timer.frame < frame) due.push(timer);
    if (due.length > 1) due.sort((a, b) => a.due - b.due || a.order - b.order);
    for (const timer of due) {
      if (!this.waiting.has(timer)) continue;
      if (timer.period === 0 || isEnded(timer.owner)) timer.end();
      else timer.due += Math.max(1, Math.ceil((now - timer.due) / timer.period + 1e-9)) * timer.period;
      if (isEnded(timer.owner)) continue;
      try {
        (timer.method as (...all: unknown[]) => unknown).apply(
          timer.owner === nobody ? null : timer.owner,
          timer.args,
        );
      } catch (error) {
        reportError(error, timer.owner === nobody ? null : timer.owner);
      }
    }
  }
}

/** The timers of all queues by owner and method: asking again replaces the pending one. */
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
  ): void {
    if (isEnded(owner)) return;
    const holder = owner ?? nobody;
    this.get(holder, method)?.end();
    const timer = new Timer(this, holder, method, args, queue, due, period, frame, ++this.orders);
    const methods = this.byOwner.get(holder) ?? new Map<Method, Timer>();
    this.byOwner.set(holder, methods.set(method, timer));
    queue.add(timer);
    own(holder, timer);
  }

  get(owner: object | null, method: Method): Timer | undefined {
    return this.byOwner.get(owner ?? nobody)?.get(method);
  }

  remove(timer: Timer): void {
    const methods = this.byOwner.get(timer.owner);
    methods?.delete(timer.method);
    if (methods?.size === 0) this.byOwner.delete(timer.owner);
    timer.queue.delete(timer);
    disown(timer.owner, timer);
  }

  removeAll(owner: object | null): void {
    for (const timer of [...(this.byOwner.get(owner ?? nobody)?.values() ?? [])]) timer.end();
  }

  get count(): number {
    let sum = 0;
    for (const methods of this.byOwner.values()) sum += methods.size;
    return sum;
  }
}
