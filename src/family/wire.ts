import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { SocialMessageType as Type } from '#social/model/enums';
import type { RecruitingFamily } from '#social/model/records';
import type { FamilyOptionType, FamilyPost, FamilyRet, WelfareStatus } from './enums';

/** Who may join a family: players with `star` stars, at once with filter 0, and otherwise once a leader accepts them. */
export interface FamilyJoinCondition {
  star: number;
  filter: number;
}

/** The part of a player's profile that family lists show. */
interface PlayerCard {
  player_id: string;
  name: string;
  gender: number;
  icon: string;
  star: number;
  avatar: string;
  avatar_ext_param: number;
}

/** Times are in seconds. */
export interface FamilyMemberInfo extends PlayerCard {
  post: FamilyPost;
  month_card_lv: number;
  last_login_time: number;
  /** Not above `last_login_time` while they are online. */
  last_logout_time: number;
  join_time: number;
}

export interface FamilyInfo {
  id: string;
  name: string;
  announcement: string;
  member_list: FamilyMemberInfo[];
  join_condition: FamilyJoinCondition;
  /** The id of the family's group chat on the host. Empty if it has none. */
  chat_key: string;
  score: number;
  /** How to reach the leader. Empty if not set. */
  contact_statement: string;
}

/** The family that a player belongs to. Empty for a player without one. */
export interface PlayerFamilyData {
  curfamily?: FamilyInfo;
}

/** A family in a list. */
export type FamilyBriefInfo = RecruitingFamily;

/** Someone who asks to join. */
export interface FamilyApplicantInfo extends PlayerCard {
  /** Their place in last week's peak battle, as a fraction. Absent without one. */
  last_week_user_family_rank?: number;
  /** In seconds. */
  timestamp: number;
  /** The leaders who have seen this application. */
  viewed_list: string[];
}

/** What a family message says, by kind. Texts may be text ids with values. */
export type FamilyMessageBody =
  | {
      msg_type: Type.TEXT;
      /** `is_remark` marks a neighbour's remark that answers nobody. */
      msg_meta: { text: string; chat_bubble?: string; is_remark?: true };
    }
  | { msg_type: Type.FAMILY_SYS; msg_meta: { text: string } }
  | {
      msg_type: Type.FAMILY_LIVENESS_REWARD_SHOWOFF;
      msg_meta: { text?: string; reward_item: ItemAmount };
    };

/** What a member may write. The server fills in the rest, and puts a request for an item into words. */
export type FamilyDraft =
  | { msg_type: Type.TEXT; msg_meta: { text: string } }
  | {
      msg_type: Type.RENDER_MSG;
      msg_meta: { render_type: 'lucky_bag' | 'puzzle_fragment'; item_id: number };
    };

export type FamilyMessage = FamilyMessageBody & {
  /** Its number in the family's chat, from 1. */
  msg_index: number;
  /** In seconds. */
  timestamp: number;
  talker_info: FamilyMemberInfo;
};

/** Both indexes are 0 without messages. */
export interface FamilyMessageData {
  min_index: number;
  max_index: number;
  /** The oldest first. */
  msg_list: FamilyMessage[];
}

export interface WelfareReward {
  /** How many coins the family must earn in a day. */
  condition: number;
  status: WelfareStatus;
  reward_list: ItemAmount[];
}

export interface FamilyWelfare {
  /** How many coins the family's members have earned today. */
  day_money: number;
  list: WelfareReward[];
}

export interface RecruitInfo {
  can_recruit: boolean;
  /** When the player may recruit again, in seconds. */
  recruit_cold_time: number;
}

/** What a player may change about their family. */
export interface FamilyChanges {
  name?: string;
  announcement?: string;
  join_condition?: FamilyJoinCondition;
  contact_statement?: string;
  chat_key?: string;
}

export interface FamilyUpdate {
  option_type: FamilyOptionType;
  family_data: PlayerFamilyData;
}

/** An invitation by a family's leader or vice leader. */
export interface FamilyInvitation {
  family_data: { family_id: string; family_name: string; family_score: number };
  invite_player: { name: string; post: FamilyPost; icon: string; star: number };
}

interface FamilyReply {
  family_data: PlayerFamilyData;
}

/** The player's greetings to their family. */
export interface FamilyGreetings {
  /** Today's greetings. */
  signin_cnt: number;
  /** In seconds. */
  last_signin_time: number;
}

declare module '#config/Tables' {
  interface Tables {
    /** From how many coins a day the family's members get each reward. */
    'family/welfare': readonly { iMoney: number; iReward: number }[];
  }
}

declare module '#net/Requests' {
  interface Requests {
    'family/player_family': { args: NoArgs; reply: FamilyUpdate };
    'family/create_family': {
      args: {
        name: string;
        announcement: string;
        join_condition: FamilyJoinCondition;
        contact_statement: string;
      };
      reply: FamilyReply;
    };
    /**
     * With `input`, the families with this name or id. `concerns` are the players that the player follows, and `wanted`
     * the families that they have applied to.
     */
    'family/family_list': {
      args: { input?: string };
      reply: { family_list: FamilyBriefInfo[]; concerns: string[]; wanted: string[] };
    };
    /** Proposes a family that would take the player. */
    'family/quick_join': { args: NoArgs; reply: { family_list: FamilyBriefInfo[] } };
    /** A `join_type` of 1 is an application that waits for a leader. */
    'family/join_family': {
      args: { family_id: string };
      reply: { join_type: 0; family_data: PlayerFamilyData } | { join_type: 1 };
    };
    'family/leave_family': { args: NoArgs; reply: NoArgs };
    'family/change_family': { args: FamilyChanges; reply: FamilyReply };
    /** Accepts an applicant. */
    'family/permit_join': { args: { player_id: string }; reply: FamilyReply };
    /** Appoints or expels a member. */
    'family/post_member': { args: { player_id: string; post: FamilyPost }; reply: FamilyReply };
    'family/get_candidates': { args: NoArgs; reply: { candidates: FamilyApplicantInfo[] } };
    'family/view_candidates': { args: NoArgs; reply: NoArgs };
    /** Whether a player without a family should be invited to look for one. */
    'family/guide_join': { args: NoArgs; reply: { should_guide: boolean } };

    /** Up to `len` messages from `index` towards older ones. An index of -1 starts at the newest. */
    'family/get_family_msg': { args: { index: number; len: number }; reply: FamilyMessageData };
    'family/send_family_msg': { args: FamilyDraft; reply: { msg: FamilyMessage } };
    'family/update_family_read_index': { args: { read_index: number }; reply: NoArgs };
    'family/unread_info': { args: NoArgs; reply: { count: number } };
    /** The player has joined the family's group chat on the host. */
    'family/join_group_chat': { args: NoArgs; reply: NoArgs };
    /** Greets the family. A refusal carries the reply's fields too. */
    'family/sign_in': { args: NoArgs; reply: FamilyGreetings };
    'family/welfare_info': { args: NoArgs; reply: FamilyWelfare };
    /** `FAMILY_WELFARE_REFRESH` means that a new day has begun: nothing was claimed. */
    'family/claim_welfare': {
      args: { index: number };
      reply: FamilyWelfare & { ret_code: FamilyRet; reward_list: ItemAmount[] };
    };
    'family/auto_recruit_info': { args: { player_id: string }; reply: RecruitInfo };
    'family/auto_recruit': { args: { player_id: string }; reply: RecruitInfo };
  }

  interface Pushes {
    'family/sync_family': FamilyUpdate;
    'family/candidates_change': { candidates: FamilyApplicantInfo[] };
    'family/new_msg': { new_msg: FamilyMessage[] };
    'family/invite': FamilyInvitation;
  }
}
