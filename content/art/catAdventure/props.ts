/*
 * Draws the balloon with its basket and the burst that replaces it. The balloon is laid out from
 * the picture's top left corner, while the burst is laid out around its centre, so that around can
 * spread five small stars at 72 degree steps.
 */
import {
  area,
  around,
  box,
  centred,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  picture,
  put,
  slant,
  solid,
  star,
  type Tone,
} from '../kit';

/** A balloon that carries a wrapped basket. */
export function balloon({ light, base, dark }: Tone, band: Tone): Picture {
  // The ropes come first: their ends, at y 118 and 158, disappear behind the balloon and the
  // basket. The basket's rim is last and covers its top edge.
  return picture(
    150,
    210,
    line('M52 118L58 158M98 118L92 158', 4) +
      solid('M75 8Q138 10 138 66Q138 106 92 126H58Q12 106 12 66Q12 10 75 8Z', slant(light, base, dark), {
        depth: 12,
        light: 0.9,
        inside:
          area('M60 0Q36 60 62 130H88Q114 60 90 0Z', band.base, 0.9) +
          area(star(75, 64, 20, 10, 5, 3), P.cream),
      }) +
      gloss('M28 62Q28 36 48 26', 8) +
      solid(box(46, 154, 58, 44, 10), down(P.wood.light, P.wood.dark), {
        depth: 6,
        inside: line('M40 168H110M40 182H110M60 150V200M76 150V200M92 150V200', 3, P.wood.deep, 0.5),
      }) +
      solid(box(40, 146, 70, 16, 8), down(band.light, band.dark), { line: 5, depth: 4 }),
  );
}

/** What is left of a balloon for a moment. */
export const burst = (): Picture =>
  centred(
    170,
    170,
    solid(star(0, 0, 78, 42, 10, 6), down(P.white, P.gold.light), { line: 5 }) +
      area(ellipse(0, 0, 30), P.white) +
      [0, 72, 144, 216, 288]
        .map((angle) => put(...around(angle + 30, 64), area(star(0, 0, 10, 4, 4, 1), P.red.base)))
        .join(''),
  );
