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

/** Removes each null in a list or under an id, where the game never saves one, and returns a description of each. */
export function dropNulls(content: unknown, path: string): string[] {
  if (typeof content !== 'object' || content === null) return [];
  // From the end, so that the places of the entries still to come don't change.
  return Object.entries(content)
    .reverse()
    .flatMap(([key, value]) => {
      if (value !== null) return dropNulls(value, `${path}.${key}`);
      if (!isId(key)) return [];
      if (Array.isArray(content)) content.splice(Number(key), 1);
      else delete (content as Fields)[key];
      return `${path}.${key} is null`;
    });
}

/** Leaves out ids, so that a starter item that the player has used up doesn't come back. */
function namedFields(record: Fields): string[] {
  return Object.keys(record).filter((key) => !isId(key));
}

function isId(key: string): boolean {
  return /^\d/.test(key);
}

function typeOf(value: unknown): string {
  // JSON has no NaN or Infinity, and makes them null.
  if (value === null || (typeof value === 'number' && !Number.isFinite(value))) return 'null';
  return Array.isArray(value) ? 'array' : typeof value;
}
