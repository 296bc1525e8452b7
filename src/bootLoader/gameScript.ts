/*
 * Fetches the game script by the path and SHA-256 digest that the shell gives as `path;digest`,
 * and runs it once the digest matches. Each call asks the shell anew, so a retry after a failure
 * can pick up a corrected value.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { strToU8 } from 'fflate';
import { type BootRuntime, tryOr } from './BootRuntime';
import type { PatchStore } from './PatchStore';
import type { Shell } from './Shell';

const ATTEMPTS = 4;
const PAUSE_MS = 1000;
/**
 * The line break keeps a trailing `//` comment in the script from swallowing the call.
 */
const CALL_LOAD_HANDLER = '\n;globalThis.onload && globalThis.onload();';

/** Loads, verifies, saves and runs the game script that the shell names. Resolves with false if it can't be had. */
export async function startLoadGame(runtime: BootRuntime, shell: Shell, store: PatchStore): Promise<boolean> {
  const value = shell.value('gameScripts');
  const [path, digest, ...rest] = value.split(';');
  if (!path || !digest || rest.length > 0) {
    console.warn(`gameScripts:${value}`);
    return false;
  }
  const url = shell.value('patchBaseUrl') + path;
  const text = await loadVerified(runtime, url, digest.toLowerCase());
  if (!text) {
    console.log('error');
    return false;
  }
  // Saved without the appended handler call, so the copy is the text that was verified.
  store.saveGameScript(text);
  if (/\.js$/i.test(url)) runtime.runScript(text + CALL_LOAD_HANDLER, url);
  return true;
}

async function loadVerified(runtime: BootRuntime, url: string, digest: string): Promise<string | null> {
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    // The engine's clock doesn't exist yet.
    if (attempt > 0) await new Promise((resume) => setTimeout(resume, PAUSE_MS));
    const text = await runtime.loadText(url).catch(() => null);
    if (text && bytesToHex(sha256(strToU8(text))) === digest) return text;
    // `loadText` fills the URL cache, so the bad text must go before the next attempt.
    tryOr(undefined, () => runtime.evict(url));
  }
  return null;
}
