/*
 * Runs the fruit orders: a timed set of sub-orders, each asking for an amount of one fruit and
 * paying coins, with an extra reward once all are complete. `query_order` is the only place that
 * replaces an expired order. Submitting and helping both look up their target through
 * `openSubOrder`, which finds nothing once the time is up or the sub-order is complete. They
 * change the stored order in place, so the next query shows the result.
 */
import { OrderState, type SubOrderInfo } from '#board/orders/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { ORDER_OVER } from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { give, pay, rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { HOUR, toSeconds } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    fruit_order: FruitOrder;
  }
}

interface FruitOrder {
  /** 0 before the first order. */
  version: number;
  /** In milliseconds. */
  end: number;
  sub_orders: SubOrderInfo[];
  last_state: OrderState;
  /** Each help so far, as the sub-order's index and the helper's id. */
  helps: string[];
}

const { COMPLETE, NOT_COMPLETE } = OrderState;

/** One order at a time. The next starts when the player looks after the last one has expired. */
export const fruitOrders: Feature = {
  // An `end` of 0 counts as expired, so the first query creates order 1.
  newPlayer: () => ({ fruit_order: { version: 0, end: 0, sub_orders: [], last_state: COMPLETE, helps: [] } }),

  gates: { order: true },

  handlers: {
    'order/query_order': (_, session) => {
      const { server, player } = session;
      if (!isOpen(session, 'order')) throw new Refused('orders are not open yet');
      if (player.fruit_order.end <= server.time.now()) player.fruit_order = nextOrder(session);
      // Read only after the possible replacement above, so the reply describes the current order.
      const { version, end, sub_orders, last_state } = player.fruit_order;
      return {
        current_version: version,
        sub_orders,
        expire_time: toSeconds(end - server.time.now()),
        last_order_version: version - 1,
        last_order_state: last_state,
        reward: rewardItems(server, server.table('order/args').REWARD),
      };
    },

    'order/submit_sub_order': ({ order_index }, session) => {
      const { server, player } = session;
      const sub = openSubOrder(session, whole(order_index));
      if (!sub) throw new Refused(textReason(ORDER_OVER));
      const { GOLD_PER_FRUIT, REWARD } = server.table('order/args');
      // Paying comes before the state change, so a payment that throws leaves the sub-order open.
      pay(server, player, [fruitFor(session, sub, sub.need_cnt)]);
      // `sub` is the stored object itself, so `isComplete` below already sees this change. The
      // submission that completes the last sub-order therefore gives the order's reward, and no
      // later one can, since completed sub-orders are no longer found.
      sub.state = COMPLETE;
      return {
        order_index,
        state: COMPLETE,
        reward_sub_order: give(server, player, [{ type: T.COIN, amount: sub.need_cnt * GOLD_PER_FRUIT }]),
        reward_order: isComplete(player.fruit_order) ? give(server, player, REWARD) : [],
      };
    },
  },
};

/**
 * Gives the asker fruit for a sub-order, once per helper. An ad counts as the asker's own help. Returns nothing if the
 * help doesn't count.
 */
export function helpWithOrder(
  asker: Actor,
  helperId: string,
  orderId: number,
  orderIndex: number,
): ItemAmount[] | undefined {
  const { server, player } = asker;
  const { version, helps } = player.fruit_order;
  // The version must match because indexes start again at 1 in every order. A request for
  // sub-order 2 of order 4 must not help sub-order 2 of order 5.
  const sub = version === orderId ? openSubOrder(asker, orderIndex) : undefined;
  // The index is part of the key, so one helper can help with several sub-orders, but only once
  // with each.
  const help = `${orderIndex}:${helperId}`;
  if (!sub || helps.includes(help)) return undefined;
  helps.push(help);
  return give(server, player, [fruitFor(asker, sub, server.table('order/args').HELP_FRUIT)]);
}

function openSubOrder({ server, player: { fruit_order } }: Actor, index: number): SubOrderInfo | undefined {
  // An expired order stays stored until the next query, so its time has to be checked here too.
  if (fruit_order.end <= server.time.now()) return undefined;
  return fruit_order.sub_orders.find(
    ({ order_index, state }) => order_index === index && state === NOT_COMPLETE,
  );
}

function fruitFor({ server }: Actor, { item_type }: SubOrderInfo, amount: number): ItemAmount {
  // Requires the sub-order's fruit to be in the table still.
  return { type: server.table('donut/fruit')[item_type]!.iItem, amount };
}

function isComplete({ sub_orders }: FruitOrder): boolean {
  // Also true for an empty list, so a new player's first order reports the one before it as
  // complete.
  return sub_orders.every(({ state }) => state === COMPLETE);
}

function nextOrder({ server, player: { fruit_order: last } }: Actor): FruitOrder {
  const { HOURS, NEED } = server.table('order/args');
  // Only fruit with a positive `iUse` can be asked for.
  const kinds = Object.entries(server.table('donut/fruit')).filter(([, fruit]) => fruit!.iUse > 0);
  // The old order is judged here, before the caller overwrites it: one sub-order still open makes
  // `last_state` NOT_COMPLETE. The empty `helps` lets earlier helpers help again.
  return {
    version: last.version + 1,
    end: server.time.now() + HOURS * HOUR,
    sub_orders: server.random.sample(kinds).map(([kind], i) => ({
      order_index: i + 1,
      item_type: Number(kind),
      need_cnt: server.random.int(...NEED),
      state: NOT_COMPLETE,
    })),
    last_state: isComplete(last) ? COMPLETE : NOT_COMPLETE,
    helps: [],
  };
}
