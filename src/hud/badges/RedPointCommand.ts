import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { tryRedPointCheckTimer } from '#core/time/redPointTimers';
import { PlayerProxy } from '#player/PlayerProxy';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { RedPointType } from './enums';
import { familyBadge } from './familyBadge';
import { type HomeProgress, updateHomeRed } from './homeBadge';
import { sendCancelRedPoint, sendReqRedPointData } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** Shows the badge with this key, and requests it first if it is unknown. */
    CHECK_COMMON_RED_POINT: string;
    /** The player has seen what the badge with this key points to. */
    CANCEL_RED_POINT: string;
    /** A message has arrived. */
    UPDATE_MSG_RED: void;
    /** The number of unread messages has changed. */
    SHOW_MSG_RED: void;
    /** Recomputes the badge of the home button. */
    UPDATE_HOME_RED: HomeProgress;
  }
}

/** Badges whose status only the client can judge. The result replaces the server's status. */
const clientChecks: { readonly [key: string]: () => boolean } = {
  [RedPointType.HomeFamily]: () => familyBadge().isOn,
};

const names = [
  'CHECK_COMMON_RED_POINT',
  'PULL_RED_POINT_DATA',
  'CANCEL_RED_POINT',
  'UPDATE_MSG_RED',
  'UPDATE_HOME_RED',
] as const;

/** Keeps the player's badges up to date, and notifies the views when to redraw them. */
export class RedPointCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_check_common_red_point(key: string): void {
    const record = PlayerProxy.getCurPlayerProxy().badges.redPointsData[key];
    if (!record) return sendReqRedPointData(key);
    const check = clientChecks[key];
    if (check) record.status = check() ? 1 : 0;
    tryRedPointCheckTimer(record.recheck_time ?? 0, key);
    notify('SHOW_COMMON_RED_POINT', key);
  }

  _do_pull_red_point_data(key: string): void {
    sendReqRedPointData(key);
  }

  _do_cancel_red_point(key: string): void {
    sendCancelRedPoint(key);
  }

  /** The counter stays unset until the system channel has been loaded. */
  _do_update_msg_red(): void {
    const unread = LocalStorageMgr.getUserItem('unreadMsgNum');
    if (!unread) return;
    LocalStorageMgr.setUserItem('unreadMsgNum', String(Number.parseInt(unread, 10) + 1));
    notify('SHOW_MSG_RED');
  }

  _do_update_home_red(progress: HomeProgress): void {
    updateHomeRed(progress);
  }
}
