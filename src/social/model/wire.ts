import type { ItemAmount } from '#config/items';
import type { Rows } from '#config/Tables';
import type { PetBreedInfo } from '#dogs/model/wire';
import type { NoArgs } from '#net/Requests';
import type { ShareMeta } from '#platform/share/share';
import type { AcceptType, RewardState, SocialMessageType, SysTextMsgType } from './enums';
import type {
  ChannelRecord,
  ChatRecord,
  PlayerEntry,
  SessionPage,
  SnapshotEntry,
  WorldMessage,
} from './records';

/** A message of the conversation with `player_id`. */
export interface MessageKey {
  player_id: string;
  index: number;
}

/** What a player puts into a world message. The server fills in the rest. */
export type WorldDraft = { text: string } | { pet_id: string } | ShareMeta | NoArgs;

export interface ItemGift {
  item_type: number;
  player_id: string;
  /** The recipient as the caller knows them; handed back with the result. */
  player_data?: object;
}

export interface WorldPush {
  channel_name: string;
  new_msg: WorldMessage[];
}

declare module '#net/Requests' {
  interface Requests {
    'profile/profile_basic_info': {
      args: { player_id: string };
      reply: PlayerEntry & { pet_list: PetBreedInfo[] };
    };
    'family/get_family_leader_basic_info': { args: { family_id: string }; reply: PlayerEntry };
    'profile/get_follow_users': { args: NoArgs; reply: { follow_users: PlayerEntry[] } };
    /** Close friends follow each other. */
    'profile/get_close_friends': { args: NoArgs; reply: { close_friend_users: PlayerEntry[] } };
    /** A rejection carries the reply's fields too. */
    'profile/follow': {
      args: { player_id: string; flag: boolean; from: string };
      reply: { player_id: string; is_follow: 0 | 1 };
    };
    'profile/block': {
      args: { player_id: string; flag: boolean };
      reply: { player_id: string; is_block: 0 | 1 };
    };
    'profile/set_accept_type': { args: { accept_type: AcceptType }; reply: { accept_type: AcceptType } };
    'profile/get_random_players': { args: NoArgs; reply: { player_ids: string[] } };

    'profile/get_chat_snapshots': { args: NoArgs; reply: { snapshots: SnapshotEntry[] } };
    /** Up to `count` messages from `index` towards older ones. An index of -1 starts at the newest. */
    'profile/get_chat_msg': { args: MessageKey & { count: number }; reply: SessionPage };
    'profile/send_chat_msg': {
      args: { player_id: string; msg_type: SocialMessageType; content?: string; msg_meta?: object };
      reply: ChatRecord;
    };
    'profile/update_read_index': {
      args: { player_id: string; read_index: number };
      reply: { player_id: string; read_index: number };
    };
    'profile/give_msg_item': { args: ItemGift & { on_ios: boolean }; reply: object };
    /** A rejection carries `state` too, if the message exists. */
    'profile/get_msg_reward': { args: MessageKey; reply: { state: RewardState } };
    'profile/withdraw_msg_reward': { args: MessageKey; reply: { state: RewardState; reward: ItemAmount[] } };

    'msg/register_world_channel': { args: NoArgs; reply: { channel_id: string } };
    'msg/get_world_chat_msg': {
      args: { index: number; len: number };
      reply: { channel_name: string; channel_chat_data: ChannelRecord };
    };
    'msg/send_world_msg': {
      args: { channel_name?: string; msg_type: SocialMessageType; msg_meta: WorldDraft };
      reply: { msg: WorldMessage };
    };
    'msg/send_sys_text': {
      args: { type: SysTextMsgType; params: { item_id: number }; lang: string };
      reply: { msg: WorldMessage };
    };
  }

  interface Pushes {
    /** A private message to or from the player. `user_id` is the receiver. */
    'profile/new_chat_msg': ChatRecord & { user_id: string };
    /** Messages of the conversation with `player_id` have changed. */
    'profile/update_chat_msg': { player_id: string; msg_list: ChatRecord[] };
    'msg/world_chat_msg': WorldPush;
  }
}

declare module '#config/Tables' {
  interface Tables {
    /** Emotions by theme and code. A home pet's id names the theme that it unlocks. */
    'chat/emotion': Rows<Readonly<Record<string, { isValid: number | string; showUrl: string }>>>;
    /** Chat bubbles by item type: the image and the text colour, for the player's side and the other. */
    'package_sale/package_sale_bubble': Rows<{
      cOwnBubble: string;
      cOtherBubble: string;
      cOwnStateColor: string;
      cOtherStateColor: string;
    }>;
  }
}
