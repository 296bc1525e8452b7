import type { BoardCheck, HomeCheck, YardCheck } from './queueSteps';

/** A check, pop-up or guide on entering a scene. It calls `end` on every path, which lets the next one run. */
export type EntryCheck = (end: () => void) => void;

/**
 * The checks on entering the player's home, a board and the yard. Each scene has their order: `homeChecks.ts`, the board's
 * scene class, and the yard's `entryChecks.ts`.
 */
export interface EntryChecks {
  readonly home?: { [N in HomeCheck]?: EntryCheck };
  readonly board?: { [N in BoardCheck]?: EntryCheck };
  readonly yard?: { [N in YardCheck]?: EntryCheck };
}

/** The checks of all installed features. */
export const entryChecks: Required<EntryChecks> = { home: {}, board: {}, yard: {} };

export function addEntryChecks(checks: EntryChecks): void {
  Object.assign(entryChecks.home, checks.home);
  Object.assign(entryChecks.board, checks.board);
  Object.assign(entryChecks.yard, checks.yard);
}

/** A check that doesn't hold up the ones after it. */
export const atOnce =
  (action: () => void): EntryCheck =>
  (end) => {
    action();
    end();
  };
