/*
 * Takes an order from signature to delivery. The client has an order body signed over its game
 * connection, then posts that body to the create route, which looks up the player by the signature
 * and stores an unpaid order under a new serial number. A signed payment notice, or the test
 * handler, then settles it. The delivery stays in the player's state until the client acknowledges
 * it, and is pushed again each time they join.
 */
import { randomUUID } from 'node:crypto';
import { NOT_FOR_SALE } from '#config/TextId';
import type { Delivery } from '#platform/pay/takeDelivery';
import { text, whole } from '#server/check';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { paymentData } from '#server/hosts/paymentData';
import { parseJson } from '#server/parseJson';
import { Refused, textReason } from '#server/refusals';
import { checkPurchase, pendingOrders } from '../goods/purchases';
import type { Extra, Purchase } from '../goods/Seller';
import { type Order, productOf, settle } from './deliver';
import { CREATE_ORDER, ORDER_PAID, OrderDesk } from './OrderDesk';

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
/**
 * Bounds both the body to be signed and the extra data inside it.
 */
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
      // An unknown or already acknowledged serial number removes nothing, so the client can repeat
      // the call.
      player.deliveries = player.deliveries.filter((delivery) => delivery.sn !== sn);
      return {};
    },

    'market/pre_create_order': ({ goodsid, player_id }, { server, player }) => {
      const product = productOf(server, String(whole(goodsid)));
      // An order for someone else is checked as a gift, because a seller may then look at the
      // receiver's state instead of the buyer's.
      const extra = text(player_id) === player.user_id ? {} : { purpose: 'send', player_id };
      return { allow: product && !refusalOf({ server, player, id: product.id, extra }) ? 1 : 0 };
    },
    // The order stays: if the host reports a payment after all, it is delivered.
    'market/abandon_order': ({ goodsid }, { player }) => {
      // Drops every pending order with this charge id, which frees the player to order the same
      // thing again.
      player.pending_orders = player.pending_orders.filter(({ charge_id }) => charge_id !== goodsid);
      return {};
    },
    'market/test_pay': ({ sn }, { server, player }) => {
      const order = orderOf(server, text(sn));
      // A missing order has no user id and so fails the same comparison as another player's order.
      // Past this test, `order` is known to exist.
      if (!server.options.testLogin || order?.user_id !== player.user_id)
        throw new Refused(textReason(NOT_FOR_SALE));
      settle(server, order);
      return {};
    },
  },

  routes: {
    [`/sdk${CREATE_ORDER}`]: (body, server, { headers }, raw) => {
      // The signature covers the exact text received, so the raw body is passed and not the parsed
      // one. It is used up here: after a 404 or 409 the client must have the order signed again.
      const user_id = OrderDesk.of(server).takeSigned(raw, headers[SIGNATURE]);
      if (!user_id) throw new Refused('the order is not signed');
      const { goodsid, goodscount, ext_info, pay_channel } = body as Record<string, unknown>;
      const [charge_id, cnt] = [text(goodsid), whole(goodscount, 1, 99)];
      const extra = extraOf(ext_info ?? '{}');
      const product = productOf(server, charge_id, extra.package_id);
      if (!product) return { code: 404 };
      const { id, name, price } = product;
      const player = server.state.player(user_id)!;
      const reason = refusalOf({ server, player, id, extra }, cnt);
      if (reason) return { code: 409, reason };
      const sn = randomUUID();
      // The order keeps this time because payment can come much later, and sellers use it to tell
      // which run of an offer was ordered.
      const time = server.time.now();
      server.state.world.orders[sn] = { sn, user_id, id, extra, cnt, time, paid: false };
      // The extra data is copied so that the pending entry and the order don't share one object.
      const pending = { sn, id, charge_id, extra: { ...extra }, time };
      player.pending_orders = [...pendingOrders({ server, player }), pending];
      return {
        code: 200,
        sn,
        data: { id, buyQuantity: cnt, name, price, ...paymentData(pay_channel, sn, name, server) },
      };
    },

    [`/sdk${ORDER_PAID}`]: (body, server, { headers }, raw) => {
      // Unlike an order's signature, this one isn't used up, so the host can repeat a notice. The
      // repeat also gets code 200, and `settle` does nothing the second time.
      if (!OrderDesk.of(server).isSigned(ORDER_PAID, raw, headers[SIGNATURE])) {
        throw new Refused('the notice is not signed');
      }
      const order = orderOf(server, text((body as { sn?: unknown }).sn));
      if (!order) throw new Refused('no such order');
      settle(server, order);
      return { code: 200 };
    },
  },

  joined: (session) => {
    for (const delivery of session.player.deliveries) {
      session.push('common', 'market/cash_buy_item', delivery);
    }
  },
};

function extraOf(ext_info: unknown): Extra {
  // `null` passes the test too, since its type is 'object', and spreads to an empty object.
  const extra = parseJson(text(ext_info, LONGEST_ORDER));
  if (typeof extra !== 'object') throw new Refused('the order’s extra data is not a JSON object');
  return { ...extra };
}

/** Why the purchase is not allowed, if it isn't. */
function refusalOf(purchase: Purchase, count = 1): string | undefined {
  // Sellers refuse by throwing. Here a refusal becomes a value that a response can carry, while
  // other errors go on to the caller.
  try {
    checkPurchase(purchase, count);
    return undefined;
  } catch (error) {
    if (error instanceof Refused) return error.reason;
    throw error;
  }
}

function orderOf({ state }: GameServer, sn: string): Order | undefined {
  // Looks at own keys only, so a serial number such as 'constructor' doesn't find an inherited
  // property.
  return Object.hasOwn(state.world.orders, sn) ? state.world.orders[sn] : undefined;
}
