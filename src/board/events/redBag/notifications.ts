import type { ItemAmount } from '#config/items';

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows the reward of a help with a super red bag, to the helper or the sharer. Without a record the page closes. */
    SHOW_SUPER_REDBAG_HELP: FinalReward | undefined;
  }
}

declare module '#player/requests/items' {
  /** The extra reply fields of a super red bag. */
  interface ItemUse {
    /** 0 for success; 1 for a failure with a tip. */
    succ?: number;
    common_reward_list?: readonly ItemAmount[];
    /** Identifies the bag in its share link. */
    share_box_id?: number;
  }
}

interface OtherPlayer {
  name?: string;
  gender?: number;
  icon?: string;
}

export interface FinalReward extends OtherPlayer {
  /** Replaces the record's own name, gender and icon. */
  player_info?: OtherPlayer;
  /** The other player's message. */
  words?: string;
  reward_list?: readonly ItemAmount[];
}
