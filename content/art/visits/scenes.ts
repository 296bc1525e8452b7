/*
 * Composes the pictures that go with visiting other yards and giving presents. Wide scenes are
 * built with framed, so their coordinates run across its width of 564, while those built with
 * centred measure from the middle and use negative values for left and up. Inside a scene the
 * strings are joined from back to front, for example sky, houses, lawn, fence and road in the
 * street. Dogs that are drawn small get a thicker line, as it shrinks with them: 10 at a scale of
 * 0.5 leaves 5. The present stage keeps its middle free between the pet at 96 and the coins at
 * 440.
 */
import { chance, many, rays, sparkle } from '../bg/nature';
import { figure } from '../dogs/figure';
import { jump } from '../dogs/jump';
import type { Look } from '../dogs/look';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { walk } from '../dogs/walk';
import { gift, redBag } from '../icons/gifts';
import { home, kennel } from '../icons/places';
import { bell, heart } from '../icons/signs';
import { bone, coin, food, foodBag, paw } from '../icons/wealth';
import {
  area,
  both,
  box,
  centred,
  down,
  ellipse,
  line,
  P,
  type Picture,
  picture,
  put,
  shadow,
  solid,
  type Tone,
} from '../kit';
import { coinStack, framed } from '../yard/banners';
import { bunting } from '../yard/scenery';

/**
 * Takes the left edge of a board 22 wide. The street sets 19 of them 30 apart, from 4 to 544, so
 * the last one ends at 566 and the fence runs on to the frame's right edge.
 */
const picket = (x: number) =>
  solid(`M${x} 206V164L${x + 11} 152L${x + 22} 164V206Z`, P.cream, { line: 3, depth: 3 });

/** The neighbours' houses along a fence. */
export const street = (): Picture =>
  framed(
    310,
    down(P.sky.base, P.sky.light),
    area(ellipse(70, 60, 34), P.gold.light) +
      area(ellipse(120, 210, 220, 90), P.green.light) +
      area(ellipse(480, 200, 240, 100), P.green.light) +
      put(250, 118, home(), { scale: 1.3 }) +
      put(440, 106, home(), { scale: 1.7 }) +
      area(box(0, 190, 564, 120), down(P.green.base, P.green.light)) +
      many(19, (i) => picket(4 + i * 30)) +
      area('M0 250Q282 228 564 244V298Q282 288 0 304Z', P.sand.base) +
      many(4, (i) => put(330 + i * 54, 262 + (i % 2) * 14, paw(P.sand.dark, 0.45), { turn: 90 })) +
      put(496, 196, kennel(), { scale: 0.9 }) +
      put(426, 220, food(), { scale: 0.5 }) +
      bunting(130, 564, 2, 16),
  );

/** A dog on its way, with a bag on its back. */
export const sneak = (): Picture =>
  picture(
    240,
    220,
    put(84, 106, foodBag(), { scale: 0.8, turn: -16 }) +
      put(116, 206, walk(figure(looks.shiba, { line: 10 }), 0.2), { scale: 0.5 }),
  );

export const succeed = (): Picture =>
  centred(
    480,
    440,
    put(0, 206, jump(figure(looks.shiba, { mood: 'laughing' })), { scale: 0.85 }) +
      put(-160, 130, foodBag(), { scale: 1.4, turn: -12 }) +
      put(164, 140, food(), { scale: 1.3, turn: 8 }) +
      put(-180, -60, coin(), { scale: 0.7, turn: -20 }) +
      put(186, -30, coin(), { scale: 0.8, turn: 16 }),
  );

/**
 * The arcs are given for the left side only, and both adds their mirror image across the width of
 * 480, so 84 on the left becomes 396 on the right.
 */
export const alarm = (): Picture =>
  picture(
    480,
    400,
    both(480, line('M84 120Q52 190 84 260M44 90Q-4 190 44 290', 14, P.red.light)) +
      put(240, 200, bell(), { scale: 3.6 }),
  );

/** The guard has found the thief. */
export const caught = (): Picture =>
  centred(
    520,
    420,
    put(100, 190, sit(figure(looks.husky, { mood: 'angry' })), { scale: 0.86 }) +
      put(-140, 196, sit(figure(looks.shiba, { mood: 'sad', line: 9 })), { scale: 0.62 }),
  );

/**
 * Eight sparkles 70 apart, from 36 to 526, which suits the 564 of a frame. Both foster and
 * presentStage use it, so a change here shows in the two of them.
 */
const glitter = (): string =>
  many(8, (i) => put(36 + i * 70, 24 + chance(i + 7) * 110, sparkle(), { scale: 0.7 + chance(i) }));

/** A puppy at the door, with its luggage. */
export const foster = (): Picture =>
  framed(
    220,
    down(P.pink.light, P.cream),
    area(box(0, 176, 564, 44), down(P.wood.light, P.wood.base)) +
      glitter() +
      shadow(420, 200, 76, 8) +
      line('M396 116V98H444V116', 8) +
      solid(box(350, 114, 140, 86, 14), down(P.teal.light, P.teal.base), { line: 5 }) +
      put(420, 158, paw(P.cream, 1.1)) +
      put(122, 182, bone(), { scale: 0.7, turn: -12 }) +
      put(256, 206, sit(figure(looks.shiba, { age: 'puppy', line: 10 })), { scale: 0.54 }) +
      put(144, 70, heart(), { scale: 0.5, turn: -14 }),
  );

/** A stage for a present, which the page puts in its middle, and beside it the pet that brings it. */
export const presentStage = (tone: Tone, pet: Look) => (): Picture =>
  framed(
    260,
    down(tone.light, P.cream),
    put(282, 130, rays('#ffffff', 14, 320)) +
      area('M0 226Q282 190 564 226V260H0Z', down(P.gold.light, P.gold.base)) +
      glitter() +
      put(440, 236, coinStack(6)) +
      put(490, 244, coinStack(3)) +
      put(96, 244, sit(figure(pet, { mood: 'laughing', line: 10 })), { scale: 0.46 }),
  );

export const bigRedBag = (): Picture => centred(210, 210, put(0, 0, redBag(), { scale: 2.1, turn: 5 }));

/**
 * Takes the tone first and returns the painter, so that one drawing can serve several entries of
 * an art set.
 */
export const bigGift = (tone: Tone) => (): Picture =>
  centred(210, 210, put(0, 0, gift(tone), { scale: 2.1 }));
