import { clock } from '#engine';

export interface ThrottleOptions {
  /** False delays the first call to the end of the window. */
  leading?: boolean;
  /** False drops the calls within the window; otherwise the last of them runs at its end. */
  trailing?: boolean;
}

/**
 * A function that runs at most once in `wait` ms and drops the calls in between. Buttons have the same built in:
 * `onClick(owner, method, { throttle })`.
 */
export function throttle<O, A extends unknown[], R>(
  func: (this: O, ...args: A) => R,
  wait: number,
  { leading, trailing }: ThrottleOptions = { trailing: false },
): (this: O, ...args: A) => R | undefined {
  const timer = {};
  let last: number | undefined;
  let result: R | undefined;
  let latest: () => R;

  const run = () => {
    clock.clear(timer, runLate);
    result = latest();
  };
  const runLate = () => {
    last = leading === false ? undefined : clock.now;
    run();
  };

  return function (...args) {
    latest = () => func.apply(this, args);
    if (leading === false) last ??= clock.now;
    const remaining = last === undefined ? 0 : last + wait - clock.now;
    if (remaining <= 0) {
      last = clock.now;
      run();
    } else if (trailing !== false && !clock.has(timer, runLate)) {
      clock.once(remaining, timer, runLate);
    }
    return result;
  };
}
