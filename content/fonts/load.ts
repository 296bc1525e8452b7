import { fontsChanged, warmUpFont } from '#engine';
import { families } from './families';

/** Characters covered by the initial font files, and one that only the remaining files cover. */
const FIRST = 'A 狗';
const ANY = '\u9f98';
/** Players write these too, and only a font of the system has them. */
const EMOJI = '\u{1f436}';

/**
 * Resolves once the fonts for the first texts have loaded, because canvas text only uses loaded fonts. Hosts without a
 * DOM use their own fonts.
 */
export function loadFonts(): Promise<void> {
  return load(FIRST);
}

/** Loads the remaining font files. Existing texts are then redrawn. */
export async function loadAllFonts(): Promise<void> {
  await load(FIRST + ANY);
  fontsChanged();
  for (const family of Object.keys(families)) warmUpFont(family, FIRST + ANY + EMOJI);
  // Characters that only players write load when they are first drawn.
  globalThis.document?.fonts.addEventListener('loadingdone', fontsChanged);
}

async function load(letters: string): Promise<void> {
  if (typeof document === 'undefined') return;
  const loads = Object.keys(families).flatMap((family) =>
    ['400', '700'].map((weight) => document.fonts.load(`${weight} 20px "${family}"`, letters)),
  );
  await Promise.allSettled(loads);
}
