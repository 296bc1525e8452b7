import { randomBytes } from 'node:crypto';
import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { parseJson } from './parseJson';
import { damagedName, readIfExists } from './saving/fileStorage';

/** The credentials of the desktop test login. */
export interface LocalLogin {
  sessionCode: string;
  signature: string;
}

/** This machine's test login: created at the first start and stored in a file. Without a file, each run has a new one. */
export function localLogin(file: string | undefined, log: (text: string) => void): LocalLogin {
  const login = { sessionCode: randomBytes(8).toString('hex'), signature: randomBytes(16).toString('hex') };
  if (!file) return login;
  const text = readIfExists(file)?.toString();
  if (text !== undefined) {
    const { sessionCode, signature } = (parseJson(text) ?? {}) as Record<string, unknown>;
    if (isFilled(sessionCode) && isFilled(signature)) return { sessionCode, signature };
    const copy = damagedName(file);
    renameSync(file, copy);
    log(`${file} has no session code or signature. It is kept as ${copy}, and a new login is created.`);
  }
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, JSON.stringify(login), { mode: 0o600 });
  return login;
}

const isFilled = (value: unknown): value is string => typeof value === 'string' && value !== '';
