/** Wraps a method; `wrapper` receives the original call. */
export function around<T extends object>(
  target: T,
  name: string,
  wrapper: (call: () => void, self: T, args: unknown[]) => void,
): void {
  const method = Reflect.get(target, name) as (...args: unknown[]) => void;
  Reflect.set(target, name, function (this: T, ...args: unknown[]) {
    wrapper(() => method.apply(this, args), this, args);
  });
}
