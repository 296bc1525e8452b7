import type { DonutRow } from '#config/donuts';
import type { FruitRow } from '#config/fruits';
import type { DonutName } from '../art/board/donuts';
import { rewards } from '../rewards';

interface Donut {
  level: number;
  /** How many more knives there are than crowns and fruit. */
  spare: number;
  /** Where knives stick from the start. */
  stuck?: readonly number[];
  /** The rules by which it turns, one of them each time. */
  rules: string;
  /** Its layouts of crowns and fruit, one of them each time. */
  crowns: readonly (readonly number[])[];
}

/** Places at even distances around the wheel. */
const ring = (count: number, from = 0) =>
  Array.from({ length: count }, (_, i) => Math.round(from + (i * 360) / count) % 360);
/** Places side by side, so many degrees apart, about a middle. */
const row = (count: number, apart: number, middle = 0) =>
  Array.from({ length: count }, (_, i) => Math.round(middle + (i - (count - 1) / 2) * apart + 360) % 360);

/** Such rows at even distances. */
const groups = (count: number, size: number, apart: number, from = 0) =>
  ring(count, from).flatMap((middle) => row(size, apart, middle));

/**
 * How the wheels play and pay. Half an hour is about 140 of them; `server/board/rotary/halfHour.test.ts` plays it.
 *
 * - Strength: a wheel costs 1 and gives it back when its last crown is taken, which is so with two wheels of three, and
 *   with nearly all of a good player's. New players have 50, and a point comes back every 5 minutes: after half an hour a
 *   beginner has used up his strength, a good player hardly any.
 * - Coins: 100 for each crown and up to 300 more for the knives, which makes 700 to 1000 a wheel by skill, and 100 000 to
 *   150 000 in half an hour. The first house with its 24 stars costs 60 000 of them, its first star less than a wheel
 *   brings, the last one seven times as much.
 */
const donuts: Readonly<Record<DonutName, Donut>> = {
  strawberry: { level: 1, spare: 3, rules: 'stroll,stroll_back', crowns: [ring(5), ring(4), row(5, 40)] },
  matcha: { level: 1, spare: 3, rules: 'breathe', crowns: [ring(6), ring(5), groups(2, 3, 34)] },
  cookie: { level: 2, spare: 3, rules: 'breeze,breeze_back', crowns: [ring(7), ring(6), groups(3, 2, 26)] },
  blueberry: {
    level: 2,
    spare: 3,
    rules: 'look_around,swell',
    crowns: [ring(6), row(6, 36), groups(2, 3, 34)],
  },
  chocolate: {
    level: 3,
    spare: 3,
    stuck: ring(3),
    rules: 'turnabout',
    crowns: [groups(3, 2, 40, 60), groups(3, 2, 36, 42)],
  },
  ice: { level: 3, spare: 3, stuck: ring(6, 30), rules: 'stutter,slide', crowns: [ring(6)] },
  melon: {
    level: 4,
    spare: 3,
    stuck: ring(2),
    rules: 'doze,waltz',
    crowns: [groups(2, 4, 30, 90), groups(2, 3, 40, 90)],
  },
  rainbow: {
    level: 4,
    spare: 3,
    stuck: ring(3),
    rules: 'two_steps,feint',
    crowns: [groups(3, 3, 30, 60), groups(3, 2, 34, 60)],
  },
  lava: { level: 5, spare: 2, stuck: ring(4), rules: 'heartbeat,whirl', crowns: [groups(4, 2, 30, 45)] },
  golden: { level: 5, spare: 2, rules: 'trickster,whirl,feint', crowns: [ring(9), groups(4, 2, 26)] },
};

const FIRST_ID = 30001;

const rowOf = ([name, { level, spare, stuck = [], rules, crowns }]: [string, Donut]): DonutRow => ({
  iLevel: level,
  iSpareKnife: spare,
  cRes: `donut/${name}.png`,
  cKnifes: stuck.join(),
  cRotateType: rules,
  cScale: '100:100',
  ...Object.fromEntries(crowns.map((places, i) => [`cScheme${i + 1}`, [i + 1, places]])),
});

const fruits: readonly string[] = ['apple', 'orange', 'strawberry', 'grape', 'banana', 'watermelon'];

export default {
  // What a crown or a fruit brings, on a wheel for one strength and on one for two.
  ...rewards({ 201: { coin: 100 }, 203: { coin: 200 } }),
  'donut/info': Object.fromEntries(Object.entries(donuts).map((donut, i) => [FIRST_ID + i, rowOf(donut)])),
  'donut/fruit': Object.fromEntries(
    fruits.map((name, i) => [i + 1, { cRes: `board/fruit_${name}.png` } satisfies FruitRow]),
  ),
};
