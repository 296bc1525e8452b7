import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';

/** What a box of the ad market offers next. */
export interface AdOffer {
  ad_id: number;
  /** The index of the box's next reward; -1 when it is used up. */
  next_receive_index: number;
  /** When the reward becomes available, in server seconds. */
  next_receive_time: number;
  /** 1 for the box's own cooldown. Any other value is the short cooldown shared by all boxes. */
  cd_type: number;
}

declare module '#net/Requests' {
  interface Requests {
    'ad_market/info': { args: NoArgs; reply: { ad_info: AdOffer[] } };
    /** Claims the reward for a watched ad. */
    'ad_market/claim': {
      args: { ad_id: number; index: number };
      reply: { reward_list: ItemAmount[] };
    };
  }
}
