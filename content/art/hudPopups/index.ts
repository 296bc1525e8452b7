/*
 * Draws the pictures for two pages: a night lawn, a sleeping dog and its snore for one, a proud
 * dog and a pile of coins for the other. Dogs and scenery are separate pictures, so a page can lay
 * them over each other. Scenes are painted from back to front.
 */
import { figure, inked } from '../dogs/figure';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { sleep } from '../dogs/sleep';
import { coin } from '../icons/wealth';
import {
  area,
  artSet,
  box,
  clear,
  down,
  ellipse,
  line,
  P,
  picture,
  put,
  shadow,
  slant,
  solid,
  spot,
  star,
} from '../kit';

/**
 * Each entry is x, y and outer radius. The inner radius is 0.36 of the outer, 3.24 for a star of
 * 9.
 */
const STARS = [
  [46, 48, 9],
  [128, 92, 6],
  [190, 36, 7],
  [334, 104, 6],
  [440, 150, 8],
  [40, 160, 6],
] as const;

/** A night sky over a lawn, with a cushion for the dog. */
function night(): string {
  // The glow comes before the moon, and the two hills, the shadow and the cushion follow, each
  // over the last.
  const sky =
    area(ellipse(400, 62, 84), spot(clear(P.gold.light, 0.5), clear(P.gold.light, 0))) +
    area('M402 28A35 35 0 1 0 432 80A30 30 0 0 1 402 28Z', slant('#fffbe0', P.gold.light)) +
    STARS.map(([x, y, size]) => area(star(x, y, size, size * 0.36, 4, 1), '#fff8d0')).join('') +
    area('M0 214Q110 176 240 204T480 196V300H0Z', '#4f8f86') +
    area('M0 244Q240 206 480 244V300H0Z', down('#6fb86e', '#4f9a5c')) +
    shadow(240, 278, 180, 12, 0.35) +
    solid(ellipse(240, 254, 172, 30), down(P.pink.light, P.pink.base), { line: 5, depth: 8 });
  // The frame is inset by 3 because half of its 5-thick outline falls outside the box; without
  // that the canvas would cut it.
  return solid(box(3, 3, 474, 294, 30), down('#39468f', '#7b79cf', '#e6a9c8'), {
    line: 5,
    shade: 0,
    light: 0,
    inside: sky,
  });
}

/**
 * One path drawn twice, 11 thick and then 5 in white, which leaves an outline of 3 around the
 * letter.
 */
const letterZ = (x: number, y: number, size: number): string => {
  const d = `M${x} ${y}h${size}l${-size} ${size}h${size}`;
  return line(d, 11) + line(d, 5, '#ffffff');
};

/** Rows of coins from the back to the front, low in the middle, where the dog sits. */
function coinPile(): string {
  // Each row is a height and its offsets from the middle at 240. The first three leave the middle
  // empty, and only the front row crosses it.
  const rows = [
    [44, [-150, 146]],
    [72, [-176, -122, 118, 174]],
    [98, [-200, -148, -94, 92, 146, 200]],
    [122, [-176, -118, -60, 0, 60, 118, 176]],
  ] as const;
  // Odd coins sit 6 lower to break up the row. The remainder keeps its sign, so -150 turns a coin
  // by -30 and 146 by 26.
  const coins = rows.flatMap(([y, xs]) =>
    xs.map((x, i) => put(240 + x, y + (i % 2) * 6, coin(), { scale: 0.7, turn: x % 40 })),
  );
  return shadow(240, 148, 220, 10) + coins.join('');
}

/** The illustrations of the out-of-strength and offline-earnings pages. */
export default artSet({
  pictures: {
    night: () => picture(480, 300, night()),
    sleeping_dog: () =>
      picture(
        380,
        240,
        put(190, 226, sleep(inked(figure(looks.shiba, { mood: 'asleep' }), 8)), { scale: 0.7 }),
      ),
    // The letters grow from 14 to 24 as they rise to the right. The largest ends at 80 of 90,
    // which leaves room for its outline.
    snore: () => picture(90, 80, letterZ(8, 54, 14) + letterZ(30, 32, 18) + letterZ(56, 8, 24)),
    proud_dog: () =>
      picture(
        260,
        280,
        put(124, 272, sit(inked(figure(looks.shiba, { mood: 'laughing' }), 8.5)), { scale: 0.6 }),
      ),
    coin_pile: () => picture(480, 166, coinPile()),
  },
});
