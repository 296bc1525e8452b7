import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

/** What a box of the ad market offers next. */
export interface AdOffer {
  ad_id: number;
  /** Which of the box's rewards; -1 when it is used up. */
  next_receive_index: number;
  /** From when on, in server seconds. */
  next_receive_time: number;
  /** 1 for the box's own wait; another is short, and for all boxes. */
  cd_type: number;
}

declare module '#net/Requests' {
  interface Requests {
    'ad_market/info': { args: NoArgs; reply: { ad_info: AdOffer[] } };
    /** Takes the reward for an ad that was watched. */
    'ad_market/claim': {
      args: { ad_id: number; index: number };
      reply: { reward_list: ItemAmount[] };
    };
  }
}
