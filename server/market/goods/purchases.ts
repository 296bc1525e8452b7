import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { BOUGHT_OR_ORDERED, DIAMONDS_SHORT, NOT_FOR_SALE } from '#config/TextId';
import { itemsOf, parseShopGoods } from '#market/rules';
import type { MarketGood } from '#market/tables';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf, MINUTE } from '#server/time/days';
import { type Buyer, type Extra, type Purchase, sellerOf } from './Seller';

/** An order that is waiting for its payment. */
export interface PendingOrder {
  sn: string;
  id: number;
  charge_id: string;
  extra: Extra;
  time: number;
}

declare module '#server/State' {
  interface PlayerState {
    /** By goods id: how often they have been bought, and when last. */
    purchases: Record<number, { cnt: number; time: number }>;
    pending_orders: PendingOrder[];
  }
}

/** The client gives an order up after this long. */
const PENDING_MS = 3 * MINUTE;

export const goodOf = (server: GameServer, id: number): MarketGood | undefined =>
  server.table('market/item_market')[id];

export const limitOf = (server: GameServer, id: number): number =>
  sellerOf(server, id)?.limit ?? goodOf(server, id)?.iLimit ?? 0;

/** How often the player has bought the goods; today, for those that are restocked daily. */
export function boughtCount({ server, player }: Actor, id: number): number {
  const { cnt = 0, time = 0 } = player.purchases[id] ?? {};
  return goodOf(server, id)?.iDaily && dayOf(time) !== dayOf(server.time.now()) ? 0 : cnt;
}

export function pendingOrders({ server, player }: Actor): PendingOrder[] {
  return player.pending_orders.filter(({ time }) => server.time.now() < time + PENDING_MS);
}

export const pendingCount = (buyer: Actor, id: number): number =>
  pendingOrders(buyer).filter((order) => order.id === id).length;

/** The goods that share a limit with these: the cash and diamond variants of one offer. */
function variantsOf(server: GameServer, id: number): readonly number[] {
  const nodes = Object.values(server.table('market/guide_pop_node_new')).map((node) => node!.cMainPack);
  const entries = Object.values(server.table('market/item_market_Layout_new')).flatMap((section) =>
    parseShopGoods(section!.cShopGoodsID ?? ''),
  );
  const others = server.features.flatMap(({ offers }) => offers?.(server) ?? []);
  return [...nodes, ...entries, ...others].find((ids) => ids.length === 2 && ids.includes(id)) ?? [id];
}

/** Refuses the request unless the player may buy the goods now. */
export function checkPurchase(purchase: Purchase, count = 1): void {
  const { server, player, id, extra } = purchase;
  const [seller, limit] = [sellerOf(server, id), limitOf(server, id)];
  if ((seller && count > 1) || (extra.purpose === 'send' && !seller?.canSend)) {
    throw new Refused(textReason(NOT_FOR_SALE));
  }
  seller?.check?.(purchase);
  if (limit === 0) return;
  const taken = variantsOf(server, id).map((one) => boughtCount(purchase, one) + pendingCount(purchase, one));
  if (taken.reduce((sum, n) => sum + n, count) > limit) throw new Refused(textReason(BOUGHT_OR_ORDERED));
  const { end_time = 0 } = player.popped_gifts[id] ?? {};
  const isOver = goodOf(server, id)?.iTimeLimitSecond && end_time < server.time.now() / 1000;
  if (isOver) throw new Refused(textReason(NOT_FOR_SALE));
}

/** Counts a purchase and returns the new number. Goods of the day that were ordered yesterday leave today's alone. */
export function countPurchase(buyer: Buyer, id: number, count: number): number {
  const now = buyer.server.time.now();
  const before = boughtCount(buyer, id);
  if (goodOf(buyer.server, id)?.iDaily && dayOf(buyer.ordered ?? now) !== dayOf(now)) return before;
  buyer.player.purchases[id] = { cnt: before + count, time: now };
  return before + count;
}

/** Hands over goods that have been paid for. */
export function deliverGoods(purchase: Purchase, count = 1): { cnt: number; reward: ItemAmount[] } {
  const { server, player, id } = purchase;
  const good = goodOf(server, id)!;
  const items = itemsOf(good).map(({ type, amount }) => ({ type, amount: amount * count }));
  const total = countPurchase(purchase, id, count);
  const reward = [...give(server, player, items), ...(sellerOf(server, id)?.deliver?.(purchase) ?? [])];
  return { cnt: good.iGiftPackPathID === undefined ? total : count, reward };
}

/** Takes diamonds, or refuses the request with `ret_code` 1. */
export function payDiamonds({ server, player }: Actor, amount: number): void {
  const item_list = [{ type: T.DIAMOND_ITEM_TYPE, amount }];
  if (amountOf(server, player, T.DIAMOND_ITEM_TYPE) >= amount) pay(server, player, item_list);
  else throw new Refused(textReason(DIAMONDS_SHORT), { ret_code: 1, item_list });
}
