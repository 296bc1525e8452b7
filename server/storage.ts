/** A snapshot of the whole state, and the changes since then: one line of text per transaction. */
export interface Stored {
  snapshot?: string;
  journal: string[];
}

/** Where the server's state is stored between runs. Every write is complete when it returns, or it throws. */
export interface Storage {
  load(): Stored;
  append(entry: string): void;
  /** Replaces the snapshot and empties the journal. */
  replace(snapshot: string): void;
  needsSnapshot(): boolean;
  /** Copies what is stored to a new place, and returns its name. */
  backUp(): string;
}

/** Stores text, so that a restarted server gets exactly what a file would give it. */
export function memoryStorage(stored: Stored = { journal: [] }): Storage {
  return {
    load: () => stored,
    append: (entry) => void stored.journal.push(entry),
    replace: (snapshot) => void Object.assign(stored, { snapshot, journal: [] }),
    needsSnapshot: () => stored.journal.length > 1000,
    backUp: () => 'nothing (the state is in memory)',
  };
}
