/*
 * Lets a place earn dog food by the hour and keeps it with the player until it is collected.
 * `earnFood` has to run before the food is read, since `earnedFood` only reports what was added so
 * far.
 */
import { rowFor } from '#compete/arena/rules';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { isNeighbour } from '#server/neighbours/rivals';
import { HOUR } from '#server/time/days';
import { ladder, placeOf, takesPart } from './ladder';

/** The dog food that a place, from 0, earns in an hour. */
export function hourlyFood(server: GameServer, rank: number | undefined): number {
  // Ranks count from 0 but the table's places from 1, so rank 0 looks up place 1.
  if (rank === undefined) return 0;
  return rowFor(server.table('pet_arena/day_reward'), rank + 1)?.iAmount1 ?? 0;
}

/** Adds what the player's place has earned in the full hours that have passed. */
export function earnFood({ server, player }: Actor): void {
  const { arena } = player;
  const now = server.time.now();
  if (isNeighbour(server, player) || now - arena.food_time < HOUR || !takesPart(server, player)) return;
  // The first time only starts the clock.
  if (arena.food_time === 0) {
    arena.food_time = now;
    return;
  }
  const hours = Math.floor((now - arena.food_time) / HOUR);
  const { ARENA_REWARD_LIMIT } = server.table('pet_arena/args');
  const rate = hourlyFood(server, placeOf(ladder(server), player));
  arena.food = Math.min(ARENA_REWARD_LIMIT, arena.food + hours * rate);
  // Moves on by full hours only: after 3 h 20 min, three are paid and 20 minutes count towards the
  // next.
  arena.food_time += hours * HOUR;
}

export function earnedFood({ player: { arena } }: Actor): ItemAmount[] {
  return arena.food > 0 ? [{ type: T.DOG_FOOD, amount: arena.food }] : [];
}
