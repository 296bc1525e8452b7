import { notify } from '#core/GameFacade';
import type { NoArgs } from '#net/Requests';
import { serverLink } from '../serverLink';

/** The goods delivered for a payment. */
export interface Delivery {
  /** The number of the order. */
  sn: string;
  charge_id: string;
  package_id: number;
  cnt: number;
  reward: { type: number; amount: number }[];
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
