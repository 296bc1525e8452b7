/*
 * Text ids for what neighbours say. The chatter code picks one by a number modulo the list's
 * length, so lists may grow but never be empty.
 */
import type { TextId } from '#config/TextId';

// The texts are in content/texts/neighbours.ts.

export const REMARKS: readonly TextId[] = [
  62101001, 62101002, 62101003, 62101004, 62101005, 62101006, 62101007, 62101008, 62101009, 62101010,
  62101011, 62101012, 62101013, 62101014, 62101015, 62101016, 62101017,
];

export const ANSWERS: readonly TextId[] = [62101101, 62101102, 62101103, 62101104, 62101105];

export const PRAISE: readonly TextId[] = [62101201, 62101202, 62101203];
