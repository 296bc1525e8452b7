import { banner, dog, sparkles, sunburst } from '../banners/pieces';
import { looks } from '../dogs/looks';
import { heart as smallHeart } from '../icons/signs';
import { artSet, down, line, P, type Picture, picture, put, solid, type Tone } from '../kit';

const HEART = 'M50 86C20 66 4 50 4 30C4 6 38 -2 50 22C62 -2 96 6 96 30C96 50 80 66 50 86Z';
const SCALE = 2.2;

/** A large heart, or the half of it that starts at `x`. */
const heart = (tone: Tone, width: number, x: number): Picture =>
  picture(
    width * SCALE,
    90 * SCALE,
    put(
      x * SCALE,
      0,
      solid(HEART, down(tone.light, tone.base), { line: 4 }) + line('M50 22V84', 2, P.ink, 0.5),
      {
        scale: SCALE,
      },
    ),
  );

/** Two dogs, far apart, hold the ends of one red thread that ties a heart. */
const thread = (): Picture =>
  banner(
    588,
    330,
    down('#4b3a8c', '#a565b5', '#ffb3b8'),
    sunburst(294, 130, 300) +
      sparkles(588, 220, 18, '#fff3cf') +
      put(0, 290, solid('M-20 0Q150 -40 300 -6T610 -14V80H-20Z', P.green.base, { line: 0 })) +
      line('M150 214C200 270 250 220 294 168C338 220 390 270 440 214', 11, P.ink) +
      line('M150 214C200 270 250 220 294 168C338 220 390 270 440 214', 6, P.red.base) +
      put(294, 128, smallHeart(), { scale: 1.35 }) +
      dog(104, 304, looks.corgi, 0.56) +
      dog(484, 304, looks.samoyed, 0.56),
  );

/** The fate link's page. */
export default [
  artSet({
    pictures: {
      heart: () => heart(P.grey, 100, 0),
      heart_left: () => heart(P.blue, 50, 0),
      heart_right: () => heart(P.pink, 50, -50),
    },
  }),
  artSet({ files: 'png', pictures: { thread } }),
];
