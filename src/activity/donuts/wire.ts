import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

/** The donuts that a player keeps off the board, by item type. */
export interface DonutPicks {
  unpicked: number[];
}

declare module '#net/Requests' {
  interface Requests {
    /** Turns a drawing into a donut. Its points are x, y, x, y, ... on the canvas. */
    'donut/make_donut': {
      args: { points: number[] };
      /** `first_make` is 1 for the player's first donut ever. */
      reply: { donut: ItemAmount; first_make: number };
    };
    /** How many donuts the player has made today. */
    'donut/make_count': { args: NoArgs; reply: DonutPicks & { count: number } };
    /** Puts a donut on the board, or keeps it off. */
    'donut/pick': { args: { donut_type: number; pick: 0 | 1 }; reply: DonutPicks };
  }
}
