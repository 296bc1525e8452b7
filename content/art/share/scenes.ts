/*
 * Draws the illustrations for the sharing and support pages. Most are built by scene, which lays a
 * coloured glow and a ring of sparkles under whatever SVG it is given. Dogs share one ground line
 * and loose objects go through scatter, so a new scene is mainly a list of positions around the
 * origin in the middle. Strings joined later are painted on top. The customer service face is one
 * drawing used at two sizes.
 */
import { many, sparkle } from '../bg/nature';
import { fruits } from '../board/things';
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import type { Age, Look, Mood } from '../dogs/look';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { gift } from '../icons/gifts';
import { chat, mail } from '../icons/places';
import { heart, question } from '../icons/signs';
import { bone, paw } from '../icons/wealth';
import {
  area,
  around,
  box,
  centred,
  clear,
  down,
  ellipse,
  line,
  P,
  type Picture,
  put,
  shadow,
  solid,
  spot,
  type Tone,
} from '../kit';

/**
 * The y on which every sitting dog rests. A scene is 280 high around its middle, so this lies 12
 * above the bottom edge.
 */
const GROUND = 128;

/**
 * The outline is divided by the scale because put shrinks it again: at scale 0.5 a line of 10 ends
 * up 5 wide, so large and small dogs have equally heavy outlines. The shadow comes first to lie
 * under the dog, and has to scale its own width since it is outside the put.
 */
const dog = (x: number, look: Look, scale: number, age: Age = 'adult', mood: Mood = 'laughing') =>
  shadow(x, GROUND - 2, 130 * scale) +
  put(x, GROUND, sit(figure(look, { age, mood, line: 5 / scale })), { scale });

/** Things scattered around a scene, each as [x, y, scale, turn]. */
const scatter = (thing: string, ...places: [number, number, number, number][]) =>
  places.map(([x, y, scale, turn]) => put(x, y, thing, { scale, turn })).join('');

/** An illustration on a soft glow, with sparkles around it. */
const scene = ({ light, base }: Tone, svg: string): Picture =>
  centred(
    480,
    280,
    area(ellipse(0, 0, 236, 138), spot([light, 35], clear(light, 0))) +
      many(6, (i) =>
        put(...around(-75 + i * 30, 215, 0, 96 + (i % 2) * 14), sparkle(base), { scale: 1 + (i % 2) * 0.4 }),
      ) +
      svg,
  );

/** Two dogs with room for a player's avatar between them. */
export const friends = (): Picture =>
  scene(
    P.pink,
    dog(-142, looks.samoyed, 0.5) +
      dog(142, looks.shiba, 0.56) +
      scatter(heart(), [0, -48, 1.05, 0]) +
      scatter(heart(P.pink), [-58, -102, 0.4, -18], [62, -98, 0.32, 16]),
  );

export const harvest = (): Picture =>
  scene(
    P.gold,
    dog(-146, looks.golden, 0.5) +
      scatter(gift(), [150, 72, 1.3, 6]) +
      scatter(fruits.apple(), [150, -36, 0.75, 14]) +
      scatter(bone(), [196, 108, 0.6, -20]) +
      scatter(heart(), [0, -72, 0.8, 0]),
  );

/**
 * The hearts come in two scatter calls because a call repeats a single drawing; another colour
 * needs another call.
 */
export const rescued = (): Picture =>
  scene(
    P.green,
    dog(0, looks.shiba, 0.8, 'puppy') +
      scatter(heart(), [-140, -20, 0.75, -16], [150, 10, 0.55, 14]) +
      scatter(heart(P.pink), [122, -66, 0.42, 20], [-166, 62, 0.38, -8]),
  );

export const letters = (): Picture =>
  scene(
    P.sky,
    dog(0, looks.shiba, 0.76, 'puppy', 'happy') +
      scatter(mail(), [-150, -30, 0.95, -18], [152, -44, 0.8, 16], [160, 62, 0.6, -8]) +
      scatter(heart(), [-160, 66, 0.42, -10]),
  );

/**
 * The corgi is painted before the poodle puppy, so the puppy is in front wherever the two meet.
 */
export const rating = (): Picture =>
  scene(
    P.gold,
    dog(-70, looks.corgi, 0.6) + dog(100, looks.poodle, 0.56, 'puppy') + scatter(heart(), [34, -84, 0.6, 12]),
  );

/** A phone whose screen shows the game's icon. */
export const phone = (): Picture =>
  scene(
    P.sky,
    put(
      -76,
      0,
      solid(box(-76, -128, 152, 252, 24), P.steel.base) +
        solid(box(-62, -108, 124, 210, 12), down(P.sky.light, P.sky.base), { line: 4, depth: 0 }) +
        many(6, (i) => area(box(-50 + (i % 3) * 36, i < 3 ? -96 : 62, 28, 28, 8), clear(P.white, 0.7))) +
        solid(box(-44, -48, 88, 88, 22), down(P.gold.light, P.orange.base), { line: 5 }) +
        put(0, -4, paw(P.white, 1), { scale: 0.9 }),
      { turn: -7 },
    ) + dog(116, looks.husky, 0.56),
  );

/** The face of customer service: a corgi with a headset. */
const operator = (): string =>
  head(figure(looks.corgi, { mood: 'happy', line: 9 })) +
  line('M-112 10C-124 -130 124 -130 112 10', 26) +
  line('M-112 10C-124 -130 124 -130 112 10', 12, P.blue.base) +
  line('M112 40Q104 96 48 92', 9) +
  solid(ellipse(44, 92, 16, 12), P.blue.dark, { line: 6, depth: 3 }) +
  [-112, 112].map((x) => solid(box(x - 19, -18, 38, 72, 18), P.blue.base, { line: 8 })).join('');

/**
 * At scale 0.33 the headset, 131 to either side of the middle, reaches about 43 and so stays
 * within the disc's radius of 56.
 */
export const agent = (): Picture =>
  centred(
    120,
    120,
    solid(ellipse(0, 0, 56), P.sky.light, { line: 5 }) + put(0, 12, operator(), { scale: 0.33 }),
  );

/**
 * The order puts the operator behind the desk and the paws on top of it. The desk begins at y =
 * 96, just below the microphone, whose lower edge lands near 93. The paws are centred at 100 with
 * a radius of 17, so they hang over the edge of the desk.
 */
export const desk = (): Picture =>
  scene(
    P.teal,
    put(0, 14, operator(), { scale: 0.76 }) +
      solid(box(-190, 96, 380, 34, 14), P.wood.base) +
      [-52, 52].map((x) => solid(ellipse(x, 100, 24, 17), looks.corgi.pale, { line: 5, depth: 4 })).join('') +
      scatter(question(), [-166, -10, 0.8, -12]) +
      scatter(chat(), [168, -16, 0.9, 10]),
  );
