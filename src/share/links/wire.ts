import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { ShareQuery } from '#platform/share/query';
import type { TextValues } from '#util/text/renderText';

/** The results of a follow that are not a success. A result of 0 or more selects a feedback text. */
export enum FollowResult {
  REFUSED = -1,
  /** The follower has helped with enough fruit orders for today. */
  ORDER_LIMIT = -2,
}

/** What a followed link did, for the follower or the sharer. The player that it names is the other one. */
export interface ShareFeedback {
  share_type: string;
  succ: number;
  /** The values for the result's text. `fruit` is an item type. */
  text_param?: TextValues;
  reason?: string;
  name: string;
  icon: string;
  gender?: number;
  player_id: string;
  reward_list?: readonly ItemAmount[];
}

/** What following one kind of link pays the follower. */
export interface HelpRow {
  iFollowerCoin: number;
  /** How many links of this kind pay a follower each day. */
  iFollowerLimit: number;
}

declare module '#config/Tables' {
  interface Tables {
    'share/help': Rows<HelpRow>;
    /** The dog food of one help, the shares in a group red bag, and the invitations and ads that pay each day. */
    'share/args': { DOG_FOOD: number; INVITATIONS: number; GROUP_RED_BAG_SHARES: number; ADS: number };
  }
}

declare module '#net/Requests' {
  interface Requests {
    'social/follow_share_link': {
      args: { share_type: string; player_id: string; query: ShareQuery };
      reply: ShareFeedback;
    };
    /** Fetches the feedback that has waited for the sharer. Each record is returned once. */
    'social/online_reward': {
      args: { share_type: string };
      reply: { share_type: string; share_data?: (ShareFeedback & { share_succ?: number })[] };
    };
    'social/share_reward_via_ad': {
      args: { query: ShareQuery };
      reply: { reward_list?: ItemAmount[]; param?: { hint?: number } };
    };
  }

  interface Pushes {
    'social/share_feedback': ShareFeedback & { get_reward_succ?: number };
  }
}
