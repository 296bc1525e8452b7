export const fontChanges = {
  /** Counts font additions and removals, so that texts know when to lay out again. */
  count: 0,
  /** Whether the painted texts are out of date. A bitmap font affects only the texts that name it. */
  needsRepaint: false,
};

/** Signals that the fonts with which texts are painted have changed. */
export function fontsChanged(): void {
  fontChanges.count++;
  fontChanges.needsRepaint = true;
}
