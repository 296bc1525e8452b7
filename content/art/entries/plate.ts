import {
  area,
  around,
  centred,
  clear,
  down,
  ellipse,
  gloss,
  P,
  type Picture,
  put,
  solid,
  spot,
  type Tone,
} from '../kit';

const RAYS = Array.from(
  { length: 10 },
  (_, i) => `M0 0L${around(i * 36 - 9, 50).join(' ')}L${around(i * 36 + 9, 50).join(' ')}Z`,
).join('');

/** A cream ring around a coloured disc with rays. */
const plate = (tone: Tone): string =>
  area(ellipse(0, 4, 43), clear(P.ink, 0.25)) +
  solid(ellipse(0, 0, 41), down('#ffffff', P.sand.base), { line: 4.5, depth: 5 }) +
  solid(ellipse(0, 0, 33.5), down(tone.base, tone.dark), {
    line: 0,
    depth: 4,
    light: 0,
    inside:
      area(RAYS, '#ffffff', 0.16) +
      area(ellipse(0, -4, 32), spot(clear(tone.light, 0.95), clear(tone.light, 0))),
  }) +
  gloss('M-33 -17A37 37 0 0 1 -19 -32', 3, 0.9);

/** The icon of an entry button: a drawing of the icons' size (96 across) on a round plate, which it may overlap. */
export const entryIcon =
  (tone: Tone, emblem: string, scale = 0.78) =>
  (): Picture =>
    centred(96, 96, plate(tone) + put(0, -5, emblem, { scale }));
