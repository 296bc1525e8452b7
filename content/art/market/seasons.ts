/*
 * Turns four pairs of tone and emblem into art sets, one per season. An emblem is an SVG string
 * drawn around the origin, and the same string is stamped at different sizes on the backdrop, both
 * elements, the dot and the entry icon, so changing it changes the whole set. Emblems and entry
 * icons are made when the module loads, while the other pictures are functions that draw when
 * called.
 */
import { entryIcon } from '../entries/plate';
import { gift } from '../icons/gifts';
import { area, artSet, centred, ellipse, line, P, put, slant, solid, star, type Tone } from '../kit';
import { stage } from './backdrops';

/**
 * Copies turn about the origin, so the shape must sit off centre: five petals centred at y -23
 * land at 0, 72, 144, 216 and 288 degrees.
 */
const turned = (count: number, svg: string): string =>
  Array.from({ length: count }, (_, i) => put(0, 0, svg, { turn: (i * 360) / count })).join('');

const FLAKE = 'M0 0V-40M-11 -32L0 -21L11 -32';
const LEAF =
  'M0 34L-26 24L-20 14L-40 -8L-22 -10L-24 -28L-10 -20L0 -42L10 -20L24 -28L22 -10L40 -8L20 14L26 24Z';

/** Each season's colour and emblem. */
const SEASONS: Readonly<Record<'spring' | 'summer' | 'autumn' | 'winter', readonly [Tone, string]>> = {
  spring: [
    P.green,
    turned(5, solid(ellipse(0, -23, 16, 20), slant('#ffffff', P.pink.base), { line: 4, depth: 4 })) +
      solid(ellipse(0, 0, 11), P.gold.base, { line: 4, depth: 3 }),
  ],
  summer: [
    P.teal,
    solid(star(0, 0, 44, 30, 10, 4), P.orange.base, { line: 4, depth: 4 }) +
      solid(ellipse(0, 0, 24), slant(P.gold.light, P.gold.base), { line: 4, depth: 5 }),
  ],
  autumn: [
    P.orange,
    solid(LEAF, slant(P.orange.light, P.red.base), { line: 4.5, depth: 6 }) +
      line('M0 44V-22M0 16L-18 0M0 16L18 0', 4),
  ],
  winter: [
    P.blue,
    turned(6, line(FLAKE, 14, P.blue.deep)) +
      turned(6, line(FLAKE, 7, '#ffffff')) +
      area(ellipse(0, 0, 7), '#ffffff'),
  ],
};

/**
 * The remainder makes the heights look random yet repeatable: y runs 30, 127, 224, 91 and so on,
 * while x advances by 53 from 30 to 560.
 */
const falling = (emblem: string): string =>
  Array.from({ length: 11 }, (_, i) =>
    put(30 + i * 53, 30 + ((i * 97) % 230), emblem, {
      scale: 0.26 + (i % 3) * 0.1,
      turn: i * 40,
    }),
  ).join('');

/** The monthly gift's themes. Their images are separate files, since only one season's are ever needed. */
export const seasons = Object.entries(SEASONS).map(([name, [tone, emblem]]) =>
  artSet({
    name: `market/${name}`,
    files: 'png',
    pictures: {
      img_bg: () => stage(tone, falling(emblem)),
      img_element01: () => centred(110, 110, put(-8, 6, emblem, { turn: -16 })),
      img_element02: () =>
        centred(120, 120, put(6, -4, emblem, { turn: 14 }) + put(-36, 36, emblem, { scale: 0.45 })),
      img_dot: () => centred(36, 36, put(0, 0, emblem, { scale: 0.38 })),
      icon_entry: entryIcon(tone, gift() + put(30, -26, emblem, { scale: 0.5 })),
    },
  }),
);
