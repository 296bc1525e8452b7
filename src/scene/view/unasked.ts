let isUnasked = false;

/** Whether the pages that open now do so by themselves: the player hasn't asked for them. */
export const opensUnasked = (): boolean => isUnasked;

/** Runs what opens a page by itself. The page gives way to one that the player asks for while it loads. */
export function openUnasked(show: () => void): void {
  const outer = isUnasked;
  isUnasked = true;
  try {
    show();
  } finally {
    isUnasked = outer;
  }
}
