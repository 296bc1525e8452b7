/** Counts the fonts that came or went, so that texts laid out before are laid out anew. */
export const fontChanges = { count: 0 };

/** Tells that the browser has other letters than before. */
export function fontsChanged(): void {
  fontChanges.count++;
}
