import { vi } from 'vitest';
import { clock } from '#engine';

/** Advances the clock until the condition holds, and lets the host's promises settle in between. */
export function untilReached(isReached: () => boolean): Promise<boolean> {
  const advance = () => {
    clock.advance(100);
    return isReached();
  };
  // A busy machine may take long to load the game's modules.
  return vi.waitUntil(advance, 300_000);
}
