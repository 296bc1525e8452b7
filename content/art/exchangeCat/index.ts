/*
 * Draws the corner of a room with a window, a framed fish and an empty cushion, and the small
 * pictures that go with an exchange. The room is painted from back to front and clipped to rounded
 * corners; its pieces are drawn around their own origins and then placed. It sits in a set of its
 * own because it is written as PNG, an option that applies to a whole set.
 */
import {
  area,
  artSet,
  box,
  centred,
  clear,
  clip,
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
  spot,
} from '../kit';
import { fish } from '../named/pieces';

const [W, H] = [604, 340];
const FLOOR = 262;
/** Where the cat sits. */
const SEAT = 201;

/**
 * One outline with two uses: the clouds in the window and the mark for a missing fish. Changing it
 * changes both.
 */
const FISH_SHAPE = 'M-6 -18Q24 -24 36 0Q24 24 -6 18Q-18 12 -22 4L-38 18Q-40 0 -38 -18L-22 -4Q-18 -12 -6 -18Z';

/**
 * Eleven stripes, 58 apart. The last runs from 588 to 614, past the width of 604, and relies on
 * the room's clip to cut it. The skirting reaches 2 below the floor line, so the floor must be
 * painted after it to leave no gap.
 */
const wallpaper = (): string =>
  area(box(0, 0, W, H), down('#ffd9b8', '#ffeccb')) +
  Array.from({ length: 11 }, (_, i) => area(box(i * 58 + 8, 0, 26, FLOOR), '#ffffff', 0.3)).join('') +
  area(box(0, FLOOR - 12, W, 14), P.wood.light) +
  line(`M0 ${FLOOR - 12}H${W}`, 4, P.wood.dark, 0.6) +
  area(box(0, FLOOR, W, H - FLOOR), down(P.wood.base, P.wood.dark)) +
  line(`M0 ${FLOOR + 26}H${W}M0 ${FLOOR + 54}H${W}`, 3, P.wood.deep, 0.3);

/** A window at dusk. Its clouds look like fish, at least to a cat. */
function window(): string {
  const cloud = (x: number, y: number, scale: number) =>
    put(x, y, area(FISH_SHAPE, '#ffffff', 0.92), { scale });
  // Made 2 larger than the glass on each side, so no gap shows at the clipped edge. The hill comes
  // last: its edge passes at about 55 where the sun is centred at 54, which hides the lower half
  // of the sun.
  const sky =
    area(box(-92, -86, 184, 172), down('#7f8fe6', '#f3a7c9', '#ffd79c')) +
    area(ellipse(52, 54, 46), spot('#fff6d6', clear('#fff0c0', 0.6), clear('#fff0c0', 0))) +
    area(ellipse(52, 54, 19), '#fff3c8') +
    cloud(-34, -40, 1.05) +
    cloud(44, -10, 0.62) +
    cloud(-44, 30, 0.5) +
    area('M-92 86V60Q-50 36 -8 62Q40 44 92 66V86Z', P.green.dark);
  // Drawn once for the right side; side = -1 mirrors it through the group's transform, shading and
  // folds included.
  const curtain = (side: 1 | -1) =>
    put(
      0,
      0,
      `<g transform="scale(${side} 1)">${solid('M64 -104H126V96Q106 108 88 94Q104 20 64 -104Z', down(P.teal.light, P.teal.base, P.teal.dark), { line: 5, depth: 6 })}${line('M108 -84Q114 0 104 84M92 -90Q108 -20 100 40', 3, P.teal.deep, 0.45)}</g>`,
    );
  // The bars and the inner rim follow the clipped sky so that they lie on the glass. The curtains
  // follow the rod, because their top at -104 overlaps it (-114 to -100).
  return (
    solid(box(-104, -98, 208, 196, 14), P.white, { line: 6, depth: 8 }) +
    clip(box(-90, -84, 180, 168, 8), sky) +
    line('M0 -84V84M-90 -4H90', 9, '#ffffff') +
    line(box(-90, -84, 180, 168, 8), 4, P.ink, 0.55) +
    solid(box(-118, 90, 236, 20, 8), down(P.wood.light, P.wood.base), { line: 5, depth: 5 }) +
    solid(box(-132, -114, 264, 14, 7), down(P.gold.light, P.gold.dark), { line: 5, depth: 3 }) +
    curtain(1) +
    curtain(-1)
  );
}

/**
 * Centred on its origin, so the room can place it by SEAT, the same x that the light patch on the
 * floor is measured from.
 */
const cushion = (): string =>
  shadow(0, 18, 156, 18) +
  solid(ellipse(0, -2, 142, 36), down(P.purple.light, P.purple.base, P.purple.dark), { line: 6, depth: 12 }) +
  area(ellipse(0, -12, 112, 20), P.purple.light, 0.75) +
  gloss('M-122 -8Q-112 -20 -92 -24', 6);

/** A picture of a fish, so that nobody misses the point. */
const frame = (): string =>
  put(
    0,
    0,
    solid(box(-50, -36, 100, 72, 8), down(P.gold.light, P.gold.dark), { line: 5, depth: 6 }) +
      clip(
        box(-38, -25, 76, 50, 4),
        area(box(-38, -25, 76, 50), P.sky.light) + put(0, 1, fish(), { scale: 0.74 }),
      ),
    { turn: -5 },
  );

/** The corner of the home where the cat has already made itself comfortable. */
const room = (): Picture =>
  picture(
    W,
    H,
    clip(
      box(0, 0, W, H, 26),
      wallpaper() +
        put(450, 104, window(), { scale: 0.84 }) +
        put(62, 74, frame(), { scale: 0.86 }) +
        area(ellipse(SEAT + 40, 306, 260, 44), clear('#fff6e3', 0.55)) +
        put(SEAT, 292, cushion()),
    ) + line(box(2, 2, W - 4, H - 4, 25), 4, P.ink, 0.35),
  );

/**
 * The tail points left, to x = 2, while the body starts at 14.
 */
const speech = (): Picture =>
  picture(
    264,
    116,
    solid('M38 4H236Q260 4 260 28V82Q260 106 236 106H38Q14 106 14 82V72L2 58L14 46V28Q14 4 38 4Z', P.white, {
      line: 5,
      depth: 6,
    }),
  );

/** The exchange of fish for the cat. */
export default [
  artSet({
    pictures: {
      speech,
      fish: () => centred(60, 46, put(0, 0, fish(), { scale: 0.66 })),
      // Same box and scale as the fish, so the two can be swapped without a shift.
      fish_missing: () =>
        centred(
          60,
          46,
          put(0, 0, area(FISH_SHAPE, P.wood.dark, 0.28) + line(FISH_SHAPE, 3, P.wood.dark, 0.4), {
            scale: 0.66,
          }),
        ),
    },
  }),
  artSet({ files: 'png', pictures: { room } }),
];
