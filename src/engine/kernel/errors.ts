export type ErrorListener = (error: unknown, owner: object | null) => void;

const listeners = new Set<ErrorListener>();

/** Subscribes to the errors thrown by callbacks. Returns a function that unsubscribes. */
export function onError(listener: ErrorListener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Reports a callback's error together with its owner, without throwing. */
export function reportError(error: unknown, owner: object | null = null): void {
  if (listeners.size === 0) console.error(`Error in ${nameOf(owner)}:`, error);
  for (const listener of listeners) listener(error, owner);
}

/** Runs a callback with its owner as `this`; an error is reported instead of thrown. */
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

/** What was thrown, as text: its stack trace, if it has one. */
export function stackOf(error: unknown): string {
  return String((error as Partial<Error> | null | undefined)?.stack ?? error);
}

/** A short name for an owner in messages: its class, and a node's own name. */
export function nameOf(owner: object | null): string {
  if (!owner) return 'a callback';
  const { childName } = owner as { childName?: string };
  return childName ? `${owner.constructor.name} "${childName}"` : (owner.constructor?.name ?? 'an object');
}
