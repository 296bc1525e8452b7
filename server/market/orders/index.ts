import { randomUUID } from 'node:crypto';
import type { Delivery } from '#platform/pay/takeDelivery';
import { text, whole } from '#server/check';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { Refused } from '#server/refusals';
import { deliver, goodsOf } from './deliver';
import { CREATE_ORDER, ORDER_PAID, OrderDesk } from './OrderDesk';

export interface Order {
  sn: string;
  user_id: string;
  charge_id: string;
  package_id: number;
  cnt: number;
  paid: boolean;
}

declare module '#server/State' {
  interface WorldState {
    /** By serial number. */
    orders: Record<string, Order>;
  }
  interface PlayerState {
    /** Deliveries that the client has not acknowledged yet. */
    deliveries: Delivery[];
  }
}

/** The header with the signature of a request to the order service. */
const SIGNATURE = 'x-client-sign';
const LONGEST_ORDER = 4000;

/**
 * The order and billing service. An order belongs to the player on whose connection it was signed, whatever its body
 * claims. The host may report a payment more than once; the goods are delivered only once.
 */
export const orders: Feature = {
  newWorld: () => ({ orders: {} }),
  newPlayer: () => ({ deliveries: [] }),

  handlers: {
    'market/sign_order': ({ body }, { server, player }) => ({
      signature: OrderDesk.of(server).signFor(player.user_id, text(body, LONGEST_ORDER)),
    }),
    'market/take_delivery': ({ sn }, { player }) => {
      player.deliveries = player.deliveries.filter((delivery) => delivery.sn !== sn);
      return {};
    },
  },

  routes: {
    [`/sdk${CREATE_ORDER}`]: (body, server, { headers }, raw) => {
      const user_id = OrderDesk.of(server).takeSigned(raw, headers[SIGNATURE]);
      if (!user_id) throw new Refused('the order is not signed');
      const { goodsid, goodscount, ext_info } = body as Record<string, unknown>;
      const charge_id = text(goodsid);
      if (!goodsOf(server, charge_id)) return { code: 404 };
      const { package_id = 0 } = JSON.parse(text(ext_info ?? '{}', LONGEST_ORDER)) as { package_id?: number };
      const order = { sn: randomUUID(), user_id, charge_id, package_id, cnt: whole(goodscount, 1, 99) };
      server.state.world.orders[order.sn] = { ...order, paid: false };
      return { code: 200, sn: order.sn, data: { buyQuantity: order.cnt } };
    },

    [`/sdk${ORDER_PAID}`]: (body, server, { headers }, raw) => {
      if (!OrderDesk.of(server).isSigned(ORDER_PAID, raw, headers[SIGNATURE])) {
        throw new Refused('the notice is not signed');
      }
      const sn = text((body as { sn?: unknown }).sn);
      const order = orderOf(server, sn);
      if (!order) throw new Refused('no such order');
      if (!order.paid) {
        order.paid = true;
        deliver(server, order);
      }
      return { code: 200 };
    },
  },

  joined: (session) => {
    for (const delivery of session.player.deliveries) {
      session.push('common', 'market/cash_buy_item', delivery);
    }
  },
};

function orderOf({ state }: GameServer, sn: string): Order | undefined {
  return Object.hasOwn(state.world.orders, sn) ? state.world.orders[sn] : undefined;
}
