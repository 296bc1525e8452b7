/*
 * Sets the numbers for fruit orders and the lucky bag, and defines the rewards that both name by
 * id. Ids 2910 to 2913 are written twice, where they are used and in the rewards, so change them
 * together.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { Tables } from '#config/Tables';
import { items } from '../items';
import { rewards } from '../rewards';

/**
 * The number picks the picture and the tag: 1 gives icon_zhua01.png and [claw1]. The 0 is fixed,
 * so it suits single digits.
 */
const claw = (n: number, { name }: typeof items.cat_claw) => ({
  image: `main/order/icon_zhua0${n}.png`,
  font: name,
  emo: `[claw${n}]`,
  name,
});

/** Fruit orders and the lucky bag. An ordinary player hits about 40 of each fruit a day, enough for three orders. */
export default {
  'order/args': {
    OPEN_STAR: 50,
    HOURS: 8,
    NEED: [6, 14],
    GOLD_PER_FRUIT: 60,
    REWARD: 2910,
    HELP_FRUIT: 2,
  } satisfies Tables['order/args'],

  'lucky_bag/fudai': {
    [T.CAT_CLAW]: claw(1, items.cat_claw),
    [T.DOG_CLAW]: claw(2, items.dog_claw),
    [T.PIG_CLAW]: claw(3, items.pig_claw),
  },
  'lucky_bag/fudai_reward': {
    1: { iReward: 2911, iNeed: 1 },
    2: { iReward: 2912, iNeed: 2 },
    3: { iReward: 2913, iNeed: 3 },
  } satisfies Tables['lucky_bag/fudai_reward'],

  ...rewards({
    2910: { coin: 6000, strength: 5 },
    2911: { coin: 2000, strength: 2 },
    2912: { coin: 4000, strength: 3 },
    2913: { coin: 8000, strength: 5 },
  }),
};
