import type { Host, KeyValueStore } from './Host';
import { silentAudio } from './silentAudio';

/** An in-memory store, for tests and for hosts without storage. */
export function memoryStore(): KeyValueStore {
  const items = new Map<string, string>();
  return {
    getItem: (key) => items.get(key) ?? null,
    setItem: (key, value) => void items.set(key, value),
    removeItem: (key) => void items.delete(key),
    clear: () => items.clear(),
  };
}

const FULL_WIDTH =
  /[\u1100-\u11ff\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\ufe30-\ufe4f\uff00-\uff60\uffe0-\uffe6]/;

/** Approximate character width as a fraction of the font size; good enough for headless layout. */
function letterWidth(letter: string): number {
  if (FULL_WIDTH.test(letter) || letter.length > 1) return 1;
  if (/[ijl.,:;|!' ]/.test(letter)) return 0.28;
  return /[A-Zmw@%]/.test(letter) ? 0.7 : 0.55;
}

/** Disables console output, for hosts where nobody reads it. */
export function silenceConsole(): void {
  const nothing = () => {};
  Object.assign(console, { log: nothing, warn: nothing, error: nothing });
}

/** A minimal in-memory host: used in Node.js, and the base for hosts without a document. */
export function plainHost(): Host {
  return {
    storage: memoryStore(),
    audio: silentAudio,
    screenSize: () => ({ width: 720, height: 1280, pixelRatio: 1 }),
    measureText: (text, font) => {
      const size = Number.parseFloat(/([\d.]+)px/.exec(font)?.[1] ?? '12');
      let width = 0;
      for (const letter of text) width += letterWidth(letter) * size;
      return width;
    },
  };
}
