import { guard, release } from '#engine';

/** Callbacks that clear per-player state. */
const resets = new Set<() => void>();
let player = '';

/** Returns the id of the current or most recent player. */
export function playerId(): string {
  return player;
}

/** Registers a callback that clears a long-lived store when the player changes. */
export function onPlayerChange(reset: () => void): void {
  resets.add(reset);
}

/**
 * Returns a getter for a per-player manager. The manager is created on first use, and disposed of with its listeners,
 * timers and requests when another player signs in.
 *
 *     export const shelter = perPlayer(() => new Shelter());
 */
export function perPlayer<T extends object>(create: () => T): () => T {
  let manager: (T & { destroyed?: boolean }) | null = null;
  onPlayerChange(() => {
    if (!manager) return;
    manager.destroyed = true;
    release(manager);
    manager = null;
  });
  return () => {
    manager ??= create();
    return manager;
  };
}

/** Sets the current player and clears all state of the previous one. */
export function setPlayer(id: string): void {
  if (id === player) return;
  player = id;
  for (const reset of resets) guard(null, reset);
}
