import { clock, isEnded } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { lose } from './answers';
import { CMD } from './CMD';
import type { PendingRecord } from './Request';
import { findOverdue, isTimedOut } from './watch';

/** Tracks requests that await a response, and those queued to be resent after a login or a timeout. */
export class PendingRequests {
  /** Keyed by session id, in the order sent. */
  readonly records = new Map<number, PendingRecord>();
  private readonly streams = new Set<number>();
  private waiting: PendingRecord[] = [];
  private timedOut: PendingRecord[] = [];
  /** The number of pending requests, excluding streams. */
  private count = 0;

  add(id: number, record: PendingRecord): void {
    this.records.set(id, record);
    if (record.main !== CMD.MAIN.stream) this.count++;
  }

  take(id: number): void {
    const record = this.records.get(id);
    if (this.records.delete(id) && record?.main !== CMD.MAIN.stream) this.count--;
  }

  addStream(id: number): void {
    this.streams.add(id);
  }

  isStream(id: number): boolean {
    return this.streams.has(id);
  }

  stopStreams(): void {
    for (const id of this.streams) this.records.delete(id);
    this.streams.clear();
    this.waiting = this.waiting.filter(({ isStream }) => !isStream);
  }

  /** Whether a request is so overdue that the connection must be broken. */
  detectBrokenConnection(threshold: number): boolean {
    if (this.count === 0) return false;
    const overdue = findOverdue(this.records.values(), clock.now, threshold);
    if (!overdue) return false;
    overdue.timeouts++;
    GameLogger.LogWarning(`reconnect timeout msg :${overdue.sub}`);
    for (const { sub, sendTime } of this.records.values()) {
      GameLogger.LogWarning(`timeout pendingRespones msg:${sub} wait time:${clock.now - sendTime}`);
    }
    return true;
  }

  /**
   * Queues requests for the next login: all that were never sent, plus the newest sent request of each command. The
   * rest fail now, as do those whose owner is gone or that must not be resent.
   */
  keepForLogin(): void {
    const kept = new Map<string | PendingRecord, PendingRecord>();
    const lost: PendingRecord[] = [];
    for (const record of [...this.waiting, ...this.timedOut.splice(0), ...this.records.values()]) {
      const key = isUnsent(record) ? record : `${record.main}/${record.sub}`;
      const other = kept.get(key);
      if (!shouldResend(record) || (other && other.sendTime >= record.sendTime)) lost.push(record);
      else {
        if (other) lost.push(other);
        kept.set(key, record);
      }
    }
    this.waiting = [...kept.values()];
    this.records.clear();
    this.streams.clear();
    this.count = 0;
    for (const record of lost) lose(record, 'offline');
  }

  takeWaiting(): PendingRecord[] {
    return this.waiting.splice(0);
  }

  keep(record: PendingRecord): void {
    this.waiting.push(record);
  }

  /** Removes timed-out requests. Returns true if any of them must be resent. */
  expireTimedOut(): boolean {
    for (const [id, record] of this.records) {
      if (!isTimedOut(record, clock.now)) continue;
      this.take(id);
      record.timeouts++;
      if (record.userdata?.needReSend) this.timedOut.push(record);
      else lose(record, 'timeout');
    }
    return this.timedOut.length > 0;
  }

  takeTimedOut(): PendingRecord[] {
    return this.timedOut.splice(0);
  }
}

function isUnsent({ firstId }: PendingRecord): boolean {
  return firstId === 0;
}

/**
 * Whether to resend a request after a reconnect. Auth requests and sent requests with `needReSend: false` never are;
 * one whose owner is gone is resent only with `needReSend: true`.
 */
function shouldResend(record: PendingRecord): boolean {
  const { main, userdata, handler } = record;
  if (main === CMD.MAIN.auth || (userdata?.needReSend === false && !isUnsent(record))) return false;
  return userdata?.needReSend === true || !handler?.owner || !isEnded(handler.owner);
}
