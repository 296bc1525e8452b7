/*
 * Paints the yard's wide banners, the bank and the dog show's stage, and lends its frame and coin
 * stacks to the scenes of the visits. Both banners hand framed a height, a sky and one string of
 * contents, joined from back to front. In the bank the hill comes first, then the vault, the
 * savings and the dogs. On the stage the light and the floor come before the curtains and the
 * podium, whose centre at 282 is half the frame's width.
 */
import { chance, many, rays, soft, sparkle } from '../bg/nature';
import { figure } from '../dogs/figure';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { sleep } from '../dogs/sleep';
import { trophy } from '../icons/gifts';
import { kennel } from '../icons/places';
import { coin, food, foodBag, paw } from '../icons/wealth';
import {
  area,
  box,
  clear,
  down,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  picture,
  put,
  shadow,
  solid,
  spot,
} from '../kit';
import { bunting } from './scenery';

/**
 * Scenes that use framed place their pieces by this number, often as a plain 564 or 282, so a new
 * width would mean moving those as well.
 */
const WIDTH = 564;

/** A scene in a rounded frame. */
export const framed = (height: number, sky: string, inside: string): Picture =>
  picture(
    WIDTH,
    height,
    solid(box(3, 3, WIDTH - 6, height - 6, 24), sky, { line: 5, shade: 0, light: 0, inside }),
  );

/**
 * Grows upward from its origin. Coins are 13 high but only 11 apart, so each covers a little of
 * the one below, and a stack of 5 reaches 56 up. The count is part of what chance gets, so that
 * stacks of different sizes start their sideways shifts differently.
 */
export const coinStack = (count: number): string =>
  many(count, (i) =>
    put(
      chance(i + count) * 6,
      -i * 11,
      solid(box(-26, -12, 52, 13, 6), down(P.gold.light, P.gold.base), { line: 3.5, depth: 3 }),
    ),
  );

/** A money box in the shape of a dog house, with a vault's door. */
const vault = (): string =>
  shadow(0, 2, 104, 10) +
  solid('M-80 0V-96L0 -156L80 -96V0Z', down(P.cream, P.sand.base), { line: 5 }) +
  solid('M0 -178L104 -100L90 -80L0 -146L-90 -80L-104 -100Z', down(P.red.light, P.red.base), { line: 5 }) +
  solid(ellipse(0, -58, 50), down(P.gold.light, P.gold.dark), { line: 5 }) +
  solid(ellipse(0, -58, 35), down(P.gold.base, P.gold.light), { line: 3.5, depth: 4 }) +
  put(0, -58, paw(P.gold.deep, 1.15)) +
  gloss('M-38 -76A42 42 0 0 1 -20 -95', 4);

/** The bank: one dog guards the savings, and another sleeps beside them. */
export const bankBanner = (): Picture =>
  framed(
    240,
    down('#ffd98a', '#fff3cf'),
    put(282, 150, rays('#ffffff', 14, 300)) +
      area('M0 212Q282 164 564 212V240H0Z', down(P.green.light, P.green.base)) +
      put(282, 214, vault()) +
      put(176, 214, coinStack(5)) +
      put(204, 226, coinStack(2)) +
      put(398, 172, foodBag(), { scale: 0.9, turn: 6 }) +
      put(372, 206, food(), { scale: 0.62 }) +
      put(88, 222, sit(figure(looks.shiba, { mood: 'laughing', line: 10 })), { scale: 0.44 }) +
      put(482, 224, sleep(figure(looks.corgi, { mood: 'asleep', age: 'puppy', line: 11 })), { scale: 0.38 }) +
      put(190, 70, coin(), { scale: 0.46, turn: -18 }) +
      put(378, 56, coin(), { scale: 0.38, turn: 14 }) +
      many(7, (i) => put(40 + i * 80, 26 + chance(i + 4) * 70, sparkle(), { scale: 0.8 + chance(i) })),
  );

/**
 * Hangs on the left edge and is 96 wide at the top. The stage draws it a second time, moved by the
 * full width and flipped, so it covers 468 to 564 there, and the sparkles from 110 to 460 stay
 * between the two.
 */
const curtain = (): string =>
  soft('M0 0H96Q88 150 24 210L34 300H0Z', down(P.red.base, P.red.dark), 10) +
  line('M30 0Q30 130 12 206M62 0Q58 130 20 206', 4, P.red.deep, 0.45) +
  soft(box(-6, 200, 42, 14, 7), P.gold.base, 4);

/** A dog show's stage, with a podium for the dog that a goal asks for. */
export const showStage = (): Picture =>
  framed(
    300,
    down('#7f62c9', '#c9a0ee'),
    area('M246 0H318L420 270H144Z', down(clear('#fff6c8', 0.7), clear('#fff6c8', 0.1))) +
      area(box(0, 246, WIDTH, 60), down(P.wood.light, P.wood.base)) +
      area(ellipse(282, 150, 170), spot(clear('#fffbe2', 0.7), clear('#fffbe2', 0))) +
      bunting(60, 504, 6, 14) +
      curtain() +
      `<g transform="translate(${WIDTH} 0) scale(-1 1)">${curtain()}</g>` +
      solid(box(172, 236, 220, 50, 12), down(P.gold.light, P.gold.base), { line: 4.5 }) +
      put(112, 232, trophy(), { scale: 0.8 }) +
      put(452, 234, kennel(), { scale: 0.76 }) +
      many(8, (i) =>
        put(110 + i * 50, 70 + chance(i + 11) * 110, sparkle('#fff6c8'), { scale: 0.6 + chance(i) * 0.7 }),
      ),
  );
