import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import type { PlaybackEntry } from '../model/records';

/** The most world messages that are kept. */
export const channelChatCnt = 50;
/** How long the tickers take to fade out. */
export const clear_tween_time = 1500;

const STEP_MS = 1000;
const QUIET_MS = 12_000;

/** The pace of a busy channel: 20 ms for each message in its history. Undefined for a channel that isn't busy. */
export function busyPace(historyLength: number): number | undefined {
  return historyLength > 30 ? 20 * historyLength : undefined;
}

/** Announces new world messages one a second, and has the tickers cleared when the channel is quiet. */
export class WorldPlayback {
  /** Set while the hub loads its list, which then shows the newest messages itself. */
  doWorldMsgLoading = false;
  /** The oldest first. */
  private readonly world_message_list_wait_for_play: PlaybackEntry[] = [];
  private world_message_list_playing = false;

  constructor(private readonly historyLength: () => number) {}

  get hasQueued(): boolean {
    return this.world_message_list_wait_for_play.length > 0;
  }

  /** If messages arrive faster than they are played, those that have left the history are skipped. */
  enqueue(entries: readonly PlaybackEntry[]): void {
    const queue = this.world_message_list_wait_for_play;
    queue.push(...entries);
    queue.splice(0, queue.length - channelChatCnt);
    this.play_world_message_list();
  }

  play_world_message_list(): void {
    if (this.world_message_list_playing) return;
    const entry = this.world_message_list_wait_for_play.shift();
    if (entry) {
      this.reset_clear_handler();
      this.lock((this.hasQueued ? undefined : busyPace(this.historyLength())) ?? STEP_MS);
      if (!this.doWorldMsgLoading) notify('SOCIALDATA_WORLD_CHAT_MSG_COME', entry);
    }
    if (!this.hasQueued && !clock.has(this, this.clear_world_list_handler))
      clock.once(QUIET_MS, this, this.clear_world_list_handler);
  }

  /** Cancels the pending clear. */
  reset_clear_handler(): void {
    clock.clear(this, this.clear_world_list_handler);
  }

  private clear_world_list_handler(): void {
    this.lock(clear_tween_time);
    notify('CLEAR_SOCIALDATA_WORLD_CHAT');
  }

  private lock(ms: number): void {
    this.world_message_list_playing = true;
    clock.once(ms, this, this.unlock);
  }

  private unlock(): void {
    this.world_message_list_playing = false;
    this.play_world_message_list();
  }
}
