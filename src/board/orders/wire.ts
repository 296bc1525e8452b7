import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

declare module '#net/Requests' {
  interface Requests {
    'order/query_order': { args: NoArgs; reply: OrderInfo };
    'order/submit_sub_order': { args: { order_index: number }; reply: S2CSubOrderSubmit };
  }
}

declare module '#config/Tables' {
  interface Tables {
    'order/args': {
      readonly OPEN_STAR?: number;
      /** How long an order runs. */
      readonly HOURS: number;
      /** The least and the most fruit that a sub-order asks for. */
      readonly NEED: readonly [number, number];
      readonly GOLD_PER_FRUIT: number;
      /** The reward id of a whole order. */
      readonly REWARD: number;
      /** The fruit that one help brings. */
      readonly HELP_FRUIT: number;
    };
  }
}

export enum OrderState {
  NOT_COMPLETE,
  COMPLETE,
}

export interface SubOrderInfo {
  /** From 1. */
  order_index: number;
  /** A key of the fruit table. */
  item_type: number;
  need_cnt: number;
  state: OrderState;
}

export interface OrderInfo {
  current_version: number;
  sub_orders: readonly SubOrderInfo[];
  /** The seconds left. */
  expire_time: number;
  last_order_version: number;
  last_order_state: OrderState;
  /** For the whole order: coins and strength. */
  reward: readonly ItemAmount[];
}

export interface S2CSubOrderSubmit {
  order_index: number;
  state: OrderState;
  reward_sub_order: readonly ItemAmount[];
  /** Empty unless this completed the order. */
  reward_order: readonly ItemAmount[];
}
