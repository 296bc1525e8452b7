import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { renderChatText, toSocialPlayer } from './convert';
import type { PrivateMessage, Snapshot, SnapshotEntry, SocialPlayer } from './records';

/** For how many seconds an unread message counts as new. */
const NEW_FOR = 86_400;

export function hasNewMessage({ latest_index, read_index, last_timestamp }: Snapshot): boolean {
  return latest_index > read_index && Math.floor(Now() / 1000) - last_timestamp <= NEW_FOR;
}

/** The list of the player's conversations, each with its last message and its read mark. */
export class Snapshots {
  private _session_snapshot?: Snapshot[];
  /** A message that arrives early starts the list too, without making it complete. */
  private isLoaded = false;

  constructor(private readonly cache: (player: SocialPlayer) => void) {}

  /** The newest first; undefined until the first is stored. */
  getSessionSnapShot(): readonly Snapshot[] | undefined {
    return this._session_snapshot;
  }

  of(player_id: string): Snapshot | undefined {
    return this._session_snapshot?.find(({ talk_to }) => talk_to === player_id);
  }

  getNewMessageCnt(): number {
    return this._session_snapshot?.filter(hasNewMessage).length ?? 0;
  }

  /** Loads the list unless it is loaded. With `show_ui`, the hub then opens on it. */
  queryMessageSnapshot(show_ui = false): void {
    if (this.isLoaded) notify('SOCIALDATA_SESSIONSNAPSHOT', [show_ui, { snapshots: [] }]);
    else this.load(show_ui);
  }

  load(show_ui = false, loaded?: () => void): void {
    const store = (reply: { snapshots: SnapshotEntry[] }) => {
      notify('SOCIALDATA_SESSIONSNAPSHOT', [show_ui, reply]);
      loaded?.();
    };
    GameMessageMgr.ask('profile/get_chat_snapshots', {}, store, show_ui ? {} : quietly);
  }

  setSessionSnapShot(entries: readonly SnapshotEntry[]): void {
    this._session_snapshot ??= [];
    this.isLoaded = true;
    for (const {
      latest_msg,
      latest_timestamp,
      msg_history_cnt,
      read_index,
      latest_index,
      ...entry
    } of entries) {
      const { player_id: talk_to, avatar, avatar_ext_param, expire_date } = entry;
      this.cache(toSocialPlayer(entry));
      this.put({
        talk_to,
        last_msg: renderChatText(latest_msg),
        last_timestamp: latest_timestamp,
        msg_history_cnt,
        read_index,
        latest_index,
        avatar,
        avatar_ext_param,
        expire_date,
      });
    }
    notify('EVENT_UPDATE_SESSION_SNAPSHOT', 0);
  }

  /**
   * Makes a message the last of its conversation, unless a later one has overtaken it. A player who writes has read what
   * came before.
   */
  addMessage(talk_to: string, message: PrivateMessage): void {
    const { from, index, content = '', timestamp, avatar, avatar_ext_param, expire_date } = message;
    if (index < (this.of(talk_to)?.latest_index ?? 0)) return;
    const frame = { avatar, avatar_ext_param, expire_date };
    const noFrame = { avatar: '', avatar_ext_param: 0, expire_date: 0 };
    this.put({
      ...(this.of(talk_to) ?? { talk_to, msg_history_cnt: 1, read_index: 0, ...noFrame }),
      ...(from === playerId() ? { read_index: index } : frame),
      last_msg: content,
      last_timestamp: timestamp,
      latest_index: index,
    });
    notify('EVENT_UPDATE_SESSION_SNAPSHOT', talk_to);
  }

  /** Raises a conversation's read mark; it never falls. Returns whether it rose. */
  updateReadIndex(player_id: string, index: number): boolean {
    const snapshot = this.of(player_id);
    if (!snapshot || snapshot.read_index >= index) return false;
    snapshot.read_index = index;
    notify('EVENT_UPDATE_SESSION_SNAPSHOT', player_id);
    return true;
  }

  sendUpdateReadIndex(read_index: number, player_id: string): void {
    GameMessageMgr.ask(
      'profile/update_read_index',
      { player_id, read_index },
      (reply) => this.updateReadIndex(reply.player_id, reply.read_index),
      quietly,
    );
  }

  private put(snapshot: Snapshot): void {
    const others = (this._session_snapshot ?? []).filter(({ talk_to }) => talk_to !== snapshot.talk_to);
    this._session_snapshot = [snapshot, ...others].sort((a, b) => b.last_timestamp - a.last_timestamp);
  }
}
