/*
 * Builds the tables of the star and family tournaments: tasks, rewards by place, progress gifts,
 * divisions and the rewards they point to. Tables are tied together by reward ids that are counted
 * up from a first id, so the order of each list matters and the ids must also exist in
 * `rewardTables`. Each division ends one below the start of the next, as in 0 to 399, and the last
 * runs to 999,999,999.
 */
import type { FamilyTaskRow, PlaceRow } from '#compete/tournaments/tables';
import type { Range } from '#config/ranks';
import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';
import type { Words } from '../Words';

/**
 * Used both as the target in the arguments and as the progress shown on the gift, so that the two
 * agree.
 */
const STAR_TARGET = 30;
const STAR_GIFT = 24_620;
/**
 * The position picks the reward: 300 leads to 24641 and 2500 to 24644. A further score needs its
 * own gift under the next id.
 */
const FAMILY_GIFTS = [300, 800, 1500, 2500];

/** The families' divisions: the prosperity at which each begins, and its name. */
const DIVISIONS: readonly (readonly [number, Words])[] = [
  [0, { cn: '木屋II', en: 'Cabin II' }],
  [400, { cn: '木屋I', en: 'Cabin I' }],
  [900, { cn: '砖房II', en: 'Cottage II' }],
  [1600, { cn: '砖房I', en: 'Cottage I' }],
  [2500, { cn: '洋房II', en: 'Villa II' }],
  [3600, { cn: '洋房I', en: 'Villa I' }],
  [4900, { cn: '庄园II', en: 'Manor II' }],
  [6400, { cn: '庄园I', en: 'Manor I' }],
  [8100, { cn: '宫殿II', en: 'Palace II' }],
  [10_000, { cn: '宫殿I', en: 'Palace I' }],
];

/**
 * `text` is an offset to a tip id, so 3 gives 62450103. Tasks may share a tip, as the first two
 * do. `iSign` separates tasks that count the same thing, such as the two for coins.
 */
const task = (
  cCount: FamilyTaskRow['cCount'],
  iSign: 1 | -1,
  iThreshold: number,
  iTaskScore: number,
  iHours: number,
  cIcon: string,
  text: number,
): FamilyTaskRow => ({
  cCount,
  iSign,
  iThreshold,
  iTaskScore,
  iHours,
  cIcon,
  cBottomTipsID: 62_450_100 + text,
});

/** Each range of places ends with the given one, and earns the reward with the next id. */
function places(firstReward: number, ...lastPlaces: number[]): PlaceRow[] {
  // A range starts one after the previous last place, or at 1 when there is none. The star list 1,
  // 2, 3, 10, 30, 9999 thus gives its fourth row places 4 to 10 and reward 24604. The last places
  // must rise, or a range would end before it starts.
  return lastPlaces.map((last, i) => ({
    iPlace: [(lastPlaces[i - 1] ?? 0) + 1, last] as Range,
    iReward: firstReward + i,
  }));
}

/** Gifts show the progress at which they wait beside their items. */
function gifts(
  list: Readonly<Record<number, readonly [at: number, items: Parameters<typeof rewards>[0][number]]>>,
) {
  // `rewards` takes only the items, so the progress is dropped here and put back into `cShow`
  // below.
  const tables = rewards(Object.fromEntries(Object.entries(list).map(([id, [, items]]) => [id, items])));
  // The rows are changed in place, and their keys must be the ids of `list` for the lookup to
  // work. The star gift's text becomes `[30;` followed by the old text and `]`.
  for (const [id, row] of Object.entries(tables['reward/reward']))
    row.cShow = `[${list[Number(id)]![0]};${row.cShow}]`;
  return tables;
}

/**
 * Matched by position to the eight ranges of `tournament/family_reward`: first place gains 800,
 * fifth stays level, and eighth or lower loses 300. A new range needs a value here too.
 */
const PROSPERITY = [800, 500, 300, 100, 0, -100, -200, -300];

/**
 * Both entries hold the same table names, so spreading them into the export would let the second
 * replace the first. The export merges their rows table by table instead.
 */
const rewardTables = [
  rewards({
    24601: { coin: 50_000, dog_food: 300, dog_ticket: 2 },
    24602: { coin: 40_000, dog_food: 240, dog_ticket: 1 },
    24603: { coin: 30_000, dog_food: 200, dog_ticket: 1 },
    24604: { coin: 20_000, dog_food: 120 },
    24605: { coin: 12_000, dog_food: 80 },
    24606: { coin: 6000, dog_food: 40 },

    24631: { coin: 30_000, dog_food: 240 },
    24632: { coin: 24_000, dog_food: 200 },
    24633: { coin: 20_000, dog_food: 160 },
    24634: { coin: 16_000, dog_food: 120 },
    24635: { coin: 14_000, dog_food: 100 },
    24636: { coin: 12_000, dog_food: 80 },
    24637: { coin: 10_000, dog_food: 60 },
    24638: { coin: 8000, dog_food: 40 },

    24651: { coin: 20_000, dog_food: 150, diamond: 20 },
    24652: { coin: 12_000, dog_food: 100, diamond: 10 },
    24653: { coin: 8000, dog_food: 60 },
    24654: { coin: 4000, dog_food: 30 },
  }),
  gifts({
    [STAR_GIFT]: [STAR_TARGET, { coin: 8000, dog_food: 60 }],
    24641: [FAMILY_GIFTS[0]!, { coin: 2000, dog_food: 20 }],
    24642: [FAMILY_GIFTS[1]!, { coin: 4000, dog_food: 40 }],
    24643: [FAMILY_GIFTS[2]!, { coin: 6000, dog_food: 60 }],
    24644: [FAMILY_GIFTS[3]!, { coin: 10_000, dog_food: 100 }],
  }),
];

/**
 * `i` starts at 1 and must match the reward ids: tier 2 covers 10 percent and pays 24652.
 */
const tier = (i: number, iPercent: number) => ({
  iPercent,
  iProportionText: 62_450_200 + i,
  iRewardText: 62_450_210 + i,
  iReward: 24_650 + i,
});

/** The star tournament and the family tournament. */
export default {
  'tournament/args': {
    MIN_PROSPERITY_CONTRIBUTE_RANK: 100,
    TASKS_PER_DAY: 10,
    STAR_TARGET,
    STAR_TARGET_REWARD: STAR_GIFT,
    PRIZE_ODDS: 8,
    PRIZE_FOOD: 10,
  } satisfies Tables['tournament/args'],
  'tournament/family_tournament_task': {
    1: task('strength', -1, 10, 20, 0, 'getprops/icon_boom01.png', 1),
    2: task('strength', -1, 20, 40, 6, 'getprops/icon_boom01.png', 1),
    3: task('coin', 1, 20_000, 30, 0, 'getprops/icon_prop01.png', 2),
    4: task('coin', -1, 25_000, 30, 0, 'icons/coin.png', 3),
    5: task('star', 1, 3, 40, 0, 'getprops/icon_star_1.png', 4),
    6: task('dogfood_cnt', 1, 80, 20, 0, 'getprops/icon_dogfood.png', 5),
  } satisfies Tables['tournament/family_tournament_task'],
  'tournament/star_reward': places(24_601, 1, 2, 3, 10, 30, 9999),
  'tournament/family_reward': places(24_631, 1, 2, 3, 4, 5, 6, 7, 9999).map((row, i) => ({
    ...row,
    iProsperity: PROSPERITY[i]!,
  })),
  'tournament/family_target': FAMILY_GIFTS.map((iScore, i) => ({ iScore, iReward: 24_641 + i })),
  'tournament/family_tournament_level': DIVISIONS.map(([from, cRankName], i) => ({
    arrProsperityRegion: [from, (DIVISIONS[i + 1]?.[0] ?? 1e9) - 1] as Range,
    iRankIdx: i,
    cRankName,
    cRankNameIcon: `championship/leve/level_${i + 1}.png`,
  })),
  'family/rank_imme_finish': [
    { iRange: [0, 0] as Range, iDiamond: 0 },
    { iRange: [1, 3] as Range, iDiamond: 10 },
    { iRange: [4, 9] as Range, iDiamond: 30 },
  ],
  'family/rank_user_reward': { 1: tier(1, 3), 2: tier(2, 10), 3: tier(3, 30), 4: tier(4, 60) },
  'reward/reward': Object.assign({}, ...rewardTables.map((tables) => tables['reward/reward'])),
  'reward/content': Object.assign({}, ...rewardTables.map((tables) => tables['reward/content'])),
};
