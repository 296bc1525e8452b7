import { bush, cloud, fence, flower, many } from '../bg/nature';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { coin, starIcon } from '../icons/wealth';
import { area, clear, down, ellipse, line, P, type Picture, put, spot } from '../kit';
import { banner, dog, sparkles, sunburst } from './pieces';

/** Two hills, from `top` down to the banner's lower edge. */
const lawn = (w: number, top: number, far = P.green.light, near = P.green.base): string =>
  area(`M0 ${top + 10}Q${w * 0.25} ${top - 24} ${w * 0.55} ${top + 6}T${w} ${top - 8}v200H0Z`, far) +
  area(`M0 ${top + 42}Q${w / 2} ${top + 8} ${w} ${top + 42}v200H0Z`, near);

const flowers = (w: number, y: number): string =>
  many(6, (i) => put(30 + (i * (w - 60)) / 5, y + (i % 2) * 10, flower(i % 2 ? P.pink.light : P.white)));

const DAY = down(P.sky.dark, P.sky.base, P.sky.light);

/** A corgi cheers at a trail of ever larger stars, which rain coins. */
export function stars(): Picture {
  const trail = [
    [214, 150, 0.42],
    [280, 126, 0.58],
    [364, 100, 0.8],
    [478, 76, 1.2],
  ] as const;
  const coins = [
    [330, 186, 0.34],
    [392, 172, 0.4],
    [446, 190, 0.46],
    [506, 174, 0.5],
  ] as const;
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
