import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { FamilyPost } from '../enums';

/** Where a gift was opened: on its own page, or together with all others. */
export enum GiftSource {
  SINGLE,
  ALL,
}

/** Why a purchase of gifts was refused. */
export enum BuyGiftRet {
  DIAMONDS_SHORT = 1,
  OVER_LIMIT = 3,
}

/** How many gifts a member has given this week. */
export interface GiftRankRow {
  player_id: string;
  icon: string;
  avatar: string;
  avatar_ext_param: number;
  cnt: number;
  star: number;
  name: string;
  post: FamilyPost;
  gender: number;
  month_card_lv: number;
}

/** A gift that waits to be opened, and who gave it. */
export interface FamilyGift {
  icon: string;
  name: string;
  expire_date: number;
  avatar: string;
  avatar_ext_param: number;
  user_id: string;
  reason: string;
  tag: string;
}

export interface FamilyGifts {
  /** The gifts that wait for the player. */
  my_record: readonly FamilyGift[];
  /** How many the player has bought today. */
  buy_cnt: number;
}

declare module '#config/Tables' {
  interface Tables {
    /** What gifts hold, by the keys of `rewardKeyOf`. */
    'liveness/reward': Readonly<Record<string, { iAwardID: number }>>;
    'liveness/args': { PAID_COM_GIFT_DAY_LIMIT: number };
    /** The price in diamonds from the given number of gifts a day on. */
    'market/gift_price_limit': readonly GiftPrice[];
  }
}

export interface GiftPrice {
  iDailyBuyTime: number;
  iPrice: number;
}

declare module '#net/Requests' {
  interface Requests {
    'family/gift_data': { args: NoArgs; reply: FamilyGifts };
    /** Opens the gifts with these tags. The reply has those that were opened. */
    'family/open_gifts': {
      args: { tags: string[]; src: GiftSource };
      reply: { src: GiftSource; tags: string[]; reward_list: ItemAmount[] };
    };
    /** Buys gifts for every member of the family. */
    'family/buy_gifts': { args: { count: number }; reply: { new_buy_cnt: number; once_buy_cnt: number } };
    'family/gift_rank': { args: NoArgs; reply: { rank_list: GiftRankRow[] } };
  }

  interface Pushes {
    /** Another member has given the family something. */
    'family/new_gifts': NoArgs;
  }
}
