import type { Feature } from '#scene/Feature';
import { PuzzlePlayCommand, puzzleEntry } from './PuzzlePlayCommand';

export const puzzle: Feature = {
  commands: [PuzzlePlayCommand],
  entries: { puzzle: puzzleEntry },
};
