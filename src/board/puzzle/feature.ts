/*
 * Registers the puzzle's command and entry, and requests the puzzle's state again whenever
 * RESYNC_PLAYER is sent.
 */
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Feature } from '#scene/Feature';
import { PuzzlePlayCommand, puzzleEntry } from './PuzzlePlayCommand';

export const puzzle: Feature = {
  commands: [PuzzlePlayCommand],
  entries: { puzzle: puzzleEntry },
  registerHooks: () => listen(puzzle, { RESYNC_PLAYER: () => notify('GET_PUZZLE_INFO') }),
};
