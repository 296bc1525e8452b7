/** Counts the fonts that came or went, so that texts laid out before are laid out anew. */
export const fontChanges = { count: 0 };
