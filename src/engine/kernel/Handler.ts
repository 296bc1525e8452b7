import { isEnded } from './ownership';

/** A storable callback: owner, method and bound arguments. It does nothing once its owner is destroyed. */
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

  /** Creates a handler that runs only once. */
  static once<B extends unknown[], A extends unknown[], O extends object | null>(
    owner: O,
    method: (this: O, ...args: [...B, ...A]) => unknown,
    ...bound: B
  ): Handler<A> {
    return new Handler<A>(owner, method, bound, true);
  }

  /** Creates a handler that can run repeatedly. */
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
