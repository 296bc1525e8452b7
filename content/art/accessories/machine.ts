/*
 * Draws the capsules, the turning knob, the capsule machine and the shop behind it. The machine
 * fills its globe with the same capsule that is also exported alone, and both big pictures take
 * their goods as finished SVG strings centred on the origin. Everything is layered by the order of
 * joining, which hides the seams between parts.
 */
import { cloth } from '../clothes/garments';
import { paw } from '../icons/wealth';
import {
  across,
  area,
  box,
  clear,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  picture,
  put,
  shadow,
  solid,
  type Tone,
} from '../kit';
import { burst, plate } from '../market/backdrops';

/**
 * The heap and the bunting pick tones modulo 4, and the art set numbers four capsules, so the
 * count must stay in step with them.
 */
export const CAPSULE_TONES = [P.pink, P.gold, P.teal, P.purple];

/**
 * The tone fills just the upper half. Its rectangle overshoots the circle by 4, so that no cream
 * shows at the rim.
 */
export const capsule = (tone: Tone): string =>
  solid(ellipse(0, 0, 50), P.cream, {
    inside: area('M-54 0H54V-54H-54Z', cloth(tone)) + line('M-54 0H54', 5),
  }) + gloss('M-34 -18Q-28 -34 -12 -39', 7);

export const knob = (): string =>
  solid(ellipse(0, 0, 40), cloth(P.steel)) +
  solid(box(-46, -11, 92, 22, 11), cloth(P.gold), { line: 5, depth: 4 });

/** The centres of the capsules in the globe, from the back to the front. */
const HEAP = [
  [132, 168],
  [214, 160],
  [92, 214],
  [172, 210],
  [258, 206],
  [112, 272],
  [252, 268],
  [182, 284],
] as const;

/** A capsule machine with dog's ears on its lid, and a prize on top of the heap. */
export function machine(tone: Tone, prize: string): Picture {
  // Steps of 3 modulo 4 give tones 0, 3, 2, 1 and again, so that capsules next to each other in
  // the list differ.
  const heap = HEAP.map(([x, y], i) =>
    put(x, y, capsule(CAPSULE_TONES[(i * 3) % 4]!), { scale: 0.8, turn: i * 67 - 30 }),
  ).join('');
  const body = across(tone.light, tone.base, tone.dark);
  const ear = (x: number, turn: number) =>
    put(
      x,
      58,
      solid('M-28 10Q-22 -40 0 -48Q22 -40 28 10Z', tone.base, {
        line: 7,
        inside: area('M-13 10Q-10 -22 0 -28Q10 -22 13 10Z', P.cream),
      }),
      { turn },
    );
  // The prize goes in before the heap, whose capsules overlap its lower part. The collar then
  // covers the joint of globe and cabinet (y 332 and 310), and the lid covers the feet of the
  // ears.
  return picture(
    360,
    560,
    shadow(180, 540, 160, 12) +
      solid('M74 310H286Q306 420 312 516H48Q54 420 74 310Z', body, { line: 8, depth: 14 }) +
      solid(box(32, 504, 296, 38, 18), tone.dark, { line: 8 }) +
      solid('M132 506V486Q132 456 180 456Q228 456 228 486V506Z', down(P.choco.deep, P.choco.dark)) +
      put(100, 404, paw(P.cream, 1), { turn: -20 }) +
      put(260, 404, paw(P.cream, 1), { turn: 20 }) +
      solid(ellipse(180, 190, 150, 142), down('#f4fcff', P.sky.light, P.sky.base), {
        line: 8,
        shade: 0.12,
        inside: put(176, 122, prize, { scale: 0.86 }) + heap,
      }) +
      gloss('M56 170Q62 112 108 84', 14, 0.85) +
      solid(box(62, 304, 236, 38, 19), cloth(P.gold), { line: 7 }) +
      ear(122, -24) +
      ear(238, 24) +
      solid('M98 74Q110 28 180 28Q250 28 262 74Q180 60 98 74Z', body, { line: 7 }),
  );
}

/** The shop around a machine: striped wallpaper, bunting, shelves with goods, and a rug. */
export function room(tone: Tone, goods: readonly string[]): Picture {
  const [w, h, floor] = [610, 690, 540];
  const repeat = (count: number, draw: (i: number) => string) =>
    Array.from({ length: count }, (_, i) => draw(i)).join('');
  const stripes = repeat(8, (i) => area(box(i * 80 + 6, 0, 40, floor), clear(P.white, 0.16)));
  // The flags follow the sagging cord: the outer ones hang at about y 22 and the middle one at 48,
  // while their tilt runs from 12 to -12 degrees.
  const flags = repeat(9, (i) =>
    put(
      45 + i * 65,
      14 + 34 * Math.sin(((i + 0.7) / 9.4) * Math.PI),
      solid('M-22 0H22L0 40Z', CAPSULE_TONES[i % 4]!.light, { line: 4, depth: 3 }),
      { turn: (4 - i) * 3 },
    ),
  );
  // An item of radius 56 shrinks to about 35, so a centre 34 above the board makes it stand there.
  // A missing item leaves the board empty.
  const shelf = (x: number, y: number, item = '') =>
    put(x, y - 34, item, { scale: 0.62 }) +
    solid(box(x - 56, y, 112, 14, 6), cloth(P.wood), { line: 4, depth: 3 });
  // The floor is painted after the wall, and the skirting then hides the edge between them. Just
  // the first three goods find a shelf.
  const inside =
    stripes +
    burst(338, 290, tone, 290) +
    line('M0 8Q305 86 610 8', 4) +
    flags +
    shelf(84, 286, goods[0]) +
    shelf(540, 268, goods[1]) +
    shelf(548, 488, goods[2]) +
    area(box(0, floor, w, h - floor), down(P.wood.base, P.wood.light)) +
    line(`M0 ${floor + 46}H${w}M0 ${floor + 100}H${w}`, 3, P.wood.dark, 0.5) +
    solid(box(-10, floor - 16, w + 20, 22), P.cream, { line: 4, depth: 3 }) +
    solid(ellipse(330, 632, 240, 44), tone.light, {
      line: 4,
      depth: 4,
      inside: line(ellipse(330, 632, 214, 32), 5, P.white),
    });
  return picture(w, h, plate(w, h, down(tone.dark, tone.base, tone.light), inside));
}
