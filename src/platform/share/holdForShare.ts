import { clock, holdClicks, type Node } from '#engine';

const LONGEST_MS = 5000;

/**
 * Drops clicks on the controls of a share until the returned function is called, or for a few seconds: some hosts never
 * report the end of a share.
 */
export function holdForShare(...controls: Node[]): () => void {
  const release = holdClicks(...controls);
  clock.once(LONGEST_MS, {}, release);
  return release;
}
