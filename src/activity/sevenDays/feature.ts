import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { isToday } from '#util/time/isToday';
import { SevenDaysCommand } from './SevenDaysCommand';

const LAST_SHOWN = '__SEVEN_DAY_EVERYDAY_FIRST_SHOW_TIME';

/** A reward for each of seven days with a login. */
export const sevenDays: Feature = {
  commands: [SevenDaysCommand],
  entries: {
    seven_day: { open: () => notify('SHOW_SEVEN_DAYS_VIEW', {}), badge: [RedPointType.SevenDay] },
  },
  checks: { home: { SEVEN_DAY_CHECK: showOncePerDay } },
};

function showOncePerDay(ended: () => void): void {
  const { views } = PlayerProxy.getCurPlayerProxy();
  const isOffered = views.viewShouldShow(VIEW_TYPE.SEVEN_DAY) && views.viewShouldShow(VIEW_TYPE.ROTARY);
  if (!isOffered || isToday(Number(LocalStorageMgr.getItem(LAST_SHOWN)))) return ended();
  LocalStorageMgr.setItem(LAST_SHOWN, Now());
  notify('SHOW_SEVEN_DAYS_VIEW', { ended });
}
