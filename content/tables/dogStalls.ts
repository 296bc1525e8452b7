/*
 * Lists the keepers who trade for dogs, each with a name, a demand and the grade offered in
 * return, next to two general arguments.
 */
import type { TableName, Tables } from '#config/Tables';
import { items } from '../items';
import type { Words, Written } from '../Words';

/** A keeper offers a dog one grade above those that they ask for. */
const keeper = (
  cName: Words,
  pet_cnt: number,
  evaluate: number,
  level: number,
  item: { id: number },
  amount: number,
) => ({
  cName,
  iHeadFrame: 0,
  iEvaluate: evaluate + 1,
  cRequire: { pet_cnt, evaluate, level, item_list: [{ type: item.id, amount }] as const },
});

/**
 * The numbers after a name are the dog count, grade and level. Keeper 3 asks for two dogs of grade
 * 7 at level 3 plus two dog tickets, and offers grade 8.
 */
export default {
  'cute_house/args': { CUTE_HOUSE_STAR_REQUIRE: 200, CUTE_HOUSE_DAYS: 3 },
  'cute_house/task_info': {
    1: keeper({ cn: '新手繁育员', en: 'Apprentice' }, 2, 5, 0, items.dog_food, 300),
    2: keeper({ cn: '资深繁育师', en: 'Breeder' }, 3, 6, 0, items.dog_food, 900),
    3: keeper({ cn: '名犬收藏家', en: 'Collector' }, 2, 7, 3, items.dog_ticket, 2),
  },
} satisfies { [N in TableName]?: Written<Tables[N]> };
