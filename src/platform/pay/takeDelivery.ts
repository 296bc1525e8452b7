import { notify } from '#core/GameFacade';
import type { NoArgs } from '#net/Requests';
import { serverLink } from '../serverLink';

/** What a payment has brought. */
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
    /** The client has heard of a delivery. */
    'market/take_delivery': { args: { sn: string }; reply: NoArgs };
  }
  interface Pushes {
    /** Comes again with each new line until the client has taken it. */
    'market/cash_buy_item': Delivery;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** The goods of a payment are the player's. Told once for each order. */
    GOODS_DELIVERED: Delivery;
  }
}

const taken = new Set<string>();

/** Takes a delivery from the server, which may tell of it several times. */
export function takeDelivery(delivery: Delivery): void {
  const { sn } = delivery;
  serverLink.now.ask('market/take_delivery', { sn });
  if (taken.has(sn)) return;
  taken.add(sn);
  notify('GOODS_DELIVERED', delivery);
}
