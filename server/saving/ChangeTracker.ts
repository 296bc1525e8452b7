export type Fields = Record<string, unknown>;

/** The new value of one top-level field of a player, or of the world if `userId` is absent. */
export interface Change {
  userId?: string;
  field: string;
  /** Absent if the field was deleted. */
  value?: unknown;
}

/** For each record that was used, the JSON that its fields had before. */
type Touched = Map<Fields, { userId?: string; before: Map<string, string | undefined> }>;

/**
 * Finds out which fields of the players and the world have changed, and can undo that. A field is copied (as JSON) when
 * it is first written, or first read if it holds an object. So the cost depends on the fields that a request uses, not
 * on the size of the state, and the values below the top level stay plain objects.
 */
export class ChangeTracker {
  /** Since the last `reset`. */
  private readonly unsaved: Touched = new Map();
  /** Since the start of each running `undoOnError`. */
  private readonly attempts: Touched[] = [];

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
    for (const [record, { userId, before }] of this.unsaved) {
      for (const [field, old] of before) {
        const json: string | undefined = JSON.stringify(record[field]);
        if (json !== old) changes.push({ userId, field, value: json && JSON.parse(json) });
      }
    }
    return changes;
  }

  /** The fields that the running `undoOnError` has used, with their present values. */
  used(): Change[] {
    return [...(this.attempts.at(-1) ?? [])].flatMap(([record, { userId, before }]) =>
      [...before.keys()].map((field) => ({ userId, field, value: record[field] })),
    );
  }

  reset(): void {
    this.unsaved.clear();
  }

  /** Runs the work, and restores every field that it changed if it throws. Calls may be nested. */
  undoOnError<T>(work: () => T): T {
    const touched: Touched = new Map();
    this.attempts.push(touched);
    try {
      return work();
    } catch (error) {
      restore(touched);
      throw error;
    } finally {
      this.attempts.pop();
    }
  }

  private touch(record: Fields, field: string | symbol, userId?: string): void {
    if (typeof field === 'symbol') return;
    let json: string | undefined;
    for (const touched of [this.unsaved, ...this.attempts]) {
      if (!touched.has(record)) touched.set(record, { userId, before: new Map() });
      const { before } = touched.get(record)!;
      if (before.has(field)) continue;
      json ??= JSON.stringify(record[field]);
      before.set(field, json);
    }
  }
}

function restore(touched: Touched): void {
  for (const [record, { before }] of touched) {
    for (const [field, old] of before) {
      if (old === undefined) delete record[field];
      else if (!serializesTo(record[field], old)) record[field] = JSON.parse(old);
    }
  }
}

function serializesTo(value: unknown, json: string): boolean {
  try {
    return JSON.stringify(value) === json;
  } catch {
    return false; // a circular structure, for example
  }
}
