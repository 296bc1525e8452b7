import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type { NoArgs, Refusal } from '#net/Requests';
import { serverLink } from '../serverLink';

/** The goods delivered for a payment. */
export interface Delivery {
  /** The number of the order. */
  sn: string;
  /** The goods id, not the order's charge id. */
  charge_id: number;
  package_id: number;
  /** How often the goods have been bought in all; for a flash-sale gift, in this order. */
  cnt: number;
  reward: ItemAmount[];
  /** Only a diamond pack has these: the bonus of its first purchase, and of later ones. */
  first_reward?: ItemAmount[];
  follow_reward?: ItemAmount[];
}

export interface FailedDelivery extends Refusal {
  charge_id?: number;
  ret_code?: number;
}

declare module '#net/Requests' {
  interface Requests {
    /** Acknowledges a delivery. */
    'market/take_delivery': { args: { sn: string }; reply: NoArgs };
  }
  interface Pushes {
    /** Pushed again after every reconnect until the client acknowledges it. */
    'market/cash_buy_item': Delivery;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** The player has received the goods of a payment. Sent once per order. */
    GOODS_DELIVERED: Delivery;
    DELIVERY_FAILED: FailedDelivery;
  }
}

const taken = new Set<string>();

/** Acknowledges a delivery, which the server may push more than once. */
export function takeDelivery(delivery: Delivery): void {
  const { sn } = delivery;
  serverLink.now.ask('market/take_delivery', { sn });
  if (taken.has(sn)) return;
  taken.add(sn);
  notify('GOODS_DELIVERED', delivery);
}
