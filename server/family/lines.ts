/*
 * Text ids that life.ts picks by index modulo list length, so a list may grow but must never be
 * empty.
 */
import type { TextId } from '#config/TextId';

// The texts are in content/texts/neighbours.ts.

export const REMARKS: readonly TextId[] = [
  62301001, 62301002, 62301003, 62301004, 62301005, 62301006, 62301007, 62301008,
];

export const ANSWERS: readonly TextId[] = [62301101, 62301102, 62301103, 62301104, 62301105];

export const WELCOMES: readonly TextId[] = [62301201, 62301202, 62301203];
