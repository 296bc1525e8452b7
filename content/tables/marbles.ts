/*
 * Crosses the list of donuts with the marble levels to get one row for each pair, and adds the
 * rewards, shop settings, rules and ranking of the activity. Ids are worked out from positions: a
 * marble's from its donut and level, a merge's or goal's reward from its place in its list. The
 * rows and the rewards use the same sums, so the order of the lists is part of the data. The goals
 * in the rules text are written from `TIERS`, and so can't differ from the rewards paid.
 */
import type { ActivityInfo } from '#activity/framework/tables';
import { FIRST_MARBLE, type MarbleLevel, type MarbleRow, TOP_LEVEL } from '#activity/marbles/rules';
import type { Tables } from '#config/Tables';
import type { DonutName } from '../art/board/donuts';
import { type ItemName, items } from '../items';
import { rewards } from '../rewards';
import type { Words, Written } from '../Words';
import { donutItem } from './board';

/**
 * Keys both the activity's own row and its ranking rewards, so the two have to change together.
 */
const ID = 'marbles_handbook';
/**
 * Links the activity's row, through `iExplainID`, to its text in `activity/activity_explain`.
 */
const RULES = 3105;
/**
 * The four merges take 31130 to 31133. More than ten would run into the ids of the goals.
 */
const FIRST_MERGE = 31_130;
/**
 * The seven goals take 31140 to 31146, below the ranking's rewards, which are written out from
 * 31151.
 */
const FIRST_TIER = 31_140;

/** The points for a marble of each level. Merging three is worth more than selling them. */
const STARS = [1, 4, 15, 50, 170];
/** What merging into each level brings. */
const MERGES = [{ coin: 800 }, { dog_food: 15 }, { free_diamond: 3 }, { dog_ticket: 3, free_diamond: 5 }];

/** The donuts, and the marbles and stars that must have been collected before the shop has them. */
const DONUTS: readonly [DonutName, Words, number, number][] = [
  ['strawberry', { cn: '草莓', en: 'Strawberry' }, 0, 0],
  ['matcha', { cn: '抹茶', en: 'Matcha' }, 0, 0],
  ['chocolate', { cn: '巧克力', en: 'Chocolate' }, 0, 0],
  ['cookie', { cn: '曲奇', en: 'Cookie' }, 0, 0],
  ['blueberry', { cn: '蓝莓', en: 'Blueberry' }, 7, 30],
  ['ice', { cn: '冰霜', en: 'Ice' }, 11, 80],
  ['melon', { cn: '西瓜', en: 'Melon' }, 15, 180],
  ['rainbow', { cn: '彩虹', en: 'Rainbow' }, 20, 400],
];

/**
 * Scores and their rewards, in ascending order. The index gives the reward's id: the third, for 60
 * points, is 31142 and brings 10 free diamonds. `reward_info`, `rewards` and `goals` all read this
 * list, so a new goal needs only a line here.
 */
const TIERS = [
  [10, { coin: 1500 }],
  [30, { dog_food: 30 }],
  [60, { free_diamond: 10 }],
  [120, { coin: 6000 }],
  [250, { dog_ticket: 1 }],
  [500, { free_diamond: 40 }],
  [900, { dog_ticket: 4, coin: 20_000 }],
] as const;

/** What the rules say of the goals. */
const goals = (language: 'cn' | 'en', points: string): string =>
  TIERS.map(([score, reward]) => {
    // Groups the digits the English way in both languages, so that 20,000 coins read the same in
    // each.
    const prizes = Object.entries(reward).map(
      ([item, amount]) => `${items[item as ItemName].name[language]} ×${amount.toLocaleString('en')}`,
    );
    // The caller's `points` follows the number directly, which is why the English one begins with
    // a space: `10 points`, but `10分`.
    return `<b>${score}${points}</b> ${prizes.join(language === 'cn' ? '，' : ', ')}`;
  }).join('<br>');

/**
 * Levels count from 1, so lists indexed by level subtract 1. `STARS` needs an entry for each
 * level, and `MERGES` one for each level but the first.
 */
const LEVELS = Array.from({ length: TOP_LEVEL }, (_, i) => i + 1);
/**
 * Gives each donut a run of `TOP_LEVEL` ids without gaps. With five levels, matcha (index 1) at
 * level 3 is `FIRST_MARBLE` + 7. Inserting a donut before others, or changing `TOP_LEVEL`, would
 * shift the ids after it, so new donuts belong at the end.
 */
const marbleOf = (donut: number, level: number): number => FIRST_MARBLE + donut * TOP_LEVEL + level - 1;

/**
 * Optional fields are spread in only where they apply, since spreading `false` adds nothing. A
 * level 1 marble has no merge reward, because no merge leads to it; level 2 takes the first,
 * 31130, and level 5 the last, 31133. The shop's conditions stand only on the level 1 row, and
 * only for donuts that have any: blueberry's holds 7 marbles and 30 stars. The conditions numbered
 * 2 to 4 are written once, on the first donut's level 1 row, so whichever donut heads the list
 * carries them.
 */
const rows = DONUTS.flatMap(([name, cName, marbles, stars], donut) =>
  LEVELS.map((level): [number, Written<MarbleRow>] => [
    marbleOf(donut, level),
    {
      cItem: donutItem(name),
      cName,
      iLevel: level,
      iStar: STARS[level - 1]!,
      iSole: 1,
      ...(level > 1 && { iCompoundReward: FIRST_MERGE + level - 2 }),
      ...(level === 1 && marbles > 0 && { cConditions: [marbles, stars] as const }),
      ...(donut === 0 &&
        level === 1 && { cConditions2: [1, 170], cConditions3: [2, 220], cConditions4: [3, 280] }),
    },
  ]),
);

/** Donuts in capsules, which merge. */
export default {
  ...rewards({
    ...Object.fromEntries(MERGES.map((items, i) => [FIRST_MERGE + i, items])),
    ...Object.fromEntries(TIERS.map(([, items], i) => [FIRST_TIER + i, items])),
    31151: { dog_ticket: 4, free_diamond: 50 },
    31152: { dog_ticket: 3, free_diamond: 30 },
    31153: { dog_ticket: 2, free_diamond: 20 },
    31154: { dog_ticket: 1, free_diamond: 10 },
    31155: { marble_refresh: 5, coin: 5000 },
    31156: { marble_refresh: 3 },
  }),

  'marbles_handbook/args': {
    MARBLES_BAG_COLUMN: 6,
    MARBLES_BAG_ROW: 5,
    MARBLES_BUY_COST_LV1: 1500,
    MARBLES_BUY_COST_LV2: 1800,
    MARBLES_BUY_COST_LV3: 2200,
    MARBLES_BUY_COST_LV4: 2700,
    MARBLES_CAT_CALLOUT: [63100020, 63100021, 63100022, 63100023, 63100024],
    MARBLES_UNIVERSAL_HOODLE_REQUIRED: 10,
  } satisfies Tables['marbles_handbook/args'],
  'marbles_handbook/handbook': Object.fromEntries(rows),
  'marbles_handbook/compound_info': Object.fromEntries(
    DONUTS.map(([name], donut) => [
      donutItem(name),
      Object.fromEntries(LEVELS.map((level) => [level, { iMarbleID: marbleOf(donut, level) }])),
    ]),
  ),
  'marbles_handbook/level_info': Object.fromEntries(
    LEVELS.map((level): [number, MarbleLevel] => [
      level,
      { cSkin: `marbles/front_${level}.png`, cBottom: `marbles/back_${level}.png`, iScale: 100 },
    ]),
  ),
  'marbles_handbook/refresh_info': [300, 400, 500, 600].map((iAmount) => ({ iAmount })),
  'marbles_handbook/reward_info': TIERS.map(([iScore], i) => ({ iScore, iRewardID: FIRST_TIER + i })),

  'activity/activity_info': {
    [ID]: {
      cName: { cn: '甜甜圈扭蛋', en: 'Donut Capsules' },
      cBanner: 'activityBanners/marbles.png',
      cHost: 'cats/ginger_sit.png',
      iMinStar: 150,
      iExplainID: RULES,
      iExplainOpen: 1,
      iMsgOpen: 0,
      iRankOpen: 1,
      iMarketOpen: 0,
    } satisfies Written<ActivityInfo>,
  },
  'activity/activity_explain': {
    [RULES]: {
      cParseContent: [
        { type: 'announce_main', content: { cn: '三个变一个', en: 'Three make one' } },
        {
          type: 'rich_text',
          content: {
            cn: `买下扭蛋放进背包。<b>三个一样的扭蛋</b>会合成更高一级的，最高${TOP_LEVEL}级，还有奖励。`,
            en: `Buy capsules for your bag. <b>Three of the same</b> merge into one of the next level, up to level ${TOP_LEVEL}, and bring a reward.`,
          },
        },
        { type: 'announce_main', content: { cn: '出售得分', en: 'Selling for points' } },
        {
          type: 'rich_text',
          content: {
            cn: '点一下背包里的扭蛋，就能卖掉它换积分。等级越高，分数越多。积分达到目标，马上获得奖励。每周五晚上按排名发放奖励，背包里的扭蛋会留到下一轮。',
            en: 'Tap a capsule in your bag to sell it for points: the higher its level, the more. You’re rewarded as soon as your score reaches a goal, and for your place every Friday night. Your capsules stay for the next round.',
          },
        },
        { type: 'announce_main', content: { cn: '积分目标', en: 'Goals' } },
        { type: 'rich_text', content: { cn: goals('cn', '分'), en: goals('en', ' points') } },
        { type: 'announce_main', content: { cn: '图鉴和刷新', en: 'Handbook and refreshes' } },
        {
          type: 'rich_text',
          content: {
            cn: '每收集到一种新扭蛋，背包就多一格，商店也会慢慢出现新的甜甜圈。每刷新10次商店，可以任选一个2级扭蛋。',
            en: 'Every capsule that you get for the first time adds a place to your bag, and brings new donuts to the shop in time. After 10 refreshes you may choose a free capsule of level 2.',
          },
        },
      ],
    },
  },
  'activity/rank_reward': {
    [ID]: [
      { iLastPlace: 1, iRewardID: 31_151 },
      { iLastPlace: 2, iRewardID: 31_152 },
      { iLastPlace: 3, iRewardID: 31_153 },
      { iLastPlace: 10, iRewardID: 31_154 },
      { iLastPlace: 30, iRewardID: 31_155 },
      { iLastPlace: 999, iRewardID: 31_156 },
    ],
  },
};
