/*
 * Draws the ten division badges, two for each of five tones. Every badge stacks a shield, an inner
 * line, a house, its stars and a gloss, in that order, so the stars lie over the house and the
 * shield's tip.
 */
import { home } from '../icons/places';
import { starIcon } from '../icons/wealth';
import { centred, gloss, line, P, type Picture, put, slant, solid, type Tone } from '../kit';

const SHIELD = 'M-38 -40H38Q42 -40 42 -34V6Q40 30 0 44Q-40 30 -42 6V-34Q-42 -40 -38 -40Z';
const INNER = 'M-31 -31H31V5Q30 23 0 34Q-30 23 -31 5Z';

/** A family's division: a house on a shield, with one star or two. */
const badge = (tone: Tone, stars: number) => (): Picture => {
  // One star stands at x 0, two at -13 and 13.
  const row = Array.from({ length: stars }, (_, i) =>
    put((i - (stars - 1) / 2) * 26, 34, starIcon(), { scale: 0.27 }),
  );
  return centred(
    100,
    104,
    put(
      0,
      -4,
      solid(SHIELD, slant(tone.light, tone.base, tone.dark), { depth: 8, light: 0.85 }) +
        line(INNER, 3, '#ffffff', 0.5) +
        put(0, -8, home(), { scale: 0.56 }) +
        row.join('') +
        gloss('M-34 -28Q-35 -8 -32 6', 4.5, 0.9),
    ),
  );
};

/**
 * The order sets the levels: wood is the lowest pair and gold the highest, so moving a tone
 * renames its badges.
 */
const TONES = [P.wood, P.red, P.blue, P.purple, P.gold];

/**
 * The tone at index 2, blue, gives level_5 with one star and level_6 with two.
 */
export const divisions = Object.fromEntries(
  TONES.flatMap((tone, i) => [
    [`level_${2 * i + 1}`, badge(tone, 1)],
    [`level_${2 * i + 2}`, badge(tone, 2)],
  ]),
) as Record<`level_${number}`, () => Picture>;
