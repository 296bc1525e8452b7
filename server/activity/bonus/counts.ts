/*
 * Measures what a single request changed by comparing totals before and after it. `startCounting`
 * must run before the request's work and `countRequest` once after it, with the same player
 * object, because the totals are kept by object and are not saved.
 */
import type { DailyCount } from '#activity/bonus/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { turnover } from '#server/player/inventory';
import type { PlayerState } from '#server/State';

type Totals = Readonly<Record<DailyCount, number>>;

/** The totals of each player when their request came. */
const before = new WeakMap<PlayerState, Totals>();

function totalsOf(player: PlayerState): Totals {
  return {
    wheels: player.wheels,
    dogs: Object.values(player.dog_indexes).reduce((sum, index) => sum + index, 0),
    earned: turnover(player, T.COIN).gained,
    spent: turnover(player, T.COIN).spent,
    strength: turnover(player, T.STRENGTH).spent,
    food: turnover(player, T.DOG_FOOD).spent,
    inspiration: turnover(player, T.INSPIRATION).spent,
  };
}

export function startCounting(player: PlayerState): void {
  before.set(player, totalsOf(player));
}

/** Adds what the player's request has brought and cost, whatever it was. */
export function countRequest(player: PlayerState, counts: Record<DailyCount, number>): void {
  const last = before.get(player);
  // Without a starting point, the whole totals would count as this request's work.
  if (!last) return;
  // Only rises count: `earned` going from 500 to 650 adds 150, while a total that fell adds
  // nothing.
  for (const [name, total] of Object.entries(totalsOf(player)) as [DailyCount, number][])
    if (total > last[name]) counts[name] += total - last[name];
}
