import type { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { AwardItem } from '#ui/reward/AwardItem';
import type { RankedPlayer } from '#ui/showRankedRow';

declare module '#net/Requests' {
  interface Requests {
    'open_server/query_open_server_data': { args: NoArgs; reply: OpenServerData };
    /** Takes a dog that was won for a kind that is full, or its price. */
    'open_server/answer_for_dog': {
      args: { type: number; is_wanted: 0 | 1 };
      reply: { reward_list: AwardItem[] };
    };
    'open_server/get_reward': { args: { type: TrackKey; index: number[] }; reply: ClaimedSteps };
    'open_server/buy_fast_promotion_gift': { args: { gift_index: number }; reply: BoughtGift };
    /** What the last round of the crown pass has left unclaimed. */
    'open_server/get_pre_crown_battle_reward': { args: NoArgs; reply: { reward_list?: ItemAmount[] } };
    'open_server/query_open_server_guide': { args: NoArgs; reply: { guide: 0 | 1 } };
    'open_server/cancel_open_server_guide': { args: NoArgs; reply: NoArgs };
    /** Whether to offer the super shop on entering the board. It is offered once a day. */
    'open_server/show_in_crown': { args: NoArgs; reply: { show_in_crown: 0 | 1 } };
  }
}

export type FundKey = 'growth_fund' | 'super_growth_fund' | 'clothes_fund' | 'arena_fund';
export type PassKey = 'crown_battle_free' | 'crown_battle_cash';
export type TrackKey = FundKey | PassKey;

/** The state of all opening events. One that isn't running has no entry. */
export interface OpenServerData extends Partial<Record<TrackKey, FundRecord>> {
  pet_breed?: Competition;
  /** Held once a day for new players, and weekly after that. */
  title_contention?: Competition;
  super_shop?: SuperShop;
  fast_promotion?: {
    /** In server seconds. */
    end_time: number;
    /** By gift, from "1". */
    buy_record: Record<string, { state: number }>;
  };
  crown_battle_round_info?: PassRound;
  /** The chat bubbles that the player had before this round of the pass. */
  bubble_list: string[];
  /** Whether the player has a dog that can be trained. */
  can_train: 0 | 1;
  /** The stars with which dog clothes open, or 0 once they are open. */
  clothes_star: number;
  /** The key of the title requirements: new players have easier ones. */
  area: number;
  /** The rewards of competitions that have ended. They are granted with this reply, and are only in it once. */
  open_server_info?: {
    pet_breed_reward_list?: AwardItem[];
    title_contention_reward_list?: AwardItem[];
    /** Dogs among them whose kind is full. They wait until the player has decided. */
    waiting_dogs?: ItemAmount[];
  };
}

export interface CompetitionRow extends RankedPlayer {
  score: number;
}

export interface Competition {
  /** When the round ends, in server seconds. */
  countdown: number;
  /** From 1. */
  round: number;
  /** The kind of dog that competes. */
  kind: string;
  /** 0 if draws don't bring the player this kind yet. */
  is_unlocked: 0 | 1;
  /** The places that earn a reward. */
  rank_list: CompetitionRow[];
  /** The player's own place. Without a reward, `rank` is -1. */
  rank_me: CompetitionRow;
}

export interface FundRecord {
  invested: 0 | 1;
  /** The player's highest stars, best dog's worth or levels. */
  top_record: number;
  /** One for each row of the table. */
  reward_states: { state: CLAIM_STATE }[];
}

export interface PassRound {
  /** The levels that the player has passed in this round. */
  pass_level: number;
  /** In server seconds. */
  end_time: number;
  /** 1 if rewards of the last round are left. */
  has_pre_reward: 0 | 1;
}

export interface SuperShop {
  /** In server seconds. */
  next_refresh_timestamp: number;
  /** 0 if none has been bought today. */
  today_purchase_goods_id: number;
  extra_reward_counter: number;
  extra_reward_index: number;
}

export interface ClaimedSteps {
  type: TrackKey;
  index: number[];
  reward: ItemAmount[];
  /** The fund that follows the growth fund, once that is used up. */
  super_growth_fund?: FundRecord;
}

export interface BoughtGift {
  gift_index: number;
  state: number;
  reward_list: ItemAmount[];
}
