import { FAMILY_TOURNAMENT, STAR_TOURNAMENT, type TournamentName } from '#compete/tournaments/wire';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { isOpen } from '#server/gates/index';
import { resultOf } from '#server/neighbours/results';
import { Refused } from '#server/refusals';
import { DAY, HOUR } from '#server/time/days';
import { type Season, seasonAt, seasonNow } from '#server/time/seasons';

export function seasonOf<N extends TournamentName>(server: GameServer, name: N): Season<N> {
  return seasonAt(name, seasonNow(server));
}

/** The pause between two tournaments. */
const BREAK = 2 * HOUR;

/** Until when a result waits for its player, who doesn't see the next tournament before claiming it. */
export const claimUntil = ({ end }: Season): number => end + BREAK + DAY;

/**
 * The tournament whose entry the player sees: the latest one, or the one before while its result is unclaimed. Clients show
 * only one, and whichever digest they were sent last.
 */
export function isTurnOf({ server, player }: Actor, name: TournamentName): boolean {
  const other = name === STAR_TOURNAMENT ? FAMILY_TOURNAMENT : STAR_TOURNAMENT;
  const isLatest = seasonOf(server, name).start > seasonOf(server, other).start;
  const waits = (one: TournamentName): boolean => {
    const result = resultOf(player, one);
    return result !== undefined && !result.claimed && seasonNow(server) < result.claim_until;
  };
  return isLatest ? !waits(other) : waits(name);
}

/** Refuses a request of the tournament that the player doesn't see. */
export function requireTurn(actor: Actor, name: TournamentName): void {
  if (!isOpen(actor, name)) throw new Refused('');
}
