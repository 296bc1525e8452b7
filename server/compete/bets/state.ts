import type { FightPlayer } from '#compete/battle/wire';
import type { BetSlot } from '#compete/peak/wire';
import type { PlayerState } from '#server/State';

declare module '#server/State' {
  interface PlayerState {
    bets: {
      /** The newest last. */
      placed: Bet[];
      /** The match that the player has last seen on the page, as `keyOf` names it. */
      seen: string;
    };
  }

  interface WorldState {
    /** The match of the stage that players bet on. */
    quiz: StageMatch;
  }
}

/** A match of the championship. */
export interface StageMatch {
  season: number;
  /** A `PeakArenaState`. */
  stage: number;
  /** The place of its left player in the bracket; the right one stands on the next. -1 if no match can be bet on. */
  left: number;
}

export interface Bet extends StageMatch {
  /** Both players as they were then, the left one first. */
  players: [FightPlayer, FightPlayer];
  chosen: string;
  stake: number;
  outcome: 'open' | 'won' | 'lost';
  isAnnounced: boolean;
}

export const isSame = (a: StageMatch, b: StageMatch): boolean => a.season === b.season && a.stage === b.stage;
/** Whether the bet has been decided, but the player hasn't seen the outcome. */
export const isNews = ({ outcome, isAnnounced }: Bet): boolean => outcome !== 'open' && !isAnnounced;
export const keyOf = ({ season, stage }: StageMatch): string => `${season}/${stage}`;

/** The place in the bracket of the player whom a player has bet on, while the match is still to come. */
export function betSlotOf({ bets }: PlayerState, division_id: number): BetSlot {
  const bet = bets.placed.find(({ outcome }) => outcome === 'open');
  if (!bet) return { slot_id: null, division_id: null };
  const place = bet.left + (bet.chosen === bet.players[0].player_id ? 0 : 1);
  return { slot_id: place + 1, division_id };
}
