/*
 * Paints the tall backdrop of the daily walk, 720 by 1560, as one string from back to front: sky,
 * sun and clouds, three slopes, the path, the dogs and the plants at the bottom. Each slope is
 * filled down to 1560, so the next one has to follow it to stay visible, and trees belong right
 * after the slope they stand on. The path runs from -40 to 780, which keeps its ends out of sight.
 */
import { bush, chance, cloud, many, meadow, near, pine, rays, hill as slope, sun, tree } from '../bg/nature';
import { day } from '../bg/park';
import { figure } from '../dogs/figure';
import { looks } from '../dogs/looks';
import { walk } from '../dogs/walk';
import { area, clear, down, ellipse, line, P, type Picture, picture, put } from '../kit';

/**
 * These are tones from the park's daytime palette, so a change there recolours this hill too.
 */
const { lawn, leaf, middle, far } = day;

/**
 * The shadow lies outside put, so it has to be scaled by hand: at 0.5 it measures 55 by 6.5. It
 * comes first, under the paws.
 */
const strolling = (x: number, y: number, look: keyof typeof looks, phase: number, scale: number): string =>
  area(ellipse(x, y, 110 * scale, 13 * scale), clear(P.ink, 0.2)) +
  put(x, y, walk(figure(looks[look], { mood: 'laughing', line: 8 }), phase), { scale });

/** A flowery hill on a bright morning, where dogs go for their walk. */
export function hill(): Picture {
  const svg =
    area('M0 0H720V1560H0Z', down('#4fb4ee', ['#a8e4fb', 24], ['#fff3cf', 42])) +
    put(360, 420, `<g opacity=".2">${rays('#fff6c8', 14, 900)}</g>`) +
    put(590, 250, sun('#fff2b0')) +
    put(120, 300, cloud(), { scale: 0.8 }) +
    put(500, 400, cloud(), { scale: 0.6, opacity: 0.9 }) +
    slope(
      [
        [0, 470],
        [190, 410],
        [400, 480],
        [590, 420],
        [720, 450],
      ],
      1560,
      down([far.light, 0], [far.base, 40]),
    ) +
    many(8, (i) => put(30 + i * 94, 500 - chance(i) * 20, pine(far), { scale: 0.5 + chance(i + 3) * 0.2 })) +
    slope(
      [
        [0, 540],
        [240, 490],
        [500, 550],
        [720, 510],
      ],
      1560,
      down([middle.light, 0], [middle.base, 30]),
    ) +
    put(40, 600, tree(leaf), { scale: 1.1 }) +
    put(690, 590, tree(leaf), { scale: 1.2 }) +
    slope(
      [
        [0, 620],
        [260, 580],
        [480, 600],
        [720, 630],
      ],
      1560,
      down([lawn.light, 0], [lawn.base, 40], [lawn.dark, 100]),
    ) +
    area('M-40 1232Q180 1162 400 1242T780 1222V1372Q560 1422 340 1352T-40 1372Z', lawn.dark, 0.35) +
    area(
      'M-40 1238Q180 1170 400 1250T780 1232V1360Q560 1408 340 1340T-40 1358Z',
      down('#ffefc9', '#f0cd92'),
    ) +
    line('M300 1258Q360 1302 430 1256', 5, P.red.base) +
    put(50, 1222, bush(leaf, P.pink.light), { scale: 0.8 }) +
    put(676, 1222, bush(leaf, '#ffffff'), { scale: 0.9 }) +
    strolling(270, 1318, 'shiba', 0.2, 0.5) +
    strolling(452, 1326, 'corgi', 0.6, 0.46) +
    meadow(1390, 1540, 22, clear(lawn.dark, 0.75), ['#ffffff', P.pink.light, P.gold.light]) +
    put(20, 1560, near(leaf), { scale: 1.2 }) +
    put(704, 1560, near(leaf), { scale: 1.2 });
  return picture(720, 1560, svg);
}
