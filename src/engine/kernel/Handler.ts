import { isEnded } from './ownership';

/** A callback to keep in a record: owner, method and bound arguments. It is silent once its owner has ended. */
export class Handler<A extends unknown[] = []> {
  private method: ((...args: never[]) => unknown) | null;

  private constructor(
    readonly owner: object | null,
    method: (...args: never[]) => unknown,
    private readonly bound: unknown[],
    private readonly once: boolean,
  ) {
    this.method = method;
  }

  /** Runs once, then is spent. */
  static once<B extends unknown[], A extends unknown[], O extends object | null>(
    owner: O,
    method: (this: O, ...args: [...B, ...A]) => unknown,
    ...bound: B
  ): Handler<A> {
    return new Handler<A>(owner, method, bound, true);
  }

  /** Runs as often as it is called. */
  static many<B extends unknown[], A extends unknown[], O extends object | null>(
    owner: O,
    method: (this: O, ...args: [...B, ...A]) => unknown,
    ...bound: B
  ): Handler<A> {
    return new Handler<A>(owner, method, bound, false);
  }

  run(...args: A): void {
    const { method } = this;
    if (!method || isEnded(this.owner)) return;
    if (this.once) this.method = null;
    (method as (...all: unknown[]) => unknown).apply(this.owner, [...this.bound, ...args]);
  }

  clear(): void {
    this.method = null;
  }
}
