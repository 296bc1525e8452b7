import type { NoArgs } from '#net/Requests';
import type { Profile } from '#social/model/records';

/** The little activities. Each runs in weekly rounds, on a page of its own below the control bar. */
export const Little_Activity_Id = {
  dog_family_photo: 'dog_family_photo',
  cat_adventure: 'cat_adventure',
  marbles_handbook: 'marbles_handbook',
  king_dog_adopt: 'king_dog_adopt',
  dog_adventure: 'dog_adventure',
} as const;
export type Little_Activity_Id = (typeof Little_Activity_Id)[keyof typeof Little_Activity_Id];

/** An activity that is running. Times are whole server seconds. */
export interface DigestEntry {
  activity_id: Little_Activity_Id;
  start_time: number;
  end_time: number;
  /** Present if the list drops the activity after `end_time`. */
  expire_time?: number;
  has_red: boolean;
}

export interface ActivityDigest {
  activity_list: DigestEntry[];
}

export interface ActivityUserInfo {
  activity_id: Little_Activity_Id;
  /** Zero-based, or -1 without a place. */
  zone_rank: number;
}

export enum ActivityRankType {
  ZONE,
  WORLD,
}

type PlayerCard = { player_id: string } & Pick<
  Profile,
  'name' | 'icon' | 'gender' | 'month_card_lv' | 'avatar' | 'avatar_ext_param'
>;

export interface ActivityRankRow {
  /** Zero-based, or negative without a place. */
  rank: number;
  player_info: PlayerCard;
  score: number;
  /** 0 for none. */
  reward_id: number;
}

export interface ActivityRank {
  rank_list: ActivityRankRow[];
  rank_me: ActivityRankRow;
}

declare module '#net/Requests' {
  interface Requests {
    'little_activity/activity_digest': { args: NoArgs; reply: ActivityDigest };
    /** Enters an activity. 1 for `need_cancel_red` also removes its badge. */
    'little_activity/activity_user_info': {
      args: { activity_id: Little_Activity_Id; need_cancel_red: 0 | 1 };
      reply: ActivityUserInfo;
    };
    'little_activity/activity_rank_info': {
      args: { activity_id: Little_Activity_Id; type: ActivityRankType };
      reply: ActivityRank;
    };
  }
}
