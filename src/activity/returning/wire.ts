import type { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { Rows } from '#config/Tables';
import type { NoArgs } from '#net/Requests';
import type { AwardItem } from '#ui/reward/AwardItem';

/** The recharge activity of a player who has come back. */
export interface RechargeRecord {
  activity_id: number;
  /** In server seconds. */
  end_time: number;
  /** What the player has paid during the activity, in yuan. */
  recharge_value: number;
  task_list: RechargeTask[];
  /** 1 until the page has been shown today. */
  is_day_first: number;
}

export interface RechargeTask {
  task_id: number;
  state: CLAIM_STATE;
}

/** The activities that a launch link may still start. */
interface PossibleActivities {
  active?: undefined;
  possible_activities: number[];
}

/** The greeting of a player who has come back. A reward of 0 means that there is none. */
export interface WelcomeInfo {
  reward_id: number;
  leave_days: number;
  players_info: { icon: string }[];
}

export enum GIFT_STATE {
  WAITING,
  ON_OFFER,
}

/** The gift recommended to a player who has come back. */
export interface GiftInfo {
  state: GIFT_STATE;
  goods_id: number;
  /** In server seconds. */
  end_time: number;
}

/** The goods ids of these gifts. */
export const isReturnGift = (id: number): boolean => id >= 810_001 && id <= 810_010;

declare module '#config/Tables' {
  interface Tables {
    /** `cActiveKey` is the launch link's `activity` that starts it; without one, a long absence does. */
    'return_player/activity_config': Rows<{ cActiveKey: string; iTitleID: number }>;
    'return_player/return_player_task': Rows<{ iChargeValue: number; iRewardID: number }>;
    /** The gifts that are recommended, each from a number of stars. */
    'return_player/gifts': readonly { iMinStar: number; iGoodsID: number }[];
  }
}

declare module '#net/Requests' {
  interface Requests {
    'recharge_activity/query_data': {
      args: NoArgs;
      reply: ({ active: 1 } & RechargeRecord) | PossibleActivities;
    };
    'recharge_activity/record': { args: { activity_id: number }; reply: RechargeRecord };
    'recharge_activity/get_reward': {
      args: { task_id: number };
      reply: { task_id: number; reward_list: AwardItem[] };
    };
    'recharge_activity/recharge_first_show': { args: NoArgs; reply: NoArgs };

    'back_flow_play/query_back_flow_info': { args: NoArgs; reply: WelcomeInfo };
    'back_flow_play/get_back_flow_reward': { args: NoArgs; reply: { reward_list: AwardItem[] } };
    /** The places in the home that have become dirty again, by position prefix. */
    'back_flow_play/query_has_furniture_need_clean': { args: NoArgs; reply: { pos_list: string[] } };
    /** Refused while there is no gift for the player. */
    'back_flow_play/back_flow_recommend_gift_info': { args: NoArgs; reply: GiftInfo };
    'back_flow_play/active_back_flow_recommend_gift': { args: NoArgs; reply: GiftInfo };
    'back_flow_play/unconditional_active_back_flow_recommend_gift': { args: NoArgs; reply: GiftInfo };
  }
}
