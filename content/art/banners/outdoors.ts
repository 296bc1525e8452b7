/*
 * Composes the banners that play outside. Every scene is one string of SVG painted from back to
 * front: rays and clouds, then the lawn, then flowers, things and dogs. The lawn follows clouds
 * and fences because its hills have to cover what reaches below the horizon. `lawn`, `flowers` and
 * `sparkles` spread over the width they are given, so it must be the banner's own width. The
 * larger a dog's y, the nearer it seems to stand.
 */
import { bush, cloud, fence, flower, many } from '../bg/nature';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { gift } from '../icons/gifts';
import { mail } from '../icons/places';
import { bell, heart } from '../icons/signs';
import { coin, food, starIcon } from '../icons/wealth';
import { area, clear, down, ellipse, line, P, type Picture, put, spot } from '../kit';
import { banner, dog, sparkles, sunburst } from './pieces';

/** Two hills, from `top` down to the banner's lower edge. */
const lawn = (w: number, top: number, far = P.green.light, near = P.green.base): string =>
  area(`M0 ${top + 10}Q${w * 0.25} ${top - 24} ${w * 0.55} ${top + 6}T${w} ${top - 8}v200H0Z`, far) +
  area(`M0 ${top + 42}Q${w / 2} ${top + 8} ${w} ${top + 42}v200H0Z`, near);

/**
 * Six flowers from 30 inside the left edge to 30 inside the right. At a width of 524 they stand
 * 92.8 apart, from 30 to 494. The divisor 5 is the count less one, so both change together. Odd
 * ones are pink and sit 10 lower, which breaks up the row.
 */
const flowers = (w: number, y: number): string =>
  many(6, (i) => put(30 + (i * (w - 60)) / 5, y + (i % 2) * 10, flower(i % 2 ? P.pink.light : P.white)));

/**
 * Shared by `cheering` and `invitation`, so a change here recolours both skies.
 */
const DAY = down(P.sky.dark, P.sky.base, P.sky.light);

/** A corgi cheers at a trail of ever larger stars, which rain coins. */
export function stars(): Picture {
  // Each entry is x, y and scale, in painting order, so a larger star covers a smaller one where
  // they meet. The last point, (478, 76), is repeated below as the centre of the glow and the end
  // of the light streak; move all three together. The stars turn by -14, -5, 4 and 13 degrees.
  const trail = [
    [214, 150, 0.42],
    [280, 126, 0.58],
    [364, 100, 0.8],
    [478, 76, 1.2],
  ] as const;
  // Again x, y and scale. The tilt is derived from x as `(x % 40) - 20`: 330 gives -10 and 392
  // gives 12, so moving a coin sideways also turns it. `as const` keeps each entry a fixed triple,
  // so all three values are known to be numbers.
  const coins = [
    [330, 186, 0.34],
    [392, 172, 0.4],
    [446, 190, 0.46],
    [506, 174, 0.5],
  ] as const;
  // The glow reaches down to y = 196 and the lawn, painted later, covers its lower part. The coins
  // come after the lawn because they lie as low as 190 and would vanish behind the hills.
  return banner(
    568,
    230,
    down('#39468f', '#7b79cf', '#e6a9c8'),
    sparkles(568, 170, 16, '#fff8d0') +
      area(ellipse(478, 76, 120), spot(clear(P.gold.light, 0.75), clear(P.gold.light, 0))) +
      lawn(568, 180, '#4f8f86', '#6fb86e') +
      line('M170 176Q290 110 478 76', 16, P.gold.light, 0.3) +
      trail.map(([x, y, scale], i) => put(x, y, starIcon(), { scale, turn: i * 9 - 14 })).join('') +
      coins.map(([x, y, scale]) => put(x, y, coin(), { scale, turn: (x % 40) - 20 })).join('') +
      dog(102, 214, looks.corgi, 0.44, { drawing: jump }),
  );
}

/** Two dogs cheer on a sunny lawn, with room for a prize between them. */
export const cheering = (): Picture =>
  banner(
    524,
    290,
    DAY,
    sunburst(262, 130, 300) +
      put(70, 62, cloud(), { scale: 0.4 }) +
      put(456, 48, cloud(), { scale: 0.32 }) +
      lawn(524, 222) +
      flowers(524, 262) +
      dog(88, 270, looks.husky, 0.4, { drawing: jump }) +
      dog(436, 270, looks.shiba, 0.4, { drawing: jump }),
  );

/** A pale garden behind a player's avatar and name. */
export const garden = (): Picture =>
  banner(
    568,
    246,
    down(P.sky.base, P.sky.light, P.white),
    put(300, 40, cloud(), { scale: 0.34 }) +
      put(500, 34, cloud(), { scale: 0.26 }) +
      put(0, 206, fence(25, P.sand), { scale: 0.7 }) +
      lawn(568, 186, '#d6f2a8', P.green.light) +
      put(24, 214, bush(P.green, P.pink.light), { scale: 0.4 }) +
      flowers(568, 218),
  );

/** Dogs wait for the bell that calls them to their bowl. */
export const mealtimes = (): Picture =>
  banner(
    608,
    256,
    down('#ff9d7a', '#ffc98a', '#fff0c4'),
    sunburst(304, 96, 260) +
      put(96, 56, cloud(), { scale: 0.36 }) +
      put(520, 66, cloud(), { scale: 0.3 }) +
      lawn(608, 190) +
      flowers(608, 232) +
      put(304, 84, bell(), { scale: 1.25, turn: -10 }) +
      put(304, 206, food(), { scale: 0.8 }) +
      dog(104, 240, looks.corgi, 0.42) +
      dog(204, 246, looks.shiba, 0.3, { age: 'puppy' }) +
      dog(500, 240, looks.samoyed, 0.42) +
      sparkles(608, 120, 8),
  );

/** Dogs at the fence look out for new friends. */
export const invitation = (): Picture =>
  banner(
    608,
    206,
    DAY,
    put(90, 44, cloud(), { scale: 0.34 }) +
      put(520, 36, cloud(), { scale: 0.3 }) +
      put(0, 170, fence(27, P.sand), { scale: 0.7 }) +
      lawn(608, 158) +
      flowers(608, 186) +
      dog(90, 194, looks.husky, 0.36, { drawing: jump }) +
      dog(210, 198, looks.pug, 0.3) +
      put(304, 92, mail(), { scale: 0.9, turn: -8 }) +
      put(352, 42, heart(P.pink), { scale: 0.36, turn: 14 }) +
      dog(400, 198, looks.corgi, 0.3) +
      dog(518, 194, looks.golden, 0.36, { drawing: jump }),
  );

/** A puppy has found a parcel on the lawn. */
export const parcel = (): Picture =>
  banner(
    500,
    236,
    down('#8a7bd8', '#d9a2e0', '#ffdfe8'),
    sunburst(270, 120, 240) +
      lawn(500, 178) +
      flowers(500, 214) +
      put(284, 136, gift(P.pink), { scale: 1.6, turn: 4 }) +
      dog(120, 222, looks.shiba, 0.42) +
      dog(410, 222, looks.corgi, 0.34, { age: 'puppy' }) +
      sparkles(500, 120, 10),
  );
