/*
 * Runs two shops of the opening events: gifts for diamonds during a new player's first days, and
 * packages of which one can be bought a day. A gift is paid for and granted within buyGift, while
 * packages go through the seller's check and deliver. Both keep their progress in the player's
 * state, and the player's own day decides whether they are open.
 */
import type { BoughtGift, OpenServerData, SuperShop } from '#activity/opening/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { BOUGHT_OR_ORDERED, DIAMONDS_SHORT, NOT_FOR_SALE } from '#config/TextId';
import { whole } from '#server/check';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { boughtCount, pendingCount } from '#server/market/goods/purchases';
import type { Seller } from '#server/market/goods/Seller';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf, startOfDay, toSeconds } from '#server/time/days';
import { endOfOwnDay, LAST_NEW_DAY, ownDay } from './days';

declare module '#server/State' {
  interface PlayerState {
    /** The gifts of the fast promotion that the player has bought. */
    promotion_gifts: number[];
    super_shop: {
      /** How many packages have been bought towards the extra reward, and which one that is. */
      counter: number;
      /**
       * Counts from 0 and points into the table of extra rewards.
       */
      index: number;
      /** The day on which the shop last opened by itself. */
      shown_day: number;
    };
  }
}

const SOLD = 1;

/**
 * Day 0 means that the events haven't begun, so it has to be excluded as well as the days after
 * the last new one.
 */
export const isPromoted = (actor: Actor): boolean => ownDay(actor) > 0 && ownDay(actor) <= LAST_NEW_DAY;

export function promotionData(actor: Actor): OpenServerData['fast_promotion'] {
  if (!isPromoted(actor)) return undefined;
  // Lists only the gifts already bought, so a gift that is absent here is still for sale.
  const bought = actor.player.promotion_gifts.map((gift) => [gift, { state: SOLD }]);
  return { end_time: endOfOwnDay(actor, LAST_NEW_DAY), buy_record: Object.fromEntries(bought) };
}

export function buyGift(actor: Actor, index: unknown): BoughtGift {
  const { server, player } = actor;
  const gift_index = whole(index, 1, 6);
  const gift = server.table('fast_improve/goods')[gift_index];
  if (!gift || !isPromoted(actor)) throw new Refused(textReason(NOT_FOR_SALE));
  if (player.promotion_gifts.includes(gift_index)) throw new Refused(textReason(BOUGHT_OR_ORDERED));
  const price = { type: T.DIAMOND_ITEM_TYPE, amount: gift.iDiamondCost };
  // The last refusal before the payment. Every check comes first, so a refused purchase takes no
  // diamonds and leaves no record.
  if (amountOf(server, player, price.type) < price.amount)
    throw new Refused(textReason(DIAMONDS_SHORT), { ret_code: 3 });
  pay(server, player, [price]);
  player.promotion_gifts.push(gift_index);
  return { gift_index, state: SOLD, reward_list: give(server, player, gift.iRewardID) };
}

const packages = (server: GameServer): number[] =>
  Object.values(server.table('market/super_shop_content')).map((row) => row!.iGoodsID);

/**
 * Gives the id of the first package with a purchase, or 0, which callers also use as a plain no.
 */
const boughtToday = (actor: Actor): number =>
  packages(actor.server).find((id) => boughtCount(actor, id) > 0) ?? 0;

export function superShopData(actor: Actor): SuperShop {
  const { server, player } = actor;
  return {
    next_refresh_timestamp: toSeconds(startOfDay(dayOf(server.time.now()) + 1)),
    today_purchase_goods_id: boughtToday(actor),
    extra_reward_counter: player.super_shop.counter,
    extra_reward_index: player.super_shop.index,
  };
}

/** Whether the shop opens by itself now: on the first visit to the board each day, if nothing has been bought. */
export function offerSuperShop(actor: Actor): boolean {
  const { server, player } = actor;
  const today = dayOf(server.time.now());
  // Answering yes also marks the day, so a second call on the same day gives false. A purchase
  // made before the first visit keeps the shop closed without marking anything.
  if (ownDay(actor) === 0 || player.super_shop.shown_day >= today || boughtToday(actor)) return false;
  player.super_shop.shown_day = today;
  return true;
}

/** One package a day. Every few of them bring an extra reward. */
export const superShopSeller: Seller = {
  sells: (id, server) => packages(server).includes(id),
  check(purchase) {
    if (ownDay(purchase) === 0) throw new Refused(textReason(NOT_FOR_SALE));
    // Looks at all packages and not just the one being bought, because the daily limit is shared.
    // Otherwise two different packages could be ordered side by side.
    const isOrdered = packages(purchase.server).some((id) => pendingCount(purchase, id) > 0);
    if (boughtToday(purchase) || isOrdered) throw new Refused(textReason(BOUGHT_OR_ORDERED));
  },
  deliver({ server, player }) {
    const shop = player.super_shop;
    const rewards = server.table('package_sale/package_sale_reward');
    const { threshold, reward_id } = rewards[shop.index]!;
    // With a threshold of 3, the first two deliveries raise the counter to 1 and 2 and bring
    // nothing extra. The third reaches 3, grants the reward and sets the counter back to 0.
    if (++shop.counter < threshold) return undefined;
    // The last one is repeated.
    Object.assign(shop, { counter: 0, index: Math.min(shop.index + 1, rewards.length - 1) });
    // The reward was read before the index moved on, so this grants the one just completed and not
    // the next.
    return give(server, player, reward_id);
  },
};
