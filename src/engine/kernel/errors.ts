export type ErrorListener = (error: unknown, owner: object | null) => void;

const listeners = new Set<ErrorListener>();

/** Hears of every error that a callback threw; returns the way to stop. */
export function onError(listener: ErrorListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Tells of a callback's error and names its owner; the caller goes on. */
export function reportError(error: unknown, owner: object | null = null): void {
  if (listeners.size === 0) console.error(`Error in ${nameOf(owner)}:`, error);
  for (const listener of listeners) listener(error, owner);
}

/** Runs a callback for its owner; an error is reported and doesn't spread. */
export function guard<A extends unknown[]>(
  owner: object | null,
  method: (...args: A) => unknown,
  ...args: A
): void {
  try {
    method.apply(owner, args);
  } catch (error) {
    reportError(error, owner);
  }
}

/** A short name for an owner in messages: its class, and a node's own name. */
export function nameOf(owner: object | null): string {
  if (!owner) return 'a callback';
  const { childName } = owner as { childName?: string };
  return childName ? `${owner.constructor.name} "${childName}"` : (owner.constructor?.name ?? 'an object');
}
