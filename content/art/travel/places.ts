/*
 * Maps each place to a function that paints its scenery as an SVG string on the shared W by H
 * canvas. A scene is a sum of layers from back to front: sky, sun or hills, ground, then props,
 * and sometimes a flurry over everything. The props defined here are drawn around their own
 * origin, mostly with the foot at y 0, and set in place by at or row. Changing the order of the
 * terms changes what hides what.
 */
import type { Place } from '../../travels';
import { bush, chance, cloud, fence, many, meadow, pine, soft, tree } from '../bg/nature';
import { area, box, clear, down, ellipse, line, P, put, star, toneOf } from '../kit';
import * as s from './scenery';

const { W, H } = s;
const flowers = (from: number) => meadow(from, H, 30, P.green.dark, [P.white, P.pink.light, P.gold.light]);
/**
 * Things stand in the middle of equal columns, then shift a little by chance. The sideways shift
 * also depends on y, so two rows at different heights don't line up in the same pattern.
 */
const row = (count: number, y: number, scale: number, thing: (i: number) => string): string =>
  many(count, (i) =>
    put(((i + 0.5) * W) / count + chance(i + y) * 14, y + chance(i) * 12, thing(i), { scale }),
  );
const at = (x: number, y: number, svg: string, scale = 1): string => put(x, y, svg, { scale });

const blanket = (): string =>
  area('M-130 -34H130L170 34H-170Z', P.red.base) +
  line('M-66 -30L-86 30M0 -30V30M66 -30L86 30M-132 -12H132M-148 14H148', 9, P.white, 0.55);
/**
 * The basket's body comes last and hides what lies below y -38, so the two round fruits show only
 * their upper parts.
 */
const basket = (): string =>
  line('M-26 -36Q0 -90 26 -36', 6, P.wood.deep) +
  area(ellipse(-12, -40, 13), P.red.base) +
  area(ellipse(12, -42, 13), P.gold.base) +
  soft('M-40 -38H40L32 0H-32Z', P.wood.base, 6);
const sandcastle = (): string =>
  line('M0 -70V-104', 3) +
  area('M0 -104L26 -95L0 -86Z', P.red.base) +
  soft('M-50 0V-50h10v8h10v-8h10V-74h10v8h20v-8h10V-50h10v8h10v-8h10V0Z', P.dough.base, 7) +
  area(box(-9, -26, 18, 26, 8), P.dough.deep);
/**
 * Six joints stand 62 apart, from y -50 up to -360, and each bears a leaf. Even ones point left
 * and odd ones right.
 */
const stalk = (colour: string): string =>
  line('M0 0V-400', 18, colour) +
  many(
    6,
    (i) =>
      line(`M-10 ${-50 - i * 62}h20`, 4, P.green.deep, 0.5) +
      area(
        `M0 ${-50 - i * 62}q${i % 2 ? '30 -34 62 -22q-26 22 -62 22' : '-30 -34 -62 -22q26 22 62 22'}Z`,
        colour,
      ),
  );
const tower = (i: number): string => {
  const height = 90 + chance(i + 2) * 120;
  // Windows fill three columns, 15 apart, in rows of 20 from the top down. Numbering them from i *
  // 31 gives every tower its own seeds: at a height of up to 210 there are at most 27 windows,
  // fewer than 31. Where chance gives 0.35 or less the window stays dark and adds no shape.
  const lit = (n: number) =>
    chance(n + i * 31) > 0.35
      ? area(box(-20 + (n % 3) * 15, 12 - height + Math.floor(n / 3) * 20, 9, 11, 2), P.gold.light)
      : '';
  // The count of rows uses 22 although rows are 20 apart, which keeps the lowest row above the
  // foot: a height of 100 gives 4 rows, and the last ends at y -17.
  return (
    area(box(-30, -height, 60, height + 30, 4), i % 2 ? '#3b3a80' : '#4d4896') +
    many(Math.floor(height / 22) * 3, lit)
  );
};
const firework = (colour: string): string =>
  many(12, (i) => put(0, 0, line('M0 -16V-34M0 -43V-44', 4, colour), { turn: i * 30 }));
/**
 * The upper edge retraces the lower one from right to left, 90 higher at both ends. The colour
 * fades in from clear at the top to its strongest at the bottom.
 */
const ribbon = (y: number, colour: string): string =>
  area(
    `M0 ${y}C160 ${y - 110} 360 ${y + 70} ${W} ${y - 70}v-90C360 ${y - 30} 160 ${y - 210} 0 ${y - 90}Z`,
    down(clear(colour, 0), clear(colour, 0.8)),
  );
/**
 * Each band's radius is 9 less than the one before, the same as the stroke, so the bands touch
 * without gaps. The chord is twice the radius (300 for 150, 282 for 141), which makes every arc an
 * exact half circle.
 */
const rainbow = (): string =>
  [P.red, P.gold, P.green, P.blue]
    .map((tone, i) =>
      line(`M${-150 + i * 9} 0a${150 - i * 9} ${150 - i * 9} 0 0 1 ${300 - i * 18} 0`, 9, tone.light, 0.75),
    )
    .join('');

/** The scenery of each place. The left of the foreground is kept free for the pet. */
export const scenery: Record<Place, () => string> = {
  picnic: () =>
    s.day() +
    s.lawn(230) +
    at(60, 226, fence(9, P.sand), 0.6) +
    at(500, 262, tree(P.green), 1.45) +
    at(40, 250, bush(P.green, P.white), 0.8) +
    flowers(260) +
    at(270, 336, blanket(), 1.1) +
    at(390, 340, basket()),
  // The white ground starts 12 above the sand and is mostly covered by it, leaving a strip of surf
  // along the water.
  beach: () =>
    s.day() +
    s.disc(330, 70, 30, P.gold.light) +
    s.sea(170) +
    s.ground(268, P.white) +
    s.ground(280, P.sand.light, P.sand.dark) +
    at(510, 310, s.palm(), 1.3) +
    at(400, 346, sandcastle()) +
    area(star(56, 346, 20, 9), P.red.light),
  blossoms: () =>
    s.sky(P.sky.base, P.pink.light) +
    s.peak(320, 240, 170, '#9db8e6') +
    s.lawn(260) +
    at(50, 290, tree(toneOf('#ffa9c6'), P.choco), 1.6) +
    at(430, 270, tree(toneOf('#ffc1d6'), P.choco), 0.8) +
    at(550, 330, tree(toneOf('#ffa9c6'), P.choco), 1.8) +
    s.flurry('#fff0f5', 1.7),
  // The pines stand around y 256 and are painted before the ground at 262, so the ground can cover
  // their feet.
  camp: () =>
    s.night('#7a62b8') +
    s.disc(340, 60, 24, P.cream) +
    row(9, 256, 0.75, () => pine(toneOf('#2c6a72'))) +
    s.ground(262, '#4a8f70', '#2d604f', 8) +
    at(490, 310, s.tent(P.orange), 1.1) +
    at(350, 350, s.fire()),
  // The pale row makes the distance. The four near stalks leave the space between x 30 and 400
  // open, and lean from -3 to 3 degrees in steps of 2.
  bamboo: () =>
    s.sky('#f4fbd2', '#a9dfa4') +
    row(9, 340, 0.9, () => stalk('#a5d98e')) +
    s.ground(300, P.green.light, P.green.dark, 10) +
    [30, 400, 480, 570]
      .map((x, i) => put(x, 372, stalk(i % 2 ? P.green.base : P.green.dark), { turn: i * 2 - 3 }))
      .join('') +
    at(340, 356, soft(ellipse(0, -10, 40, 22), P.grey.base)) +
    s.flurry('#e9ffb8', 2),
  // The flags' height is a parabola that roughly follows the sagging string: 24 at the first flag,
  // about 38 at the fourth and 12 at the eighth.
  fair: () =>
    s.sky(P.purple.base, [P.pink.base, 45], [P.gold.light, 75]) +
    s.ground(290, P.sand.base, P.dough.dark, 6) +
    at(450, 310, s.ferrisWheel(), 1.08) +
    at(60, 296, s.tent(P.red), 0.85) +
    line('M0 20Q150 70 320 0', 2, P.cream) +
    many(8, (i) => area(`M${8 + i * 38} ${24 + i * 9.5 - i * i * 1.6}l28 2l-15 28Z`, s.bright(i).light)),
  // The fireworks come before the towers, so a tall tower can cover them. The railing is a single
  // path, with a post every 40, and the deck painted last hides the feet of the posts from y 324.
  city: () =>
    s.night('#c06fb0') +
    at(390, 64, firework(P.gold.light)) +
    at(520, 90, firework(P.pink.light), 0.8) +
    at(70, 60, firework(P.teal.light), 0.7) +
    s.sea(250, '#37407f', '#5964ad') +
    row(11, 226, 0.72, tower) +
    line(`M0 290H${W}${many(16, (i) => `M${i * 40} 290v40`)}`, 6, P.sand.dark) +
    area(box(0, 324, W, 60), down(P.wood.base, P.wood.deep)),
  balloons: () =>
    s.sky(P.blue.light, [P.pink.light, 50], [P.gold.light, 75]) +
    s.peak(90, 290, 90, '#d9a9c9', '#ecc8dc') +
    s.peak(470, 290, 110, '#d9a9c9', '#ecc8dc') +
    at(330, 270, cloud(), 0.8) +
    s.ground(306, P.green.light, P.green.dark) +
    at(480, 240, s.balloon(P.red), 1.25) +
    at(345, 130, s.balloon(P.teal), 0.6) +
    at(60, 150, s.balloon(P.purple), 0.7),
  sunflowers: () =>
    s.day() +
    s.disc(350, 64, 30, P.gold.light) +
    s.lawn(220) +
    row(18, 246, 0.45, s.sunflower) +
    row(11, 300, 0.75, s.sunflower) +
    at(40, 400, s.sunflower(), 1.3) +
    at(410, 404, s.sunflower(), 1.3) +
    at(535, 420, s.sunflower(), 1.8),
  // Four rows of tulips come nearer with n: 30, 26, 22 and 18 flowers at scales 0.6 to 1.2, one
  // colour to a row. The palette has exactly four tones, so a fifth row would need another.
  windmill: () =>
    s.day() +
    s.lawn(240) +
    at(460, 262, s.windmill(), 1.05) +
    many(4, (n) =>
      row(30 - n * 4, 276 + n * 34, 0.6 + n * 0.2, () => s.tulip([P.gold, P.pink, P.red, P.purple][n]!.base)),
    ),
  // The sun spans y 160 to 240 and is painted before the sea at 210, which covers its lower part
  // as it sets.
  lighthouse: () =>
    s.sky(P.purple.base, [P.orange.light, 55]) +
    s.disc(340, 200, 40, P.gold.light) +
    s.sea(210, '#e58f9c', P.blue.dark) +
    soft('M400 310Q420 240 500 246T630 260V330Z', P.grey.deep) +
    at(505, 262, s.lighthouse()) +
    s.ground(322, P.grey.base, P.grey.deep, 12) +
    line('M60 70q12 -14 22 0q12 -14 22 0M330 60q9 -10 16 0q9 -10 16 0', 3, P.white),
  // The white ellipse is 22 wider on each side than the sand over it, so a rim of foam shows
  // around the island.
  island: () =>
    s.day() +
    s.sea(170, P.blue.base, P.teal.base) +
    at(
      530,
      200,
      area('M-40 0H40L28 16H-28Z', P.red.base) + area('M2 -6V-84L40 -6ZM-4 -6V-64L-34 -6Z', P.white),
    ) +
    area(ellipse(250, 346, 262, 68), P.white, 0.6) +
    soft(ellipse(250, 342, 240, 56), P.sand.base) +
    at(370, 334, s.palm(), 1.35) +
    area(star(440, 350, 16, 7), P.pink.base),
  // The cloud is laid over the place where the fall meets the pool, as spray that hides the join.
  // The rainbow must follow the rock and the water to be seen in front of them.
  waterfall: () =>
    s.day() +
    s.lawn(230) +
    soft('M300 290L330 90Q470 50 620 80V290Z', '#9aa7b8') +
    area(box(410, 68, 110, 220, 14), down(P.sky.base, P.white)) +
    line('M432 90v90M466 120v120M498 84v70', 4, P.white, 0.8) +
    at(350, 100, bush(P.green), 0.6) +
    at(580, 92, bush(P.green), 0.7) +
    area(ellipse(470, 316, 190, 46), down(P.sky.base, P.blue.base)) +
    at(466, 286, cloud(), 0.75) +
    at(430, 290, rainbow(), 0.9) +
    at(44, 270, pine(P.green), 1.1),
  snow: () =>
    s.day() +
    s.peak(100, 260, 140, '#a9c3e8') +
    s.peak(400, 260, 210, '#8eabdc') +
    s.ground(262, P.white, '#cfe4f7') +
    at(560, 300, pine(P.teal), 0.9) +
    at(40, 286, pine(P.teal), 0.6) +
    at(420, 352, s.snowman()) +
    s.flurry(P.white),
  desert: () =>
    s.sky(P.orange.light, [P.gold.light, 60]) +
    s.disc(340, 76, 34, P.white) +
    s.peak(450, 256, 150, P.dough.base, P.dough.light) +
    s.peak(70, 256, 80, P.dough.base, P.dough.light) +
    s.ground(246, P.sand.base, P.dough.base, -20) +
    s.ground(306, P.dough.light, P.dough.dark) +
    at(520, 356, s.cactus(), 1.1),
  aurora: () =>
    s.night('#2f6f9a') +
    ribbon(200, '#5dffc0') +
    ribbon(130, '#d08bff') +
    s.peak(90, 280, 90, '#47639f') +
    s.peak(350, 280, 70, '#47639f') +
    s.ground(276, '#e4f3ff', '#9dbfe8', 10) +
    at(
      470,
      330,
      soft('M-90 0A90 90 0 0 1 90 0Z', P.white) +
        line('M-82 -30H82M-62 -60H62M0 -60V-86M-36 -30V-60M36 -30V-60M56 0V-30', 3, P.steel.dark) +
        area('M-50 0V-22a24 24 0 0 1 48 0V0Z', P.gold.light),
    ),
};
