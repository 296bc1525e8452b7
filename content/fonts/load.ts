import { fontsChanged } from '#engine';
import { families } from './families';

/** Letters that the files for the first texts have, and one that only the others may have. */
const FIRST = 'A狗';
const ANY = '\u9f98';

/**
 * Ends when the browser has the typefaces of the first texts: text on a canvas takes only those that are there already.
 * Hosts without pages have their own.
 */
export function loadFonts(): Promise<void> {
  return load(FIRST);
}

/** Brings all letters. Texts that were written before are painted anew. */
export async function loadAllFonts(): Promise<void> {
  await load(FIRST + ANY);
  fontsChanged();
}

async function load(letters: string): Promise<void> {
  if (typeof document === 'undefined') return;
  const loads = Object.keys(families).flatMap((family) =>
    ['400', '700'].map((weight) => document.fonts.load(`${weight} 20px "${family}"`, letters)),
  );
  await Promise.allSettled(loads);
}
