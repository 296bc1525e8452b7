/*
 * Draws the faces of the throw controls: a bolt with a factor of 1 or 2, and a turned knife on a
 * smaller scale, each on a plate, plus a pair of arrows without one.
 */
import { classic } from '../board/knives';
import { strength } from '../icons/wealth';
import { artSet, centred, line, P, put, solid } from '../kit';
import { entryIcon } from './plate';

const TIMES = 'M-9 4L3 18M3 4L-9 18';
const DIGITS = { 1: 'M16 -6L25 -13V20', 2: 'M13 -5Q16 -14 25 -13Q37 -10 31 2L14 20H35' };

/** A bolt with a factor beside it. */
function factor(times: 1 | 2): string {
  // Called wide in ink, then narrow in white. The cross is 3 thinner than the digit in both
  // passes, so each keeps the same rim: (18 - 8.5) / 2 = 4.75.
  const lettering = (width: number, colour: string) =>
    line(TIMES, width - 3, colour) + line(DIGITS[times], width, colour);
  return put(-21, 0, strength(), { scale: 0.78 }) + lettering(18, P.ink) + lettering(8.5, '#ffffff');
}

/**
 * Part of a circle of radius 32 around the origin, so a half turn puts the second arrow opposite
 * the first on the same circle.
 */
const ARC = 'M-31 -7A32 32 0 0 1 14 -29';
const arrow =
  line(ARC, 13) +
  solid('M8 -41L29 -21L2 -17Z', '#ffffff', { line: 4, depth: 0, shade: 0 }) +
  line(ARC, 6, '#ffffff');

/** The faces of the board's two throw controls. */
export const throwControls = artSet({
  name: 'mainControl',
  scale: 1.75,
  pictures: {
    img_one: entryIcon(P.blue, put(0, 3, factor(1))),
    img_double: entryIcon(P.red, put(0, 3, factor(2))),
    auto: entryIcon(P.teal, put(0, 8, classic(), { turn: 35 }), 0.6),
    auto_arrows: () => centred(96, 96, arrow + put(0, 0, arrow, { turn: 180 })),
  },
});
