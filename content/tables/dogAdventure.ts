/*
 * Holds the tables of the dogs' search: rewards, arguments, a ring of 16 places for each stage,
 * titles, rules text and ranking. Only the rings are calculated. Each starts from `RING` and
 * applies the first steps of `RICHER`, so a later stage contains all changes of the earlier ones.
 * The rules text repeats the price of 100 and the 10 searches from the arguments as plain text, so
 * they must be changed together.
 */
import type { AdventureArgs, PoolRow } from '#activity/dogAdventure/rules';
import type { ActivityInfo } from '#activity/framework/tables';
import type { Tables } from '#config/Tables';
import { rewards } from '../rewards';
import type { Written } from '../Words';

/**
 * The key that joins the activity's info to its rank rewards.
 */
const ID = 'dog_adventure';
const RULES = 3002;
/**
 * Used as keys in `rewards` and again, in this order, in `DOG_ADVENTURE_GIFT_REWARDS`.
 */
const [SILVER, GOLD] = [30_201, 30_202];

/**
 * The ring of the first stage: what lies at each place, and its weight. Boxes are below 0, and food is in tenths of the price
 * of a search. On average a search returns 85 % of its price.
 */
const RING = [
  [5, 90],
  [3, 90],
  [-1, 80],
  [8, 80],
  [10, 223],
  [2, 90],
  [15, 159],
  [5, 90],
  [-2, 40],
  [3, 90],
  [20, 111],
  [8, 80],
  [-1, 80],
  [2, 90],
  [50, 38],
  [10, 223],
] as const;

/** The place that becomes richer, but rarer, in each further stage. The dogs then come to the poorest one more often. */
const RICHER = [7, 11, 5, 16, 15, 4, 12];
/**
 * Counts from 1, like the numbers in `RICHER`. This place must not be listed there, as it takes up
 * the weight that the others lose.
 */
const POOREST = 6;

/**
 * Stage 1 is the plain ring and stage 8 has all seven changes. In stage 2, place 7 goes from
 * content 15 with weight 159 to 30 with 76, and the other 83 move to place 6, which rises from 90
 * to 173. The weights therefore add up to 1654 in every stage.
 */
const ringOf = (stage: number): PoolRow => {
  // Copies each pair as well as the list, because the loop adds to a pair in place. Without the
  // copies, the weight moved for one stage would remain in `RING` and be added again for the next.
  const ring = RING.map(([content, weight]) => [content, weight] as [number, number]);
  // None of the listed places holds a box. Contents below 0 stand for boxes, so doubling one would
  // turn -1 into -2, a different box.
  for (const place of RICHER.slice(0, stage - 1)) {
    const [content, weight] = ring[place - 1]!;
    // Twice the content at 0.48 of the weight keeps about 96 % of what the place returned on
    // average. The weight moved to the poorest place brings back a little more.
    const rare = Math.round(weight * 0.48);
    ring[place - 1] = [content * 2, rare];
    // Adds the rounded difference, not 52 % of the weight, so that rounding can't change the
    // total.
    ring[POOREST - 1]![1] += weight - rare;
  }
  // Flattens the pairs into columns numbered from 1, `iContent1` and `iPro1` up to 16.
  // `Object.assign` returns `any` here, so the compiler doesn't check these names against
  // `PoolRow`.
  return Object.assign(
    { iLevel: stage },
    ...ring.map(([content, weight], i) => ({ [`iContent${i + 1}`]: content, [`iPro${i + 1}`]: weight })),
  );
};

/** The dogs' search for food and treasure. */
export default {
  ...rewards({
    [SILVER]: { coin: 2500 },
    [GOLD]: { dog_ticket: 1, coin: 5000 },
    30211: { dog_ticket: 4, free_diamond: 50 },
    30212: { dog_ticket: 3, free_diamond: 30 },
    30213: { dog_ticket: 2, free_diamond: 20 },
    30214: { dog_ticket: 1, adventure_ticket: 2 },
    30215: { adventure_ticket: 2, coin: 5000 },
    30216: { adventure_ticket: 1 },
  }),

  'dog_adventure/args': {
    DOG_ADVENTURE_DOGFOOD_COST: 100,
    DOG_ADVENTURE_CHALLENGE_THRESHOLD: 10,
    DOG_ADVENTURE_AUTO_TIME: 10,
    DOG_ADVENTURE_BUFF_TICKET_COST: 50,
    DOG_ADVENTURE_ORDINARY_GIFT_OPEN_TIME: 1,
    DOG_ADVENTURE_ADVANCED_GIFT_OPEN_TIME: 4,
    DOG_ADVENTURE_GIFT_OPEN_COST: 1,
    DOG_ADVENTURE_GIFT_REWARDS: [SILVER, GOLD],
  } satisfies AdventureArgs,
  'dog_adventure/turntable': Array.from({ length: RICHER.length + 1 }, (_, i) => ringOf(i + 1)),
  'dog_adventure/title': [
    { cLevelRange: [1, 2], iTitle: 63000210 },
    { cLevelRange: [3, 4], iTitle: 63000211 },
    { cLevelRange: [5, 7], iTitle: 63000212 },
    { cLevelRange: [8, 999], iTitle: 63000213 },
  ] satisfies Tables['dog_adventure/title'],

  'activity/activity_info': {
    [ID]: {
      cName: { cn: '狗狗大冒险', en: 'Treasure Trail' },
      cBanner: 'activityBanners/trail.png',
      cHost: 'dogs/1003_adult_sit.png',
      iMinStar: 185,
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
        { type: 'announce_main', content: { cn: '出发寻宝', en: 'On the trail' } },
        {
          type: 'rich_text',
          content: {
            cn: '每次探索用掉<b>100狗粮</b>，狗狗会找到狗粮或宝箱。关卡越高，大奖越大，也越少见。',
            en: 'A search takes <b>100 dog food</b> and finds food or a treasure box. Later stages hold greater prizes, which are rarer too.',
          },
        },
        { type: 'announce_main', content: { cn: '邪恶狗狗', en: 'The evil dog' } },
        {
          type: 'rich_text',
          content: {
            cn: '探索10次后，邪恶狗狗会拦住去路。你最强的5只狗狗会迎战。输了也别怕：再次挑战时，全员等级会提高。赢了就进入下一关。',
            en: 'After 10 searches the evil dog blocks the way, and your five strongest dogs fight it. If they lose, they return with higher levels. If they win, the next stage begins.',
          },
        },
        { type: 'announce_main', content: { cn: '宝箱和排名', en: 'Boxes and ranking' } },
        {
          type: 'rich_text',
          content: {
            cn: '宝箱要等一会儿才能打开，也可以用钻石马上打开。每次探索得1分，打败邪恶狗狗得10分，每周六晚上按排名发放奖励。',
            en: 'Boxes take a while to open, or some diamonds. Each search scores 1 point and each victory 10. Places are rewarded by mail every Saturday night.',
          },
        },
      ],
    },
  },
  'activity/rank_reward': {
    [ID]: [
      { iLastPlace: 1, iRewardID: 30_211 },
      { iLastPlace: 2, iRewardID: 30_212 },
      { iLastPlace: 3, iRewardID: 30_213 },
      { iLastPlace: 10, iRewardID: 30_214 },
      { iLastPlace: 30, iRewardID: 30_215 },
      { iLastPlace: 999, iRewardID: 30_216 },
    ],
  },
};
