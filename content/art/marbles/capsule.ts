/*
 * Draws a capsule as two pictures of equal size, so that a donut can be shown between them. Both
 * use the same circle, which keeps the glass aligned with the inside, and both take their tone
 * from the level.
 */
import { many } from '../bg/nature';
import {
  area,
  clear,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  picture,
  put,
  solid,
  spot,
  star,
  type Tone,
} from '../kit';

const SIZE = 120;
/**
 * A radius of 54 leaves 6 units to the picture's edge, room for the outer half of the 5-wide
 * outline.
 */
const [MIDDLE, RADIUS] = [SIZE / 2, 54];
const BALL = ellipse(MIDDLE, MIDDLE, RADIUS);
/** The lower shell, from rim to rim. */
const SHELL = `M${MIDDLE - RADIUS} 66Q${MIDDLE} 84 ${MIDDLE + RADIUS} 66Q${MIDDLE + 50} ${MIDDLE + RADIUS} ${MIDDLE} ${MIDDLE + RADIUS}Q${MIDDLE - 50} ${MIDDLE + RADIUS} ${MIDDLE - RADIUS} 66Z`;

/**
 * Indexed by `level - 1`, so levels run from 1 to 5; a level beyond that finds no tone and drawing
 * it throws.
 */
const tones: readonly Tone[] = [P.green, P.blue, P.purple, P.red, P.gold];

/** The inside of a capsule, behind its donut. */
export const back = (level: number): Picture =>
  picture(SIZE, SIZE, area(BALL, spot('#ffffff', clear(tones[level - 1]!.light, 0.95))));

/** The glass and the shell before it, with a star for each level. */
export const front = (level: number): Picture => {
  const tone = tones[level - 1]!;
  // Half the width of the row of stars, which stand 16 apart. Level 3 gives 16, so they sit at x =
  // 44, 60 and 76.
  const reach = (level - 1) * 8;
  return picture(
    SIZE,
    SIZE,
    area(BALL, clear('#ffffff', 0.16)) +
      solid(SHELL, down(tone.light, tone.base, tone.dark), { line: 0, depth: 9 }) +
      line(`M${MIDDLE - RADIUS} 66Q${MIDDLE} 84 ${MIDDLE + RADIUS} 66`, 5) +
      line(BALL, 5) +
      gloss('M24 40Q32 22 50 16', 7, 0.85) +
      area(ellipse(92, 34, 5), P.white, 0.8) +
      many(level, (i) =>
        put(
          MIDDLE - reach + i * 16,
          96,
          solid(star(0, 0, 8.5, 4.4, 5, 1), down(P.gold.light, P.gold.base), { line: 2.5, depth: 2 }),
        ),
      ),
  );
};
