/*
 * Runs the starter offer on top of the general three-day sale. Catching up a player with enough
 * stars fixes the start day once, and the opening dates and the deadline are computed from it. The
 * base class does the checks and the booking, reading and writing the prices kept in the player's
 * state.
 */
import { NOT_FOR_SALE } from '#config/TextId';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import type { DayUpdate } from '#market/tiered/wire';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { LADDER } from '#server/gates/ladder';
import { Refused, textReason } from '#server/refusals';
import { dayOf, startOfDay, toSeconds } from '#server/time/days';
import type { Extra } from '../goods/Seller';
import { DAYS, TieredSale } from './TieredSale';

declare module '#server/State' {
  interface PlayerState {
    /** The day on which the offer began, or 0; and the price paid for each of its days. */
    first_charge: { start_day: number; paid: Record<number, number> };
  }
}

/** The offer stays this many days, so that its third day can still be considered. */
const LENGTH = 5;

/**
 * The offer ends as this day begins: with start day 100 it runs through day 104 and is over at the
 * start of 105.
 */
const deadline = ({ player }: Actor): number => startOfDay(player.first_charge.start_day + LENGTH);

class FirstChargeSale extends TieredSale {
  readonly offer = 'first_charge';

  protected dayIn(extra: Extra): unknown {
    return extra.first_charge_day;
  }

  isRunning(actor: Actor): boolean {
    return actor.server.time.now() < deadline(actor) && DAYS.some((day) => !this.paid(actor)[day]);
  }

  protected paid({ player }: Actor) {
    // Must be the stored object itself, since the base class books a purchase by writing into it.
    return player.first_charge.paid;
  }

  protected dateOf({ player }: Actor, day: number): number {
    // Day 1 opens on the start day itself, so with start day 100, day 3 opens on 102.
    return startOfDay(player.first_charge.start_day + day - 1);
  }

  protected override dogOf(_: Actor, itemType: number) {
    // Item types 50100 to 50199 stand for dogs: 50103 gives breed '1003'. The base class turns the
    // breed back into the same item type for the reward list.
    if (Math.floor(itemType / 100) !== 501) return undefined;
    return { breed: String(1000 + (itemType % 100)), grade: Grade.SS };
  }

  protected announce(actor: Actor, day: number, update: DayUpdate): void {
    const { server, player } = actor;
    server.push(player.user_id, 'first_charge/update', { day, ...update });
    // The purchase is booked before this is called, so buying the last open day already counts and
    // hides the offer.
    if (!this.isRunning(actor)) server.push(player.user_id, 'first_charge/hide', {});
  }
}

const sale = new FirstChargeSale();

/** The starter offer, which begins when the player has the stars for it. */
export const firstCharge: Feature = {
  newPlayer: () => ({ first_charge: { start_day: 0, paid: {} } }),

  catchUp: ({ server, player }) => {
    // `||=` keeps a start day that is already set, so later calls don't restart the offer.
    if (starsReached(player) >= LADDER.first_charge)
      player.first_charge.start_day ||= dayOf(server.time.now());
  },

  gates: { first_charge: (actor) => sale.isRunning(actor) },
  badges: sale.badges(),
  sellers: [sale],

  handlers: {
    'first_charge/info': (_, actor) => ({ info: sale.records(actor) }),
    'first_charge/countdown': (_, actor) => ({ countdown: toSeconds(deadline(actor)) }),
    'first_charge/try_pay': ({ iday, goods_id }, { server, player }) => {
      if (!sale.sells(whole(goods_id), server)) throw new Refused(textReason(NOT_FOR_SALE));
      // Runs the same check as a real purchase but creates no order. The day must be a number, as
      // the base class compares it strictly.
      sale.check({ server, player, id: goods_id, extra: { first_charge_day: iday } });
      return {};
    },
  },
};
