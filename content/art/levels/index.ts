/*
 * Pairs each picture name with a function that draws it and hands the map to `artSet`. Helpers
 * come in two kinds: those that return bare SVG text to be placed inside other drawings, and those
 * that return a finished picture with its own size. Hearts and chests have one drawing each,
 * varied by tone, offset or open state. The booth arrives from `./machine` as two pictures, the
 * second holding only its lights.
 */
import { many, sparkle } from '../bg/nature';
import { figure } from '../dogs/figure';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { chest, crown, trophy } from '../icons/gifts';
import { coin } from '../icons/wealth';
import {
  area,
  artSet,
  box,
  centred,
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
  type Tone,
} from '../kit';
import { machine, machineLights } from './machine';

/**
 * Parts joined later paint over earlier ones: a shadow 5 units lower than the plate, the gold
 * plate, then a brown panel set 9 units in from its sides.
 */
const plaque = (): Picture =>
  picture(
    248,
    100,
    area(box(4, 8, 240, 91, 34), clear(P.ink, 0.25)) +
      solid(box(4, 3, 240, 91, 34), down(P.gold.light, P.gold.dark), { line: 5 }) +
      solid(box(13, 11, 222, 75, 27), down('#8a5c46', '#4d3128'), { line: 3, shade: 0, light: 0 }) +
      gloss('M16 30Q20 12 40 9', 4),
  );

/**
 * Its stem end is the origin and its tip points up, so each `put` in `laurel` sets the stem on the
 * branch and turns the leaf about it.
 */
const leaf = solid('M0 0Q-9 -9 0 -22Q9 -9 0 0Z', down(P.green.light, P.green.base), { line: 3, depth: 2 });

/** A branch that curves around the left side of a number. */
const laurel = (): string =>
  line('M14 22Q-4 12 2 -10', 4) +
  put(9, 19, leaf, { turn: -85 }) +
  put(2, 7, leaf, { turn: -55 }) +
  put(3, 8, leaf, { turn: 35, scale: 0.8 }) +
  put(2, -5, leaf, { turn: -5 });

const dot = (fill: string): Picture => centred(26, 26, solid(ellipse(0, 0, 9), fill, { line: 3, depth: 2 }));

/** A crowned dog between a trophy and coins. */
const champion = (): Picture =>
  picture(
    520,
    440,
    many(6, (i) =>
      put([60, 120, 410, 470, 30, 490][i]!, [190, 80, 70, 180, 300, 290][i]!, sparkle(), { scale: 1.5 }),
    ) +
      put(108, 368, trophy(), { scale: 1.6, turn: -10 }) +
      put(440, 392, coin(), { scale: 0.9, turn: 14 }) +
      put(260, 436, sit(figure(looks.shiba, { mood: 'laughing', line: 7 }))) +
      put(262, 78, crown(), { scale: 1.25, turn: -6 }),
  );

/**
 * Symmetric around x = 50 in a 100-wide space, which lets the heart be cut into two equal halves
 * there.
 */
const HEART = 'M50 86C20 66 4 50 4 30C4 6 38 -2 50 22C62 -2 96 6 96 30C96 50 80 66 50 86Z';

/** A heart, or the part of it that starts at `x`. */
const heart = (tone: Tone, width: number, x: number): Picture =>
  picture(
    width,
    90,
    put(x, 0, solid(HEART, down(tone.light, tone.base), { line: 5 }) + line('M50 22V84', 3, P.ink, 0.5)),
  );

/**
 * The order fixes the picture names: red is `chest_1` and purple `chest_4`, so new tones belong at
 * the end.
 */
const CHESTS: readonly Tone[] = [P.red, P.blue, P.green, P.purple];
const bigChest = (tone: Tone, isOpen: boolean) => () =>
  centred(170, 170, put(0, 6, chest(tone, isOpen), { scale: 1.7 }));

/** The level board's HUD: its track, its result box and the lottery's chests. */
export default artSet({
  pictures: {
    plaque,
    laurel: () => centred(48, 60, laurel()),
    dot: () => dot('#2c1712'),
    dot_lit: () => dot(down(P.gold.light, P.gold.base)),
    champion,
    machine,
    machine_lights: machineLights,
    heart: () => heart(P.grey, 100, 0),
    heart_left: () => heart(P.blue, 50, 0),
    // The shift by -50 moves the right half, 50 to 100, into a picture that is 50 wide.
    heart_right: () => heart(P.pink, 50, -50),
    ...Object.fromEntries(
      CHESTS.flatMap((tone, i) => [
        [`chest_${i + 1}`, bigChest(tone, false)],
        [`chest_${i + 1}_open`, bigChest(tone, true)],
      ]),
    ),
  },
});
