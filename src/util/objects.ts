/** A deep copy of plain data: what JSON can't hold is lost. */
export function fastDeepClone<T>(value: T): T {
  return JSON.parse(JSON.stringify(value));
}

type Class = abstract new (...args: never[]) => object;

/** Copies the methods of `bases` into a class, except those listed in `overrides`. */
export function applyMixinsEx(
  target: Class,
  bases: readonly Class[],
  overrides: readonly unknown[] = [],
): void {
  const own: Record<string, unknown> = target.prototype;
  for (const { prototype } of bases) {
    for (const name of Object.getOwnPropertyNames(prototype)) {
      if (name === 'constructor' || overrides.includes(own[name])) continue;
      Object.defineProperty(own, name, Object.getOwnPropertyDescriptor(prototype, name)!);
    }
  }
}
