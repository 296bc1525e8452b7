/** Merges objects like a spread, but throws if a name occurs twice. `kind` is what the error calls such a name. */
export function mergeUnique<T extends object>(kind: string, parts: readonly (T | undefined)[]): T {
  const merged: Record<string, unknown> = {};
  for (const [name, value] of parts.flatMap((part) => Object.entries(part ?? {}))) {
    if (Object.hasOwn(merged, name)) throw new Error(`the ${kind} "${name}" is defined twice`);
    merged[name] = value;
  }
  return merged as T;
}
