/*
 * Draws the two kinds of ticket and spreads copies of one around an upright middle.
 */
import { ticket } from '../icons/gifts';
import { area, P, put, star } from '../kit';
import { toys } from './items';

export const accessoryTicket = (): string => ticket(P.blue, area(star(0, 0, 15, 7.5, 5, 3), P.white));
/**
 * At this scale the ball's radius of 44 becomes 15, the same as the star's.
 */
export const toyTicket = (): string => ticket(P.orange, put(0, 0, toys[1001](), { scale: 0.34 }));

/** Tickets spread like a hand of cards. */
export const fan = (one: string, count: number): string =>
  Array.from({ length: count }, (_, i) => i - (count - 1) / 2)
    .map((place) => put(place * 11, place * 13, one, { turn: place * 12, scale: 1.15 }))
    .join('');
