/*
 * Draws the signs for a family's move between divisions: green chevrons up, red ones down, and a
 * grey bar for no change. One upward chevron serves both directions, since the downward signs are
 * the same stack turned by 180.
 */
import { centred, down, P, type Picture, put, solid, type Tone } from '../kit';

const CHEVRON = 'M0 -11L19 7L11 14L0 4L-11 14L-19 7Z';

/** How many divisions a family will move: up to three chevrons, one above the other. */
const arrow =
  (tone: Tone, steps: number, turn = 0) =>
  (): Picture => {
    // Steps above 3 look like 3, so icon_down3 to icon_down8 share one drawing.
    const count = Math.min(steps, 3);
    // Spaces the chevrons 13 apart around the middle: two stand at -6.5 and 6.5, three at -13, 0
    // and 13.
    const chevrons = Array.from({ length: count }, (_, i) =>
      put(0, (i - (count - 1) / 2) * 13, solid(CHEVRON, down(tone.light, tone.base), { line: 5, depth: 3 })),
    );
    // Reversed, the lowest chevron is drawn first and those above overlap it. The turn comes after
    // the stacking, so it carries the whole pile round.
    return centred(56, 60, put(0, 0, chevrons.reverse().join(''), { turn }));
  };

const same = (): Picture =>
  centred(56, 60, solid('M-16 -5H16V5H-16Z', down(P.grey.light, P.grey.base), { line: 5, depth: 3 }));

export const arrows = {
  icon_bubian: same,
  icon_up1: arrow(P.green, 1),
  icon_up2: arrow(P.green, 2),
  ...(Object.fromEntries(
    [1, 2, 3, 4, 5, 6, 7, 8].map((steps) => [`icon_down${steps}`, arrow(P.red, steps, 180)]),
  ) as Record<`icon_down${number}`, () => Picture>),
};
