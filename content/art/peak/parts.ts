import { rays } from '../bg/nature';
import { paw } from '../icons/wealth';
import {
  area,
  box,
  centred,
  clear,
  clip,
  down,
  ellipse,
  line,
  P,
  type Picture,
  picture,
  put,
  rounded,
  slant,
  solid,
  star,
  type Tone,
} from '../kit';

/** A piece of the way through the bracket. Its colour is set where it is shown. */
const way = (): Picture => picture(16, 16, area(box(0, 0, 16, 16, 8), '#ffffff'), '7,7,7,7');

/** The dark sheet on which a stage is shown, so that the summit shines through only a little. */
const night = (): Picture =>
  picture(
    96,
    96,
    area(box(3, 3, 90, 90, 28), clear('#291c58', 0.87)) + line(box(4, 4, 88, 88, 27), 5, '#c9a8ff', 0.55),
    '40,40,40,40',
  );

/** A place that nobody has reached yet. */
const seat = (): Picture =>
  centred(
    100,
    100,
    area(ellipse(0, 0, 46), clear('#1f1a48', 0.5)) +
      `<circle r="42" fill="none" stroke="#cdb8ff" stroke-opacity="0.75" stroke-width="5" stroke-dasharray="15 11.4" stroke-linecap="round"/>`,
  );

/** Marks the player on whom someone has bet. */
const bet = (): Picture =>
  centred(
    56,
    56,
    solid(star(0, 0, 25, 16, 8, 4), slant(P.red.light, P.red.base, P.red.dark), { line: 4.5, depth: 5 }) +
      put(
        0,
        0,
        solid(ellipse(0, 0, 11), slant(P.gold.light, P.gold.base, P.gold.dark), { line: 3.5, depth: 3 }),
      ),
  );

/** One player's side of a duel. */
const side = (shape: string, tone: Tone, x: number): string =>
  clip(
    shape,
    area(box(0, 0, 640, 420), down(tone.light, tone.base, tone.dark)) +
      put(x, 210, rays('#ffffff', 14, 420), { opacity: 0.2 }) +
      put(x, 210, paw(tone.deep, 4.4), { opacity: 0.16, turn: x < 320 ? -14 : 14 }),
  );

/** Two players meet: blue against red, and lightning between them. */
const duel = (): Picture => {
  const bolt = 'M392 -10L318 188H366L250 430';
  return picture(
    640,
    420,
    clip(
      box(4, 4, 632, 412, 34),
      side('M-10 -10H392L318 188H366L250 430H-10Z', P.blue, 130) +
        side('M650 -10H392L318 188H366L250 430H650Z', P.red, 510) +
        line(bolt, 20, P.ink) +
        line(bolt, 9, P.gold.light),
    ) + line(box(4, 4, 632, 412, 34), 7),
  );
};

/** The burst on which "VS" stands. */
const versus = (): Picture =>
  centred(
    150,
    150,
    solid(star(0, 0, 70, 50, 12, 6), slant(P.gold.light, P.gold.base, P.gold.dark), {
      depth: 10,
      light: 0.8,
    }) +
      area(
        rounded(
          Array.from({ length: 24 }, (_, i) => {
            const reach = i % 2 ? 38 : 52;
            return [Math.sin((i * Math.PI) / 12) * reach, -Math.cos((i * Math.PI) / 12) * reach] as const;
          }),
          4,
        ),
        '#fff6d8',
        0.75,
      ),
  );

export const parts = { way, night, seat, bet, duel, versus };
