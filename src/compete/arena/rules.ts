import type { Range } from '#config/ranks';
import type { TicketTier } from './tables';

/** The first row whose places, counted from 1, include one. */
export function rowFor<R extends { iRank: Range }>(rows: readonly R[], place: number): R | undefined {
  return rows.find(({ iRank: [first, last] }) => first <= place && place <= last);
}

/** The diamonds for the next `count` tickets after those already bought today. Tickets beyond the tiers cost nothing. */
export function ticketPrice(tiers: readonly TicketTier[], bought: number, count: number): number {
  return tiers.reduce((sum, [first, last, price]) => {
    const tickets = Math.min(last, bought + count) - Math.max(first, bought + 1) + 1;
    return sum + Math.max(0, tickets) * price;
  }, 0);
}
