import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ReplyOf } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { renderWorldMessage, talkerOf } from '../model/convert';
import type { ChannelRecord, WorldMessage } from '../model/records';
import type { WorldPush } from '../model/wire';
import { channelChatCnt, type WorldPlayback } from './WorldPlayback';

type History = ReplyOf<'msg/get_world_chat_msg'>;

const NEWEST = -1;
const FIRST_PAGE = 20;
const RETRY_MS = 10_000;

export function withoutBlocked(messages: readonly WorldMessage[]): WorldMessage[] {
  const player = PlayerProxy.getCurPlayerProxy();
  return messages.filter((message) => !player.isUserBlock(talkerOf(message)));
}

/** Joins the world channel and keeps its recent messages. */
export class WorldChannel {
  worldMessageChannel?: string;
  private world_chat_data?: ChannelRecord;
  /** Messages that were pushed while those missed during a reconnect are still loading. */
  private postponed?: WorldMessage[];

  constructor(
    private readonly playback: WorldPlayback,
    private readonly cacheTalker: (message: WorldMessage) => void,
  ) {}

  /** The joined channel's messages, the oldest first. Undefined until they have loaded. */
  get history(): readonly WorldMessage[] | undefined {
    return this.record?.msg_list;
  }

  private get record(): ChannelRecord | undefined {
    const record = this.world_chat_data;
    return record?.channel_name === this.worldMessageChannel ? record : undefined;
  }

  /** Requests the history, again and again until it has loaded. */
  requireHistory(): void {
    if (this.history) return;
    clock.once(RETRY_MS, this, this.requireHistory);
    this.queryWorldChatMessages();
  }

  /** Joins and loads whatever is missing, then sends `SOCIALDATA_WORLD_CHAT_MESSAGES_RET`, possibly within this call. */
  queryWorldChatMessages({ show_ui } = { show_ui: false }): void {
    if (!this.worldMessageChannel) return this.reqRegisterWorldChannel(show_ui);
    notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.TRUMPET_ITEM]);
    if (this.record) this.setWorldChatData(undefined, show_ui);
    else this.sendReqWorldChatMessages(show_ui);
  }

  reqRegisterWorldChannel(show_ui = false): void {
    const joined = ({ channel_id }: { channel_id: string }) => {
      this.worldMessageChannel = channel_id;
      this.sendReqWorldChatMessages(show_ui);
    };
    GameMessageMgr.ask('msg/register_world_channel', {}, joined, {
      needReSend: true,
      maxTryCount: 7,
      onRefused: () => show_ui && this.setWorldChatData(undefined, true),
    });
  }

  sendReqWorldChatMessages(show_ui = false): void {
    this.fetch(FIRST_PAGE, (history) => this.setWorldChatData(history, show_ui));
  }

  setWorldChatData(history?: History, show_ui = false): void {
    if (history) {
      const { channel_name, channel_chat_data } = history;
      const msg_list = withoutBlocked(channel_chat_data.msg_list);
      msg_list.forEach(renderWorldMessage);
      this.worldMessageChannel = channel_name;
      this.world_chat_data = { ...channel_chat_data, channel_name, msg_list };
    }
    notify('SOCIALDATA_WORLD_CHAT_MESSAGES_RET', { show_ui });
  }

  /** Adds messages to the history and queues the new ones. One that is already there is only replaced. */
  updateWorldChatMsg({ channel_name, new_msg }: WorldPush): void {
    const { record } = this;
    if (record?.channel_name !== channel_name) return;
    if (this.postponed) return void this.postponed.push(...new_msg);
    const { msg_list } = record;
    const added: WorldMessage[] = [];
    for (const message of new_msg) {
      this.cacheTalker(message);
      renderWorldMessage(message);
      const at = msg_list.findIndex(({ msg_index }) => msg_index === message.msg_index);
      if (at < 0) added.push(message);
      msg_list[at < 0 ? msg_list.length : at] = message;
    }
    if (added.length === 0) return;
    msg_list.sort(byIndex).splice(0, msg_list.length - channelChatCnt);
    this.playback.enqueue(added.map((msg) => ({ channel_name, msg })));
  }

  /** Loads the messages that were sent while the player was disconnected, and plays them before any later ones. */
  catchUp(): void {
    const { record } = this;
    if (!record) return;
    const known = record.msg_list.at(-1)?.msg_index ?? 0;
    this.postponed ??= [];
    this.fetch(channelChatCnt, (history) => {
      const missed = history?.channel_chat_data.msg_list.filter(({ msg_index }) => msg_index > known) ?? [];
      const new_msg = [...withoutBlocked(missed), ...(this.postponed ?? [])].sort(byIndex);
      this.postponed = undefined;
      this.updateWorldChatMsg({ channel_name: record.channel_name, new_msg });
    });
  }

  private fetch(len: number, done: (history?: History) => void): void {
    GameMessageMgr.ask('msg/get_world_chat_msg', { index: NEWEST, len }, done, {
      onRefused: () => done(),
    });
  }
}

const byIndex = (a: WorldMessage, b: WorldMessage) => a.msg_index - b.msg_index;
