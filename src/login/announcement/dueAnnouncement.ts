import { Now } from '#core/serverTime';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { type AnnouncementRow, getAnnouceContentConfig } from './announcements';

const CLOSED = 'ANNOUCE_MAX_ID';

/** Marks an announcement as closed, so that neither it nor older ones open automatically again. */
export function markClosed(id: number): void {
  LocalStorageMgr.setJSON(CLOSED, id);
}

/** Returns the newest active announcement that the player hasn't closed yet. */
export function dueAnnouncement(): number | undefined {
  const closed = LocalStorageMgr.getJSON<number | ''>(CLOSED) ?? '';
  const last = closed === '' ? -1 : closed;
  const due = Object.entries(getAnnouceContentConfig())
    .filter(([id, news]) => Number(id) > last && isOfNow(news))
    .map(([id]) => Number(id));
  return due.length > 0 ? Math.max(...due) : undefined;
}

/** Whether an announcement is active now. Both bounds are inclusive; 0 means unbounded. */
function isOfNow({ iBeginTime = 0, iEndTime = 0 }: AnnouncementRow = {}): boolean {
  const now = Now() / 1000;
  return iBeginTime <= now && (iEndTime <= 0 || now <= iEndTime);
}
