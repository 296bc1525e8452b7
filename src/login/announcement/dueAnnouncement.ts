import { type AnnouncementRow, getAnnouceContentConfig } from '#config/announcements';
import { Now } from '#core/serverTime';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

const CLOSED = 'ANNOUCE_MAX_ID';

/** The player has closed an announcement: it and those before it don't pop up again. */
export function markClosed(id: number): void {
  LocalStorageMgr.setJSON(CLOSED, id);
}

/** The newest announcement of this time that the player hasn't closed yet. */
export function dueAnnouncement(): number | undefined {
  const closed = LocalStorageMgr.getJSON<number | ''>(CLOSED) ?? '';
  const last = closed === '' ? -1 : closed;
  const due = Object.entries(getAnnouceContentConfig())
    .filter(([id, news]) => Number(id) > last && isOfNow(news))
    .map(([id]) => Number(id));
  return due.length > 0 ? Math.max(...due) : undefined;
}

/** Both ends of its time count as inside; 0 leaves an end open. */
function isOfNow({ iBeginTime = 0, iEndTime = 0 }: AnnouncementRow = {}): boolean {
  const now = Now() / 1000;
  return iBeginTime <= now && (iEndTime <= 0 || now <= iEndTime);
}
