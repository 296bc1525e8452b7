import { clock, isEnded } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { lose } from './answers';
import { CMD } from './CMD';
import type { PendingRecord } from './Request';
import { commandOf, findOverdue, isTimedOut } from './watch';

/** A reply within this time shows that a command isn't slow any more. */
const QUICK = 2000;

/** Tracks requests that await a response, and those queued to be resent after a login or a timeout. */
export class PendingRequests {
  /** Keyed by session id, in the order sent. */
  readonly records = new Map<number, PendingRecord>();
  private readonly streams = new Set<number>();
  private waiting: PendingRecord[] = [];
  private timedOut: PendingRecord[] = [];
  /** Commands that had no reply when the connection was last given up, and haven't had a quick one since. */
  private readonly slow = new Set<string>();
  /** The number of pending requests, excluding streams. */
  private count = 0;

  add(id: number, record: PendingRecord): void {
    this.records.set(id, record);
    if (record.main !== CMD.MAIN.stream) this.count++;
  }

  take(id: number): void {
    const record = this.records.get(id);
    if (!record) return;
    this.records.delete(id);
    if (record.main !== CMD.MAIN.stream) this.count--;
    if (clock.now - record.sendTime < QUICK) this.slow.delete(commandOf(record));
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
    const overdue = findOverdue(this.records, clock.now, threshold, this.slow);
    if (!overdue) return false;
    overdue.timeouts++;
    GameLogger.LogWarning(`reconnect timeout msg :${overdue.sub}`);
    for (const record of this.records.values()) {
      this.slow.add(commandOf(record));
      GameLogger.LogWarning(
        `timeout pendingRespones msg:${record.sub} wait time:${clock.now - record.sendTime}`,
      );
    }
    return true;
  }

  /** Queues the pending requests for the next login. */
  keepForLogin(): void {
    this.waiting.push(...this.timedOut.splice(0), ...this.records.values());
    this.records.clear();
    this.streams.clear();
    this.count = 0;
    this.pruneWaiting();
  }

  takeWaiting(): PendingRecord[] {
    this.pruneWaiting();
    return this.waiting.splice(0);
  }

  /** Keeps the newest request of each command. The rest fail, as do those that must not be resent. */
  private pruneWaiting(): void {
    const all = this.waiting;
    const newest = new Map<string, PendingRecord>();
    for (const record of all.filter(shouldResend)) {
      const command = commandOf(record);
      const other = newest.get(command);
      if (!other || supersedes(record, other)) newest.set(command, record);
    }
    const kept = new Set(newest.values());
    this.waiting = [...kept];
    for (const record of all) if (!kept.has(record)) lose(record, 'offline');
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

/** Within one frame, the first request that was sent stays, but the last one that was queued. */
function supersedes(record: PendingRecord, other: PendingRecord): boolean {
  return record.sendTime === other.sendTime ? isUnsent(record) : record.sendTime > other.sendTime;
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
