/*
 * Draws the parts of the odds wheel as separate pictures: discs of twelve slices, the rim with its
 * bulbs, and the needle. Discs and rim share SIZE and a centre, so they can be laid on each other.
 */
import { many } from '../bg/nature';
import { coin, food, paw } from '../icons/wealth';
import {
  area,
  around,
  centred,
  down,
  ellipse,
  gloss,
  hole,
  outline,
  P,
  type Picture,
  picture,
  put,
  solid,
  spot,
} from '../kit';

const SIZE = 460;
const RADIUS = 200;
/**
 * The 30 and 15 degrees in disc are a twelfth of the circle and half of that, so they have to
 * change along with this number.
 */
const SLICES = 12;

/** A disc of slices in two shades, with an emblem on each. */
function disc(light: string, dark: string, emblem: (slice: number) => string): Picture {
  const slice = (i: number) => {
    // Slice 2 runs from 60 to 90 degrees and has its emblem at 75. Odd slices alone are painted,
    // and the light disc shows through as the even ones.
    const [from, to] = [around(i * 30, RADIUS), around(i * 30 + 30, RADIUS)];
    const path = `M0 0L${from.join(' ')}A${RADIUS} ${RADIUS} 0 0 1 ${to.join(' ')}Z`;
    return (
      (i % 2 ? area(path, dark) : '') + put(...around(i * 30 + 15, 150), emblem(i), { turn: i * 30 + 15 })
    );
  };
  return centred(SIZE, SIZE, area(ellipse(0, 0, RADIUS), light) + many(SLICES, slice));
}

export const lose = (): Picture => disc(P.steel.base, P.steel.dark, () => paw(P.steel.deep, 0.8));

/** The winning disc, with its prizes in turn. */
const prizeDisc = (...prizes: (() => string)[]): Picture =>
  disc(P.gold.light, P.orange.light, (i) => put(0, 0, prizes[i % prizes.length]!(), { scale: 0.58 }));

export const win = (): Picture => prizeDisc(coin, food);

export const winCoins = (): Picture => prizeDisc(coin);

export function rim(): Picture {
  const bulb = (i: number) =>
    put(
      ...around(i * 20, 208),
      `<circle r="8" fill="${spot(P.white, i % 2 ? P.gold.base : P.cream)}" ${outline(3)}/>`,
    );
  // The hole of 191 is smaller than the discs' radius of 200, so the rim hides their edge. The
  // bulbs at 208 sit midway between 191 and 225.
  const ring = solid(ellipse(0, 0, 225) + hole(0, 0, 191), down(P.red.light, P.red.dark), { depth: 6 });
  return centred(SIZE, SIZE, ring + many(18, bulb));
}

/** Points up, and turns about (50, 170). */
export const needle = (): Picture =>
  picture(
    100,
    220,
    solid('M50 8L74 150H26Z', down(P.red.light, P.red.base), { line: 5 }) +
      solid(ellipse(50, 170, 44), down(P.gold.light, P.gold.dark), { line: 5 }) +
      put(50, 171, paw(P.gold.deep, 1.1)) +
      gloss('M20 156A34 34 0 0 1 34 140', 4),
  );
