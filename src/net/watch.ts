import type { PendingRecord } from './Request';

/** Requests older than this no longer count as evidence of a broken connection. */
const WINDOW = 3000;
/** A request times out at this age, or at its own timeout if that is longer. */
const GIVE_UP = 10_000;
const TOLERANCE = 100;

export function commandOf({ main, sub }: PendingRecord): string {
  return `${main}/${sub}`;
}

/**
 * Returns the overdue request that indicates a broken connection, if there is one. `slow` has the commands that were
 * pending when the last connection was given up.
 */
export function findOverdue(
  records: ReadonlyMap<number, PendingRecord>,
  now: number,
  threshold: number,
  slow: ReadonlySet<string>,
): PendingRecord | undefined {
  let oldest: PendingRecord | undefined;
  let longest = 0;
  for (const [id, record] of records) {
    if (record.isStream) continue;
    const { checkReConnect, needReSend, timeout = 0 } = record.userdata ?? {};
    if (needReSend === false && !checkReConnect) continue;
    if ((id !== record.firstId || slow.has(commandOf(record))) && !timeout) {
      // The server or the line may just be slow, and reconnecting early would lose the reply again.
      if (isTimedOut(record, now)) return record;
      continue;
    }
    if (!checkReConnect) {
      longest = Math.max(longest, timeout);
      if (now - record.sendTime > (timeout > 0 ? timeout : WINDOW)) continue;
    }
    if (!oldest || record.sendTime < oldest.sendTime) oldest = record;
  }
  return oldest && now - oldest.sendTime > Math.max(threshold, longest) + TOLERANCE ? oldest : undefined;
}

export function isTimedOut({ isStream, sendTime, userdata }: PendingRecord, now: number): boolean {
  return !isStream && now - sendTime > Math.max(GIVE_UP, userdata?.timeout ?? 0);
}
