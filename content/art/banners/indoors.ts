/*
 * Composes banners set inside rooms. Each scene joins SVG strings from back to front and hands
 * them to `banner` with a size and a background fill. `room` comes first and its stripes are
 * translucent, so that background fill becomes the wallpaper's colour. Glow, rugs, furniture and
 * dogs follow, each covering what was painted before. The width given to `room` has to equal the
 * banner's width, or stripes and floor would end in the wrong place.
 */
import { many } from '../bg/nature';
import { looks } from '../dogs/looks';
import { sleep } from '../dogs/sleep';
import { play } from '../icons/signs';
import { coin, diamond, strength } from '../icons/wealth';
import {
  area,
  both,
  box,
  clear,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  put,
  shade,
  shadow,
  solid,
  spot,
  type Tone,
} from '../kit';
import { banner, dog, sparkles, sunburst } from './pieces';

/** Striped wallpaper above a wooden floor that starts at `floor`. */
const room = (w: number, floor: number): string =>
  many(Math.ceil(w / 56), (i) => area(box(i * 56 + 14, 0, 28, floor), clear(P.white, 0.16))) +
  area(box(0, floor, w, 200), down(P.wood.light, P.wood.base)) +
  many(11, (i) => line(`M${(i * w) / 10} ${floor}l${(i - 5) * 40} 200`, 2, P.wood.dark, 0.4)) +
  area(box(0, floor - 12, w, 14), P.cream) +
  line(`M0 ${floor + 2}H${w}`, 3, P.ink, 0.5);

/**
 * The height follows from the half width, which keeps every rug at the same viewing angle: `rx`
 * 250 gives 50 upwards and downwards, with a white ring at 205 by 35.
 */
const rug = (x: number, y: number, rx: number, tone: Tone): string =>
  solid(ellipse(x, y, rx, rx * 0.2), down(tone.light, tone.base), { line: 4, depth: 4 }) +
  line(ellipse(x, y - 1, rx * 0.82, rx * 0.14), 2.5, P.white, 0.7);

/** A television, centred on its screen. */
const television = (): string =>
  shadow(0, 104, 120) +
  both(0, line('M58 70L74 102', 13) + line('M58 70L74 102', 5, P.wood.base)) +
  solid(box(-112, -78, 224, 156, 30), down(P.red.light, P.red.base, P.red.dark), { line: 5 }) +
  solid(box(-96, -63, 160, 124, 22), down(P.sky.base, P.blue.base), {
    line: 4,
    shade: 0,
    light: 0,
    inside: sunburst(-16, 0, 100),
  }) +
  gloss('M-84 -34Q-82 -50 -66 -52', 5) +
  put(-14, 0, play(), { scale: 0.85 }) +
  many(2, (i) => solid(ellipse(88, i * 34 - 38, 11), P.gold.base, { line: 3.5, depth: 3 })) +
  many(3, (i) => line(`M78 ${26 + i * 11}h20`, 3.5));

/** Dogs around a television from which prizes fly. */
export const cinema = (): Picture =>
  banner(
    572,
    250,
    down(P.teal.dark, P.teal.base),
    room(572, 190) +
      area(ellipse(286, 112, 220, 130), spot(clear(P.cream, 0.7), clear(P.cream, 0))) +
      rug(286, 226, 250, P.gold) +
      put(286, 116, television(), { scale: 0.98 }) +
      put(146, 44, coin(), { scale: 0.5, turn: -16 }) +
      put(432, 42, diamond(), { scale: 0.52, turn: 16 }) +
      put(530, 50, strength(), { scale: 0.52, turn: 12 }) +
      dog(92, 236, looks.golden, 0.43) +
      dog(474, 236, looks.pug, 0.42),
  );

/** Three lit rugs, on which furniture is presented. */
export const showroom = (): Picture =>
  banner(
    544,
    290,
    down(P.pink.light, P.cream),
    room(544, 170) +
      many(3, (i) =>
        put(
          100 + i * 172,
          0,
          area('M-14 40H14L84 236H-84Z', down(clear(P.white, 0.85), clear(P.white, 0.1))) +
            rug(0, 234, 80, i === 1 ? P.gold : P.teal) +
            line('M0 0V22', 4) +
            solid('M-26 46Q-24 20 0 20T26 46Z', down(P.gold.light, P.gold.dark), { line: 4, depth: 4 }),
        ),
      ),
  );

/** A curtained room of the mansion, with a poodle asleep beside the free rug. */
export function salon(): Picture {
  // Drawn for the left edge, then handed to `both` with the banner's width. It starts 10 units
  // outside the top and left edges, so its outline doesn't show there. The cloth is narrowest, 34,
  // at y = 176, and the golden tie spans 168 to 184 around that point. Two folds end near the tie
  // and a third starts below it, so a change to the waist has to move all of these.
  const curtain =
    solid('M-10 -10H104Q92 110 34 176Q58 230 50 300H-10Z', down(P.red.base, P.red.dark), { line: 4 }) +
    line('M66 10Q58 110 20 172M30 10Q28 110 8 170M22 196Q32 240 24 290', 3, shade(P.red.dark, -0.3)) +
    solid(box(-10, 168, 54, 16, 8), P.gold.base, { line: 3.5, depth: 3 });
  // Sparkles stay between y = 24 and 175, above the floor at 220. The curtains are painted after
  // them and cover those near the edge, such as the first at (24, 24). The poodle needs both
  // `sleep` and the mood 'asleep', because `dog` would otherwise fall back to a laughing face.
  return banner(
    524,
    320,
    down(P.purple.dark, P.purple.light),
    room(524, 220) +
      area(ellipse(262, 150, 210, 170), spot(clear(P.cream, 0.9), clear(P.cream, 0))) +
      sparkles(524, 200, 10) +
      rug(262, 268, 176, P.red) +
      both(524, curtain) +
      dog(440, 304, looks.poodle, 0.3, { drawing: sleep, mood: 'asleep' }),
  );
}
