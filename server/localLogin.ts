import { randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/** What the desktop test login must know. */
export interface LocalLogin {
  sessionCode: string;
  signature: string;
}

/** This machine's test login: made at the first start and kept in a file; without one it is new in every run. */
export function localLogin(file?: string): LocalLogin {
  if (file) {
    try {
      return JSON.parse(readFileSync(file, 'utf8')) as LocalLogin;
    } catch {} // it isn't there yet
  }
  const login = { sessionCode: randomBytes(8).toString('hex'), signature: randomBytes(16).toString('hex') };
  if (file) {
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, JSON.stringify(login), { mode: 0o600 });
  }
  return login;
}
