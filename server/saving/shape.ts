import type { Fields } from './ChangeTracker';

// The initial state of a player or the world is also its schema: a field keeps the type that it starts with. Arrays,
// entries under numeric keys and fields that start as null are content, which is neither checked nor filled in.

export function isRecord(value: unknown): value is Fields {
  return typeOf(value) === 'object';
}

/** Describes the first place where a value has another type than its initial value, if there is one. */
export function findMismatch(value: unknown, initial: unknown, path: string): string | undefined {
  if (value === undefined || initial === undefined || initial === null) return undefined;
  if (typeOf(value) !== typeOf(initial))
    return `${path} should be ${typeOf(initial)} but is ${typeOf(value)}`;
  if (!isRecord(value) || !isRecord(initial)) return undefined;
  for (const field of namedFields(initial)) {
    const mismatch = findMismatch(value[field], initial[field], `${path}.${field}`);
    if (mismatch) return mismatch;
  }
}

/** Migrates a saved record: adds the fields, at any depth, that were introduced after it was saved. */
export function fillMissing(saved: Fields, initial: Fields): void {
  for (const field of namedFields(initial)) {
    const [value, initialValue] = [saved[field], initial[field]];
    if (value === undefined) saved[field] = initialValue;
    else if (isRecord(value) && isRecord(initialValue)) fillMissing(value, initialValue);
  }
}

/** Leaves out ids, so that a starter item that the player has used up doesn't come back. */
function namedFields(record: Fields): string[] {
  return Object.keys(record).filter((key) => !/^\d/.test(key));
}

function typeOf(value: unknown): string {
  if (value === null) return 'null';
  return Array.isArray(value) ? 'array' : typeof value;
}
