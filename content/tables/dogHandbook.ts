/*
 * Builds the tables of the dog handbook, with a reward and a pack for each grade and kind.
 * `pet_handbook/pet` is the entry point: for a grade and a kind it names a reward and a gift, and
 * the gift names the goods to buy and the items to choose from. The ids are calculated from grade,
 * kind and position by the small functions below, so the tables agree as long as they all use
 * them.
 */
import type { TableName, Tables } from '#config/Tables';
import { HANDBOOK_GRADES } from '#dogs/handbook/wire';
import { DOG_KINDS } from '../art/dogs/breeds';
import { forCash } from '../goods';
import { type ItemName, items } from '../items';
import { rewards } from '../rewards';
import type { Written } from '../Words';

/** What the lowest grade's pack offers to choose from. Higher grades multiply it. */
const CHOICES: readonly [ItemName, number][] = [
  ['coin', 60_000],
  ['dog_food', 600],
  ['dog_ticket', 1],
  ['bone_ss', 10],
  ['secret_food', 10],
];
/**
 * The price of each grade's pack, which also scales what it offers. Its keys must cover
 * `HANDBOOK_GRADES`.
 */
const YUAN = { 6: 12, 7: 24, 8: 36, 9: 68, 10: 98 };

/**
 * Rewards belong to a grade and are shared by all kinds: 18106 to 18110.
 */
const rewardId = (grade: number) => 18100 + grade;
const goodsId = (grade: number) => 18200 + grade;
/**
 * Grade 6 and kind 1001 give 61001. Kinds must stay below 10,000, or the ids of two grades could
 * meet.
 */
const giftId = (grade: number, kind: string) => grade * 10_000 + Number(kind);
/**
 * Grade 6 has 60 to 64 and grade 10 has 100 to 104. An eleventh choice would run into the next
 * grade's ids.
 */
const choiceId = (grade: number, i: number) => grade * 10 + i;
/**
 * `rows` returns a list, so a grade can add one row, as for the goods, or several, as for the
 * gifts and choices. All end up in one flat table, where a repeated key would replace the earlier
 * row.
 */
const byGrade = <T>(rows: (grade: keyof typeof YUAN) => [number, T][]) =>
  Object.fromEntries(HANDBOOK_GRADES.flatMap(rows));
const paragraph = (cn: string, en: string) => ({ type: 'rich_text', content: { cn, en } });

/**
 * The choices grow with the price, by its ratio to grade 6 rounded to a whole number: 1, 2, 3, 6
 * and 8. Grade 9 has 68 / 12 = 5.67, so 6 tickets and 360,000 coins. Rounding the factor keeps the
 * tickets whole. In the goods, `iGoodsAmount1` comes after the spread so that it replaces any
 * amount set by `forCash`, whose own contents are empty.
 */
export default {
  ...rewards({
    [rewardId(6)]: { diamond: 10, bone_ss: 3, secret_food: 4 },
    [rewardId(7)]: { diamond: 20, bone_ss: 10, secret_food: 14 },
    [rewardId(8)]: { diamond: 40, bone_sss: 10, secret_food: 30 },
    [rewardId(9)]: { diamond: 80, bone_ssss: 6, precious_food: 10 },
    [rewardId(10)]: { diamond: 150, bone_ssss: 15, precious_food: 25 },
  }),

  'pet_handbook/pet': byGrade((grade) => [
    [
      grade,
      Object.fromEntries(
        DOG_KINDS.map((kind) => [kind, { iRewardID: rewardId(grade), iGiftID: giftId(grade, kind) }]),
      ),
    ],
  ]),
  'pet_handbook/gift': byGrade((grade) => {
    // All choices of the grade as one string, `60|61|62|63|64` for grade 6.
    const iItemID = CHOICES.map((_, i) => choiceId(grade, i)).join('|');
    // The gifts of a grade differ only in their key. Each kind still has its own, because
    // `pet_handbook/pet` points to a gift by grade and kind.
    return DOG_KINDS.map(
      (kind) => [giftId(grade, kind), { iGoodsID: goodsId(grade), iItemCnt: 3, iItemID }] as const,
    ) as [number, Tables['pet_handbook/gift'][0]][];
  }),
  'pet_handbook/op_item': byGrade((grade) =>
    CHOICES.map(([name, amount], i): [number, Tables['pet_handbook/op_item'][0]] => [
      choiceId(grade, i),
      { iItemType: items[name].id, iItemAmount: amount * Math.round(YUAN[grade] / YUAN[6]) },
    ]),
  ),
  // The diamonds have no item type here: the handbook delivers them together with the chosen items.
  'market/item_market': byGrade((grade) => [
    [
      goodsId(grade),
      {
        ...forCash(goodsId(grade), YUAN[grade], YUAN[grade] * 2.5, {}),
        iGoodsAmount1: YUAN[grade] * 10,
        cName: { cn: '图鉴礼包', en: 'Handbook Pack' },
      },
    ],
  ]),

  'pet_handbook/handbook_explain': {
    1: {
      cHeading: { cn: '狗狗图鉴', en: 'The Handbook' },
      cParseContent: [
        paragraph(
          '每个品种第一次获得<b>SS级</b>或更高品级的狗狗时，图鉴中对应的位置就会发光。',
          'The first time you get a breed at grade <b>SS</b> or better, its place on that grade’s shelf lights up.',
        ),
        paragraph(
          '点击发光的狗狗，即可点亮它并领取奖励。品级越高，奖励越丰厚。',
          'Tap the glowing dog to add it and claim its reward. The higher the grade, the richer the reward.',
        ),
        paragraph(
          '出售或交换狗狗不会影响图鉴。',
          'A dog stays in the handbook even if you sell or trade it.',
        ),
      ],
    },
  },
} satisfies { [N in TableName]?: Written<Tables[N]> };
