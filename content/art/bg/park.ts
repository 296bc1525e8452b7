/*
 * Paints a park as one SVG string, 720 by 1560 units, in the colours of a given hour. The hour
 * supplies the palette, and its night flag also changes what is shown and where. The layers are
 * joined from far to near, because a later string paints over an earlier one. One path object is
 * shared by the path's shape, the patches on it and the meadow, so they work from the same
 * outline.
 */
import {
  area,
  box,
  clear,
  down,
  ellipse,
  mix,
  P,
  type Picture,
  picture,
  put,
  spot,
  type Tone,
  toneOf,
} from '../kit';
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
  tuft,
  Way,
} from './nature';

/** The colours of one hour of the day. */
interface Hour {
  /**
   * Listed from the top of the sky down. The park pairs them by index with the stops 0, 28, 52 and
   * 66, so a fifth colour would get no stop. The far hill also blends in the third one, so that
   * entry must exist.
   */
  sky: readonly string[];
  light: string;
  /**
   * Spread into cloud() as two arguments, so the order matters.
   */
  cloud: readonly [top: string, bottom: string];
  far: Tone;
  middle: Tone;
  lawn: Tone;
  leaf: Tone;
  wood: Tone;
  /**
   * Also true for the evening. It adds stars, lights the lamp, dims the rays, moves the sun from y
   * 236 down to 300 and changes the path and flower colours.
   */
  night: boolean;
}

export const day: Hour = {
  sky: ['#52b9f0', '#8ed8f9', '#d3f3fd', '#fff4d2'],
  light: '#fff6c8',
  cloud: ['#ffffff', '#cdeefd'],
  far: toneOf('#8fd3c4'),
  middle: toneOf('#96d977'),
  lawn: { light: '#b6e96f', base: '#8fd454', dark: '#63b346', deep: '#3f8a3c' },
  leaf: { light: '#a5de62', base: '#62bb4b', dark: '#3b9347', deep: '#26703f' },
  wood: toneOf('#fff3dc'),
  night: false,
};

export const evening: Hour = {
  sky: ['#43388f', '#8456b4', '#f0849a', '#ffd08a'],
  light: '#ffe0a0',
  cloud: ['#ffc9c4', '#c98bc6'],
  far: toneOf('#8a6fb5'),
  middle: toneOf('#5f8f8c'),
  lawn: { light: '#8fc07a', base: '#5f9e6e', dark: '#3f7c65', deep: '#2c5c58' },
  leaf: { light: '#78b070', base: '#42866a', dark: '#2f665f', deep: '#234b50' },
  wood: toneOf('#e8c3b4'),
  night: true,
};

/**
 * Stands with its foot at the origin and reaches up into negative y. The glow comes first so that
 * the post and glass are painted over it. It fades to the same colour with zero alpha, so no other
 * hue shows at its rim.
 */
const lamp = (lit: boolean): string =>
  (lit ? area(ellipse(0, -150, 110), spot('#ffe9a0b0', '#ffe9a000')) : '') +
  area(box(-5, -130, 10, 132, 4), '#6b5a66') +
  area(box(-16, -4, 32, 8, 4), '#6b5a66') +
  area('M-17 -134L-22 -168H22L17 -134Z', lit ? '#fff3b8' : '#eaf8ff') +
  area('M-26 -166Q0 -190 26 -166ZM-19 -136H19V-130H-19Z', '#6b5a66');

const way = new Way(340, 984, 1560, 130);

/** The park behind the board. The middle of the sky is left plain, because the board adds its own clouds. */
export function park(hour: Hour, hasClouds = true): Picture {
  const { sky, light, far, middle, lawn, leaf, wood, night } = hour;
  const stops = sky.map((colour, i) => [colour, [0, 28, 52, 66][i]!] as const);
  // Without clouds this is an empty string, so the five placements below stay in the chain and
  // draw nothing.
  const puff = hasClouds ? cloud(...hour.cloud) : '';
  // The trees, fence and lamp are joined after the middle hill and before the lawn, so the lawn
  // hides them wherever it reaches them. Moving a term in this chain changes what covers what.
  const svg =
    area('M0 0H720V1560H0Z', down(...stops)) +
    (night
      ? many(46, (i) =>
          put(chance(i) * 720, chance(i + 50) * 520, sparkle('#fff6d8'), {
            scale: 0.25 + chance(i + 9) * 0.6,
            opacity: 0.8,
          }),
        )
      : '') +
    put(360, 560, `<g opacity="${night ? 0.1 : 0.2}">${rays(light, 14, 1050)}</g>`) +
    put(night ? 520 : 505, night ? 300 : 236, sun(light)) +
    put(110, 262, puff, { scale: 0.95 }) +
    put(640, 420, puff, { scale: 0.8, opacity: 0.92 }) +
    put(40, 640, puff, { scale: 0.62, opacity: 0.85 }) +
    put(420, 150, puff, { scale: 0.5, opacity: 0.75 }) +
    put(600, 790, puff, { scale: 0.56, opacity: 0.8 }) +
    hill(
      [
        [0, 880],
        [130, 820],
        [300, 890],
        [460, 840],
        [620, 800],
        [720, 850],
      ],
      1560,
      down([mix(far.light, sky[2]!, 0.5), 0], [far.base, 40]),
    ) +
    many(9, (i) =>
      put(
        30 + i * 84,
        912 - chance(i) * 24,
        pine({
          ...far,
          light: mix(far.base, '#ffffff', 0.15),
          base: far.base,
          dark: mix(far.dark, far.base, 0.5),
        }),
        { scale: 0.5 + chance(i + 4) * 0.22 },
      ),
    ) +
    hill(
      [
        [0, 930],
        [180, 890],
        [380, 948],
        [560, 905],
        [720, 925],
      ],
      1560,
      down([middle.light, 0], [middle.base, 30]),
    ) +
    put(58, 975, tree(leaf), { scale: 1.25 }) +
    put(168, 968, tree(leaf), { scale: 0.86 }) +
    put(662, 972, tree(leaf), { scale: 1.35 }) +
    put(560, 962, pine(leaf), { scale: 0.95 }) +
    put(236, 980, fence(9, wood)) +
    put(596, 1000, lamp(night), { scale: 0.95 }) +
    hill(
      [
        [0, 1000],
        [200, 968],
        [420, 985],
        [720, 1008],
      ],
      1560,
      down([lawn.light, 0], [lawn.base, 28], [lawn.dark, 100]),
      14,
    ) +
    area('M-40 1130Q200 1050 420 1130T760 1140V1250Q500 1170 300 1230T-40 1240Z', lawn.light, 0.4) +
    area('M-40 1370Q160 1290 400 1360T760 1350V1460Q560 1410 340 1470T-40 1480Z', lawn.light, 0.28) +
    area(way.shape(0.1), lawn.dark, 0.45) +
    area(
      way.shape(),
      down(mix('#ffefc9', lawn.light, night ? 0.55 : 0.08), mix('#f3d198', lawn.base, night ? 0.6 : 0.05)),
    ) +
    many(26, (i) => {
      // The patches step down by 20 units, from y 1040 to 1540, and grow towards the viewer: radii
      // 9 and 4 at i = 0, 21.5 and 10.25 at i = 25.
      const [x, y] = [chance(i + 30) * 720, 1040 + i * 20];
      // A spot beside the path yields an empty string, so fewer than 26 patches may appear.
      return way.has(x, y)
        ? area(ellipse(x, y, 9 + i * 0.5, 4 + i * 0.25), clear(mix('#c99a5e', lawn.dark, 0.2), 0.4))
        : '';
    }) +
    put(70, 1034, bush(leaf, P.pink.light), { scale: 0.8 }) +
    put(650, 1060, bush(leaf, '#ffffff'), { scale: 0.95 }) +
    meadow(
      1040,
      1540,
      48,
      clear(lawn.dark, 0.75),
      night ? ['#e9b8d8', '#ffe3a0'] : ['#ffffff', P.pink.light, P.gold.light],
      way,
    ) +
    many(10, (i) =>
      put(chance(i + 70) * 720, 1500 + chance(i) * 40, tuft(lawn.deep), { scale: 1.6, opacity: 0.5 }),
    ) +
    put(20, 1560, near(leaf), { scale: 1.3 }) +
    put(704, 1560, near(leaf), { scale: 1.2 });
  return picture(720, 1560, svg);
}
