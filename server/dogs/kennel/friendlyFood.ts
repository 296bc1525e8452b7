import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { Actor } from '#server/Feature';
import { give } from '#server/player/inventory';
import { dayOf } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** How often friends have brought the player dog food on `day`: by a link, or by borrowing a dog. */
    dog_food_help: { day: number; count: number };
  }
}

export function helpToday({ server, player: { dog_food_help: help } }: Actor): number {
  return help.day === dayOf(server.time.now()) ? help.count : 0;
}

/** Gives the dog food that a player gets through a friend. Returns nothing once the day's limit is reached. */
export function giveFriendlyFood(actor: Actor, amount: number): ItemAmount[] {
  const { server, player } = actor;
  const count = helpToday(actor);
  if (count >= server.table('breed_pet/args').SHARE_DOG_FOOD_MAX_CNT) return [];
  player.dog_food_help = { day: dayOf(server.time.now()), count: count + 1 };
  return give(server, player, [{ type: T.DOG_FOOD, amount }]);
}
