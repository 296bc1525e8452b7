/** The invitation service's actions: the last part of each address. */
export type TeamAction = 'login' | 'view_userinfo' | 'create_team' | 'join_team' | 'view_member' | 'redeem';

export interface TeamMember {
  /** The service's own id of the player. */
  user_id: string;
  is_new: boolean;
  headimgurl: string;
}

export interface Team {
  /** The creator's page key. */
  page_key: string;
  /** The creator comes first. */
  members: TeamMember[];
  member_cnt: number;
  /** A time of day in UTC+8, such as "2026-1-5 20:00:00". */
  expire_time: string;
  /** Tells a creator's teams apart. */
  create_time: string;
  /** Above 0 once the player who asks has claimed the reward. */
  redeemed: number;
  has_new: boolean;
  owner_id: string;
}

export interface UserRecord {
  user_id: string;
  page_key: string;
  nickname: string;
  /** Its members come with a `TeamRecord`. */
  cur_team?: Omit<Team, 'members'>;
  cur_game_data: { is_new: boolean };
  /** From a login only: the token that each later request carries. */
  weixin_token?: string;
  /** The player whose page was asked for. */
  view_user_info?: UserRecord;
}

/** A reply without a record. `msg` says why an action failed. */
export interface Outcome {
  success: boolean;
  msg?: string;
}

export interface TeamRecord extends Outcome {
  /** The page that was asked for. */
  page_key: string;
  cur_team?: Team;
}

export const BAD_TOKEN = ['token missing', 'token invalid'];
