import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/** Where the server's state is kept between runs. */
export interface Storage {
  load(): unknown;
  /** Takes the state when it suits; the latest call counts. */
  save(state: () => unknown): void;
  /** Writes what is still to be written. */
  flush(): void;
}

/** Keeps the state as text, so that a restarted server has what a file would give it. */
export function memoryStorage(): Storage {
  let pending: (() => unknown) | undefined;
  let text: string | undefined;
  const flush = (): void => {
    if (pending) text = JSON.stringify(pending());
    pending = undefined;
  };
  return {
    load: () => (text === undefined ? undefined : JSON.parse(text)),
    save: (state) => {
      pending = state;
    },
    flush,
  };
}

const WRITE_DELAY = 200;

/** Keeps the state in a file that is replaced in one step: it is never half written. */
export function fileStorage(file: string): Storage {
  let pending: (() => unknown) | undefined;
  let timer: NodeJS.Timeout | undefined;
  const flush = (): void => {
    clearTimeout(timer);
    timer = undefined;
    if (!pending) return;
    const text = JSON.stringify(pending());
    pending = undefined;
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(`${file}.new`, text, { mode: 0o600 });
    renameSync(`${file}.new`, file);
  };
  return {
    load: () => readState(file),
    save: (state) => {
      pending = state;
      timer ??= setTimeout(flush, WRITE_DELAY);
    },
    flush,
  };
}

/** A file that can't be read is put aside, not overwritten. */
function readState(file: string): unknown {
  let text: string;
  try {
    text = readFileSync(file, 'utf8');
  } catch {
    return undefined;
  }
  try {
    return JSON.parse(text);
  } catch {
    renameSync(file, `${file}.damaged`);
    console.warn(`The game's saved state can't be read. It is kept as ${file}.damaged; a new game starts.`);
    return undefined;
  }
}
