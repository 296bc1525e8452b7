import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { MarketGood } from '#config/MarketGood';
import type { Delivery } from '#platform/pay/takeDelivery';
import type { GameServer } from '#server/GameServer';
import { give } from '#server/player/inventory';
import type { Order } from '.';

/** Gives a paid order's goods to its player, and notifies them if they are online. */
export function deliver(server: GameServer, order: Order): void {
  const player = server.state.player(order.user_id)!;
  const reward = contents(goodsOf(server, order.charge_id)!, order.cnt);
  give(server, player, reward);
  const { sn, charge_id, package_id, cnt } = order;
  const delivery = { sn, charge_id, package_id, cnt, reward };
  player.deliveries.push(delivery);
  server.push(player.user_id, 'market/cash_buy_item', delivery);
}

/** The goods sold under a charge id, if any. */
export function goodsOf(server: GameServer, chargeId: string): MarketGood | undefined {
  return Object.values(server.table('market/item_market')).find(
    (good) => good?.cPriceType === 'CASH' && String(good.iChargeID) === chargeId,
  );
}

function contents({ iFreeGem, iTili, iGold, iDogfood }: MarketGood, count: number): Delivery['reward'] {
  const { DIAMOND_ITEM_TYPE, STRENGTH, COIN, DOG_FOOD } = ITEM_PROP_TYPE;
  const amounts: [ITEM_PROP_TYPE, number | undefined][] = [
    [DIAMOND_ITEM_TYPE, iFreeGem],
    [STRENGTH, iTili],
    [COIN, iGold],
    [DOG_FOOD, iDogfood],
  ];
  return amounts.flatMap(([type, amount]) => (amount ? [{ type, amount: amount * count }] : []));
}
