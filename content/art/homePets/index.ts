/*
 * Gathers the art for pets into one list: the map animations, a cardboard box with a separate lid,
 * story pictures, and the foods, stamps, faces and mealtime skies of the pet pages. The helpers
 * fall into two kinds. Some return an SVG string around the origin, to be stacked with others;
 * `portrait`, `stamp` and `sky` return a function that makes a finished picture, which is the form
 * an art set's entries take.
 */
import { FOODS } from '../../homePets';
import { cats } from '../cats/looks';
import { type Figure, figure } from '../dogs/figure';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { icon } from '../icons/index';
import { heart } from '../icons/signs';
import { bone, paw, starIcon } from '../icons/wealth';
import {
  area,
  around,
  artSet,
  box,
  centred,
  clip,
  down,
  ellipse,
  line,
  P,
  picture,
  put,
  shadow,
  slant,
  solid,
  star,
  type Tone,
} from '../kit';
import { foods } from './foods';
import { petAnimations } from './frames';

const card = { line: 4, depth: 5 };
const lit = ({ light, base, dark }: Tone): string => slant(light, base, dark);
/**
 * The young dog of the story pictures; the `face_` portraits call `figure` without an age.
 */
const dog = (mood: Figure['mood']): Figure => figure(looks.shiba, { mood, age: 'young' });
/**
 * Takes a function, so the drawing waits until the picture is made. The origin lands at 170, 318,
 * which leaves 22 below the ground line for whatever hangs under it.
 */
const portrait = (svg: () => string) => () => picture(340, 340, put(170, 318, svg(), { scale: 0.76 }));

/** A cardboard box, 120 wide, that stands on the origin. */
const carton = (): string =>
  shadow(0, -8, 72, 20) +
  solid('M-58 -72L0 -98L58 -72L0 -46Z', P.choco.dark, card) +
  solid('M-58 -72L0 -46V10L-58 -18Z', P.wood.base, {
    ...card,
    inside: put(-29, -30, paw(P.wood.deep, 0.55), { turn: 12 }),
  }) +
  solid('M58 -72L0 -46V10L58 -18Z', P.wood.dark, {
    ...card,
    inside: line('M20 -22L42 -32M20 -12L34 -19', 3, P.wood.deep),
  });
/**
 * The first shape is the whole lid with its rim, the second only the top face in a lighter tone.
 * The strip of 10 between them, from 28 down to 38 at the front corner, stays visible as the rim.
 */
const lid = (): string =>
  solid('M-62 0L0 -28L62 0V10L0 38L-62 10Z', P.wood.base, card) +
  solid('M-62 0L0 -28L62 0L0 28Z', P.wood.light, {
    ...card,
    inside: line('M-31 -14L31 14', 13, P.sand.base),
  });

/**
 * The stars alternate between -44 and -78 in height, by odd and even index.
 */
const blanket = (): string =>
  solid('M-140 -4Q-150 -120 -70 -150Q0 -96 70 -150Q150 -120 140 -4Q70 16 0 6Q-70 16 -140 -4Z', lit(P.sky), {
    line: 8,
    depth: 14,
    inside: [-90, -30, 30, 90]
      .map((x, i) => area(star(x, -44 - (i % 2) * 34, 17, 8, 5, 2), '#ffffff', 0.8))
      .join(''),
  });
/**
 * Its centre is at -14, the same height at which the story pictures seat their animals.
 */
const cushion = (tone: Tone): string => solid(ellipse(0, -14, 190, 38), lit(tone), { line: 8, depth: 12 });

/** A round seal with one to three stars. */
const stamp = (tone: Tone, stars: number) => () =>
  centred(
    150,
    150,
    solid(star(0, 0, 70, 60, 14, 3), lit(tone), card) +
      solid(ellipse(0, 0, 50), P.cream, { line: 3, depth: 0 }) +
      put(0, 22, bone(), { scale: 0.5 }) +
      Array.from({ length: stars }, (_, i) =>
        put((i - (stars - 1) / 2) * 29, stars === 3 && i === 1 ? -24 : -14, starIcon(), { scale: 0.42 }),
      ).join(''),
  );

/** The sky at a mealtime, with the sun or moon at a point. */
const sky =
  (top: string, bottom: string, x: number, y: number, isNight = false) =>
  () => {
    // Ten rays, 36 degrees apart, from 22 to 28 out, which leaves a gap of 5 around the sun's
    // radius of 17. They are built for the night too but used only by day.
    const rays = Array.from({ length: 10 }, (_, i) =>
      line(`M${around(i * 36, 22, x, y).join(' ')}L${around(i * 36, 28, x, y).join(' ')}`, 4, P.gold.light),
    );
    // The moon is a full disc with a second disc in the top colour laid over it, which leaves a
    // crescent. This blends in only where the sky has that colour, so the night sky is given the
    // same blue at top and bottom.
    const light =
      area(ellipse(x, y, 17), P.gold.light) +
      (isNight ? area(ellipse(x + 9, y - 6, 14), top) : rays.join(''));
    // Both hills reach below the round frame's radius of 45, so the ground fills its lower edge.
    const hills = area(ellipse(-20, 52, 50, 30), P.green.base) + area(ellipse(30, 54, 44, 28), P.green.dark);
    return centred(
      100,
      100,
      solid(ellipse(0, 0, 45), down(top, bottom), { line: 5, depth: 0, inside: light + hills }),
    );
  };

/** A corner of the kitchen, behind the dog at its meal. */
const kitchen = () => {
  // Sixteen tiles of 40 make 640, more than the width of 604, and the clip cuts off the rest. Odd
  // tiles sit 26 lower, exactly one tile height, which gives a checkered band.
  const tiles = Array.from({ length: 16 }, (_, i) =>
    area(box(i * 40, 150 + (i % 2) * 26, 40, 26), '#ffffff', 0.55),
  ).join('');
  // The last flag starts at 580 and ends at 626, so it too is cut at the wall's edge. The three
  // tones repeat in turn.
  const flags = Array.from({ length: 11 }, (_, i) =>
    area(`M${i * 58} 0h46l-23 30Z`, [P.red, P.gold, P.teal][i % 3]!.light),
  ).join('');
  return picture(
    604,
    240,
    clip(
      box(0, 0, 604, 240, 26),
      area(box(0, 0, 604, 240), down(P.sky.light, P.teal.light)) +
        flags +
        tiles +
        area(box(0, 202, 604, 40), down(P.wood.light, P.wood.base)),
    ),
  );
};

/**
 * `icon` returns a function, so `heart` can use its result directly. A food is wrapped once more
 * and called inside, which puts off its drawing until the picture is made. The food keys come from
 * `FOODS`, so that list decides which foods are in the set.
 */
export default [
  ...petAnimations,
  artSet({
    name: 'paperbox',
    pictures: { box: () => picture(160, 124, put(80, 104, carton())), lid: () => centred(134, 84, lid()) },
  }),
  artSet({
    name: 'petStory',
    pictures: {
      sick: portrait(() => cushion(P.wood) + put(0, -14, sit(dog('sad')) + blanket())),
      saved: portrait(() => jump(dog('laughing'))),
      adopted: portrait(() => cushion(P.red) + put(0, -14, sit(dog('laughing')))),
      cat: portrait(() => cushion(P.purple) + put(0, -14, sit(figure(cats.smoky)))),
      heart: icon(heart()),
    },
  }),
  artSet({
    name: 'home/petsystem',
    pictures: {
      ...Object.fromEntries(FOODS.map((food) => [food, () => icon(foods[food]())()])),
      kitchen,
      stamp_1: stamp(P.blue, 1),
      stamp_2: stamp(P.green, 2),
      stamp_3: stamp(P.red, 3),
      face_1: portrait(() => sit(figure(looks.shiba, { mood: 'neutral' }))),
      face_2: portrait(() => sit(figure(looks.shiba))),
      face_3: portrait(() => sit(figure(looks.shiba, { mood: 'laughing' }))),
      zh_zaocan: sky(P.sky.base, P.pink.light, -14, 12),
      zh_wucan: sky(P.blue.base, P.sky.light, 0, -12),
      zh_wancan: sky(P.purple.base, P.orange.base, 16, 14),
      zh_xiaoye: sky(P.blue.deep, P.blue.deep, -4, -12, true),
    },
  }),
];
