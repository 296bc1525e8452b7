import type { Battle } from './wire';

/** The plates of traits, in the order in which they are handed out. */
const SHARED = [1, 2, 3, 4, 5];
const SINGLE = 6;

/**
 * The plate for each trait in a battle. A trait that several dogs of either side have gets a colour of its own: red,
 * orange, purple, green and blue, by its number. All others are grey.
 */
export function traitPlates({
  attack_info,
  defense_info,
}: Pick<Battle, 'attack_info' | 'defense_info'>): (tag: number) => string {
  const tags = [attack_info, defense_info].flatMap(({ fight_list }) => fight_list.map(({ tag }) => tag));
  const shared = [...new Set(tags)]
    .filter((tag) => tags.indexOf(tag) !== tags.lastIndexOf(tag))
    .sort((a, b) => a - b);
  return (tag) => `dogBattle/img_shuxing_0${SHARED[shared.indexOf(tag)] ?? SINGLE}.png`;
}
