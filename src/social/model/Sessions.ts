import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { toPrivateMessage } from './convert';
import type { ChatRecord, PrivateMessage, Session, SessionPage } from './records';
import type { Snapshots } from './Snapshots';

const PAGE = 10;
const NEWEST = -1;
/** The most messages that the server sends in one page. */
const LONGEST_PAGE = 200;

/** The messages of the player's conversations, as far as they have been loaded. */
export class Sessions {
  private readonly _session_list = new Map<string, Session>();

  constructor(
    private readonly snapshots: Snapshots,
    private readonly requireProfile: (player_id: string) => void,
  ) {}

  /** Returns the stored session. Otherwise `query` requests its newest page, which sends `EVENT_UPDATE_SESSION_DATA`. */
  getSessionData(player_id: string, query = true): Session | undefined {
    const session = this._session_list.get(player_id);
    if (!session && query) this.getSessionMessage(player_id, NEWEST);
    return session;
  }

  hasOldSessionMsg(player_id: string): boolean {
    return this._session_list.get(player_id)?.empty === 0;
  }

  /** Requests the page before the oldest stored message. Returns false if there is none. */
  pullSessionMsg(player_id: string): boolean {
    if (!this.hasOldSessionMsg(player_id)) return false;
    const { min_index } = this._session_list.get(player_id)!;
    this.getSessionMessage(player_id, Math.max(0, min_index - 1));
    return true;
  }

  addSessionData({ player_id, chats, min_index, max_index, empty }: SessionPage & { empty: 0 | 1 }): void {
    const message_list = chats.map((chat) => toPrivateMessage(chat, player_id)).sort(byIndex);
    const page: Session = {
      talk_to: player_id,
      message_list,
      min_index,
      max_index,
      read_index: max_index,
      empty,
    };
    const session = this._session_list.get(player_id);
    if (session) {
      session.empty = empty;
      merge(session, message_list);
    } else this._session_list.set(player_id, { ...page, message_list: [...message_list] });
    notify('EVENT_UPDATE_SESSION_DATA', page);
    if (empty) notify('EVENT_NO_MSG', page);
  }

  /** Adds a message, unless it is stored: the player's own arrive twice, in the response and in a push. */
  addSessionMessage(talk_to: string, message: PrivateMessage): void {
    this.snapshots.addMessage(talk_to, message);
    const session = this._session_list.get(talk_to);
    if (!session) this.start(talk_to, message);
    else if (merge(session, [message])) notify('EVENT_NEW_MESSAGE', message);
  }

  /** Replaces a stored message. The caller then sends `UPDATE_SOCIAL_DIALOG`. */
  updateSessionMsg(talk_to: string, index: number, chat: ChatRecord): void {
    const list = this._session_list.get(talk_to)?.message_list ?? [];
    const at = list.findIndex((message) => message.index === index);
    if (at < 0) return;
    const { avatar, avatar_ext_param, expire_date } = list[at]!;
    list[at] = { ...toPrivateMessage(chat, talk_to), avatar, avatar_ext_param, expire_date };
  }

  /** Loads the messages that were sent while the player was disconnected. */
  catchUp(): void {
    const known = [...this._session_list].map(([talk_to, { max_index }]) => ({ talk_to, max_index }));
    this.snapshots.load(false, () => {
      for (const { talk_to, max_index } of known) {
        const missed = (this.snapshots.of(talk_to)?.latest_index ?? 0) - max_index;
        if (missed > 0) this.loadMissed(talk_to, max_index, missed);
      }
    });
  }

  private loadMissed(player_id: string, after: number, missed: number): void {
    // One page more, in case further messages have been sent since the list was loaded.
    const count = Math.min(missed + PAGE, LONGEST_PAGE);
    GameMessageMgr.ask('profile/get_chat_msg', { player_id, index: NEWEST, count }, ({ chats }) => {
      const session = this._session_list.get(player_id)!;
      for (const message of chats.map((chat) => toPrivateMessage(chat, player_id)))
        if (message.index > after && merge(session, [message])) notify('EVENT_NEW_MESSAGE', message);
    });
  }

  private start(talk_to: string, message: PrivateMessage): void {
    const { index } = message;
    const marks = { min_index: index, max_index: index, read_index: index };
    const session: Session = { talk_to, message_list: [message], ...marks, empty: 0 };
    this.requireProfile(talk_to);
    this._session_list.set(talk_to, session);
    notify('EVENT_UPDATE_SESSION_DATA', session);
  }

  private getSessionMessage(player_id: string, index: number): void {
    GameMessageMgr.ask(
      'profile/get_chat_msg',
      { player_id, index, count: PAGE },
      (page) => notify('SOCIALDATA_SESSIONMESSAGE', { ...page, empty: page.chats.length < PAGE ? 1 : 0 }),
      { onRefused: () => notify('SOCIALDATA_SESSIONMESSAGE_FAIL', player_id) },
    );
  }
}

const byIndex = (a: PrivateMessage, b: PrivateMessage) => a.index - b.index;

/** Adds the messages that a session lacks. Returns whether there were any. */
function merge(session: Session, messages: readonly PrivateMessage[]): boolean {
  const list = session.message_list;
  const added = messages.filter((message) => !list.some(({ index }) => index === message.index));
  if (added.length === 0) return false;
  list.push(...added);
  list.sort(byIndex);
  session.min_index = list[0]!.index;
  session.max_index = list.at(-1)!.index;
  return true;
}
