/*
 * Paints the yard as one tall SVG picture by joining strings, so whatever comes later in a sum
 * covers what comes before it. The dog house, ball and flower pot are drawn around an origin at
 * their foot, with negative y going up, and `backyard` moves and scales them into place. The
 * bunting, lawn stripes and terrace use the picture's own coordinates instead. `HORIZON` and
 * `DECK` tie the layers together: the lawn fills the space between them and the terrace starts at
 * the second.
 */
import { bush, chance, fence, flower, hill, many, meadow, pine, rays, soft, sun, tree } from '../bg/nature';
import { day } from '../bg/park';
import { bone, paw } from '../icons/wealth';
import {
  area,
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
  type Tone,
} from '../kit';

const HORIZON = 470;
const DECK = 1128;
/**
 * Has to come first in an object's sum, so that the object covers its own shadow. The centre lies
 * slightly right of and below the foot.
 */
const groundShadow = (rx: number): string => area(ellipse(6, 2, rx, rx * 0.13), clear('#1e4a34', 0.25));

/** A dog house, its doorstep at the origin, 190 wide. */
function dogHouse(roof: Tone, wall: string, sign: string): string {
  // The roof is a bent band: the outer edge runs over the ridge at -186, and the inner edge
  // returns through -150.
  const gable = rounded(
    [
      [0, -186],
      [106, -92],
      [90, -72],
      [0, -150],
      [-90, -72],
      [-106, -92],
    ],
    9,
  );
  // The wall boards lie at -84, -62, -40 and -18, and the doorway then covers their middle. The
  // roof follows the walls to hide their top edge, and the sign goes last because it sits on the
  // roof's front.
  return (
    groundShadow(108) +
    soft('M-78 0V-92L0 -160L78 -92V0Z', down(mix(wall, '#ffffff', 0.4), wall), 10) +
    many(4, (i) => line(`M-76 ${-84 + i * 22}H76`, 2.5, '#8b4a26', 0.16)) +
    area('M-78 -72L0 -138L78 -72V-92L0 -160L-78 -92Z', clear('#8b4a26', 0.2)) +
    soft('M-42 0V-44Q-42 -84 0 -84Q42 -84 42 -44V0Z', '#ffffff', 4) +
    area('M-33 0V-43Q-33 -75 0 -75Q33 -75 33 -43V0Z', down('#5b3426', '#94603c')) +
    area(ellipse(0, -4, 31, 9), roof.light) +
    soft(gable, down(roof.light, [roof.base, 45], roof.dark), 7) +
    put(0, -108, sign)
  );
}

/** A string of pennants that sags between two points. */
export function bunting(fromX: number, toX: number, y: number, sag: number): string {
  const tones = [P.red, P.gold, P.teal, P.pink, P.blue];
  // One pennant for about every 36 units: from 90 to 630 that makes 15.
  const count = Math.round((toX - fromX) / 36);
  const pennant = (i: number): string => {
    const t = (i + 0.5) / count;
    const flag = soft('M-13 0H13L0 30Z', tones[i % tones.length]!.base, 4);
    // This is the height of the string's curve at `t`, so each pennant hangs exactly on it. With y
    // 236 and sag 30, the middle one hangs at 266. The turn falls from positive to negative across
    // the string, following its slope.
    return put(fromX + (toX - fromX) * t, y + 4 * sag * t * (1 - t), flag, { turn: (0.5 - t) * 40 });
  };
  // A quadratic curve reaches halfway to its control point, hence twice the sag here. Changing
  // this factor means changing the 4 in `pennant` too.
  return (
    line(`M${fromX} ${y}Q${(fromX + toX) / 2} ${y + 2 * sag} ${toX} ${y}`, 3, '#fffdf2') +
    many(count, pennant)
  );
}

const ball = (): string =>
  groundShadow(20) +
  soft(ellipse(0, -16, 18), down(P.red.light, P.red.base), 7) +
  line('M-16 -22Q0 -10 16 -22', 5, '#ffffff', 0.9);

/**
 * The pot and its rim come last, to hide the lower ends of the leaves and stems.
 */
const flowerPot = (petals: string): string =>
  groundShadow(34) +
  put(0, -46, bush(day.leaf), { scale: 0.46 }) +
  many(4, (i) => put(-24 + i * 16, -58 - chance(i + 9) * 16, flower(petals), { scale: 0.8 })) +
  soft('M-28 -36H28L21 0H-21Z', down(P.orange.base, P.orange.dark), 7) +
  soft(box(-33, -44, 66, 14, 5), P.orange.light, 4);

/** Mown stripes that fan out towards the viewer. */
const stripes = (): string =>
  many(5, (i) => {
    // Stripes are 85 wide at the horizon and 150 at the terrace, with steps of twice that, so gaps
    // equal stripes. The 2.25 centres the third one on x 360: it runs from 317.5 to 402.5 at the
    // top and from 285 to 435 at the bottom.
    const [far, close] = [(i - 2.25) * 170, (i - 2.25) * 300];
    return area(`M${360 + far} ${HORIZON}h85L${510 + close} ${DECK}h-150Z`, '#ffffff', 0.09);
  });

/** The wooden terrace on which the puppies' beds stand. */
const deck = (): string =>
  area(box(0, DECK - 12, 720, 20), clear('#1e4a34', 0.22)) +
  area(box(0, DECK, 720, 1560 - DECK), down('#f7d6a0', [P.wood.light, 30], P.wood.base)) +
  many(8, (row) => {
    // Boards grow towards the viewer, and each height equals the distance to the next row: row 0
    // starts at 1128 and is 42.5 high, row 1 starts at 1170.5. The joints therefore end on the
    // next seam. The last row runs past the picture's bottom edge.
    const [y, height] = [DECK + row * (40 + row * 2.5), 42.5 + row * 5];
    const joints = many(3, (i) => `M${Math.round((i + chance(row * 3 + i)) * 240)} ${y}v${height}`);
    return line(`M0 ${y}H720${joints}`, 3, P.wood.dark, 0.4) + line(`M0 ${y + 4}H720`, 2, '#fff3d8', 0.45);
  }) +
  soft(box(-20, DECK - 8, 760, 16, 4), down('#fff3d8', P.wood.light), 4);

/** The backyard: dog houses along a fence, a lawn for the adults, and a terrace for the puppies. */
export function backyard(): Picture {
  const { leaf, lawn, sky, wood, far, middle, light } = day;
  // Ordered from far to near. The lawn follows the fence to cover its foot, and the larger middle
  // house follows the outer two because its roof overlaps theirs by about 16 units on each side.
  // The flower pots come after the terrace, whose edge they stand on.
  const svg =
    area(box(0, 0, 720, HORIZON), down([sky[0]!, 0], [sky[1]!, 45], [sky[2]!, 75], sky[3]!)) +
    put(190, 230, `${sun(light)}<g opacity=".14">${rays(light, 12, 700)}</g>`, { scale: 0.8 }) +
    hill(
      [
        [0, 380],
        [170, 340],
        [380, 385],
        [570, 330],
        [720, 365],
      ],
      600,
      down(mix(far.light, sky[2]!, 0.4), far.base),
    ) +
    many(9, (i) => put(10 + i * 88, 420 - chance(i) * 16, pine(far), { scale: 0.45 })) +
    hill(
      [
        [0, 420],
        [220, 398],
        [500, 412],
        [720, 394],
      ],
      600,
      down(middle.light, middle.base),
    ) +
    put(30, HORIZON, tree(leaf), { scale: 1.75 }) +
    put(694, HORIZON, tree(leaf), { scale: 1.85 }) +
    many(9, (i) =>
      area(ellipse((i % 2 ? 640 : 0) + chance(i + 2) * 90, 240 + chance(i + 20) * 110, 8), P.red.base),
    ) +
    bunting(90, 630, 236, 30) +
    put(-6, HORIZON + 2, fence(22, wood)) +
    area(
      box(0, HORIZON, 720, DECK - HORIZON),
      down(lawn.light, [lawn.base, 55], mix(lawn.base, lawn.dark, 0.6)),
    ) +
    stripes() +
    put(190, HORIZON + 14, dogHouse(P.teal, P.cream, paw(P.teal.base, 0.8)), { scale: 0.72 }) +
    put(530, HORIZON + 14, dogHouse(P.gold, '#ffe3e0', paw(P.pink.base, 0.8)), { scale: 0.72 }) +
    put(360, HORIZON + 22, dogHouse(P.red, '#ffe7bd', put(0, 0, bone(), { scale: 0.5 })), { scale: 1.04 }) +
    put(52, HORIZON + 26, bush(leaf, P.pink.light), { scale: 0.8 }) +
    put(668, HORIZON + 26, bush(leaf, '#ffffff'), { scale: 0.8 }) +
    meadow(HORIZON + 60, DECK - 20, 66, clear(lawn.dark, 0.7), ['#ffffff', P.pink.light, P.gold.light]) +
    put(84, 940, ball()) +
    put(652, 760, bone(), { scale: 0.45, turn: 20 }) +
    deck() +
    put(54, DECK - 2, flowerPot(P.pink.base)) +
    put(666, DECK - 2, flowerPot(P.gold.light));
  return picture(720, 1560, svg);
}
