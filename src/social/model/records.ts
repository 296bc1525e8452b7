import type { ItemAmount } from '#config/items';
import type { PetBreedInfo } from '#dogs/model/wire';
import type { ShareMeta } from '#platform/share/share';
import type { LoanState, RewardState, SocialMessageType as Type } from './enums';

export interface AvatarFrame {
  avatar: string;
  avatar_ext_param: number;
  expire_date: number;
}

/** The part of a player's profile that the server sends wherever it names them. Times are in seconds. */
export interface Profile extends AvatarFrame {
  name: string;
  icon: string;
  gender: number;
  star: number;
  city: string;
  province: string;
  country: string;
  month_card_lv: number;
  family_id: string;
  family_name?: string;
  family_score?: number;
  lsid: number;
  title: string;
  /** They are online while this is later than `last_logout_time`. */
  last_login_time?: number;
  last_logout_time?: number;
}

/** Another player as the client keeps them. */
export interface SocialPlayer extends Profile {
  id: string;
  /** The player has blocked them. */
  is_banned: boolean;
  can_steal?: boolean;
}

/** Another player as the server sends them. */
export interface PlayerEntry extends Profile {
  player_id: string;
  is_block: number;
  can_steal?: number;
}

export interface MatingMeta {
  type: 'req' | 'resp';
  owner_id: string;
  pet_info: PetBreedInfo;
  state: LoanState;
  accept?: 0 | 1;
  timeout?: number;
}

export interface RewardMeta {
  reward_list: ItemAmount[];
  reward_state: RewardState;
  /** Until when it can be claimed, in seconds. */
  timeout: number;
}

/** What a private message says, by kind. */
export type ChatBody = { content?: string } & (
  | { msg_type: Type.TEXT; msg_meta?: { chat_bubble?: string } }
  | { msg_type: Type.PET_SHOWOFF; msg_meta: { owner_id: string; pet_info: PetBreedInfo } }
  | { msg_type: Type.SHARE; msg_meta: ShareMeta }
  | { msg_type: Type.PET_MATING; msg_meta: MatingMeta }
  | { msg_type: Type.REWARD; msg_meta: RewardMeta }
);

interface Numbered extends AvatarFrame {
  /** Its number in the conversation, from 1. */
  index: number;
  /** In seconds. */
  timestamp: number;
}

/** A private message as the server sends it. `player_id` is the sender. */
export type ChatRecord = ChatBody & Numbered & { player_id: string };

export type PrivateMessage = ChatBody & Numbered & { from: string; to: string };

/** The messages that the client holds of one conversation. */
export interface Session {
  talk_to: string;
  /** The oldest first. */
  message_list: PrivateMessage[];
  min_index: number;
  max_index: number;
  read_index: number;
  /** 1 if the server has no older messages. */
  empty: 0 | 1;
}

export interface SessionPage {
  player_id: string;
  chats: ChatRecord[];
  min_index: number;
  max_index: number;
}

/** A conversation as the hub lists it. The frame is the other player's. */
export interface Snapshot extends AvatarFrame {
  talk_to: string;
  last_msg: string;
  last_timestamp: number;
  msg_history_cnt: number;
  read_index: number;
  latest_index: number;
}

export interface SnapshotEntry extends PlayerEntry {
  latest_msg: string;
  latest_timestamp: number;
  msg_history_cnt: number;
  read_index: number;
  latest_index: number;
}

export interface PatInvitation {
  petId: string;
  petName: string;
  /** From 0. */
  level: number;
}

export interface RecruitingFamily {
  id: string;
  name: string;
  score: number;
  announcement: string;
  member_list_brief: readonly { player_id: string }[];
  join_condition: { star: number; filter: number };
}

/** What a world message says, by kind. */
export type WorldBody =
  | { msg_type: Type.TEXT; msg_meta: { text: string; chat_bubble?: string; roll_screen?: boolean } }
  | { msg_type: Type.DAUT_PET; msg_meta: { text?: string; pet_info?: PatInvitation } }
  | { msg_type: Type.PET_SHOWOFF; msg_meta: { pet_info: PetBreedInfo } }
  | { msg_type: Type.PET_BOX_MSG; msg_meta: { pet_info: PetBreedInfo } }
  | { msg_type: Type.SHARE; msg_meta: ShareMeta }
  | { msg_type: Type.FAMILY_RECRUIT; msg_meta: { family_info?: RecruitingFamily } };

/** A message's sender. Both ids are the same, but a server may fill only one. */
export interface Talker extends Profile {
  id?: string;
  player_id?: string;
}

export type WorldMessage = WorldBody & {
  talker_info: Talker;
  /** Its number in the channel, from 1. */
  msg_index: number;
  /** In seconds. */
  timestamp: number;
};

export interface ChannelRecord {
  channel_name: string;
  min_index: number;
  max_index: number;
  /** The oldest first. */
  msg_list: WorldMessage[];
}

export interface PlaybackEntry {
  channel_name: string;
  msg: WorldMessage;
}
