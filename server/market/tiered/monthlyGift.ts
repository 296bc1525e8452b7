/*
 * Runs the monthly offer on top of the general three-day sale, with rounds in the place of days.
 * What was paid is stored with its month and cleared on the first access in another month. Prizes
 * follow the month in which the order was made, so a payment that arrives late still brings the
 * prizes that were ordered.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { type DayUpdate, monthlyPrizes } from '#market/tiered/wire';
import { giveClothes } from '#server/dogs/clothes/wardrobe';
import type { Actor, Feature } from '#server/Feature';
import { DAY, monthOf, startOfMonth, toSeconds } from '#server/time/days';
import type { Buyer, Extra } from '../goods/Seller';
import { TieredSale } from './TieredSale';

declare module '#server/State' {
  interface PlayerState {
    /** The price paid for each round of a month. */
    monthly_gift: { month: number; paid: Record<number, number> };
  }
}

/**
 * Rounds open on the 1st, 11th and 21st of the month.
 */
const DAYS_PER_ROUND = 10;

const thisMonth = ({ server }: Actor): number => monthOf(server.time.now());
/** The month whose prizes the player gets. */
const calendar = ({ server, ordered = server.time.now() }: Buyer) => ({
  year: Math.floor(monthOf(ordered) / 12),
  month: (monthOf(ordered) % 12) + 1,
});

class MonthlySale extends TieredSale {
  readonly offer = 'monthly_gift';
  protected override readonly isInOrder = true;

  protected dayIn(extra: Extra): unknown {
    return extra.monthly_gift_round;
  }

  protected isRunning(): boolean {
    return true;
  }

  protected paid(actor: Actor) {
    const month = thisMonth(actor);
    // Reading is what resets the record, so go through this method and not to the state directly,
    // which may still hold last month's prices.
    if (actor.player.monthly_gift.month !== month) actor.player.monthly_gift = { month, paid: {} };
    return actor.player.monthly_gift.paid;
  }

  protected dateOf(actor: Actor, round: number): number {
    return startOfMonth(thisMonth(actor)) + (round - 1) * DAYS_PER_ROUND * DAY;
  }

  protected override dogOf(actor: Actor, itemType: number) {
    if (itemType !== ITEM_PROP_TYPE.MONTHLY_DOG) return undefined;
    // `actor` is the purchase itself during a delivery, so its order time reaches `calendar`.
    // Passing on a bare server and player would pick the current month's dog.
    return {
      breed: monthlyPrizes(actor.server.table('monthly_gift/args'), calendar(actor)).kind,
      grade: Grade.SSS,
    };
  }

  protected override grant(actor: Actor, item: ItemAmount): ItemAmount[] {
    const { clothes } = monthlyPrizes(actor.server.table('monthly_gift/args'), calendar(actor));
    // Clothes are handled here and reported by their own type. Other items, and the clothes item
    // in a month without clothes, go to the base class.
    if (item.type !== ITEM_PROP_TYPE.MONTHLY_CLOTHES || !clothes) return super.grant(actor, item);
    giveClothes(actor, clothes);
    return [{ type: clothes, amount: 1 }];
  }

  protected announce({ server, player }: Actor, round: number, update: DayUpdate): void {
    server.push(player.user_id, 'monthly_gift/update', { round, ...update });
  }
}

const sale = new MonthlySale();

/** An offer of three rounds, bought in order, that starts over each month. */
export const monthlyGift: Feature = {
  // Month 0 differs from the current month, so the first access starts a fresh record.
  newPlayer: () => ({ monthly_gift: { month: 0, paid: {} } }),

  badges: sale.badges(),
  sellers: [sale],

  handlers: {
    'monthly_gift/info': (_, actor) => ({ month_data: sale.records(actor), ...calendar(actor) }),
    'monthly_gift/countdown': (_, actor) => ({ countdown: toSeconds(startOfMonth(thisMonth(actor) + 1)) }),
  },
};
