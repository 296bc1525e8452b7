/*
 * Draws the parts of a prize wheel as separate pictures: the disc, its frame, the plate in the
 * middle and the pointer, with a rosette beside them. Disc, frame and plate are drawn around their
 * own centre, so they fit together only while their radii agree. Slots and bulbs both get their
 * places from an angle and a distance, with angle 0 at the top.
 */
import { many } from '../bg/nature';
import { paw } from '../icons/wealth';
import {
  area,
  around,
  centred,
  clear,
  down,
  ellipse,
  gloss,
  hole,
  line,
  outline,
  P,
  type Picture,
  picture,
  put,
  solid,
  spot,
  star,
  type Tone,
} from '../kit';

/**
 * The frame's twenty bulbs are spaced by a written 18 degrees, half a slot, and do not follow a
 * change here.
 */
const SLOTS = 10;
const TURN = 360 / SLOTS;
/**
 * The frame's opening has radius 268, so it covers the outer 4 units of the disc.
 */
const RADIUS = 272;

/** The colours of each level's slots. The champion's own is gold. */
const LEVELS: readonly (readonly [Tone, Tone])[] = [
  [P.red, P.orange],
  [P.blue, P.teal],
  [P.purple, P.pink],
  [P.red, P.purple],
];

/** A disc of ten slots, the champion's at the top. */
export function wheel(level: number): Picture {
  // Levels run from 1 to 4; any other number finds no colours and fails at slot 1, the first that
  // reads them.
  const tones = LEVELS[level - 1]!;
  const slot = (i: number) => {
    // The half step centres a slot on its angle: slot 0 runs from -18 to 18 degrees and slot 1
    // from 18 to 54.
    const [from, to] = [around((i - 0.5) * TURN, RADIUS), around((i + 0.5) * TURN, RADIUS)];
    // Slots 1 to 9 alternate, so the gold slot has the second colour on both sides.
    const tone = i === 0 ? P.gold : tones[i % 2]!;
    // The first flag, 0, picks the short arc, which is right only while a slot is less than half a
    // turn.
    const path = `M0 0L${from.join(' ')}A${RADIUS} ${RADIUS} 0 0 1 ${to.join(' ')}Z`;
    return (
      area(path, spot(tone.light, [tone.light, 30], [tone.base, 100])) +
      line(`M0 0L${from.join(' ')}`, 4, clear(P.white, 0.7)) +
      put(...around(i * TURN, 118), paw(clear(P.white, 0.45), 0.8), { turn: i * TURN })
    );
  };
  // Darkens a band 16 wide just inside the edge, and comes after the slots so that it lies over
  // them.
  const shade = area(ellipse(0, 0, RADIUS) + hole(0, 0, RADIUS - 16), clear(P.ink, 0.16));
  return centred(560, 560, many(SLOTS, slot) + shade);
}

/** The frame around the disc, with its bulbs. */
export function rim(): Picture {
  // Bulbs sit at 287, midway between the ring's radii of 268 and 306. Even ones stand over the
  // middle of a slot, odd ones over a border.
  const bulb = (i: number) =>
    put(
      ...around(i * 18, 287),
      `<circle r="9" fill="${spot(P.white, i % 2 ? P.gold.light : P.cream)}" ${outline(3, P.gold.deep)}/>`,
    );
  const ring = solid(ellipse(0, 0, 306) + hole(0, 0, 268), down(P.gold.light, P.gold.base, P.gold.dark), {
    depth: 8,
  });
  return centred(620, 620, ring + many(20, bulb));
}

/** The plate in the middle, which shows the level. */
export const hub = (): Picture =>
  centred(
    200,
    200,
    solid(ellipse(0, 0, 94), down(P.gold.light, P.gold.dark), { depth: 8 }) +
      area(ellipse(0, 0, 76), clear(P.ink, 0.3)) +
      area(ellipse(0, 0, 62), down(P.white, P.sand.light)),
  );

/** Points down at the slot that has won. */
export const pointer = (): Picture =>
  picture(
    96,
    120,
    solid('M48 114L15 58A37 37 0 1 1 81 58Z', down(P.red.light, P.red.base, P.red.dark)) +
      solid(ellipse(48, 43, 20), down(P.white, P.sand.light), { line: 4, depth: 4 }) +
      put(48, 44, paw(P.gold.dark, 0.8)) +
      gloss('M21 37A29 29 0 0 1 35 18', 6),
  );

/** A champion's rosette, with two ribbons. */
export const rosette = (): Picture =>
  centred(
    110,
    150,
    put(
      0,
      -18,
      solid('M-28 20L-40 84L-20 70L-6 88L4 24Z', down(P.blue.light, P.blue.dark), { line: 5 }) +
        solid('M28 20L40 84L20 70L6 88L-4 24Z', down(P.blue.light, P.blue.dark), { line: 5 }) +
        solid(star(0, 0, 52, 42, 14, 6), down(P.gold.light, P.gold.dark), { line: 5 }) +
        solid(ellipse(0, 0, 30), down(P.white, P.cream), { line: 4, depth: 4 }) +
        put(0, 1, paw(P.gold.dark, 1.1)),
    ),
  );
