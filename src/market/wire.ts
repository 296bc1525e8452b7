import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

// All times are server seconds.

export interface MarketItemInfo {
  id: number;
  /** How often it has been bought. */
  cnt: number;
  /** 0 for none. */
  limit: number;
  /** -1 for none. */
  end_time: number;
  charge_id: number;
  /** Purchases that have started and not ended. */
  try_buy?: number;
}

export interface MarketGemsInfo {
  /** The pack's charge id. */
  id: number;
  cnt: number;
  first_diamond: number;
  end_time: number;
}

export interface FlashSaleGift {
  goods_id: number;
  buy_cnt: number;
  try_buy: number;
  /** When it last popped up; 0 for never. */
  has_pop: number;
  last_buy_time: number;
  /** Until when it stays on offer. */
  end_time: number;
}

export interface MarketExtInfo {
  /** Above 0, the player is offered the diamond variant of goods that have two. */
  high_pay: number;
  /** Selects the shop's sections. */
  market_star: number;
}

/** The rewards for the month's first payment. */
export interface FirstPurchaseInfo {
  /** 0 not offered, 1 offered, 2 claimable, 3 claimed. */
  reward_info: { state: number }[];
  pack_id_str: string;
}

declare module '#net/Requests' {
  interface Requests {
    'market/query_market': {
      args: { type: readonly string[] };
      reply: { diamond?: MarketGemsInfo[]; diamond_item?: MarketItemInfo[]; market_ext_info?: MarketExtInfo };
    };
    'market/query_market_ext_info': { args: NoArgs; reply: { market_ext_info: MarketExtInfo } };
    'market/query_flash_sale_gift': { args: NoArgs; reply: { gift_info_list: FlashSaleGift[] } };
    /** Reports that a gift has popped up, which starts its time on offer. */
    'market/pop_flash_sale_gift': { args: { goods_id: number }; reply: NoArgs };
    'market/query_pop_market_icon': { args: NoArgs; reply: NoArgs };
    /** Buys goods for diamonds. `charge_id` is the goods id; see `Delivery` for `cnt`. */
    'market/buy_item': {
      args: { type: string; charge_id: number };
      reply: { charge_id: number; cnt: number; reward: ItemAmount[] };
    };
    'market/buy_item_for_send': { args: { charge_id: number; player_id: string }; reply: NoArgs };
    /** Whether the player may get the goods of a charge id. */
    'market/pre_create_order': { args: { goodsid: number; player_id: string }; reply: { allow: number } };
    /** Reports that the player has given up their orders of a charge id, so that they can order again. */
    'market/abandon_order': { args: { goodsid: string }; reply: NoArgs };
    /** Pays for one of the player's orders without money. Only a server with a test login accepts it. */
    'market/test_pay': { args: { sn: string }; reply: NoArgs };
    'market/query_month_first_purchase_info': { args: NoArgs; reply: FirstPurchaseInfo };
    'market/query_month_first_purchase_reward': {
      args: { pack_id: string };
      reply: { reward_list: ItemAmount[][] };
    };
    'popout_market/buy_pet_level_package': {
      args: { package_id: string };
      reply: { reward_list: ItemAmount[] };
    };
  }
  interface Pushes {
    'market/month_first_purchase': FirstPurchaseInfo;
    /** A reward that the server has granted on its own. */
    'common_reward/direct_reward': { reward_list?: ItemAmount[] };
  }
}
