import { notify } from '#core/GameFacade';
import type { Entry } from '#scene/entries';
import { littleActivityMgr } from '../littleActivityMgr';

const activities = () => littleActivityMgr.getInstance().digest_data.activity_list;
const hasNews = () => activities().some(({ has_red }) => has_red);

/** The button of the activity list. */
export const littleActivitiesEntry: Entry = {
  open: () => notify('SHOW_LITTLE_ACTIVITY_ENTRY'),
  isShown: () => activities().length > 0,
  badge: hasNews,
  isLively: hasNews,
  refreshOn: ['GET_LITTLE_ACTIVITY_DIGEST_RET'],
};
