/*
 * Turns an order into goods. `productOf` finds what a charge id stands for before an order exists,
 * and `settle` later delivers a paid order, by way of the goods table or the diamond packs. The
 * delivery is stored on the player before it is pushed, so it outlasts a lost connection. Last,
 * the features that listen for payments learn the amount in yuan.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { Delivery } from '#platform/pay/takeDelivery';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { give } from '#server/player/inventory';
import { countPurchase, deliverGoods, goodOf } from '../goods/purchases';
import type { Extra } from '../goods/Seller';

export interface Order {
  sn: string;
  user_id: string;
  /** The goods id, or the id of a diamond pack. */
  id: number;
  extra: Extra;
  cnt: number;
  time?: number;
  paid: boolean;
}

/** What an order buys, with its name and price for the payment dialog. */
export function productOf(server: GameServer, chargeId: string, packageId?: unknown) {
  // Several goods can share one charge id. A single match is taken whatever the package id, but
  // among several the package id must be a number equal to the goods id, so the string '7' doesn't
  // pick goods 7. When goods match but none is picked, the result is undefined and the diamond
  // packs aren't tried.
  const goods = Object.entries(server.table('market/item_market')).filter(
    ([, good]) => good?.cPriceType === 'CASH' && String(good.iChargeID) === chargeId,
  );
  if (goods.length > 0) {
    const [id, good] = goods.find(([id]) => goods.length === 1 || Number(id) === packageId) ?? [];
    return good && { id: Number(id), name: good.cName, price: good.cPrice };
  }
  const pack = server.table('market/diamond_market')[Number(chargeId)];
  return pack?.iDiamond ? { id: Number(chargeId), name: pack.cTitle, price: pack.cPriceShow } : undefined;
}

/** Gives a paid order's goods to its player, once, and notifies them if they are online. */
export function settle(server: GameServer, order: Order): void {
  if (order.paid) return;
  // Set before anything is given, so that a repeated report of the payment returns at the line
  // above.
  order.paid = true;
  const { sn, id, extra, cnt, time: ordered } = order;
  const player = server.state.player(order.user_id)!;
  const buyer = { server, player };
  server.catchUp(player);
  player.pending_orders = player.pending_orders.filter((pending) => pending.sn !== sn);
  const goods = goodOf(server, id)
    ? deliverGoods({ ...buyer, id, extra, ordered }, cnt)
    : deliverDiamonds(buyer, id, cnt);
  const delivery: Delivery = { sn, charge_id: id, package_id: Number(extra.package_id) || 0, ...goods };
  player.deliveries.push(delivery);
  server.push(player.user_id, 'market/cash_buy_item', delivery);
  const yuan = cnt * priceOf(server, id);
  for (const { paid } of server.features) paid?.(buyer, yuan);
}

/** The price of goods or of a diamond pack in yuan, from the text that shows it. */
function priceOf(server: GameServer, id: number): number {
  // Keeps only digits and dots, so '¥30' becomes 30. With no text at all the price is 0.
  const text = goodOf(server, id)?.cPrice ?? server.table('market/diamond_market')[id]?.cPriceShow ?? '';
  return Number(text.replace(/[^\d.]/g, ''));
}

function deliverDiamonds(buyer: Actor, id: number, count: number) {
  const { server, player } = buyer;
  const {
    iDiamond = 0,
    iFirstFreeDiamond = 0,
    iFollowupFreeDiamond = 0,
  } = server.table('market/diamond_market')[id]!;
  const grant = (amount: number) =>
    give(server, player, [{ type: ITEM_PROP_TYPE.DIAMOND_ITEM_TYPE, amount }]);
  const cnt = countPurchase(buyer, id, count);
  // The count after this purchase equals the purchase itself only if nothing was bought before. A
  // first order of 3 thus earns one first bonus and 2 follow-up bonuses; a later order of 3 earns
  // 0 and 3.
  const first = cnt === count ? 1 : 0;
  return {
    cnt,
    reward: grant(iDiamond * count),
    first_reward: grant(iFirstFreeDiamond * first),
    follow_reward: grant(iFollowupFreeDiamond * (count - first)),
  };
}
