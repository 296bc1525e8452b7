/** Counts font additions and removals, so that texts know when to lay out again. */
export const fontChanges = { count: 0 };

/** Signals that the available fonts have changed. */
export function fontsChanged(): void {
  fontChanges.count++;
}
