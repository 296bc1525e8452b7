/*
 * Paints the tall backgrounds for the arena, all through one function that takes an hour of the
 * day and whatever lies on the lawn. The hour supplies the colours and decides between day and
 * night, while the lawn's content is either a training ground or a chalked ring. Layers are joined
 * from far to near: sky, hills, trees and fence, then grass and stripes, then the lawn's content,
 * and last the bushes and flowers that may overlap it.
 */
import {
  bush,
  chance,
  cloud,
  fence,
  hill,
  many,
  meadow,
  near,
  pine,
  rays,
  sparkle,
  sun,
  tree,
} from '../bg/nature';
import { day, evening } from '../bg/park';
import { paw } from '../icons/wealth';
import { area, box, clear, down, ellipse, line, mix, P, type Picture, picture, put, toneOf } from '../kit';
import { bunting } from '../yard/scenery';
import { training } from './training';

/** Where the lawn begins. */
const HORIZON = 356;
/**
 * The centre of the chalk border in the ring, which starts at 396 and is 852 high: 396 + 426 =
 * 822. It is a plain number, so it must change together with the horizon or the border.
 */
const MIDDLE = { x: 360, y: 822 };

/**
 * Taken from the day palette, so another palette has to offer the same fields.
 */
type Hour = typeof day;

/** Dark woods at night, for the boss of the dog adventure. */
const gloom: Hour = {
  sky: ['#1f2350', '#3a3a78', '#6b5a9c', '#9c7bb0'],
  light: '#f4f0ff',
  cloud: ['#6f659f', '#4d4884'],
  far: toneOf('#4a5487'),
  middle: toneOf('#3d5a70'),
  lawn: { light: '#6f9a7c', base: '#4b7a6b', dark: '#32595c', deep: '#22424c' },
  leaf: { light: '#4f8272', base: '#33635e', dark: '#234b50', deep: '#18363f' },
  wood: toneOf('#8b7a95'),
  night: true,
};

/** Mown stripes, wider towards the viewer. */
const stripes = (light: string): string =>
  many(8, (i) => {
    // The square term makes each stripe taller than the last. The first runs from about 358 to
    // 375, the eighth from about 1287 to 1410, and a ninth would start only at 1540, just above
    // the bottom.
    const [from, to] = [i + 0.06, i + 0.56].map((step) => HORIZON + 26 * step + 15 * step ** 2);
    return area(box(0, from!, 720, to! - from!), light, 0.32);
  });

/** The ring: a side for each team, chalk around the field, a line between the sides, and a paw where they meet. */
function ring(chalk: string): string {
  const { x, y } = MIDDLE;
  // Both tints stay very faint so that the grass shows through. The dividing line breaks off 96
  // above and below the centre, which leaves room for the oval with its half height of 92.
  return (
    area(box(0, HORIZON, 360, 1560 - HORIZON), P.blue.base, 0.07) +
    area(box(360, HORIZON, 360, 1560 - HORIZON), P.red.base, 0.07) +
    line(box(24, HORIZON + 40, 672, 852, 120), 9, chalk, 0.55) +
    line(`M${x} ${HORIZON + 42}V${y - 96}M${x} ${y + 96}V${HORIZON + 890}`, 7, chalk, 0.42) +
    line(ellipse(x, y, 94, 92), 7, chalk, 0.42) +
    put(x, y + 4, paw(chalk, 3.4), { opacity: 0.34 })
  );
}

/** A field for dogs, seen from the stands. */
function field({ sky, light, far, middle, lawn, leaf, wood, night, ...hour }: Hour, onLawn: string): Picture {
  // The clouds' colours stay inside the rest object because a local named cloud would hide the
  // imported function that draws them.
  const petals = night ? ['#e9b8d8', '#ffe3a0'] : ['#ffffff', P.pink.light, P.gold.light];
  // The four stops belong to the four sky colours in order, so a fifth colour would have no stop.
  // The third colour also tints the far hill, to let it fade into the sky.
  const svg =
    area(
      box(0, 0, 720, HORIZON + 20),
      down(...sky.map((colour, i) => [colour, [0, 45, 78, 100][i]!] as const)),
    ) +
    (night
      ? many(30, (i) => put(chance(i) * 720, chance(i + 50) * 250, sparkle('#fff6d8'), { scale: 0.6 }))
      : '') +
    put(360, HORIZON, rays(light, 14, 700), { opacity: 0.14 }) +
    put(560, 178, sun(light), { scale: 0.7 }) +
    put(120, 176, cloud(...hour.cloud), { scale: 0.8 }) +
    put(370, 236, cloud(...hour.cloud), { scale: 0.5 }) +
    hill(
      [
        [0, 300],
        [180, 262],
        [400, 306],
        [580, 256],
        [720, 290],
      ],
      600,
      down(mix(far.light, sky[2]!, 0.4), far.base),
    ) +
    many(9, (i) => put(12 + i * 88, 344 - chance(i) * 14, pine(far), { scale: 0.42 })) +
    hill(
      [
        [0, 336],
        [240, 320],
        [500, 330],
        [720, 316],
      ],
      600,
      down(middle.light, middle.base),
    ) +
    put(36, HORIZON + 4, tree(leaf), { scale: 1.1 }) +
    put(690, HORIZON + 4, tree(leaf), { scale: 1.2 }) +
    bunting(70, 650, 232, 26) +
    put(-6, HORIZON + 4, fence(22, wood), { scale: 0.98 }) +
    area(
      box(0, HORIZON, 720, 1560 - HORIZON),
      down(lawn.light, [lawn.base, 40], mix(lawn.base, lawn.dark, 0.7)),
    ) +
    stripes(lawn.light) +
    onLawn +
    put(40, HORIZON + 30, bush(leaf, P.pink.light), { scale: 0.7 }) +
    put(682, HORIZON + 30, bush(leaf, '#ffffff'), { scale: 0.7 }) +
    meadow(HORIZON + 60, 1540, 44, clear(lawn.dark, 0.6), petals) +
    put(20, 1560, near(leaf), { scale: 1.3 }) +
    put(704, 1560, near(leaf), { scale: 1.2 });
  return picture(720, 1560, svg);
}

/**
 * Each entry is a function, so a field is painted only when asked for. The training ground gets
 * its starting height from the horizon, here 446.
 */
export const fields = {
  bg_zhenrong: () => field(day, training(HORIZON + 90)),
  bg_dogBattle: () => field(day, ring('#ffffff')),
  bg_dianfeng: () => field(evening, ring('#ffe49a')),
  bg_maoxian: () => field(gloom, ring('#d9ccff')),
};
