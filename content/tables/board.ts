import type { DonutRarity, DonutRow } from '#config/donuts';
import { ITEM_CATEGORY, ITEM_KIND } from '#config/ITEM_KIND';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemRow } from '#config/items';
import type { DonutName } from '../art/board/donuts';
import { rewards } from '../rewards';
import type { Words, Written } from '../Words';

interface Donut {
  level: number;
  rarity?: DonutRarity;
  /** It appears on the board only for players who have drawn it. */
  handmade?: true;
  /** How many more knives there are than crowns and fruit. */
  spare: number;
  /** Where knives stick from the start. */
  stuck?: readonly number[];
  /** Its rotation rules. One is picked for each turn. */
  rules: string;
  /** Its layouts of crowns and fruit. One is picked for each turn. */
  crowns: readonly (readonly number[])[];
}

/** Evenly spaced angles around the wheel. */
const ring = (count: number, from = 0) =>
  Array.from({ length: count }, (_, i) => Math.round(from + (i * 360) / count) % 360);
/** A row of angles, `apart` degrees apart and centred on `middle`. */
const row = (count: number, apart: number, middle = 0) =>
  Array.from({ length: count }, (_, i) => Math.round(middle + (i - (count - 1) / 2) * apart + 360) % 360);

/** Evenly spaced rows. */
const groups = (count: number, size: number, apart: number, from = 0) =>
  ring(count, from).flatMap((middle) => row(size, apart, middle));

/**
 * The wheels and their economy. Half an hour is about 140 wheels; `server/board/rotary/halfHour.test.ts` simulates it.
 *
 * - Strength: a wheel costs 1, which is refunded if its last crown is hit. That happens on two wheels in three, and on
 *   nearly all for a good player. New players have 50, and a point regenerates every 5 minutes. After half an hour a
 *   beginner has run out, while a good player has used hardly any.
 * - Coins: 100 per crown and up to 300 more for the knives. That makes 700 to 1000 per wheel, depending on skill, and
 *   100 000 to 150 000 in half an hour. That pays for the first house, whose 50 steps cost 107 000.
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
  ice: { level: 3, rarity: 'SR', spare: 3, stuck: ring(6, 30), rules: 'stutter,slide', crowns: [ring(6)] },
  melon: {
    level: 4,
    rarity: 'SR',
    spare: 3,
    stuck: ring(2),
    rules: 'doze,waltz',
    crowns: [groups(2, 4, 30, 90), groups(2, 3, 40, 90)],
  },
  rainbow: {
    level: 4,
    rarity: 'SR',
    spare: 3,
    stuck: ring(3),
    rules: 'two_steps,feint',
    crowns: [groups(3, 3, 30, 60), groups(3, 2, 34, 60)],
  },
  lava: {
    level: 5,
    rarity: 'SSR',
    spare: 2,
    stuck: ring(4),
    rules: 'heartbeat,whirl',
    crowns: [groups(4, 2, 30, 45)],
  },
  golden: {
    level: 5,
    rarity: 'SSR',
    spare: 2,
    rules: 'trickster,whirl,feint',
    crowns: [ring(9), groups(4, 2, 26)],
  },

  honey: { level: 1, handmade: true, spare: 3, rules: 'breathe,stroll', crowns: [ring(6), groups(3, 2, 30)] },
  peach: { level: 2, handmade: true, spare: 3, rules: 'breeze,swell', crowns: [ring(7), row(6, 36)] },
  ocean: {
    level: 2,
    rarity: 'SR',
    handmade: true,
    spare: 3,
    rules: 'swell,look_around',
    crowns: [ring(6), groups(3, 2, 26)],
  },
  panda: {
    level: 3,
    rarity: 'SR',
    handmade: true,
    spare: 3,
    stuck: ring(6, 30),
    rules: 'slide,turnabout',
    crowns: [ring(6)],
  },
  rose: {
    level: 4,
    rarity: 'SR',
    handmade: true,
    spare: 3,
    stuck: ring(2),
    rules: 'waltz,doze',
    crowns: [groups(2, 4, 30, 90), groups(2, 3, 40, 90)],
  },
  puppy: {
    level: 3,
    rarity: 'SSR',
    handmade: true,
    spare: 3,
    stuck: ring(3),
    rules: 'turnabout,stutter',
    crowns: [groups(3, 2, 40, 60), groups(3, 2, 36, 42)],
  },
  galaxy: {
    level: 4,
    rarity: 'SSR',
    handmade: true,
    spare: 3,
    stuck: ring(3),
    rules: 'feint,two_steps',
    crowns: [groups(3, 3, 30, 60), groups(3, 2, 34, 60)],
  },
  hearts: {
    level: 5,
    rarity: 'SSR',
    handmade: true,
    spare: 2,
    rules: 'heartbeat,whirl',
    crowns: [ring(9), groups(4, 2, 26)],
  },
};

const names: Readonly<Record<DonutName, Words>> = {
  strawberry: { cn: '草莓甜甜圈', en: 'Strawberry donut' },
  matcha: { cn: '抹茶甜甜圈', en: 'Matcha donut' },
  cookie: { cn: '曲奇甜甜圈', en: 'Cookie donut' },
  blueberry: { cn: '蓝莓甜甜圈', en: 'Blueberry donut' },
  chocolate: { cn: '巧克力甜甜圈', en: 'Chocolate donut' },
  ice: { cn: '冰霜甜甜圈', en: 'Ice donut' },
  melon: { cn: '西瓜甜甜圈', en: 'Melon donut' },
  rainbow: { cn: '彩虹甜甜圈', en: 'Rainbow donut' },
  lava: { cn: '熔岩甜甜圈', en: 'Lava donut' },
  golden: { cn: '黄金甜甜圈', en: 'Golden donut' },
  honey: { cn: '蜂蜜甜甜圈', en: 'Honey donut' },
  peach: { cn: '桃花甜甜圈', en: 'Peach donut' },
  ocean: { cn: '海洋甜甜圈', en: 'Ocean donut' },
  panda: { cn: '熊猫甜甜圈', en: 'Panda donut' },
  rose: { cn: '玫瑰甜甜圈', en: 'Rose donut' },
  puppy: { cn: '狗狗甜甜圈', en: 'Puppy donut' },
  galaxy: { cn: '星河甜甜圈', en: 'Galaxy donut' },
  hearts: { cn: '甜心甜甜圈', en: 'Sweetheart donut' },
};

const FIRST_ID = 30001;

const byId = <Row>(toRow: (name: DonutName) => Row) =>
  Object.fromEntries((Object.keys(donuts) as DonutName[]).map((name, i) => [FIRST_ID + i, toRow(name)]));

/** A donut's item type. */
export const donutItem = (name: DonutName): number => FIRST_ID + Object.keys(donuts).indexOf(name);

const itemOf = (name: DonutName): Written<ItemRow> => ({
  cName: names[name],
  cIcon: `donut/${name}.png`,
  iKind: ITEM_KIND.KIND_SIMPLE_ITEM,
  iCategory: ITEM_CATEGORY.CATEGORY_DONUT,
});

/** What drawing a donut brings. The rarest ones also bring a star the first time, so the collection is worth a few. */
const STARS: Readonly<Record<DonutRarity, number>> = { R: 0, SR: 0, SSR: 1 };
const STRENGTH: Readonly<Record<DonutRarity, number>> = { R: 2, SR: 4, SSR: 8 };

const rowOf = (
  name: DonutName,
  { level, rarity = 'R', handmade, spare, stuck = [], rules, crowns }: Donut,
): DonutRow => ({
  iLevel: rarity,
  iHard: level,
  ...(handmade && { iHandmade: 1 }),
  iSpareKnife: spare,
  cRes: `donut/${name}.png`,
  cKnifes: stuck.join(),
  cRotateType: rules,
  cScale: '100:100',
  cReward: `${ITEM_PROP_TYPE.STAR}:${STARS[rarity]},${ITEM_PROP_TYPE.STRENGTH}:${STRENGTH[rarity]}`,
  cRepeatReward: `${ITEM_PROP_TYPE.STRENGTH}:${STRENGTH[rarity]}`,
  cShareRes: 'main_share/donut.jpg',
  ...Object.fromEntries(crowns.map((places, i) => [`cScheme${i + 1}`, [i + 1, places]])),
});

export default {
  // The reward for a crown or a fruit, at one and at two strength per wheel.
  ...rewards({ 201: { coin: 100 }, 203: { coin: 200 } }),
  'donut/info': byId((name) => rowOf(name, donuts[name])),
  'item/item': byId(itemOf),
};
