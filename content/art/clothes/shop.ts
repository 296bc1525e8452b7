/*
 * Draws the clothes shop's scenery: a prize wheel with its lights, a fitting room, a workshop with
 * a mirror, and a clothes stand. The stages share a plate with a burst of light behind, a podium
 * in front of it and, in two of them, curtains over both. The wheel and its lit bulbs are separate
 * pictures built from the same list of centres, so they match when one is laid over the other.
 */
import {
  area,
  both,
  box,
  centred,
  clear,
  down,
  ellipse,
  line,
  P,
  type Picture,
  picture,
  put,
  shadow,
  solid,
  spot,
} from '../kit';
import { burst, plate } from '../market/backdrops';
import { bandana, cloth, strawHat } from './garments';

/**
 * The wheel's picture is square, and the bulbs are placed from this side. They run from 57 to 552
 * along an edge, 18 in from it, so the four rows do not meet in the corners. There are 40 in all.
 */
const SIDE = 610;

/** The centres of the bulbs along the wheel's rim. */
const BULBS = Array.from({ length: 10 }, (_, i) => 57 + i * 55).flatMap(
  (at) =>
    [
      [at, 18],
      [SIDE - 18, at],
      [SIDE - at, SIDE - 18],
      [18, SIDE - at],
    ] as const,
);

/** A drawn-back curtain at each side of a stage. */
const curtains = (w: number, h: number, reach: number): string =>
  both(
    w,
    solid(
      `M-10 -10H${reach}Q${reach} ${h * 0.42} ${reach * 0.3} ${h * 0.62}Q${reach * 0.6} ${h * 0.8} ${reach * 0.5} ${h + 10}H-10Z`,
      cloth(P.red),
      {
        line: 5,
        inside: line(
          `M${reach * 0.55} 0Q${reach * 0.55} ${h * 0.4} ${reach * 0.12} ${h * 0.6}`,
          4,
          P.red.deep,
          0.6,
        ),
      },
    ) + solid(box(-8, h * 0.6, reach * 0.36 + 8, 14, 7), P.gold.base, { line: 4, depth: 3 }),
  );

/**
 * The point given is the centre of the top, not of the foot. The gold ellipse, 10 lower, is drawn
 * first and shows as the rim. In atelier the x of 154 is the middle of the mirror, 40 + 228 / 2.
 */
const podium = (x: number, y: number, rx: number): string =>
  solid(ellipse(x, y + 10, rx, rx * 0.2), P.gold.dark, { line: 5, depth: 4 }) +
  solid(ellipse(x, y, rx, rx * 0.2), P.cream, { line: 5, depth: 4 });

/**
 * The stage is 326 wide and starts at 142, which leaves 142 on the other side too. Its contents
 * use the stage's own coordinates, so 163 is the middle there.
 */
export const wheel = (): Picture =>
  picture(
    SIDE,
    SIDE,
    solid(box(3, 3, SIDE - 6, SIDE - 6, 36), down(P.purple.base, P.purple.deep), { line: 5, depth: 8 }) +
      BULBS.map(([x, y]) => area(ellipse(x, y, 6), P.gold.dark)).join('') +
      put(
        142,
        142,
        plate(
          326,
          326,
          down(P.pink.dark, P.pink.light),
          burst(163, 150, P.pink, 170) + podium(163, 250, 104) + curtains(326, 326, 56),
        ),
      ),
  );

/**
 * Only the glows, with nothing behind them. Their radius of 15 covers the dark bulbs of 6 on the
 * wheel, and the colour fades to clear at the edge.
 */
export const bulbs = (): Picture =>
  picture(
    SIDE,
    SIDE,
    BULBS.map(([x, y]) =>
      area(ellipse(x, y, 15), spot(P.white, [P.gold.light, 40], clear(P.gold.light, 0))),
    ).join(''),
  );

/**
 * Three lines follow one box, from the widest to the narrowest, and make a soft glow, a gold frame
 * and a white core. The widest reaches 52 + 10 = 62 from the middle, inside the picture's 65.
 */
export const highlight = (): Picture =>
  centred(
    130,
    130,
    area(box(-50, -50, 100, 100, 20), P.white, 0.28) +
      line(box(-52, -52, 104, 104, 22), 20, P.gold.base, 0.45) +
      line(box(-52, -52, 104, 104, 22), 9, P.gold.base) +
      line(box(-52, -52, 104, 104, 22), 3, P.white),
  );

/**
 * The same arrangement as on the wheel, but the plate fills the whole picture. The curtains reach
 * 110 in from each side and leave 340 free between them at the top, just enough for the podium,
 * which is 340 wide.
 */
export const fittingRoom = (): Picture =>
  picture(
    560,
    470,
    plate(
      560,
      470,
      down(P.purple.dark, P.pink.base),
      burst(280, 240, P.pink, 260) + podium(280, 424, 170) + curtains(560, 470, 110),
    ),
  );

/** A mirror for the model on the left, and room for the composition on the right. */
export const atelier = (): Picture =>
  picture(
    610,
    380,
    plate(
      610,
      380,
      down(P.teal.dark, P.teal.base),
      burst(436, 126, P.teal, 190) + area(box(0, 300, 610, 80), P.teal.deep, 0.45),
    ) +
      solid(box(40, 26, 228, 310, 110), P.gold.base, { line: 5 }) +
      solid(box(54, 40, 200, 290, 98), down(P.sky.light, P.sky.base), {
        line: 4,
        inside: line('M70 170L190 50M70 220L230 60', 14, P.white, 0.4),
      }) +
      podium(154, 322, 124),
  );

/** A stand that waits for a model. */
export const hanger = (): Picture =>
  picture(
    180,
    230,
    shadow(90, 220, 56) +
      solid(box(82, 56, 16, 160, 6), cloth(P.wood), { line: 5 }) +
      solid(ellipse(90, 212, 46, 11), P.wood.dark, { line: 5 }) +
      put(90, 122, bandana(56, P.red), { scale: 0.7 }) +
      put(90, 62, strawHat(P.blue), { scale: 0.8, turn: -8 }),
  );
