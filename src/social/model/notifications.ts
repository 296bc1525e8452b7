import type { PetBreedInfo } from '#dogs/model/wire';
import type { Node } from '#engine';
import type { Hold } from '#net/Request';
import type { ReplyOf } from '#net/Requests';
import type { HubTab, RewardState } from './enums';
import type {
  ChatRecord,
  PlaybackEntry,
  PrivateMessage,
  Session,
  SessionPage,
  SnapshotEntry,
  SocialPlayer,
} from './records';
import type { ItemGift } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    // Pages

    SHOW_SOCIAL_HUB: HubTab;
    /** Opens a player's card or the chat with them. Other areas send `SOCIALDATA_BASICINFO`, which also caches them. */
    SHOW_CHAT_DIALOG: { player: SocialPlayer; from: string; mode: number; pets?: readonly PetBreedInfo[] };
    SHOW_FOLLOW_LIST: void;

    // Responses and actions

    /** Another player's data has arrived. With `show_ui`, their card or chat opens. */
    SOCIALDATA_BASICINFO: readonly [
      show_ui: boolean,
      player: SocialPlayer,
      from: string,
      mode: number,
      pets?: readonly PetBreedInfo[],
    ];
    CHAT_WITH_PLAYER: SocialPlayer;
    SOCIALDATA_CONCERNPLAYER_LIST: ReplyOf<'profile/get_follow_users'>;
    SOCIALDATA_CLOSEFRIEND_LIST: ReplyOf<'profile/get_close_friends'>;
    SOCIALACTION_CONCERNRESULT: ReplyOf<'profile/follow'>;
    /** Requests the follow list again. */
    SOCIALACTION_UPDATE_CONCERN_LIST: void;
    SOCIALACTION_BANPLAYERESULT: ReplyOf<'profile/block'>;
    SOCIALACTION_GO_TO_RANDOM_HOUSE: void;
    SOCIALDATA_ADD_RANDOM_GOTO_HOUSE_PLAYER_LIST: readonly string[];

    SOCIALDATA_SESSIONSNAPSHOT: readonly [show_ui: boolean, reply: { snapshots: readonly SnapshotEntry[] }];
    SOCIALDATA_SESSIONMESSAGE: SessionPage & { empty: 0 | 1 };
    /** A page of the conversation with this player couldn't be loaded. */
    SOCIALDATA_SESSIONMESSAGE_FAIL: string;
    SOCIALACTION_SENDMSGRESULT: readonly [sender: string, receiver: string, chat: ChatRecord];
    SOCIALACTION_SEND_SUCC: ChatRecord;
    /** The reason, as a text to show. */
    SOCIALACTION_SEND_FAIL: string;
    /** The player has seen a conversation up to this index. */
    SOCIALACTION_READ_MSG: readonly [talk_to: string, index: number];
    /** A claim or a withdrawal has ended. A failed one may lack the state. */
    SOCIALACTION_GETREWARDRESULT: readonly [
      index: number,
      cell: Node,
      talk_to: string,
      state: RewardState | undefined,
      fail: 0 | 1,
    ];
    /** Stored private messages have changed. */
    UPDATE_SOCIAL_DIALOG: void;
    /** Gives a puzzle fragment away, as a reward message. */
    REQ_GIVE_MSG_ITEM: ItemGift & { hold?: Hold };
    GIVE_MSG_ITEM_RET: ItemGift;

    /** The world chat's history is ready, or couldn't be loaded. With `show_ui`, the hub opens on it. */
    SOCIALDATA_WORLD_CHAT_MESSAGES_RET: { show_ui: boolean };
    /** It is a new world message's turn to be shown. */
    SOCIALDATA_WORLD_CHAT_MSG_COME: PlaybackEntry;
    /** The world chat has been quiet: the tickers fade out. */
    CLEAR_SOCIALDATA_WORLD_CHAT: void;
    /** The server has accepted a world message of the player. */
    SEND_WORLD_SOCIAL_RET: void;

    // Changes of the model

    /** The other player's id, or 0 for several. */
    EVENT_UPDATE_SESSION_SNAPSHOT: string | 0;
    /** A page has arrived, or a first message has started a session. It holds only those messages. */
    EVENT_UPDATE_SESSION_DATA: Session;
    EVENT_NEW_MESSAGE: PrivateMessage;
    /** A conversation has no older messages. */
    EVENT_NO_MSG: Session;
    /** The follow list or a followed player's data has changed. It comes in bursts: redraw once per frame. */
    EVENT_UPDATE_CONCERN_LIST: void;
    EVENT_UPDATE_CLOSEFRIEND_LIST: ReplyOf<'profile/get_close_friends'>;
    EVENT_BAN_STATE_CHANGE: readonly [player_id: string, isBlocked: boolean];
    /** The player has changed whose private messages they accept. */
    ACCEPT_TYPE_KEY: void;
  }
}
