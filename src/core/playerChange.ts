import { guard, release } from '#engine';

/** Empties whatever belongs to one player. */
const resets = new Set<() => void>();
let player = '';

/** The id of the player who is signed in, or was last. */
export function playerId(): string {
  return player;
}

/** Says how a store that lives on is emptied for the next player. */
export function onPlayerChange(reset: () => void): void {
  resets.add(reset);
}

/**
 * Keeps one manager for each player: it is made when it is first asked for, and ends with its listeners, timers and
 * requests when another player signs in.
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

/** Tells who plays from here on. Nothing of the player before outlives the call. */
export function setPlayer(id: string): void {
  if (id === player) return;
  player = id;
  for (const reset of resets) guard(null, reset);
}
