/*
 * Builds the refusals that the home's handlers throw, from short names mapped to text ids.
 */
import type { TextId } from '#config/TextId';
import { REASON } from '#home/data/rules';
import { Refused, textReason } from '#server/refusals';

/**
 * `as const` keeps the names literal, so `refusal` accepts only keys listed here.
 */
const TEXTS = {
  noHome: 61499001,
  taskOpen: 61499002,
  claimed: REASON.claimed,
  areaLocked: 61499004,
  noLook: 61499005,
  areaOpen: 61499006,
  houseOpen: 61499007,
  houseLocked: 61499008,
  mansionLocked: 61499009,
} as const satisfies Record<string, TextId>;

/** Why the home's rules refuse a request. */
export const refusal = (why: keyof typeof TEXTS, details?: object): Refused =>
  new Refused(textReason(TEXTS[why]), details);
