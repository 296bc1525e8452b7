/*
 * Draws the separate props of the mating page, each as a function that returns a finished Picture
 * with the origin in its middle. HEART and pad are plain strings around the origin instead, which
 * lets the scenes in scenery.ts place, scale and colour them too.
 */
import {
  area,
  box,
  centred,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  put,
  shadow,
  slant,
  solid,
  star,
  type Tone,
} from '../kit';

/** A heart about 200 across, around the origin. */
export const HEART =
  'M0 88C-60 46 -100 10 -100 -36C-100 -96 -24 -108 0 -52C24 -108 100 -96 100 -36C100 10 60 46 0 88Z';

export const bigHeart = (): Picture =>
  centred(
    220,
    220,
    solid(HEART, slant(P.pink.light, P.pink.base, P.pink.dark), { line: 9, depth: 16 }) +
      gloss('M-76 -38Q-72 -66 -46 -66', 13),
  );

export const add = (): Picture =>
  centred(
    116,
    116,
    put(0, 2, solid(HEART, slant(P.pink.light, P.pink.base), { line: 10, depth: 12 }), { scale: 0.52 }) +
      line('M0 -12V22M-17 5H17', 11, P.white),
  );

/** A round cushion, 260 across, around the origin. */
export const pad = (tone: Tone): string =>
  solid('M-126 -8V6A126 26 0 0 0 126 6V-8Z', tone.dark, { line: 4, depth: 4 }) +
  solid(ellipse(0, -8, 126, 25), down(tone.light, tone.base), { line: 4, depth: 4 }) +
  `<path d="${ellipse(0, -8, 108, 17)}" fill="none" stroke="#ffffff" stroke-width="3" stroke-dasharray="9 8"/>`;

export const cushion = (): Picture => centred(300, 76, put(0, 0, pad(P.blue), { scale: 1.12 }));

/** A wicker basket with a quilt, in which a newborn puppy sits. */
export function basket(): Picture {
  // The strands start 32 apart, from -192 to 192, and lean inwards: the first moves 24 to the
  // right, the middle one 0 and the last 24 to the left, which follows the basket's narrowing
  // sides.
  const weave = Array.from({ length: 13 }, (_, i) => `M${i * 32 - 192} 0l${(6 - i) * 4} 100`).join('');
  // A quadratic curve reaches half of its control point's drop, so each band sags 36 in the
  // middle, the first from y 14 to 50.
  const bands = [14, 36].map((y) => `M-200 ${y}Q0 ${y + 72} 200 ${y}`).join('');
  const bow = [-1, 1]
    .map((side) =>
      solid(`M0 0L${side * 42} -20Q${side * 54} 0 ${side * 42} 20Z`, P.red.base, { line: 5, depth: 4 }),
    )
    .join('');
  // Body, rim, quilt and bow are painted in that order. The quilt's ellipse ends 24 short of the
  // rim's on either side, so a ring of wicker stays visible.
  return centred(
    430,
    200,
    shadow(0, 74, 190) +
      solid('M-196 -20Q-190 46 -150 66Q0 104 150 66Q190 46 196 -20Z', down(P.wood.light, P.wood.dark), {
        inside: line(weave + bands, 4, P.wood.deep, 0.55),
      }) +
      solid(ellipse(0, -20, 204, 54), P.wood.light, { depth: 8 }) +
      solid(ellipse(0, -22, 180, 40), down(P.pink.base, P.pink.light), {
        line: 4,
        inside: area(
          [-140, -84, -28, 28, 84, 140].map((x, i) => ellipse(x, i % 2 ? -36 : -8, 8, 4)).join(''),
          P.white,
        ),
      }) +
      put(0, 48, bow + solid(box(-12, -13, 24, 26, 9), P.red.light, { line: 5, depth: 3 })),
  );
}

export const newMark = (): Picture =>
  centred(130, 130, solid(star(0, 0, 62, 49, 12), slant(P.red.light, P.red.dark), { line: 5 }));
