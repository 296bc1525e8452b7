/*
 * Draws emblems by combining ready-made icons with a few shapes of its own. The exported functions
 * return SVG text around the origin, without a frame, so a caller can scale and place them. Depth
 * comes from the order of joining: what stands behind is written first, and what should hide a
 * seam or an end is written last. The short helpers at the top keep light, sparkles and bushes
 * alike in the emblems that use them.
 */
import { classic } from '../board/knives';
import { fruits } from '../board/things';
import { figure, inked } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { crown, gift, trophy } from '../icons/gifts';
import { calendar, flag, home, kennel } from '../icons/places';
import { clock, fight, heart, video } from '../icons/signs';
import { bone, coin, diamond, paw, starIcon, strength } from '../icons/wealth';
import {
  area,
  around,
  box,
  down,
  ellipse,
  gloss,
  hole,
  line,
  lumps,
  P,
  put,
  slant,
  smooth,
  solid,
  star,
  type Tone,
} from '../kit';

const lit = ({ light, base, dark }: Tone): string => slant(light, base, dark);
const sparkle = (x: number, y: number, size = 9): string =>
  area(star(x, y, size, size * 0.32, 4, 1), '#ffffff');
const bush = (x: number, y: number): string =>
  solid(smooth(lumps([x, y], 13, 10, 2, 6)), lit(P.green), { line: 5, depth: 4 });
/**
 * Drawn at full size; the callers shrink it to 0.24 and 0.3, so details come out at about a
 * quarter.
 */
const dogHead = (look: keyof typeof looks): string => head(inked(figure(looks[look], { age: 'puppy' }), 17));

/**
 * The chimney comes before the house, which covers its foot, and the bushes come last to stand in
 * front.
 */
export const cottage = (): string =>
  solid(box(15, -38, 13, 24, 3), lit(P.wood), { line: 5, depth: 3 }) + home() + bush(-33, 30) + bush(33, 30);

export const yard = (): string =>
  put(-7, -2, kennel()) + put(23, 20, dogHead('shiba'), { scale: 0.24, turn: 8 });

/**
 * The glaze alone sets one donut apart from another; dough, sprinkles and gloss are fixed.
 */
export function donut(glaze: Tone): string {
  const colours = [P.gold.light, '#ffffff', P.sky.base, P.green.light];
  // Nine sprinkles at steps of 40 degrees go once round, on radius 24 for even numbers and 20 for
  // odd ones. Number 3 sits at 120 degrees on radius 20, in green, turned by 201.
  const sprinkles = Array.from({ length: 9 }, (_, i) =>
    put(...around(i * 40, i % 2 ? 20 : 24), line('M-2 0H2', 4, colours[i % 4]), { turn: i * 67 }),
  );
  const icing = area(smooth(lumps([0, 0], 29, 29, 2.5, 9)), lit(glaze)) + sprinkles.join('');
  // The icing is passed as the inside of the dough ring, so it belongs to the same shape as the
  // hole and lies beneath the ring's gloss.
  return (
    solid(ellipse(0, 0, 38) + hole(0, 0, 11), lit(P.dough), { depth: 7, inside: icing }) +
    gloss('M-24 -10Q-21 -20 -12 -24', 4)
  );
}

export const board = (): string =>
  put(-11, -4, donut(P.pink), { scale: 0.88 }) + put(24, 6, classic(), { scale: 0.86, turn: 16 });

export const baking = (): string =>
  put(0, 12, donut(P.choco), { scale: 0.9 }) +
  put(
    -12,
    -22,
    solid(
      'M-16 2Q-32 -4 -25 -16Q-20 -23 -11 -19Q0 -33 11 -19Q20 -23 25 -16Q32 -4 16 2V13H-16Z',
      down('#ffffff', P.steel.base),
      {
        line: 5,
        depth: 5,
        inside: line('M-16 4H16', 3, P.steel.dark),
      },
    ),
    { turn: -18 },
  );

/**
 * The fruit is drawn whole, then the basket hides its lower part, and the rim goes over the
 * basket's upper edge.
 */
export const basket = (): string =>
  put(2, -22, fruits.grape(), { scale: 0.62, turn: 12 }) +
  put(-21, -7, fruits.apple(), { scale: 0.62, turn: -14 }) +
  put(21, -5, fruits.orange(), { scale: 0.58 }) +
  solid('M-37 8H37L30 35Q28 41 21 41H-21Q-28 41 -30 35Z', down(P.wood.light, P.wood.dark), {
    line: 5.5,
    depth: 6,
    inside: line('M-18 8L-14 42M0 8V42M18 8L14 42M-36 27H36', 3, P.wood.deep, 0.5),
  }) +
  solid(box(-42, 3, 84, 13, 6), down(P.sand.light, P.wood.base), { line: 5, depth: 3 });

/**
 * Knobs stick out at the top and the right, and sockets cut in at the bottom and the left. The
 * shift by (-3, 5) offsets the weight of the knobs.
 */
export const puzzlePiece = (): string =>
  put(
    -3,
    5,
    solid(
      'M-25 -29H-8C-19 -50 19 -50 8 -29H25Q30 -29 30 -24V-8C51 -19 51 19 30 8V25Q30 30 25 30H8C18 11 -18 11 -8 30H-25Q-30 30 -30 25V8C-11 18 -11 -18 -30 -8V-24Q-30 -29 -25 -29Z',
      lit(P.gold),
      { depth: 7, light: 0.85 },
    ) + put(5, -7, paw(P.gold.deep, 0.78)),
    { turn: -10 },
  );

export const strengthAd = (): string =>
  line('M-8 -26L-20 -41M-4 -26L8 -41', 5) +
  put(-5, 2, video(), { scale: 0.95 }) +
  put(28, 14, strength(), { scale: 0.66, turn: 6 });

export const checkIn = (): string =>
  put(-6, -3, calendar(), { turn: -8 }) + put(27, 22, gift(), { scale: 0.5, turn: 10 });

/**
 * The bar spans y -40 to -29 and so covers the upper edge of the cloth at -32.
 */
export const banner = (): string =>
  solid('M-31 -32H31V22L0 42L-31 22Z', lit(P.red), {
    depth: 7,
    inside: line('M-23 -30V18L0 32L23 18V-30', 3, P.gold.light),
  }) +
  solid(box(-40, -40, 80, 11, 5), down(P.gold.light, P.gold.dark), { line: 5, depth: 3 }) +
  put(0, -2, paw('#ffffff', 1.15));

export const starCup = (): string => trophy() + sparkle(35, -38) + sparkle(-33, 20, 7);

export const familyCup = (): string =>
  put(17, -12, flag(), { scale: 0.72, turn: 14 }) + put(-7, 6, trophy(P.steel), { scale: 0.86 });

/**
 * The ribbons end at y -8, while the medal's points reach up to -24, so the medal hides where they
 * cross and stop.
 */
export const boneMedal = (): string =>
  solid('M-30 -42H-8L10 -8H-10Z', lit(P.blue), { line: 5, depth: 4 }) +
  solid('M30 -42H8L-10 -8H10Z', lit(P.red), { line: 5, depth: 4 }) +
  solid(star(0, 11, 35, 29, 12, 3), lit(P.gold), {
    line: 5,
    depth: 6,
    inside: area(ellipse(0, 11, 23), P.gold.dark),
  }) +
  put(0, 11, bone(), { scale: 0.54 });

export const crownDuel = (): string =>
  put(0, 12, fight(classic()), { scale: 0.98 }) + put(0, -24, crown(0.68));

export function tent(): string {
  // Three stripes, 12 wide before scaling, whose upper ends are drawn together by `spread` while
  // the lower ones widen by 1.2. A spread of 1 suits the walls: the first runs from -30 to -18
  // above and -36 to -21.6 below. With 0.05 its upper end shrinks to -1.5 to -0.9, so the roof's
  // stripes meet at the peak.
  const stripes = (top: number, bottom: number, spread: number) =>
    [-30, -6, 18]
      .map((x) =>
        area(
          `M${x * spread} ${top}H${(x + 12) * spread}L${(x + 12) * 1.2} ${bottom}H${x * 1.2}Z`,
          P.red.base,
        ),
      )
      .join('');
  // The roof is last because its scalloped edge hangs over the top of the walls, which start at y
  // 0.
  return (
    line('M0 -30V-47', 4) +
    solid('M1 -49L20 -43L1 -36Z', P.gold.base, { line: 4, depth: 2 }) +
    solid('M-31 0H31L36 38H-36Z', P.cream, { depth: 6, inside: stripes(0, 38, 1) }) +
    solid('M0 10Q4 28 15 38H-15Q-4 28 0 10Z', P.choco.deep, { line: 4, light: 0 }) +
    solid('M0 -33Q16 -12 42 0Q36 14 25 6Q14 16 0 7Q-14 16 -25 6Q-36 14 -42 0Q-16 -12 0 -33Z', P.cream, {
      depth: 6,
      inside: stripes(-33, 12, 0.05),
    })
  );
}

/**
 * The string starts 20 below the centre of a balloon 23 high to its rim, so the balloon covers its
 * upper end. Whatever x and y are, it ends at (0, 44), where the strings of a bunch meet.
 */
const balloon = (x: number, y: number, tone: Tone): string =>
  line(`M${x} ${y + 20}Q${x * 0.6} 30 0 44`, 3) +
  solid(ellipse(x, y, 19, 23), lit(tone), { line: 5, depth: 6 }) +
  gloss(`M${x - 10} ${y - 4}q1 -8 7 -11`, 4);

/**
 * The middle balloon is drawn last, in front of the two beside it.
 */
export const balloons = (): string =>
  balloon(-24, -8, P.gold) +
  balloon(24, -8, P.teal) +
  balloon(0, -20, P.red) +
  sparkle(30, 27) +
  sparkle(-28, 27, 7);

/**
 * The outer `put` moves nothing; it tilts handle, horn and rim together, so they can be drawn
 * level.
 */
export const megaphone = (): string =>
  put(
    0,
    0,
    solid(box(-22, 8, 15, 28, 5), lit(P.blue), { line: 5, depth: 3 }) +
      solid('M-32 -13Q0 -14 26 -34V30Q0 12 -32 13Q-42 0 -32 -13Z', down('#ffffff', P.steel.base), {
        depth: 6,
        inside: area(box(-44, -30, 24, 60), P.red.base),
      }) +
      solid(ellipse(27, -2, 10, 33), lit(P.red), { line: 5, depth: 4 }),
    { turn: -14 },
  );

export const gems = (): string =>
  put(-27, 20, coin(), { scale: 0.46 }) +
  put(27, 20, coin(), { scale: 0.46 }) +
  put(0, 0, diamond(), { scale: 0.98 }) +
  sparkle(32, -32) +
  sparkle(-34, -26, 7);

export const timedGift = (): string =>
  put(-4, 0, gift(P.purple, P.gold)) + put(28, 19, clock(), { scale: 0.48 });

/**
 * The cap and foot are one long box, of which the lantern's body hides the middle.
 */
export const lantern = (): string =>
  line('M0 -48V-36M-5 34V46M0 34V48M5 34V46', 4, P.gold.deep) +
  solid(box(-16, -38, 32, 72, 5), down(P.gold.light, P.gold.dark), { line: 5, depth: 3 }) +
  solid(ellipse(0, -2, 39, 29), lit(P.red), {
    depth: 8,
    inside: line(ellipse(0, -2, 25, 31), 3, P.gold.light, 0.7),
  }) +
  put(0, -2, starIcon(), { scale: 0.42 });

/**
 * The box covers the lower part of the head, and the paws are centred on its upper edge at y 12,
 * so the puppy seems to look out over it.
 */
export const puppyBox = (): string =>
  put(0, -13, dogHead('golden'), { scale: 0.3 }) +
  solid(box(-34, 12, 68, 29, 7), down(P.pink.base, P.pink.dark), {
    depth: 6,
    inside: area(box(-8, 8, 16, 40), P.gold.base),
  }) +
  solid(ellipse(-19, 12, 8, 7) + ellipse(19, 12, 8, 7), P.cream, { line: 4, depth: 2 });

export const welcomeGift = (): string =>
  put(-4, 2, gift(P.green, P.red)) + put(29, -24, heart(), { scale: 0.46, turn: 16 });
