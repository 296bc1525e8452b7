import type { Feature } from '#server/Feature';
import { coins } from './coins';
import { gift } from './gift';
import { guess } from './guess';
import { redBag } from './redBag';
import type { Deed } from './targets';
import { trick } from './trick';

declare module '#server/State' {
  interface PlayerState {
    /** Each deed holds how often the player has done it to others, by their id. */
    turn_events: Record<Deed, Record<string, number>> & {
      /** An event is due when this reaches 0. */
      wheels_to_go: number;
      /** The ids of the players to choose from, by the type of the item that was used. */
      offers: Record<number, string[]>;
    };
  }
}

const state: Feature = {
  newPlayer: () => ({ turn_events: { wheels_to_go: 6, offers: {}, gifts: {}, tricks: {} } }),
};

/** The events that follow a turn. `withEvent` deals them. */
export const turnEvents: readonly Feature[] = [state, gift, trick, guess, coins, redBag];
