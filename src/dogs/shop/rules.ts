import type { Rows } from '#config/Tables';

export interface PaidArgs {
  /** The diamonds for a paid bag. */
  COST_GEM_PRO: number;
  /** The ten draw is offered from this worth of all adults, or from this many tickets. */
  '10_EXTRACT_OCCUR_CONDITION_PRICE': number;
  '10_EXTRACT_OCCUR_CONDITION_TICKETS': number;
  /** The kinds that a ticket for a chosen dog offers. */
  PICK_TICKET_DOG_ORDER: readonly number[];
  /** This many paid dogs earn this reward. */
  PROGRESS_DRAWS: number;
  PROGRESS_REWARD: number;
  /** The coins that come with each paid dog. */
  PROTECT_COIN: number;
}

declare module '#config/Tables' {
  interface Tables {
    'pet_market/paid_args': PaidArgs;
    /** The chance of each grade, in percent. */
    'pet_market/odds': Record<'free' | 'paid', Rows<number>>;
  }
}

/** The goods id and charge id of one dog for money. */
export const CASH_DRAW_GOODS = 40001;
export const TEN = 10;
/** Luck alone can keep dog levels from a player for weeks. So from this free bag on, each holds an SSS dog until they have them. */
export const SURE_FREE_BAG = 7;
const DIAMONDS_PER_TICKET = 66;

/** What a ten draw takes from a player who holds this many tickets. */
export function tenDrawPrice(held: number): { tickets: number; diamonds: number } {
  const tickets = Math.min(TEN, held);
  return { tickets, diamonds: (TEN - tickets) * DIAMONDS_PER_TICKET };
}
