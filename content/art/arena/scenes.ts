/*
 * Composes the arena's larger scenes from dogs, scenery and icons drawn elsewhere: banners for its
 * pages, the food chests, and the pictures that show how a fight ended. Every scene joins its
 * layers from back to front, so moving a line also changes what covers what. Scattered sparkles
 * ask chance for a value by index, with different offsets so that position and size do not share
 * one. The results come in pairs, where a won and a lost key use the same or a matching drawing,
 * and the tables at the end hold functions that draw on demand.
 */
import { bush, chance, cloud, hill, many, rays, sparkle, sun, tree } from '../bg/nature';
import { day } from '../bg/park';
import { figure } from '../dogs/figure';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { chest, crown, ticket, trophy } from '../icons/gifts';
import { fight } from '../icons/signs';
import { bone, food, paw } from '../icons/wealth';
import {
  area,
  box,
  centred,
  clear,
  down,
  ellipse,
  gloss,
  line,
  mix,
  P,
  type Picture,
  picture,
  put,
  rounded,
  shadow,
  slant,
  solid,
  spot,
  star,
  type Tone,
} from '../kit';
import { framed } from '../yard/banners';
import { bunting } from '../yard/scenery';
import { sword } from './replay';

/**
 * The options that figure accepts, read from its signature so that the moods here stay in step
 * with it. They may be left out there, hence the NonNullable below.
 */
type Dog = Parameters<typeof figure>[1];
/**
 * Places a sitting dog with its shadow. The outline is divided by the scale because the group
 * shrinks it again: at 0.44 it is drawn 10 wide and ends up 4.4, the same as at any other size. A
 * flip mirrors the dog through a negative x scale, while the shadow stays outside the group and is
 * sized by itself, 83 by 7 at a scale of 0.36.
 */
const dog = (
  look: keyof typeof looks,
  x: number,
  y: number,
  scale: number,
  mood: NonNullable<Dog>['mood'],
  flip = false,
) =>
  shadow(x, y, 230 * scale, 20 * scale) +
  `<g transform="translate(${x} ${y}) scale(${flip ? -scale : scale} ${scale})">${sit(figure(looks[look], { mood, line: 4.4 / scale }))}</g>`;

/**
 * A lawn with a slight rise. The edges lie 14 below the given height and the middle 6 above it,
 * because the curve goes only halfway to its control point: 210 gives 224 at the sides and 204 in
 * the middle. It runs down to 400, past the lower edge of the banners that use it.
 */
const ground = (light: string, base: string, from = 210) =>
  area(`M0 ${from + 14}Q282 ${from - 26} 564 ${from + 14}V400H0Z`, down(light, base));

/** Two teams face each other on the lawn. */
const arenaBanner = (): Picture =>
  framed(
    290,
    down(day.sky[0]!, day.sky[1]!, day.sky[2]!),
    put(282, 170, rays(day.light, 16, 380), { opacity: 0.3 }) +
      put(486, 54, sun(day.light), { scale: 0.5 }) +
      put(90, 66, cloud(), { scale: 0.5 }) +
      put(30, 212, tree(day.leaf), { scale: 0.8 }) +
      put(540, 214, tree(day.leaf), { scale: 0.86 }) +
      bunting(60, 504, 44, 18) +
      ground(day.lawn.light, day.lawn.base) +
      area(box(0, 180, 282, 130), P.blue.base, 0.14) +
      area(box(282, 180, 282, 130), P.red.base, 0.14) +
      line(ellipse(282, 246, 96, 26), 5, '#ffffff', 0.6) +
      dog('husky', 74, 250, 0.36, 'angry', true) +
      dog('shiba', 158, 268, 0.44, 'angry', true) +
      dog('collie', 492, 250, 0.36, 'angry') +
      dog('corgi', 408, 268, 0.44, 'angry') +
      area(star(282, 160, 74, 42, 12, 5), P.gold.light, 0.85) +
      put(282, 160, fight(sword(P.steel)), { scale: 1.1 }),
  );

/** The champion on the mountain, above the clouds. The top is left to the title. */
const peakBanner = (): Picture =>
  framed(
    290,
    down('#43388f', '#8456b4', '#f0849a', '#ffd08a'),
    many(26, (i) =>
      put(chance(i) * 564, chance(i + 40) * 130, sparkle('#fff6d8'), { scale: 0.4 + chance(i + 9) * 0.6 }),
    ) +
      put(282, 128, rays('#ffe9b0', 16, 420), { opacity: 0.32 }) +
      hill(
        [
          [0, 220],
          [120, 170],
          [230, 214],
          [350, 160],
          [470, 212],
          [564, 180],
        ],
        400,
        down(mix('#8a6fb5', '#f0849a', 0.3), '#6a5596'),
      ) +
      solid('M150 356L256 208Q282 190 308 208L414 356Z', down('#b99bd8', '#7d62b0'), {
        line: 0,
        depth: 12,
        shade: 0.1,
      }) +
      area('M232 242L256 208Q282 190 308 208L332 242L308 232L290 250L268 230Z', '#ffffff') +
      put(96, 262, cloud('#ffe3dd', '#e7a8cb'), { scale: 0.95 }) +
      put(470, 268, cloud('#ffe3dd', '#e7a8cb'), { scale: 1.05 }) +
      put(286, 292, cloud('#fff0ea', '#efb6d0'), { scale: 0.9 }) +
      `<g transform="translate(282 214) scale(0.31)">${sit(figure(looks.samoyed, { mood: 'laughing', line: 11 }))}</g>` +
      put(282, 82, crown(0.72), { turn: -4 }) +
      put(150, 118, trophy(P.steel), { scale: 0.86, turn: -8 }) +
      put(416, 116, trophy(), { scale: 0.96, turn: 8 }),
  );

/** The dog food that a place has earned: a chest on the lawn, and a dog that guards it. */
const foodBanner = (): Picture =>
  framed(
    176,
    down(day.sky[1]!, day.sky[3]!),
    put(120, 110, rays('#ffffff', 14, 300), { opacity: 0.3 }) +
      put(20, 130, tree(day.leaf), { scale: 0.66 }) +
      put(544, 130, bush(day.leaf, P.pink.light), { scale: 0.8 }) +
      ground(day.lawn.light, day.lawn.base, 120) +
      dog('pug', 60, 160, 0.3, 'laughing'),
  );

/** A big chest of dog food, shut or open. */
const foodChest = (open: boolean) => (): Picture =>
  centred(
    140,
    130,
    shadow(0, 50, 58, 8) +
      put(0, 4, chest(P.orange, open), { scale: 1.25 }) +
      (open
        ? put(-14, -22, bone(), { scale: 0.6, turn: -24 }) + put(14, -18, food(), { scale: 0.52, turn: 8 })
        : ''),
  );

/** Tickets to further fights. */
const ticketBanner = (): Picture =>
  centred(
    400,
    210,
    area(ellipse(0, 0, 190, 96), spot(clear('#fff2a8', 0.95), clear('#fff2a8', 0))) +
      put(-78, 12, ticket(P.blue, put(0, 0, paw('#ffffff', 0.7))), { scale: 1.7, turn: -16 }) +
      put(82, 14, ticket(P.purple, put(0, 0, paw('#ffffff', 0.7))), { scale: 1.7, turn: 30 }) +
      put(0, -4, ticket(P.red, put(0, 0, paw('#ffffff', 0.8))), { scale: 2.3, turn: 8 }) +
      many(7, (i) => put(-170 + i * 56, -70 + chance(i + 3) * 120, sparkle(), { scale: 0.8 + chance(i) })),
  );

/** The seeds on a podium. */
const seedsBanner = (): Picture =>
  framed(
    200,
    down('#7f62c9', '#c9a0ee'),
    put(282, 110, rays('#fff6c8', 16, 320), { opacity: 0.3 }) +
      bunting(40, 524, 8, 14) +
      podium(282, 200, 1.05) +
      dog('shiba', 282, 126, 0.32, 'laughing') +
      dog('poodle', 168, 150, 0.28, 'happy') +
      dog('golden', 398, 158, 0.28, 'happy') +
      many(9, (i) =>
        put(30 + i * 64, 40 + chance(i + 5) * 80, sparkle('#fff6c8'), { scale: 0.6 + chance(i) * 0.7 }),
      ),
  );

/**
 * Three blocks with their feet on one line; the middle one comes last and overlaps its neighbours
 * by 4 on each side. The dogs in the seeds banner are placed by hand to match: at y 200 and scale
 * 1.05 the tops lie near 124, 148 and 156, and the dogs sit at 126, 150 and 158. Being a const, it
 * exists only once the module has loaded, which is fine as long as the banner above is not drawn
 * earlier.
 */
const podium = (x: number, y: number, scale: number): string =>
  put(
    x,
    y,
    solid(box(-166, -50, 112, 60, 8), down(P.steel.light, P.steel.base), { line: 4.5 }) +
      solid(box(54, -42, 112, 52, 8), down(P.dough.light, P.dough.base), { line: 4.5 }) +
      solid(box(-58, -72, 116, 82, 8), down(P.gold.light, P.gold.base), { line: 4.5 }),
    { scale },
  );

/** The wreath behind the title of a fight's result. */
const wreath = (tone: Tone) => (): Picture => {
  // The stem is at 0 0 and the tip points up, so each copy turns around its stem.
  const leaf = solid('M0 0Q-16 -14 0 -38Q16 -14 0 0Z', slant(tone.light, tone.base, tone.dark), {
    line: 4.5,
    depth: 5,
  });
  // Seven leaves climb in steps of 30 while the sine bows them outwards: the first is at x -118,
  // the fourth near -152 and the last back near -123. On the way the turn goes from -58 to 44
  // degrees, so the tips lean outwards at the bottom and inwards at the top, and the size falls
  // from 1.15 to 0.85.
  const side = many(7, (i) =>
    put(-118 - Math.sin(i / 2) * 34, 76 - i * 30, leaf, { turn: -58 + i * 17, scale: 1.15 - i * 0.05 }),
  );
  // The right half is the left one mirrored across x 0, so changes to the leaves reach both.
  return centred(420, 280, `${side}<g transform="scale(-1 1)">${side}</g>`);
};

/**
 * The two tails are painted first in the darker tones, and the front band then covers their inner
 * 34 units. The right tail repeats the left one with each x taken from 560, as in 560 - 40 = 520
 * for the notch, so both lists must be edited together.
 */
const titleRibbon = (tone: Tone) => (): Picture =>
  picture(
    560,
    150,
    solid(
      rounded(
        [
          [6, 50],
          [110, 36],
          [110, 120],
          [6, 134],
          [40, 92],
        ],
        6,
      ),
      down(tone.dark, tone.deep),
      { line: 6, depth: 4 },
    ) +
      solid(
        rounded(
          [
            [554, 50],
            [450, 36],
            [450, 120],
            [554, 134],
            [520, 92],
          ],
          6,
        ),
        down(tone.dark, tone.deep),
        { line: 6, depth: 4 },
      ) +
      solid(box(76, 14, 408, 98, 26), down(tone.light, [tone.base, 45], tone.dark), {
        line: 7,
        depth: 9,
        light: 0.7,
      }) +
      gloss('M98 44Q100 30 116 28', 6, 0.9),
  );

/**
 * The two dogs at the back come before the larger one in front. Their outlines are thicker in the
 * source, 8 against 7, since they are scaled down further, which leaves the lines about equally
 * wide.
 */
const cheer = (): Picture =>
  centred(
    520,
    330,
    shadow(0, 142, 170, 16) +
      put(-150, 132, jump(figure(looks.corgi, { mood: 'laughing', line: 8 })), { scale: 0.48 }) +
      put(150, 132, jump(figure(looks.husky, { mood: 'laughing', line: 8 })), { scale: 0.48 }) +
      put(0, 142, jump(figure(looks.shiba, { mood: 'laughing', line: 7 })), { scale: 0.6 }) +
      put(0, -118, trophy(), { scale: 0.9 }),
  );

/**
 * Has the same canvas, shadow and three dogs as the cheering picture, so the two take up the same
 * room on the screen.
 */
const comfort = (): Picture =>
  centred(
    520,
    330,
    shadow(0, 142, 170, 16) +
      put(-136, 134, sit(figure(looks.corgi, { mood: 'sad', line: 8 })), { scale: 0.52 }) +
      put(136, 134, sit(figure(looks.husky, { mood: 'sad', line: 8 })), { scale: 0.52 }) +
      put(0, 142, sit(figure(looks.shiba, { mood: 'sad', line: 7 })), { scale: 0.68 }),
  );

/**
 * The glow has faded to nothing at 340 and the rays are given 330, both within the half width of
 * 350, so no hard edge shows.
 */
const light = (colour: string) => (): Picture =>
  centred(
    700,
    700,
    area(ellipse(0, 0, 340), spot(clear(colour, 0.85), clear(colour, 0))) +
      put(0, 0, rays(colour, 14, 330), { opacity: 0.55 }),
  );

/**
 * These scenes take no arguments and are listed uncalled.
 */
export const pages = {
  arena: arenaBanner,
  peak: peakBanner,
  food: foodBanner,
  tickets: ticketBanner,
  seeds: seedsBanner,
};

/**
 * Here the calls only choose shut or open; each returns the function that draws the chest.
 */
export const chests = { chest_food: foodChest(false), chest_food_open: foodChest(true) };

/** How a fight ended: light, title, wreath and dogs, each won and lost. */
export const results = {
  img_victory04: light('#ffe49a'),
  img_deafeat04: light('#9db4d6'),
  img_victory02: titleRibbon(P.red),
  img_deafeat02: titleRibbon(P.steel),
  img_victory03: wreath(P.gold),
  img_deafeat03: wreath(P.grey),
  img_victory05: cheer,
  img_deafeat05: comfort,
};
