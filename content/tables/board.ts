import type { DonutRow } from '#config/donuts';
import type { FruitRow } from '#config/fruits';
import type { DonutName } from '../art/board/donuts';

interface Donut {
  level: number;
  knives: number;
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

const donuts: Readonly<Record<DonutName, Donut>> = {
  strawberry: { level: 1, knives: 7, rules: 'stroll,stroll_back', crowns: [ring(4), ring(5), row(4, 40)] },
  matcha: { level: 1, knives: 7, rules: 'breathe', crowns: [ring(4), ring(5), row(4, 40)] },
  blueberry: { level: 2, knives: 7, rules: 'breeze', crowns: [ring(4), ring(5), row(4, 40)] },
  cookie: { level: 2, knives: 7, rules: 'swell', crowns: [ring(4), ring(5), row(4, 40)] },
  melon: { level: 3, knives: 7, rules: 'look_around', crowns: [ring(4), ring(5), row(4, 40)] },
  chocolate: { level: 3, knives: 7, rules: 'turnabout', crowns: [ring(4), ring(5), row(4, 40)] },
  rainbow: { level: 4, knives: 7, rules: 'waltz', crowns: [ring(4), ring(5), row(4, 40)] },
  ice: { level: 4, knives: 7, rules: 'turnabout', crowns: [ring(4), ring(5), row(4, 40)] },
  lava: { level: 5, knives: 7, rules: 'turnabout', crowns: [ring(4), ring(5), row(4, 40)] },
  golden: { level: 5, knives: 7, rules: 'waltz', crowns: [ring(4), ring(5), row(4, 40)] },
};

const FIRST_ID = 30001;

const rowOf = ([name, { level, knives, stuck = [], rules, crowns }]: [string, Donut]): DonutRow => ({
  iLevel: level,
  iKnife: knives,
  cRes: `donut/${name}.png`,
  cKnifes: stuck.join(),
  cRotateType: rules,
  cScale: '100:100',
  ...Object.fromEntries(crowns.map((places, i) => [`cScheme${i + 1}`, [i + 1, places]])),
});

const fruits: readonly string[] = ['apple', 'orange', 'strawberry', 'grape', 'banana', 'watermelon'];

export default {
  'donut/info': Object.fromEntries(Object.entries(donuts).map((donut, i) => [FIRST_ID + i, rowOf(donut)])),
  'donut/fruit': Object.fromEntries(
    fruits.map((name, i) => [i + 1, { cRes: `board/fruit_${name}.png` } satisfies FruitRow]),
  ),
};
