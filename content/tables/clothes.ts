/*
 * Builds the tables for dog clothes and for the wheel that gives them away. For each kind of dog,
 * the same wheel becomes a reward pool with that kind's own adult dog and clothes. The pool's
 * contents name these two prizes by text, such as `adult_1001`, and `item/item_name` turns the
 * text into an item id. Each piece of clothing gets two rows under one id, one with its look and
 * worth and one as an item.
 */
import { ITEM_CATEGORY, ITEM_KIND } from '#config/ITEM_KIND';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { RewardContent } from '#config/rewards';
import type { Tables } from '#config/Tables';
import { ALL_CLOTHES, type Clothes, clothesId, OUTFITS, partsOf } from '../art/clothes/outfits';
import { breeds, DOG_KINDS, type DogKind } from '../art/dogs/breeds';
import type { ItemName } from '../items';
import { rewards } from '../rewards';

/** The worth that clothes add, by level. Each level is worth more than the two that make it. */
const PRICES = [10_000, 22_000, 48_000, 100_000, 210_000];
/**
 * Clothes of this level and above get the sparkle.
 */
const EFFECT_LEVEL = 4;
/**
 * Equal to the purity range of grade 7 in `breed_pet/char_evaluate`. Nothing links the two, so a
 * change there must be repeated here.
 */
const SSS_PURITY = [8300, 9300];

/** The wheel, clockwise from its top left, with each prize's weight. The dog and the clothes have odds of their own. */
const WHEEL: readonly (readonly [prize: ItemName | 'dog' | 'clothes', amount: number, weight: number])[] = [
  ['dog', 1, 0],
  ['coin', 10_000, 16],
  ['dog_food', 200, 16],
  ['secret_food', 2, 7],
  ['clothes_ticket', 1, 4],
  ['strength', 10, 10],
  ['coin', 30_000, 7],
  ['bone_ss', 2, 6],
  ['clothes', 1, 0],
  ['dog_food', 500, 7],
  ['diamond', 30, 5],
  ['coin', 100_000, 2],
  ['dog_ticket', 1, 4],
  ['precious_food', 1, 3],
  ['strength', 20, 5],
  ['bone_sss', 1, 3],
];

/**
 * Kind 1001 gets pool 19201. Only the last two digits count, so they must differ between kinds,
 * and must not be 21 to 23, which would meet the ids in `marks`.
 */
const poolId = (kind: DogKind) => 19200 + (Number(kind) % 100);
/**
 * Kind 1001 gives item 50101, under the same condition that the last two digits differ.
 */
const dogItem = (kind: DogKind) => 50100 + (Number(kind) % 100);
const iconOf = (id: number) => `clothesHeads/${id}.png`;
/**
 * The key is a function because the tables need different ones for the same kinds: the kind
 * itself, its pool's id or a prize's name.
 */
const byKind = <R>(key: (kind: DogKind) => string | number, row: (kind: DogKind) => R) =>
  Object.fromEntries(DOG_KINDS.map((kind) => [key(kind), row(kind)]));
const byClothes = <R>(row: (clothes: Clothes) => R) =>
  Object.fromEntries(ALL_CLOTHES.map((clothes) => [clothes.id, row(clothes)]));

/** Odds in hundredths of a percent that rise by `step`. The draw after the last row is certain. */
const risingOdds = (first: number, step: number, length: number) =>
  Object.fromEntries(Array.from({ length }, (_, i) => [i + 1, { iPro: first + i * step }]));

/**
 * Keeps the order and length of `WHEEL`. The weights in `other_item_prob` are taken from the same
 * list, so prize and weight match by position.
 */
function poolOf(kind: DogKind): RewardContent[] {
  return WHEEL.map(([prize, cNum]) => {
    // Only the dog carries an attribute, the range for its purity.
    if (prize === 'dog') return { cItem: `adult_${kind}`, cNum, cAttr: { breed_purity: SSS_PURITY } };
    return { cItem: prize === 'clothes' ? `clothes_${kind}` : prize, cNum };
  });
}

function clothesRow(clothes: Clothes) {
  const { id, kind, level } = clothes;
  const { cn, en } = OUTFITS[level - 1]!.name;
  // Gives two entries for each part, its picture and its position. They become columns with the
  // slot in their name, such as `cPart1Skin` and `arrPart1Pos` for slot 1.
  const parts = partsOf(clothes).flatMap(({ slot, x, y }) => [
    [`cPart${slot}Skin`, `commonDog/clothes/${id}_${slot}.png`],
    [`arrPart${slot}Pos`, [x, y]],
  ]);
  // `iLevelUp` is the id of the next level, or 0 at the top. It relies on the levels of a kind
  // having consecutive ids. Below `EFFECT_LEVEL` the last spread receives `false` and adds no
  // columns.
  return {
    iKind: Number(kind),
    iLevel: level,
    iLevelUp: level < OUTFITS.length ? id + 1 : 0,
    iPrice: PRICES[level - 1],
    cDec: { cn: `${level}级${cn}`, en: `L${level}${en}` },
    cHeadSrc: iconOf(id),
    ...Object.fromEntries(parts),
    ...(level >= EFFECT_LEVEL && { cEffect: 'sparkle', arrEffectPos: [150, 180] }),
  };
}

/** The wheel shows the last two characters of the name. */
function itemRow({ id, kind, level }: Clothes) {
  const { cn, en } = OUTFITS[level - 1]!.name;
  // The level stands last so that those two characters show it, as `L3` or `3级`. A level of two
  // digits would no longer fit.
  return {
    cName: { cn: `${breeds[kind].cn}${cn} ${level}级`, en: `${breeds[kind].en} ${en} L${level}` },
    cIcon: iconOf(id),
    iKind: ITEM_KIND.KIND_PROP,
    iCategory: ITEM_CATEGORY.CATEGORY_NONE,
  };
}

/**
 * Kept in a constant because its two tables are merged with the pools below. Spreading it into the
 * export directly would let the pools replace these rows.
 */
const marks = rewards({ 19221: { dog_food: 500 }, 19222: { clothes_ticket: 2 }, 19223: { dog_ticket: 3 } });
/**
 * For each kind, its dog and its clothes of level 1, which are also the clothes on the wheel.
 */
const topPrizes = DOG_KINDS.flatMap((kind) => [dogItem(kind), clothesId(kind, 1)]);

/** Dog clothes and their draw. */
export default {
  'backyard_pet_clothes/args': {
    BACKYARD_CLOTHES_TURNTABLE_COST: 80,
    BACKYARD_CLOTHES_TURNTABLE_ORDER: DOG_KINDS.map(Number),
    BACKYARD_CLOTHES_RARE_ITEMS: [...topPrizes, T.PET_CLOTHES_TICKET, T.COMMON_PET_TICKET],
    BACKYARD_CLOTHES_RARE_RARE_ITEMS: topPrizes,
    ROUND_DAYS: 3,
  } satisfies Tables['backyard_pet_clothes/args'],
  'backyard_pet_clothes/clothes': byClothes(clothesRow),
  'backyard_pet_clothes/other_item_prob': byKind(String, (kind) => ({
    iRewardID: poolId(kind),
    arrWeight: WHEEL.map(([, , weight]) => weight),
  })),
  'backyard_pet_clothes/reward_info': {
    1: { iScore: 5, iRewardID: 19221 },
    2: { iScore: 10, iRewardID: 19222 },
    3: { iScore: 20, iRewardID: 19223 },
  } satisfies Tables['backyard_pet_clothes/reward_info'],
  'backyard_pet_clothes/sss_prob': risingOdds(50, 10, 59),
  'backyard_pet_clothes/permanent_clothes_prob': risingOdds(1500, 1000, 7),

  'item/item': byClothes(itemRow),
  'item/item_name': {
    ...byKind((kind) => `adult_${kind}`, dogItem),
    ...byKind(
      (kind) => `clothes_${kind}`,
      (kind) => clothesId(kind, 1),
    ),
  },
  'reward/reward': {
    ...marks['reward/reward'],
    ...byKind(poolId, (kind) => ({ cShow: '', cReward: `pool_${kind}` })),
  },
  'reward/content': { ...marks['reward/content'], ...byKind((kind) => `pool_${kind}`, poolOf) },
};
