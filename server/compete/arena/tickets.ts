/*
 * Keeps the daily account of arena challenges: free ones are used up first, then tickets, which
 * cost diamonds. The counters lie in `player.arena` and belong to its `day`; `countsOf` starts
 * them afresh when the day has changed, so the other functions call it before they read or raise a
 * counter. Tickets lie in the inventory, which that reset leaves alone, while `bought` counts the
 * day's purchases and decides price and limit.
 */
import { ticketPrice } from '#compete/arena/rules';
import { type ChallengeCounts, NOT_ENOUGH } from '#compete/arena/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { DIAMONDS_SHORT, NO_CHALLENGES_LEFT, TICKET_PRICE_CHANGED, TICKETS_SOLD_OUT } from '#config/TextId';
import type { Actor } from '#server/Feature';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf } from '#server/time/days';

/** Today's challenges. */
export function countsOf({ server, player: { arena } }: Actor): ChallengeCounts {
  const today = dayOf(server.time.now());
  if (arena.day !== today) Object.assign(arena, { day: today, free_used: 0, bought: 0 });
  const { ARENA_FREE_CHALLENGES } = server.table('pet_arena/args');
  // An allowance of 3 with 4 used gives 0 and not -1, so the comparison with 0 in
  // `requireChallenge` still holds.
  return { free_cnt: Math.max(0, ARENA_FREE_CHALLENGES - arena.free_used), pay_cnt: arena.bought };
}

/** Refuses the request if the player has neither a free challenge nor a ticket. */
export function requireChallenge(actor: Actor): void {
  const hasTicket = amountOf(actor.server, actor.player, T.ARENA_PK_TICKET) > 0;
  if (countsOf(actor).free_cnt === 0 && !hasTicket)
    throw new Refused(textReason(NO_CHALLENGES_LEFT), { ret_code: NOT_ENOUGH });
}

/** Takes a free challenge, or else a ticket. */
export function spendChallenge(actor: Actor): void {
  requireChallenge(actor);
  const { server, player } = actor;
  if (countsOf(actor).free_cnt > 0) player.arena.free_used++;
  else pay(server, player, [{ type: T.ARENA_PK_TICKET, amount: 1 }]);
}

/** Sells tickets up to the day's limit. `shown` is the number of tickets for which the player saw the price. */
export function buyTickets(actor: Actor, count: number, shown: number): ItemAmount[] {
  const { server, player } = actor;
  const { ARENA_TICKET_PRICE, ARENA_TICKET_DAY_NUM } = server.table('pet_arena/args');
  const { pay_cnt } = countsOf(actor);
  // The price is worked out from the day's purchases, so a page opened before another purchase or
  // before the day changed shows an old one.
  if (pay_cnt !== shown) throw new Refused(textReason(TICKET_PRICE_CHANGED));
  // The last price row caps the sale too, and an empty price list sells nothing. With a cap of 10
  // and 8 bought, 2 more pass and 3 are refused.
  const last = ARENA_TICKET_PRICE.at(-1)?.[1] ?? 0;
  if (pay_cnt + count > Math.min(last, ARENA_TICKET_DAY_NUM)) throw new Refused(textReason(TICKETS_SOLD_OUT));
  const price = ticketPrice(ARENA_TICKET_PRICE, pay_cnt, count);
  if (amountOf(server, player, T.DIAMOND_ITEM_TYPE) < price)
    throw new Refused(textReason(DIAMONDS_SHORT), { ret_code: NOT_ENOUGH });
  pay(server, player, [{ type: T.DIAMOND_ITEM_TYPE, amount: price }]);
  player.arena.bought += count;
  return give(server, player, [{ type: T.ARENA_PK_TICKET, amount: count }]);
}
