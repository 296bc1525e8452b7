/*
 * Draws the city scenes and the objects around Granny's letter as SVG strings, leaving the picture
 * sizes to the caller. Each function paints from back to front, so the order of the joined strings
 * decides what covers what. Full scenes start from the shared ALL shape, while objects are drawn
 * around an origin of their own and can be placed, turned or reused, as the envelope is on the
 * desk. The window frame leaves its panes open, so that a picture behind it shows through.
 */
import { chance, many, soft } from '../bg/nature';
import { granny } from '../cast/people';
import { paw } from '../icons/wealth';
import {
  area,
  blurred,
  box,
  clear,
  clip,
  down,
  ellipse,
  gloss,
  line,
  mix,
  P,
  put,
  slant,
  solid,
  spot,
} from '../kit';
import { ALL } from './size';

/** The city, and Granny's letter. */

/** A row of tower blocks, some of whose windows are lit. */
const skyline = (top: number, width: number, colour: string, seed: number): string =>
  many(Math.ceil(700 / width), (i) => {
    // Blocks start at -20 and there are enough of them to pass the right edge: a width of 118
    // gives 6 blocks, the last ending at 682. The top varies from block to block, but the height
    // is a fixed 600.
    const [x, y] = [i * width - 20, top + chance(i + seed) * 130];
    const windows = many(24, (k) => {
      // The 24 windows fill three columns and eight rows, and their sizes follow the block's
      // width. Unlit ones are a darker mix of the block's own colour, so they suit whichever row
      // they are in.
      const fill = chance(i * 31 + k + seed) > 0.62 ? P.gold.light : mix(colour, '#1d1b4a', 0.3);
      return area(
        box(
          x + width * (0.16 + (k % 3) * 0.24),
          y + 20 + Math.floor(k / 3) * width * 0.34,
          width * 0.14,
          width * 0.18,
          2,
        ),
        fill,
        0.85,
      );
    });
    return area(box(x, y, width - 6, 600, 5), colour) + windows;
  });

const rainCloud = (fill: string): string =>
  area(`${box(-100, -6, 200, 40, 20)}${ellipse(-42, -10, 36, 30)}${ellipse(14, -20, 46, 40)}`, fill);

/**
 * Depth comes from the order and the colours: the paler, narrower blocks stand higher and are
 * painted first, and the darker, wider ones then cover their lower parts.
 */
export const city = (): string =>
  area(ALL, down('#2f3170', '#5d5aa3', '#b488b8')) +
  put(150, 110, rainCloud('#6f6eae'), { scale: 1.7 }) +
  put(500, 150, rainCloud('#7d7bb9'), { scale: 1.9 }) +
  skyline(210, 74, '#6a66a8', 3) +
  skyline(330, 118, '#454585', 11);

export const rain = (): string =>
  many(60, (i) => {
    // Each drop is repeated four times, 260 apart, beginning one step above its own y: 100 gives
    // -160, 100, 360 and 620. The pattern therefore matches itself when moved down by 260, with
    // drops above the top edge ready to come in.
    const [x, y] = [chance(i) * 656, chance(i + 70) * 260];
    return many(4, (row) => line(`M${x} ${y + (row - 1) * 260}l-5 30`, 2.5, '#dfeaff', 0.55));
  });

/**
 * The handle is a wide stroke with a narrower teal one over it, which leaves a rim of 5 on each
 * side as its outline. The body follows and covers both ends of the handle.
 */
const mug = (): string =>
  line('M30 -52Q62 -52 56 -28Q52 -14 28 -16', 16) +
  line('M30 -52Q62 -52 56 -28Q52 -14 28 -16', 6, P.teal.base) +
  solid('M-36 -70H36L32 -10Q30 0 20 0H-20Q-30 0 -32 -10Z', P.teal.base) +
  put(0, -34, paw(P.cream, 0.7)) +
  line('M-12 -86q-10 -14 0 -26t0 -24M14 -86q-10 -14 0 -26', 5, P.white, 0.6);

/**
 * The stem goes in before the pot, whose rim hides the place where it starts.
 */
const wiltedPlant = (): string =>
  line('M0 -60Q-4 -150 40 -144Q62 -138 62 -112', 6, P.green.deep) +
  solid('M62 -120Q86 -98 64 -68Q40 -94 62 -120Z', P.green.base, { line: 5, depth: 5 }) +
  solid('M0 -104Q-44 -116 -54 -72Q-18 -70 0 -104Z', P.green.base, { line: 5, depth: 5 }) +
  solid('M-38 -54H38L28 0H-28Z', P.orange.dark) +
  solid(box(-44, -68, 88, 22, 7), P.orange.base, { depth: 5 });

/**
 * This is the left curtain; windowFrame mirrors it about the scene's width of 656 for the right
 * one. The cloth starts at -20 so that its outer edge stays out of sight, and the gold band sits
 * at the height where the cloth is gathered.
 */
const curtain = (): string =>
  solid('M-20 -20H150Q140 230 50 380Q92 480 84 610H-20Z', down(P.pink.base, P.pink.dark), {
    depth: 16,
    inside: line('M40 0Q50 220 24 380M94 0Q90 200 38 380M34 400Q50 500 40 610', 5, P.pink.deep, 0.5),
  }) + solid(box(-20, 366, 84, 26, 12), P.gold.base, { line: 5, depth: 4 });

/** The room in front of the rain: a window with its sill. */
export const windowFrame = (): string =>
  `<path d="${ALL}M70 50V600H586V50Z" fill-rule="evenodd" fill="${down('#c99a86', '#e8b992')}"/>` +
  line(box(70, 50, 516, 550, 8), 30) +
  line('M328 50V600M70 250H586', 22) +
  line(`${box(70, 50, 516, 550, 8)}M328 50V600M70 250H586`, 13, P.cream) +
  curtain() +
  `<g transform="translate(656 0) scale(-1 1)">${curtain()}</g>` +
  solid(box(-20, 606, 700, 200), down(P.wood.light, P.wood.dark), {
    depth: 12,
    inside: line('M0 660H250M330 716H656M90 750H280', 3, P.wood.deep, 0.35),
  }) +
  area(ellipse(328, 680, 300, 110), spot('#fff0b880', '#fff0b800')) +
  put(104, 700, wiltedPlant(), { scale: 1.1 }) +
  put(548, 706, mug(), { scale: 1.1 });

/**
 * The seal is painted last, over the tip of the flap. Stripes and folds belong to the body's
 * inside, so the flap covers the upper part of the folds.
 */
export const envelope = (): string =>
  solid(box(-104, -68, 208, 136, 14), P.cream, {
    inside:
      many(9, (i) => area(`M${i * 28 - 116} 68l10 -14h16l-10 14Z`, i % 2 ? P.blue.base : P.red.base)) +
      line('M-104 60L-20 0M104 60L20 0', 4, P.sand.dark),
  }) +
  solid('M-100 -64H100L14 14Q0 24 -14 14Z', P.paper, { line: 5, depth: 5, shade: 0.1 }) +
  solid(ellipse(0, 12, 27), P.red.base, { line: 5, depth: 5 }) +
  put(0, 12, paw(P.gold.light, 0.62));

/**
 * The glow is laid over the boards but under the envelope, so it lights the wood without tinting
 * the envelope.
 */
export const desk = (): string =>
  area(ALL, slant(P.wood.light, P.wood.base, P.wood.dark)) +
  many(
    6,
    (i) =>
      line(`M0 ${i * 140 + 50}H656`, 4, P.wood.deep, 0.3) +
      line(`M${chance(i) * 400} ${i * 140 + 110}q80 -14 190 0`, 3, P.wood.deep, 0.18),
  ) +
  area(ellipse(300, 340, 420), spot('#fff6c8a0', '#fff6c800')) +
  put(120, 690, envelope(), { turn: 14, scale: 1.15 });

/**
 * Must come before the sheet it belongs to and be given the same outline, since it draws only a
 * blurred copy moved by 5 and 9.
 */
const dropShadow = (d: string): string =>
  `<path d="${d}" transform="translate(5 9)" fill="${clear(P.ink, 0.3)}" ${blurred(4)}/>`;

/** The letter, with a drawing of the cottage and handwriting that is too small to read. */
export const letter = (): string =>
  dropShadow(box(-200, -260, 400, 520, 12)) +
  solid(box(-200, -260, 400, 520, 12), '#fffaf0', { line: 5, shade: 0.08 }) +
  many(8, (row) => {
    // A word is 33 or 44 wide and words start 66 apart, so a gap of at least 22 remains. The first
    // row has two words and the others five. The last row lies at y = 108, which keeps the space
    // below free for the cottage and the heart.
    const words = many(
      row === 0 ? 2 : 5,
      (i) =>
        `M${i * 66 - 160} ${row * 44 - 200}q6 -16 11 0t11 0t11 0${chance(row * 5 + i) > 0.4 ? 't11 0' : ''}`,
    );
    return line(words, 3.5, P.blue.deep, 0.6);
  }) +
  put(-100, 186, line('M-44 40V-6L0 -42L44 -6V40ZM-12 40V10H12V40M-56 4L0 -42L56 4', 5, P.red.dark), {
    turn: -4,
  }) +
  put(10, 190, area('M0 22Q-30 2 -22 -14Q-12 -26 0 -10Q12 -26 22 -14Q30 2 0 22Z', P.pink.base));

/** Granny on a beach. */
export const photo = (): string =>
  dropShadow(box(-150, -170, 300, 340, 8)) +
  solid(box(-150, -170, 300, 340, 8), P.white, { line: 5, shade: 0.06 }) +
  clip(
    box(-130, -150, 260, 260, 4),
    area(box(-130, -150, 260, 260), down(P.sky.dark, P.sky.light)) +
      area(ellipse(96, -112, 26), P.gold.light) +
      area(box(-130, 10, 260, 100), down(P.blue.base, P.teal.light)) +
      area('M-130 80Q0 50 130 70V110H-130Z', P.sand.base) +
      put(0, -34, granny('wink'), { scale: 0.62 }),
  ) +
  line(
    'M-60 140q8 -16 15 0t15 0t15 0M10 132l14 14m0 -14l-14 14M38 132l14 14m0 -14l-14 14',
    4,
    P.blue.deep,
    0.7,
  ) +
  put(0, -170, soft(box(-50, -16, 100, 32, 3), clear(P.gold.light, 0.85), 3), { turn: -4 });

/**
 * The round bow comes after the shaft and covers its left end: the shaft starts at -10 and the bow
 * reaches -2.
 */
export const key = (): string =>
  solid('M-10 -12H92V30H76V12H62V34H46V12H-10Z', down(P.gold.light, P.gold.dark), { depth: 5 }) +
  solid(ellipse(-46, 0, 44), slant(P.gold.light, P.gold.base, P.gold.dark), { depth: 7 }) +
  put(-46, 0, paw(P.gold.deep, 0.9)) +
  gloss('M-76 -14Q-70 -30 -54 -33', 5);
