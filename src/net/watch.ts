import type { PendingRecord } from './Request';

/** Requests older than this no longer count as evidence of a broken connection. */
const WINDOW = 3000;
/** A request times out at this age, or at its own timeout if that is longer. */
const GIVE_UP = 10_000;
const TOLERANCE = 100;

/** Returns the overdue request that indicates a broken connection, if there is one. */
export function findOverdue(
  records: ReadonlyMap<number, PendingRecord>,
  now: number,
  threshold: number,
): PendingRecord | undefined {
  let oldest: PendingRecord | undefined;
  let longest = 0;
  for (const [id, record] of records) {
    if (record.isStream) continue;
    const { checkReConnect, needReSend, timeout = 0 } = record.userdata ?? {};
    if (!checkReConnect) {
      if (needReSend === false) continue;
      if (id !== record.firstId && !timeout) {
        // The server may just be slow with this request, and reconnecting early would lose its reply again.
        if (isTimedOut(record, now)) return record;
        continue;
      }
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
