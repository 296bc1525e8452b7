import { families } from './families';

/**
 * Ends when the browser has the game's typefaces: text on a canvas takes only those that are there already. Hosts
 * without pages have their own.
 */
export async function loadFonts(): Promise<void> {
  if (typeof document === 'undefined') return;
  const loads = Object.keys(families).flatMap((family) =>
    ['400', '700'].map((weight) => document.fonts.load(`${weight} 20px "${family}"`, 'A狗')),
  );
  await Promise.allSettled(loads);
}
