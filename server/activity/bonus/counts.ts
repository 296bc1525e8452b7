import type { DailyCount } from '#activity/bonus/wire';
import type { Actor } from '#server/Feature';
import { strengthNow } from '#server/player/strength';
import type { PlayerState } from '#server/State';

type Amounts = ReturnType<typeof amountsOf>;

/** What each player had when their request came. */
const before = new WeakMap<PlayerState, Amounts>();

function amountsOf({ server, player }: Actor) {
  const { wheels, coin, dogfood_cnt: food, inspiration, dog_indexes } = player;
  const dogs = Object.values(dog_indexes).reduce((sum, index) => sum + index, 0);
  return { wheels, coin, food, inspiration, dogs, strength: strengthNow(server, player) };
}

/** Remembers what the player has before a request. */
export function startCounting(actor: Actor): void {
  before.set(actor.player, amountsOf(actor));
}

/** What the player's request has brought and cost, whatever it was. */
export function countRequest(actor: Actor): Record<DailyCount, number> {
  const now = amountsOf(actor);
  const last = before.get(actor.player) ?? now;
  before.set(actor.player, now);
  const gained = (name: keyof Amounts) => Math.max(0, now[name] - last[name]);
  const used = (name: keyof Amounts) => Math.max(0, last[name] - now[name]);
  return {
    wheels: gained('wheels'),
    dogs: gained('dogs'),
    earned: gained('coin'),
    spent: used('coin'),
    strength: used('strength'),
    food: used('food'),
    inspiration: used('inspiration'),
  };
}
