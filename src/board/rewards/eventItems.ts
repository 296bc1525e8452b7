import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';

/** The item types that count as a turn's big reward. */
export const BIG_REWARD_TYPE_LIST: readonly number[] = [
  T.GIFT_ITEM,
  T.DAMAGE_ITEM,
  T.GUESS_ITEM,
  T.SUPER_DAMAGE_ITEM,
  T.SUPER_RED_BAG,
  T.GROUP_RED_BAG,
  T.QUICK_PASSLEVEL_LOTTERY_ITEM,
  T.AD_COIN,
];

/** Items that start an event with another player, and the notification that starts each. */
export const eventItems = new Map<number, EventStart>([
  [T.GIFT_ITEM, 'USE_SHARED_ITEM'],
  [T.DAMAGE_ITEM, 'USE_TRICK_TREAT_ITEM'],
  [T.GUESS_ITEM, 'USE_GUESS_ITEM'],
  [T.SUPER_DAMAGE_ITEM, 'USE_SUPER_TRICK_TREAT_ITEM'],
]);

type EventStart =
  'USE_SHARED_ITEM' | 'USE_TRICK_TREAT_ITEM' | 'USE_GUESS_ITEM' | 'USE_SUPER_TRICK_TREAT_ITEM';
