/*
 * Defines the champion adoption event from two lists, the wheel's prizes and the levels. Each
 * level becomes an info row whose reward id leads to a prize set scaled for that level, and the
 * rules text reads its odds, guarantee and grades from the same data. The remaining tables hang on
 * one activity id: the daily tasks' tickets feed the wheel, places in the ranking pay more
 * tickets, and the shop sells them for cash or diamonds.
 */
import type { ActivityInfo } from '#activity/framework/tables';
import type { Tables } from '#config/Tables';
import { GRADES } from '../art/dogs/breeds';
import { forCash, forDiamonds, type Goods } from '../goods';
import { packLook } from '../packs';
import { rewards } from '../rewards';
import type { Written } from '../Words';

/**
 * Key of this activity in the info, ranking, shop and pop-up tables; these rows have to agree on
 * it.
 */
const ID = 'king_dog_adopt';
/**
 * Joins the activity's `iExplainID` to its rules text.
 */
const RULES = 2901;
/**
 * Each level takes the next id, so four levels use 29110 to 29113. The ranking rewards start at
 * 29121, which leaves room for eleven levels.
 */
const FIRST_PRIZES = 29_110;

/** The wheel's prizes, with the weight of each. Every item occurs once, since it is how the wheel finds its slot. */
const PRIZES = [
  ['coin', 4000, 300],
  ['dog_food', 60, 250],
  ['secret_food', 2, 100],
  ['free_diamond', 4, 80],
  ['clothes_ticket', 1, 30],
  ['inspiration', 5, 100],
  ['bone_ss', 1, 60],
  ['furniture_ticket', 1, 60],
  ['dog_ticket', 1, 20],
] as const;

/** The amounts that grow with the level. */
const GROWING: readonly string[] = ['coin', 'dog_food', 'secret_food', 'free_diamond'];

/** Each level's draw price in tickets, and the adoptions that lead to the next. The first champion is an SSS dog. */
const LEVELS = [
  [1, 1],
  [2, 2],
  [3, 2],
  [4, 3],
] as const;

/**
 * Grades count from 1 here but `GRADES` from 0, so grade 7 is `GRADES[6]` in the rules text. Odds
 * are in hundredths of a percent: 150 is shown as 1.5%. The text quotes the first level only, so
 * odds and guarantee must stay equal on all levels. The guarantee of 40 spins caps an adoption at
 * 40 tickets on the first level and 160 on the fourth. Weights keep the order of `PRIZES`, as do
 * the prize sets, and add up to 1000.
 */
const levels = LEVELS.map(([iCostCnt, iLevelUpCondition], i) => ({
  iCostCnt,
  iLevelUpCondition,
  iDrawGuaranteeCnt: 40,
  iAdoptOdds: 150,
  iEvaluate: 7 + i,
  iPetLevelIconSrc: `dogGrades/grade_${7 + i}.png`,
  iRewardID: FIRST_PRIZES + i,
  arrWeight: PRIZES.map(([, , weight]) => weight),
}));

/**
 * Takes the level's index from 0, not its number: coins go from 4000 at index 0 to 16,000 at index
 * 3, while a clothes ticket stays at 1.
 */
const prizesOf = (level: number) =>
  Object.fromEntries(
    PRIZES.map(([item, amount]) => [item, GROWING.includes(item) ? amount * (level + 1) : amount]),
  );

const daily = { iLimit: 1, iDaily: 1 };
/**
 * The contents are named once because the cash row and the diamond row of a pack both use them,
 * 502001 and 502011 for this one. That way the two ways to pay bring the same items.
 */
const GIFT = { king_dog_ticket: 5, coin: 20_000 };
const BUNDLE = { king_dog_ticket: 8, dog_food: 300 };
const CRATE = { king_dog_ticket: 20, secret_food: 10, dog_food: 500 };
/**
 * Spread after the price fields in the shop rows, so its limits and look win over any field of the
 * same name there.
 */
const gift = { ...daily, ...packLook('tickets', '每日领养礼包', 'Daily Adoption Gift') };
const bundle = { ...daily, ...packLook('value', '领养券礼包', 'Ticket Bundle') };
const crate = { ...daily, ...packLook('vip', '领养券宝箱', 'Ticket Crate') };

/** The adoption of champions: golden retrievers from SSS to SSSSSS. */
export default {
  ...rewards({
    ...Object.fromEntries(levels.map((_, i) => [FIRST_PRIZES + i, prizesOf(i)])),
    29121: { king_dog_ticket: 10, diamond: 50 },
    29122: { king_dog_ticket: 6, diamond: 30 },
    29123: { king_dog_ticket: 4, diamond: 20 },
    29124: { king_dog_ticket: 3, diamond: 10 },
    29125: { king_dog_ticket: 2, coin: 10_000 },
    29126: { king_dog_ticket: 1, coin: 5000 },
  }),

  'king_dog_adopt/king_dog_adopt_info': Object.fromEntries(
    levels.map((level, i) => [i + 1, level]),
  ) satisfies Tables['king_dog_adopt/king_dog_adopt_info'],
  'king_dog_adopt/tasks': [
    { iTextID: 62900101, cCount: 'wheels', iTotal: 5, iTickets: 1 },
    { iTextID: 62900101, cCount: 'wheels', iTotal: 40, iTickets: 1 },
    { iTextID: 62900102, cCount: 'dogs', iTotal: 2, iTickets: 1 },
  ] satisfies Tables['king_dog_adopt/tasks'],

  'activity/activity_info': {
    [ID]: {
      cName: { cn: '金牌狗领养', en: 'Adopt a Champion' },
      cBanner: 'activityBanners/adoption.png',
      cHost: 'dogs/1005_adult_sit.png',
      iMinStar: 220,
      iExplainID: RULES,
      iExplainOpen: 1,
      iMsgOpen: 0,
      iRankOpen: 1,
      iMarketOpen: 1,
    } satisfies Written<ActivityInfo>,
  },
  'activity/activity_explain': {
    [RULES]: {
      cParseContent: [
        { type: 'announce_main', content: { cn: '领养金牌狗', en: 'Adopting a champion' } },
        {
          type: 'rich_text',
          content: {
            cn: `转动转盘，就有机会领养一只<b>金牌金毛</b>。每次有${levels[0]!.iAdoptOdds / 100}%的机会，最多${levels[0]!.iDrawGuaranteeCnt}次必得。`,
            en: `Spin the wheel for a chance to adopt a <b>golden champion</b>. Each spin has a ${levels[0]!.iAdoptOdds / 100}% chance, and one of ${levels[0]!.iDrawGuaranteeCnt} always brings it home.`,
          },
        },
        { type: 'announce_main', content: { cn: '领养等级', en: 'Levels' } },
        {
          type: 'rich_text',
          content: {
            cn: `领养成功后会升级，金牌狗的评级从${GRADES[6]!.toUpperCase()}一直升到${GRADES[9]!.toUpperCase()}，每次需要的领养券也会变多。等级和次数不会清零。`,
            en: `Adoptions raise your level, the champion’s grade (from ${GRADES[6]!.toUpperCase()} to ${GRADES[9]!.toUpperCase()}) and the price of a spin. None of this is ever reset.`,
          },
        },
        { type: 'announce_main', content: { cn: '领养券', en: 'Tickets' } },
        {
          type: 'rich_text',
          content: {
            cn: '每天完成任务可以获得领养券。每用一张领养券得10分，每周二晚上按排名发放奖励，奖励会寄到你的邮箱。',
            en: 'Complete daily tasks to get tickets. Each one that you use scores 10 points. Places are rewarded by mail every Tuesday night.',
          },
        },
      ],
    },
  },
  'activity/rank_reward': {
    [ID]: [
      { iLastPlace: 1, iRewardID: 29_121 },
      { iLastPlace: 2, iRewardID: 29_122 },
      { iLastPlace: 3, iRewardID: 29_123 },
      { iLastPlace: 10, iRewardID: 29_124 },
      { iLastPlace: 30, iRewardID: 29_125 },
      { iLastPlace: 999, iRewardID: 29_126 },
    ],
  },
  'activity_market/market_layout': {
    [ID]: {
      cDesc: { cn: '领养商店', en: 'Adoption Shop' },
      cShopGoodsID: '502001|502011,502002|502012,502003|502013',
    },
  },
  'activity_market/market_pop': { [ID]: { cPopingID: '502001|502011,502002|502012' } },
  'market/item_market': {
    502001: { ...forCash(29_101, 6, 18, GIFT), ...gift },
    502011: { ...forDiamonds(90, 180, GIFT), ...gift },
    502002: { ...forCash(29_102, 12, 30, BUNDLE), ...bundle },
    502012: { ...forDiamonds(180, 300, BUNDLE), ...bundle },
    502003: { ...forCash(29_103, 30, 78, CRATE), ...crate },
    502013: { ...forDiamonds(450, 780, CRATE), ...crate },
  } satisfies Record<number, Goods>,
};
