import { chance, cloud, many, rays, sparkle, sun } from '../bg/nature';
import { area, clear, down, ellipse, P, type Picture, picture, put, type Stop, spot } from '../kit';

/** Phones show the middle of it, tablets the whole. */
const [WIDTH, HEIGHT] = [1560, 1560];

const sky = (stops: Stop[], scene: string): Picture =>
  picture(WIDTH, HEIGHT, area(`M0 0H${WIDTH}V${HEIGHT}H0Z`, down(...stops)) + scene);

/** Clouds spread over the whole height, the nearest ones largest. */
const clouds = (top: string, bottom: string, count: number): string =>
  many(count, (i) =>
    put(60 + chance(i) * 1440, 120 + (i * (HEIGHT - 160)) / count, cloud(top, bottom), {
      scale: 0.45 + chance(i + 20) * 0.7,
      opacity: 0.55 + chance(i + 40) * 0.4,
    }),
  );

const stars = (count: number): string =>
  many(count, (i) =>
    put(chance(i) * WIDTH, chance(i + 70) * HEIGHT, sparkle('#fff6d8'), {
      scale: 0.3 + chance(i + 9) * 0.9,
      opacity: 0.85,
    }),
  );

/** Above the roofs, in the sun. */
export const day = (): Picture =>
  sky(
    ['#3fa6ec', '#7cc9f7', '#c9edff'],
    put(960, 300, rays('#ffffff', 14, 900), { opacity: 0.14 }) +
      put(960, 300, sun('#fff3b0')) +
      clouds('#ffffff', '#d5f0fd', 26),
  );

/** Above the clouds, as the sun goes down. */
export const dusk = (): Picture =>
  sky(
    ['#5b4aa8', '#c06bb4', '#ff9f7a', '#ffd79a'],
    stars(50) +
      area(ellipse(780, 1180, 620, 320), spot(clear('#fff0b0', 0.8), clear('#ffb06a', 0))) +
      clouds('#ffe0d8', '#e79ac0', 26),
  );

/** Among the stars. */
export const night = (): Picture =>
  sky(
    ['#141a4a', '#2b2f7a', '#5a4aa0'],
    stars(190) +
      area(ellipse(600, 360, 150), spot(clear('#fff3c0', 0.5), clear('#fff3c0', 0))) +
      area(ellipse(600, 360, 74), down('#fffbe0', P.gold.light)) +
      area(`${ellipse(576, 336, 13)}${ellipse(626, 374, 18)}${ellipse(590, 396, 9)}`, P.gold.base, 0.35) +
      clouds('#8f8ad0', '#5f58a8', 10),
  );
