import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

/** Counts the unread system messages from the first page after a login. On a new device only the newest counts. */
export function countUnread(cur_index: number): void {
  let read = Number.parseInt(LocalStorageMgr.getUserItem('lastMsgIndex') ?? '', 10);
  if (Number.isNaN(read) || read > cur_index) {
    read = Math.max(0, cur_index - 1);
    LocalStorageMgr.setUserItem('lastMsgIndex', String(read));
  }
  if (!LocalStorageMgr.getUserItem('unreadMsgNum'))
    LocalStorageMgr.setUserItem('unreadMsgNum', String(cur_index - read));
  notify('SHOW_MSG_RED');
}

/** The next page counts the unread messages again. */
export function forgetUnreadCount(): void {
  LocalStorageMgr.setUserItem('unreadMsgNum', '');
}

/** Marks every system message as read. */
export function clearReadInfo(): void {
  const curIndex = PlayerProxy.getCurPlayerProxy().messages.messageData.sys?.curIndex;
  LocalStorageMgr.setUserItem('unreadMsgNum', '0');
  if (curIndex) LocalStorageMgr.setUserItem('lastMsgIndex', String(curIndex));
  notify('SHOW_MSG_RED');
}

/** How many system messages are unread. */
export function unreadCount(): number {
  return Number(LocalStorageMgr.getUserItem('unreadMsgNum')) || 0;
}
