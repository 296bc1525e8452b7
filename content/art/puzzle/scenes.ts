/*
 * Composes three square landscapes with dogs, from which the puzzle cuts its pieces. A scene is a
 * function that returns SVG markup, layered from the sky forward. The puzzle calls it anew for
 * each look of each piece, so it has to return the same drawing every time or neighbouring pieces
 * would not match. That is why repeated things are spread by arithmetic on their index.
 */
import { bush, cloud, fence, flower, many, pine, soft, sparkle, sun, tree } from '../bg/nature';
import { fruits } from '../board/things';
import { figure } from '../dogs/figure';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { sleep } from '../dogs/sleep';
import { gift } from '../icons/gifts';
import { bone, starIcon } from '../icons/wealth';
import { area, box, down, ellipse, line, P, put, solid } from '../kit';
import { fish } from '../named/pieces';

/** The side of a puzzle's image. */
export const SIDE = 540;

const sky = (...colours: string[]): string => area(box(0, 0, SIDE, SIDE), down(...colours));
/**
 * A rise on the left, then a dip and a rise to the right edge. It starts at -20 and ends at 560,
 * so that the side edges fall outside the image. The left crest is half of the rise above y: 255
 * for a y of 290 and a rise of 70.
 */
const ground = (y: number, rise: number, fill: string): string =>
  soft(`M-20 ${y}Q140 ${y - rise} 290 ${y}T560 ${y - rise / 2}V580H-20Z`, fill);

/**
 * The stripes fan out with the cloth, which is wider at the front: they are 54 apart at its far
 * edge and 74 at the near one. The dogs and the food follow the cloth, so they sit on it.
 */
const picnic = (): string =>
  sky(P.sky.dark, P.sky.light) +
  put(80, 76, sun(P.gold.light), { scale: 0.75 }) +
  put(280, 76, cloud(), { scale: 0.62 }) +
  ground(290, 70, P.green.light) +
  put(466, 290, tree(P.pink), { scale: 1.25 }) +
  put(10, 300, fence(7, P.sand)) +
  ground(350, 40, down(P.green.base, P.green.dark)) +
  put(56, 400, bush(P.green, P.pink.light), { scale: 0.8 }) +
  solid('M120 410H440L500 510H60Z', P.cream, {
    line: 4,
    depth: 4,
    inside: many(6, (i) => line(`M${146 + i * 54} 410L${96 + i * 74} 510`, 18, P.red.light, 0.7)),
  }) +
  put(236, 464, sit(figure(looks.shiba, { mood: 'laughing' })), { scale: 0.82 }) +
  put(404, 476, sit(figure(looks.corgi, { age: 'puppy' })), { scale: 0.6 }) +
  put(104, 480, fruits.watermelon()) +
  put(320, 494, bone(), { scale: 0.7 }) +
  many(7, (i) => put(24 + i * 82, 524, flower(i % 2 ? '#ffffff' : P.gold.light)));

/**
 * The foot of the pole is at the origin. The canopy is painted after the pole and peaks at -235,
 * so it hides the pole's top at -200.
 */
const parasol = (): string =>
  line('M0 0V-200', 8, P.wood.deep) +
  solid('M-110 -170Q0 -300 110 -170Z', P.red.base, {
    line: 5,
    inside: area('M-44 -168L0 -240L44 -168Z', P.cream),
  });

/**
 * The white ground lies 12 above the sand and is painted first, so a strip of it stays visible as
 * foam. The remainder scatters the waves: x runs 0, 131, 262, 393, 24 and on, over three rows.
 */
const beach = (): string =>
  sky(P.blue.light, '#fff3d8') +
  put(456, 84, sun(P.gold.base), { scale: 0.8 }) +
  put(96, 66, cloud(), { scale: 0.6 }) +
  line('M240 60q14 -16 26 0q12 -16 26 0M300 104q10 -12 20 0q10 -12 20 0', 4, '#ffffff') +
  area(box(0, 220, SIDE, 200), down(P.blue.base, P.teal.light)) +
  many(9, (i) => line(`M${(i * 131) % 500} ${244 + (i % 3) * 34}q14 -12 28 0t28 0`, 4, '#ffffff', 0.7)) +
  put(470, 262, fish(), { turn: -30, scale: 0.9 }) +
  ground(366, 30, '#ffffff') +
  ground(378, 30, down(P.sand.light, P.sand.dark)) +
  put(70, 430, parasol(), { turn: 8 }) +
  put(286, 486, jump(figure(looks.golden, { mood: 'laughing' })), { scale: 0.84 }) +
  put(96, 516, sit(figure(looks.pug, { age: 'puppy' })), { scale: 0.5 }) +
  solid(ellipse(460, 446, 46), '#ffffff', {
    line: 5,
    inside: area(ellipse(426, 446, 24, 50), P.red.base) + area(ellipse(494, 446, 24, 50), P.blue.base),
  }) +
  put(400, 506, starIcon(P.orange), { scale: 0.55, turn: 20 });

/**
 * The sparkles keep to y 16 to 265, above the snow, and cycle through three sizes. The star and
 * the large pine share x 456, so they have to be moved together.
 */
const snow = (): string =>
  sky('#33418f', '#8f8fe0') +
  many(26, (i) =>
    put((i * 97) % SIDE, 16 + ((i * 61) % 250), sparkle('#fff6c9'), { scale: 0.6 + (i % 3) * 0.35 }),
  ) +
  put(90, 88, sun('#fff6c9'), { scale: 0.7 }) +
  ground(330, 60, '#cfdcf7') +
  put(456, 360, pine(P.teal), { scale: 2 }) +
  put(456, 70, starIcon(), { scale: 0.7 }) +
  put(60, 350, pine(P.teal), { scale: 1.1 }) +
  ground(390, 30, down('#ffffff', '#d5e4fb')) +
  put(250, 466, sit(figure(looks.husky)), { scale: 0.86 }) +
  put(430, 512, sleep(figure(looks.samoyed, { age: 'puppy', mood: 'asleep' })), { scale: 0.6 }) +
  put(70, 466, gift(), { scale: 1.15, turn: -8 }) +
  put(140, 500, gift(P.green, P.pink), { scale: 0.75, turn: 10 });

/**
 * The keys become part of the names of the puzzle's art sets, so renaming one renames its set.
 */
export const scenes = { picnic, beach, snow };
