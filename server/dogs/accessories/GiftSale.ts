/*
 * Supplies what TieredSale needs to sell one kind's gift shop: the offer, the day an order names,
 * whether the kind is open, what was paid, and the message to the player. Payments live in the
 * player's collection of that kind, so kinds don't affect each other.
 */
import { giftOffer, type ShowKind } from '#dogs/accessories/wire';
import type { DayUpdate, TieredOffer } from '#market/tiered/wire';
import type { Actor } from '#server/Feature';
import type { Extra } from '#server/market/goods/Seller';
import { TieredSale } from '#server/market/tiered/TieredSale';
import { DAY, startOfWeek, weekOf } from '#server/time/days';
import { openKinds } from './collection';

/** A kind's gift shop: three days from each Monday on, bought in order. */
export class GiftSale extends TieredSale {
  readonly offer: TieredOffer;
  protected override readonly isInOrder = true;

  constructor(private readonly kind: ShowKind) {
    super();
    this.offer = giftOffer(kind);
  }

  protected dayIn(extra: Extra): unknown {
    return this.kind === 'accessory'
      ? extra.dog_accessory_round
      : (extra.dog_develop_round as Extra | undefined)?.[this.kind];
  }

  protected isRunning(actor: Actor): boolean {
    return openKinds(actor).includes(this.kind);
  }

  protected paid({ server, player }: Actor) {
    const [collection, week] = [player.collections[this.kind], weekOf(server.time.now())];
    // The first look in a new week drops the old payments. The stored object itself is returned,
    // so what is written to it stays with the player.
    if (collection.gift.week !== week) collection.gift = { week, paid: {} };
    return collection.gift.paid;
  }

  protected dateOf({ server }: Actor, day: number): number {
    // Day 1 is Monday itself, and day 3 begins two days later.
    return startOfWeek(weekOf(server.time.now())) + (day - 1) * DAY;
  }

  protected announce({ server, player }: Actor, round: number, update: DayUpdate): void {
    const { kind } = this;
    server.push(player.user_id, 'dog_accessory/gift_result', {
      ...(kind !== 'accessory' && { kind }),
      round,
      ...update,
    });
  }
}
