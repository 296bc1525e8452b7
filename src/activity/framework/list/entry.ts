/*
 * Describes the button that opens the activity list: it is there while the digest holds at least
 * one activity, lively while its badge is on, and refreshed when a new digest arrives.
 */
import { notify } from '#core/GameFacade';
import { isBadgeOn } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import type { Entry } from '#scene/entries';
import { littleActivityMgr } from '../littleActivityMgr';

const badge = [RedPointType.LITTLE_ACTIVITIES];

/** The button of the activity list. */
export const littleActivitiesEntry: Entry = {
  open: () => notify('SHOW_LITTLE_ACTIVITY_ENTRY'),
  isShown: () => littleActivityMgr.getInstance().digest_data.activity_list.length > 0,
  badge,
  isLively: () => isBadgeOn(...badge),
  refreshOn: ['GET_LITTLE_ACTIVITY_DIGEST_RET'],
};
