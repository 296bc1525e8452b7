export type Fields = Record<string, unknown>;

/** The new value of one top-level field of a player, or of the world if `userId` is absent. */
export interface Change {
  userId?: string;
  field: string;
  /** Absent if the field was deleted. */
  value?: unknown;
}

/**
 * Finds out which fields of the players and the world have changed, and can undo that. A field is copied (as JSON) when
 * it is first written, or first read if it holds an object. So the cost depends on the fields that a request uses, not
 * on the size of the state, and the values below the top level stay plain objects.
 */
export class ChangeTracker {
  private readonly touched = new Map<Fields, { userId?: string; before: Map<string, string | undefined> }>();

  /** Returns the view of a record that the rest of the server uses. */
  track<T extends object>(record: Fields, userId?: string): T {
    const touch = (field: string | symbol) => this.touch(record, field, userId);
    return new Proxy(record, {
      get(_, field) {
        const value = Reflect.get(record, field);
        if (typeof value === 'object' && Object.hasOwn(record, field)) touch(field);
        return value;
      },
      set(_, field, value) {
        touch(field);
        return Reflect.set(record, field, value);
      },
      deleteProperty(_, field) {
        touch(field);
        return Reflect.deleteProperty(record, field);
      },
    }) as T;
  }

  /** The changes since the last `reset`, with the values as they will be after loading. */
  changes(): Change[] {
    const changes: Change[] = [];
    for (const [record, { userId, before }] of this.touched) {
      for (const [field, old] of before) {
        const json: string | undefined = JSON.stringify(record[field]);
        if (json !== old) changes.push({ userId, field, value: json && JSON.parse(json) });
      }
    }
    return changes;
  }

  /** Restores every field to what it was at the last `reset`. */
  undo(): void {
    for (const [record, { before }] of this.touched) {
      for (const [field, old] of before) {
        if (old === undefined) delete record[field];
        else if (!serializesTo(record[field], old)) record[field] = JSON.parse(old);
      }
    }
    this.reset();
  }

  reset(): void {
    this.touched.clear();
  }

  private touch(record: Fields, field: string | symbol, userId?: string): void {
    if (typeof field === 'symbol') return;
    let entry = this.touched.get(record);
    if (!entry) {
      entry = { userId, before: new Map() };
      this.touched.set(record, entry);
    }
    if (!entry.before.has(field)) entry.before.set(field, JSON.stringify(record[field]));
  }
}

function serializesTo(value: unknown, json: string): boolean {
  try {
    return JSON.stringify(value) === json;
  } catch {
    return false; // a circular structure, for example
  }
}
