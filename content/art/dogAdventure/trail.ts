/*
 * Paints a tall forest scene from the sky forward: clouds, two mountain ranges, the ground, pines,
 * the path, then trees, bushes and the nearest plants. Each layer covers part of those before it,
 * so their order creates the depth.
 */
import { bush, chance, cloud, many, near, pine, tree } from '../bg/nature';
import { area, box, clear, down, ellipse, line, P, type Picture, picture, put, spot } from '../kit';

/**
 * Several paths below contain 720 and 360 as plain numbers, so changing these constants alone does
 * not resize the scene.
 */
const [WIDTH, HEIGHT] = [720, 1560];

/**
 * `seed` shifts the arguments of `chance`, so that the two ranges do not ask for the same values
 * in the same places. The feet at y = 720 stay hidden, because the ground drawn later starts at
 * about 713 even where it dips lowest.
 */
const mountains = (top: number, fill: string, seed: number): string =>
  many(5, (i) => {
    // The peaks start from 0, 180 and so on up to 720. Adding 9 gives the height another argument
    // than the sideways shift of the same mountain.
    const [x, peak] = [i * 180 + chance(i + seed) * 60, top + chance(i + seed + 9) * 90];
    return (
      area(
        `M${x - 190} 720L${x - 14} ${peak + 10}Q${x} ${peak - 8} ${x + 14} ${peak + 10}L${x + 190} 720Z`,
        fill,
      ) +
      area(
        `M${x - 44} ${peak + 48}L${x - 14} ${peak + 10}Q${x} ${peak - 8} ${x + 14} ${peak + 10}L${x + 44} ${peak + 48}L${x + 18} ${peak + 36}L${x} ${peak + 54}L${x - 20} ${peak + 36}Z`,
        P.white,
        0.8,
      )
    );
  });

/** A path through a forest, towards the mountains in the evening sun. */
export const trail = (): Picture =>
  picture(
    WIDTH,
    HEIGHT,
    area(box(0, 0, WIDTH, HEIGHT), down('#5e7fd6', '#9db4f0', '#ffd9b0', '#ffc08a')) +
      area(ellipse(360, 520, 380), spot(clear('#fff3c4', 0.85), clear('#fff3c4', 0))) +
      many(6, (i) =>
        put(chance(i) * 700, 90 + i * 70, cloud('#ffffff', '#ffdcc4'), {
          scale: 0.5 + chance(i + 4) * 0.6,
          opacity: 0.85,
        }),
      ) +
      mountains(430, '#8f86c9', 2) +
      mountains(520, '#6f78b5', 14) +
      area(`M0 700Q180 640 360 690T720 680V${HEIGHT}H0Z`, down('#7bbf6a', '#4f9a58', '#2f7350')) +
      many(13, (i) =>
        put(i * 62 - 10, 742 + chance(i) * 30, pine(P.teal), { scale: 0.55 + chance(i + 3) * 0.25 }),
      ) +
      area(
        `M330 740Q420 860 300 1010Q170 1180 250 ${HEIGHT}H620Q480 1180 480 1010Q480 860 372 740Z`,
        down('#ffe9bd', '#f0c98c', '#d9a463'),
      ) +
      many(9, (i) => area(ellipse(330 + Math.sin(i * 1.7) * 60, 860 + i * 78, 22, 8), '#b98a52', 0.35)) +
      many(4, (i) =>
        put(i % 2 ? 640 - i * 8 : 50 + i * 14, 900 + i * 120, tree(P.green), { scale: 0.8 + i * 0.07 }),
      ) +
      many(6, (i) =>
        put(i % 2 ? 690 - chance(i) * 60 : 30 + chance(i) * 60, 1030 + i * 84, bush(P.green, P.pink.light), {
          scale: 0.8,
        }),
      ) +
      line(`M0 ${HEIGHT - 2}H${WIDTH}`, 4, '#2a5b3e', 0.4) +
      put(0, HEIGHT, near(P.green)),
  );
