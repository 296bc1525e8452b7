import type { ItemAmount } from '#config/items';
import { BOUGHT_OR_ORDERED, EARLIER_DAYS_FIRST, NOT_FOR_SALE } from '#config/TextId';
import type { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { TIER_BADGES } from '#market/tiered/enums';
import type { DayRecord, DayUpdate, TieredOffer } from '#market/tiered/wire';
import { grantDog } from '#server/dogs/kennel/dogs';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { give, rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { pendingOrders } from '../goods/purchases';
import type { Extra, Purchase, Seller } from '../goods/Seller';

export const DAYS = [1, 2, 3];
const FIRST_DOG_ITEM = 50100;

/** An offer of three days, each bought once at one of four prices. A day opens on its date, or when the one before it is bought. */
export abstract class TieredSale implements Seller {
  abstract readonly offer: TieredOffer;
  /** Whether a day can only be bought after all earlier ones. */
  protected readonly isInOrder: boolean = false;

  /** The day that an order names. */
  protected abstract dayIn(extra: Extra): unknown;
  /** The price paid for each day that is bought. */
  protected abstract paid(actor: Actor): Record<number, number>;
  protected abstract dateOf(actor: Actor, day: number): number;
  protected abstract isRunning(actor: Actor): boolean;
  protected abstract announce(actor: Actor, day: number, update: DayUpdate): void;

  /** The dog that a reward stands for, in an offer that has dogs. */
  protected dogOf?(actor: Actor, itemType: number): { breed: string; grade: Grade } | undefined;

  sells(id: number, server: GameServer): boolean {
    return this.priceOf(server, id) !== undefined;
  }

  records(actor: Actor): DayRecord[] {
    const paid = this.paid(actor);
    const rewards = Object.keys(actor.server.table(`${this.offer}/market_layout`)).map(Number);
    return DAYS.map((iDay) => {
      const isOpen = paid[iDay - 1] !== undefined || this.dateOf(actor, iDay) <= actor.server.time.now();
      return { iDay, init: isOpen ? 1 : 0, state: paid[iDay] ?? -1, rewards };
    });
  }

  /** A day's badge is on from its opening until the player has looked at it. */
  badges(): Feature['badges'] {
    const isNew = (day: number) => (actor: Actor, seen: number) => {
      const { init, state } = this.records(actor)[day - 1]!;
      // A tap on the tab before its date doesn't count, unless a purchase has opened the day early.
      const date = this.dateOf(actor, day);
      const since = date <= actor.server.time.now() ? date : this.dateOf(actor, 1);
      return this.isRunning(actor) && init === 1 && state < 0 && seen < since;
    };
    return Object.fromEntries(DAYS.map((day) => [TIER_BADGES[this.offer][day - 1], isNew(day)]));
  }

  check(purchase: Purchase): void {
    const day = this.dayIn(purchase.extra);
    const record = this.records(purchase).find(({ iDay }) => iDay === day);
    if (!this.isRunning(purchase) || !record?.init) throw new Refused(textReason(NOT_FOR_SALE));
    const isPending = pendingOrders(purchase).some(({ extra }) => this.dayIn(extra) === day);
    if (record.state >= 0 || isPending) throw new Refused(textReason(BOUGHT_OR_ORDERED));
    const isTooEarly = this.records(purchase).some(({ iDay, state }) => iDay < record.iDay && state < 0);
    if (this.isInOrder && isTooEarly) throw new Refused(textReason(EARLIER_DAYS_FIRST));
  }

  deliver(purchase: Purchase): ItemAmount[] {
    const { server, extra, ordered = server.time.now() } = purchase;
    const day = Number(this.dayIn(extra));
    // The offer may have started over since the order.
    if (this.dateOf(purchase, 1) <= ordered) this.book(purchase, day);
    const { iReward } = server.table(`${this.offer}/item_reward`).find(({ iDay }) => iDay === day)!;
    return rewardItems(server, iReward).flatMap((item) => this.grant(purchase, item));
  }

  private book(purchase: Purchase, day: number): void {
    const state = this.priceOf(purchase.server, purchase.id)!;
    this.paid(purchase)[day] = state;
    const next = this.records(purchase)[day];
    this.announce(purchase, day, { state, ...(next && { next_day: next.iDay, next_rewards: next.rewards }) });
  }

  protected grant(actor: Actor, item: ItemAmount): ItemAmount[] {
    const dog = this.dogOf?.(actor, item.type);
    if (!dog) return give(actor.server, actor.player, [item]);
    grantDog(actor, dog.breed, dog.grade, { isChosen: true });
    return [{ type: FIRST_DOG_ITEM + (Number(dog.breed) % 100), amount: 1 }];
  }

  private priceOf(server: GameServer, id: number): number | undefined {
    const [price] =
      Object.entries(server.table(`${this.offer}/market_layout`)).find(
        ([, tier]) => tier?.iShopGoodsID === id,
      ) ?? [];
    return price === undefined ? undefined : Number(price);
  }
}
