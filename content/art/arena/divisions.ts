/*
 * Makes the five division badges from one recipe: wings behind, then the shield, an inner line,
 * the emblem and a gloss. The recipe takes its colours, emblem and number of wings first and
 * returns the function that draws the badge later.
 */
import { crown } from '../icons/gifts';
import { bone, diamond, paw, starIcon } from '../icons/wealth';
import { centred, gloss, line, P, type Picture, put, slant, solid, type Tone } from '../kit';

const SHIELD = 'M0 -38Q20 -30 36 -30Q40 14 0 40Q-40 14 -36 -30Q-20 -30 0 -38Z';
const INNER = 'M0 -28Q16 -22 27 -22Q29 9 0 29Q-29 9 -27 -22Q-16 -22 0 -28Z';

/** A division's shield. The better ones have wings. */
const shield =
  (tone: Tone, emblem: string, wings = 0) =>
  (): Picture => {
    // Each feather starts 13 lower than the one before and reaches 8 less far out: 56, 48, then
    // 40.
    const feather = (i: number) =>
      solid(
        `M30 ${-14 + i * 13}Q${58 - i * 7} ${-26 + i * 11} ${56 - i * 8} ${-4 + i * 12}Q44 ${4 + i * 12} 28 ${0 + i * 13}Z`,
        slant('#ffffff', tone.light),
        {
          line: 4.5,
          depth: 4,
        },
      );
    // Counts down so that the top feather is painted last and overlaps those below. With no wings
    // the string is empty.
    const side = Array.from({ length: wings }, (_, i) => feather(wings - 1 - i)).join('');
    // The second wing is the first mirrored across x 0, which works because everything is drawn
    // around the centre.
    return centred(
      124,
      96,
      put(0, 0, side) +
        `<g transform="scale(-1 1)">${side}</g>` +
        solid(SHIELD, slant(tone.light, tone.base, tone.dark), { depth: 8, light: 0.85 }) +
        line(INNER, 3, '#ffffff', 0.55) +
        emblem +
        gloss('M-28 -20Q-29 -6 -25 4', 4.5, 0.9),
    );
  };

export const divisions = {
  icon_duanwei_1: shield(P.red, put(0, -2, crown(0.62)), 3),
  icon_duanwei_2: shield(P.gold, put(0, -2, starIcon(P.orange), { scale: 0.52 }), 2),
  icon_duanwei_3: shield(P.purple, put(0, 0, diamond(P.pink), { scale: 0.5 }), 1),
  icon_duanwei_4: shield(P.blue, put(0, 0, bone(), { scale: 0.42 })),
  icon_duanwei_5: shield(P.green, put(0, 0, paw('#ffffff', 0.85))),
};
