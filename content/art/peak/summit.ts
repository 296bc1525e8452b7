/*
 * Paints the mountain scene as one tall picture, strictly from back to front: sky, sparkles and
 * sun, far peaks, a band of haze, the terraces with clouds between them, then the hill, the pines
 * and a dark fade at the foot. The terraces start at y 512, 770 and 1038, and each is tall enough
 * to run on behind the next: the first ends at 812, the second at 1100. Drawing them in another
 * order would show those lower ends. Scattered things take their offsets from chance, called with
 * numbers built from their index.
 */
import { chance, cloud, hill, many, pine, rays, sparkle, sun } from '../bg/nature';
import { paw } from '../icons/wealth';
import {
  area,
  both,
  box,
  clear,
  down,
  ellipse,
  line,
  mix,
  P,
  type Picture,
  picture,
  put,
  rounded,
  solid,
  spot,
  type Tone,
  toneOf,
} from '../kit';

/**
 * Much of the scene is placed by plain numbers, such as 360 for the middle, so a new size does not
 * move it along.
 */
const [WIDTH, HEIGHT] = [720, 1560];
/**
 * Used for the terraces and for the stems of the torches, so that both look cut from the same
 * stone.
 */
const ROCK: Tone = { light: '#a58fe0', base: '#7a62bd', dark: '#56449a', deep: '#3a2f74' };
/**
 * The tone of the twelve pines at the foot. Their row follows the hill, which is lowest in the
 * middle: before the random part, the outermost pines stand at y 1250.5 and the two middle ones at
 * 1295.5.
 */
const FOREST = toneOf('#4a6f9a');

/** A flat step of the mountain, `width` wide, with a golden edge. Its upper edge is at the origin. */
function terrace(width: number, height: number, emblem = false): string {
  // The origin is the middle of the upper edge, so all x values run from -half to half.
  const half = width / 2;
  // The face widens downwards, from 8 inside the given width at the top to 16 outside it at the
  // bottom. For a width of 250 that is 234 above and 282 below.
  const face = rounded(
    [
      [-half + 8, 10],
      [half - 8, 10],
      [half + 16, height],
      [-half - 16, height],
    ],
    18,
  );
  // About one crack for every 70 of width: 250 gives 4, 650 gives 9 and 760 gives 11.
  const cracks = many(Math.round(width / 70), (i) => {
    // Before the random shift, the cracks of a terrace 250 wide start at -85, -15, 55 and 125. The
    // width is part of the number given to chance, so that terraces of different widths do not ask
    // for the same shifts.
    const x = -half + 40 + i * 70 + chance(i + width) * 26;
    return line(
      `M${x} ${height * (0.5 + chance(i) * 0.2)}l${10 - chance(i + 4) * 20} ${height * 0.24}`,
      5,
      ROCK.deep,
      0.3,
    );
  });
  // The order matters: the golden edge covers the top of the face, and the pale slab, 8 narrower
  // on each side, lies over the gold and reaches 18 above the origin. The paw comes last, at 62
  // percent of the height, which is 155 on the lowest terrace. Without an emblem an empty string
  // is added, so the result stays plain markup.
  return (
    solid(face, down(ROCK.light, [ROCK.base, 45], ROCK.dark), {
      line: 0,
      depth: 20,
      shade: 0.2,
      light: 0.35,
      inside: cracks,
    }) +
    solid(box(-half, -8, width, 34, 16), down(P.gold.light, [P.gold.base, 50], P.gold.dark), {
      line: 5,
      depth: 7,
    }) +
    solid(box(-half + 8, -18, width - 16, 22, 11), down('#ffffff', '#ffe9c9'), {
      line: 4,
      depth: 4,
      shade: 0.12,
    }) +
    (emblem ? put(0, height * 0.62, paw(P.gold.light, 1.7), { opacity: 0.55 }) : '')
  );
}

/** A pole with a long pennant that flies to the right. */
const pennant = (tone: Tone): string =>
  solid(
    'M4 -200Q60 -222 96 -196Q120 -180 150 -190L128 -162L150 -132Q116 -124 92 -140Q56 -162 4 -138Z',
    down(tone.light, tone.dark),
    {
      line: 5,
      depth: 8,
    },
  ) +
  solid(box(-6, -214, 12, 216, 5), down(P.gold.light, P.gold.dark), { line: 4.5, depth: 4 }) +
  solid(ellipse(0, -220, 11), P.gold.base, { line: 4.5, depth: 4 });

/** A fire bowl that lights the way up. */
const torch = (): string =>
  area(ellipse(0, -84, 130), spot(clear('#ffcf70', 0.7), clear('#ffcf70', 0))) +
  solid(
    'M0 -136Q34 -100 24 -74Q14 -54 0 -54Q-14 -54 -24 -74Q-28 -92 -10 -106Q-8 -122 0 -136Z',
    down(P.orange.base, P.red.base),
    { line: 4.5, depth: 5 },
  ) +
  area('M2 -104Q16 -86 11 -74Q6 -64 0 -64Q-10 -66 -11 -76Q-8 -90 2 -104Z', P.gold.light) +
  solid('M-28 -60H28L18 -34H-18Z', down(P.gold.light, P.gold.dark), { line: 4.5, depth: 5 }) +
  solid('M-9 -34H9L14 0H-14Z', down(ROCK.base, ROCK.deep), { line: 4.5, depth: 4 });

/** A far peak with snow on top. Its foot is at the origin. */
const peak = (width: number, height: number, colour: string): string =>
  area(
    `M${-width} 0Q${-width * 0.4} ${-height * 0.5} 0 ${-height}Q${width * 0.4} ${-height * 0.5} ${width} 0Z`,
    down(mix(colour, '#ffffff', 0.2), colour),
  ) +
  area(
    `M0 ${-height}Q${width * 0.2} ${-height * 0.72} ${width * 0.3} ${-height * 0.6}L${width * 0.12} ${-height * 0.68}L0 ${-height * 0.56}L${-width * 0.14} ${-height * 0.68}L${-width * 0.3} ${-height * 0.6}Q${-width * 0.2} ${-height * 0.72} 0 ${-height}Z`,
    '#ffe9ea',
    0.85,
  );

/** Clouds that hide the mountain's flanks. */
const clouds = (y: number, scale: number, seed: number): string =>
  many(7, (i) =>
    put(i * 125 - 10 + chance(i + seed) * 40, y + chance(i + seed + 9) * 26, cloud('#ffe1e0', '#c99ad8'), {
      scale,
    }),
  );

/** The golden hour on the summit, where the best eight stand on three terraces. */
export const summit = (): Picture =>
  picture(
    WIDTH,
    HEIGHT,
    area(
      box(0, 0, WIDTH, HEIGHT),
      down('#2a2366', ['#58379a', 16], ['#b7559f', 32], ['#ff9a86', 44], ['#ffd48f', 54], '#ffd48f'),
    ) +
      many(44, (i) =>
        put(chance(i) * WIDTH, chance(i + 50) * 400, sparkle('#fff3cf'), {
          scale: 0.3 + chance(i + 9) * 0.8,
          opacity: 0.85,
        }),
      ) +
      put(360, 430, rays('#ffe7ad', 18, 900), { opacity: 0.3 }) +
      put(360, 430, sun('#ffe9ae'), { scale: 2 }) +
      put(96, 800, peak(210, 330, '#8a5fb0')) +
      put(640, 800, peak(230, 390, '#7f58ac')) +
      put(10, 820, peak(170, 230, '#6c4ca0')) +
      put(716, 830, peak(160, 210, '#6c4ca0')) +
      area(box(0, 740, WIDTH, 400), down('#a878c4', '#5d4596')) +
      clouds(730, 0.9, 3) +
      put(360, 512, terrace(250, 300)) +
      both(WIDTH, put(56, 772, pennant(P.red), { scale: 0.8 })) +
      clouds(764, 0.62, 21) +
      clouds(960, 0.8, 40) +
      put(360, 770, terrace(650, 330)) +
      both(WIDTH, put(26, 1036, torch())) +
      put(360, 1038, terrace(760, 250, true)) +
      hill(
        [
          [0, 1230],
          [180, 1262],
          [360, 1274],
          [540, 1262],
          [720, 1230],
        ],
        HEIGHT,
        down('#54478f', '#2c2560'),
      ) +
      many(12, (i) =>
        put(i * 66 - 4, 1300 + Math.abs(i - 5.5) * -9 + chance(i) * 20, pine(FOREST), {
          scale: 0.62 + chance(i + 3) * 0.3,
        }),
      ) +
      area(box(0, 1290, WIDTH, HEIGHT - 1290), down(clear('#2c2560', 0), ['#2c2560', 40], '#1f1a48')),
  );
