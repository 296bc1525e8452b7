import * as fs from 'node:fs';
import { dirname } from 'node:path';
import type { Storage } from '../storage';

const LARGEST_JOURNAL = 16_000_000;
const PRIVATE = { mode: 0o600 };

/** Stores the snapshot in `file` and the journal beside it. The process may be killed at any moment. */
export function fileStorage(file: string): Storage {
  const journal = `${file}.journal`;
  /** Bytes of the journal that hold complete lines. */
  let size = 0;
  /** Whether the journal may end in a partly written line, which was never confirmed to a client. */
  let torn = false;
  return {
    load() {
      const lines = readIfExists(journal) ?? Buffer.alloc(0);
      size = lines.lastIndexOf('\n') + 1;
      torn = size < lines.length;
      return { snapshot: readIfExists(file)?.toString(), journal: lines.toString().split('\n').slice(0, -1) };
    },

    append(entry) {
      if (torn && fs.existsSync(journal)) fs.truncateSync(journal, size);
      torn = true;
      fs.appendFileSync(journal, `${entry}\n`, PRIVATE);
      torn = false;
      size += Buffer.byteLength(entry) + 1;
    },

    // After a crash between the last two steps, the journal is replayed on a snapshot that contains it: no harm.
    replace(snapshot) {
      fs.mkdirSync(dirname(file), { recursive: true });
      fs.writeFileSync(`${file}.new`, snapshot, { ...PRIVATE, flush: true });
      fs.renameSync(`${file}.new`, file);
      fs.rmSync(journal, { force: true });
      size = 0;
    },

    needsSnapshot: () => size > LARGEST_JOURNAL,

    backUp() {
      const copy = damagedName(file);
      fs.writeFileSync(copy, readIfExists(file) ?? '', PRIVATE);
      if (fs.existsSync(journal)) fs.copyFileSync(journal, `${copy}.journal`);
      return copy;
    },
  };
}

/** An unused name for a damaged file's copy: `.damaged`, then `.damaged-2` and so on. */
export function damagedName(file: string): string {
  let name = `${file}.damaged`;
  for (let count = 2; fs.existsSync(name); count++) name = `${file}.damaged-${count}`;
  return name;
}

/** Throws if the file exists but can't be read, so that it isn't overwritten. */
export function readIfExists(file: string): Buffer | undefined {
  return fs.existsSync(file) ? fs.readFileSync(file) : undefined;
}
