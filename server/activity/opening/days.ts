import type { Actor } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { LADDER } from '#server/gates/ladder';
import { dayOf, startOfDay, toSeconds } from '#server/time/days';
import { seasonNow } from '#server/time/seasons';

declare module '#server/State' {
  interface PlayerState {
    /** The first full day after the player had the stars for the opening events, or 0. */
    opening_day: number;
  }
}

/** How many days each competition takes, one round a day. */
export const ROUNDS = 6;
/** The last day that is meant for new players. After it, everybody competes weekly. */
export const LAST_NEW_DAY = 2 * ROUNDS;

/** Starts the player's own days. The first one is a full day, with the hours before it. */
export function startOwnDays({ server, player }: Actor): void {
  if (player.opening_day === 0 && starsReached(player) >= LADDER.open_server)
    player.opening_day = dayOf(server.time.now()) + 1;
}

/** The player's own day, from 1; 0 before the opening events. */
export function ownDay({ server, player }: Actor): number {
  return player.opening_day && Math.max(1, dayOf(seasonNow(server)) - player.opening_day + 1);
}

/** When one of the player's own days ends, in seconds. */
export const endOfOwnDay = ({ player }: Actor, day: number): number =>
  toSeconds(startOfDay(player.opening_day + day));
