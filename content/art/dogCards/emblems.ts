/*
 * Builds a grade's medal from its number alone. The grade selects the colours and the word, the
 * word's length sets the letter size and the plate's width, and wings and crown are placed
 * relative to that plate. Parts are joined from back to front, so the plate hides the roots of
 * ribbons and wings.
 */
import { crown } from '../icons/gifts';
import {
  area,
  both,
  box,
  down,
  ellipse,
  gloss,
  line,
  lumps,
  P,
  type Picture,
  picture,
  put,
  slant,
  smooth,
  solid,
  spot,
  star,
} from '../kit';
import { gradeLetters, gradeTones } from '../named/pieces';

const [WIDTH, HEIGHT] = [320, 220];
const [X, Y] = [WIDTH / 2, 116];

/** Three feathers that grow to the left of the origin. */
const wing = (fill: string): string =>
  [28, 4, -22]
    .map((turn, i) =>
      put(0, 0, solid(`M6 -13Q-30 -24 ${-46 - i * 9} 0Q-30 20 6 13Z`, fill, { line: 5, depth: 5 }), {
        turn: -turn,
      }),
    )
    .join('');

const LETTERS: Record<string, string> = {
  ...gradeLetters,
  '?': 'M-5 -5Q-5 -10 0 -10Q6 -10 5 -4Q4 -1 0 1V2M0 9.5v.1',
};

/** A grade as a medal: a rosette up to S, then a winged plate, and from four S on with a crown. 0 is a question mark. */
export function emblem(grade: number): Picture {
  // Grade 0 reads index -1, finds nothing and falls back to steel.
  const tone = gradeTones[grade - 1] ?? P.steel;
  // Grades 0 to 4 pick one character, so 1 is D and 4 is A. From 5 on the letter S repeats: 5
  // gives S, 8 gives SSSS.
  const word = grade < 5 ? '?DCBA'[grade]! : 'S'.repeat(grade - 4);
  // There are six sizes, for one to six letters, so 10 is the highest grade this supports.
  const scale = [3.4, 2.8, 2.4, 2.1, 1.85, 1.65][word.length - 1]!;
  const step = scale * 19.5;
  // Half the plate's width, at least 62. Grade 8 has a step of 40.95, so its four letters need
  // 81.9 + 18 = 99.9.
  const half = Math.max(62, (word.length * step) / 2 + 18);
  const rim =
    grade < 5 ? slant(tone.light, tone.base, tone.dark) : slant('#fff8c9', P.gold.base, P.gold.dark);
  const isRound = word.length === 1;

  const tails = both(
    WIDTH,
    put(X - 22, Y + 30, solid('M-20 0H20V68L0 54L-20 68Z', down(tone.dark, tone.deep), { depth: 5 }), {
      turn: 20,
    }),
  );
  const wings = both(
    WIDTH,
    put(X - half + 18, Y - 6, wing(grade > 7 ? down('#fff8c9', P.gold.base) : down('#ffffff', P.sand.base))),
  );
  const plate = isRound ? smooth(lumps([X, Y], 72, 72, 4, 12)) : box(X - half, Y - 54, half * 2, 108, 50);
  const face = isRound ? ellipse(X, Y, 55) : box(X - half + 12, Y - 42, half * 2 - 24, 84, 40);
  // Centres the word on X: four letters sit at -1.5, -0.5, 0.5 and 1.5 steps.
  const spell = (thickness: number, color?: string) =>
    [...word].map((letter, i) =>
      put(X + (i - (word.length - 1) / 2) * step, Y, line(LETTERS[letter]!, thickness, color), { scale }),
    );
  // All outlines first, or each would cut into the letter before.
  const letters = [...spell(9), ...spell(4.6, '#ffffff')];
  const glints =
    grade < 5
      ? ''
      : area(star(X + half - 12, Y - 46, 20, 4, 4, 1) + star(X - half + 14, Y + 44, 13, 3, 4, 1), '#ffffff');
  return picture(
    WIDTH,
    HEIGHT,
    tails +
      (isRound ? '' : wings) +
      (grade > 7 ? put(X, Y - 72, crown(1)) : '') +
      solid(plate, rim, { line: 7, light: 0.9 }) +
      solid(face, spot(tone.light, [tone.base, 70], tone.dark), { line: 4, shade: 0, light: 0 }) +
      gloss(`M${X - half + 20} ${Y - 14}q4 -16 18 -21`, 5, 0.8) +
      letters.join('') +
      glints,
  );
}
