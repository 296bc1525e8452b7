/*
 * Builds the pets' animation, chat and feeding tables from short lists. Animation ids come from
 * `animationId` both where a pet refers to them and where their paths are listed, so the two
 * match. The chat, food, theme and result rows are numbered from 1 by their place in a list, and a
 * wish names its food by that same number.
 */
import type { TableName, Tables } from '#config/Tables';
import { animationId, FOODS, type Food, MAP_PETS, type Pose } from '../homePets';
import type { Words, Written } from '../Words';

/**
 * Keys start at 1, not 0. Inserting a row anywhere but at the end renumbers those after it.
 */
const numbered = <R>(rows: readonly R[]) => Object.fromEntries(rows.map((row, i) => [i + 1, row]));
const pets: [string, readonly Pose[]][] = Object.entries(MAP_PETS);

/**
 * A pet that isn't listed here gets an empty name.
 */
const VARIETIES: Record<string, Words> = {
  1001: { cn: '柴犬', en: 'Shiba' },
  2001: { cn: '短毛猫', en: 'Shorthair' },
};

function animationsOf(pet: string, poses: readonly Pose[]) {
  // Keeps the wanted order and its repeats, and drops poses that the pet lacks: one with `left`
  // but not `right` moves with `left` twice.
  const ids = (...wanted: Pose[]) =>
    wanted.filter((pose) => poses.includes(pose)).map((pose) => animationId(pet, pose));
  // `idle` is not checked against the poses, so every pet needs it, or its default would have no
  // path in `pet/pet_ani_info`. A pet without `jump` tries `happy` instead.
  return {
    cName: VARIETIES[pet] ?? '',
    iDefault: animationId(pet, 'idle'),
    cMoveAni: ids('left', 'right', 'left', 'right'),
    cAni: ids(poses.includes('jump') ? 'jump' : 'happy', 'nap'),
  };
}

const CHAT = [
  ['汪！你回来啦！', 'Woof! You’re back!'],
  ['摸摸头，再摸一下', 'One more pat, please'],
  ['我闻到甜甜圈了', 'I smell donuts'],
  ['沙发不是我咬的', 'I didn’t chew the sofa'],
  ['今天也最喜欢你', 'You’re my favourite'],
  ['尾巴又跑掉了……', 'My tail got away again'],
  ['这个家越来越棒啦', 'I love this house'],
] as const;

/**
 * Typed by `Food`, so that a new food won't compile without a price.
 */
const PRICES: Record<Food, number> = { meat: 200, fish: 180, carrot: 60, apple: 80, milk: 100, donut: 150 };

/** What the dog may wish for: the text of the wish, the food, and the fewest and most portions that grant it. */
const WISHES = {
  muchMeat: [61600101, 'meat', 2, 3],
  someFish: [61600102, 'fish', 1, 3],
  oneMilk: [61600103, 'milk', 1, 1],
  noDonut: [61600104, 'donut', 0, 0],
  twoCarrots: [61600105, 'carrot', 2, 2],
  someApple: [61600106, 'apple', 1, 3],
  noMeat: [61600107, 'meat', 0, 0],
  allDonuts: [61600108, 'donut', 3, 3],
} as const;

/**
 * `cPreTips` and `arrWish` follow the order of the names, so a text and its wish share an index.
 * The food's type is its place in `FOODS` plus 1, its key in `pet/pet_feed_food`. Portions go up
 * to 3, the `iAmount` of each food there.
 */
function theme(cn: string, en: string, ...names: (keyof typeof WISHES)[]) {
  const wishes = names.map((name) => WISHES[name]);
  return {
    cName: { cn, en },
    cPreTips: wishes.map(([text]) => text),
    arrWish: wishes.map(([, food, min, max]) => ({ type: FOODS.indexOf(food) + 1, min, max })),
  };
}

/**
 * `code` only picks the two pictures. The row's key comes from its place in the list, so keep the
 * two in step.
 */
const result = (code: number, iText: 61600111 | 61600112 | 61600113, iCoin: number, iTopCoin = 0) => ({
  cIcon: `home/petsystem/stamp_${code}.png`,
  cPetEmj: `home/petsystem/face_${code}.png`,
  iText,
  iCoin,
  iTopCoin,
});

export default {
  'pet/pet_ani': Object.fromEntries(pets.map(([pet, poses]) => [pet, animationsOf(pet, poses)])),
  'pet/pet_ani_info': Object.fromEntries(
    pets
      .flatMap(([pet, poses]) => poses.map((pose) => animationId(pet, pose)))
      .map((id) => [id, { cPath: `mapPets/${id}` }]),
  ),
  'pet/pet_chat': numbered(CHAT.map(([cn, en]) => ({ cDesc: { cn, en } }))),
  'pet/pet_feed_food': numbered(
    FOODS.map((food) => ({ cIcon: `home/petsystem/${food}.png`, iPrice: PRICES[food], iAmount: 3 })),
  ),
  'pet/pet_feed_theme': numbered([
    theme('大力士套餐', 'Strong Pup', 'muchMeat', 'oneMilk', 'noDonut'),
    theme('田园小清新', 'Garden Fresh', 'twoCarrots', 'someApple', 'noMeat'),
    theme('海边野餐', 'Seaside Picnic', 'someFish', 'someApple', 'oneMilk'),
    theme('甜蜜派对', 'Sweet Party', 'allDonuts', 'oneMilk', 'noMeat'),
    theme('营养满分', 'Square Meal', 'muchMeat', 'someFish', 'twoCarrots'),
  ]),
  'pet/pet_feed_ret': numbered([
    result(1, 61600111, 800),
    result(2, 61600112, 2000),
    result(3, 61600113, 3000, 2000),
  ]),
} satisfies { [N in TableName]?: Written<Tables[N]> };
