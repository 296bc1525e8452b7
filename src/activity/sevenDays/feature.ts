/*
 * Adds the seven days' page to the game: its command, an entry with a badge, and a check at home
 * that opens it by itself at most once a day.
 */
import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { isToday } from '#util/time/isToday';
import { LAST_SHOWN, SevenDaysCommand } from './SevenDaysCommand';

/** A reward for each of seven days with a login. */
export const sevenDays: Feature = {
  commands: [SevenDaysCommand],
  entries: {
    seven_day: { open: () => notify('SHOW_SEVEN_DAYS_VIEW', {}), badge: [RedPointType.SevenDay] },
  },
  checks: { home: { SEVEN_DAY_CHECK: showOncePerDay } },
};

/**
 * `ended` has to run on each path: here if nothing is shown, otherwise through the command. The
 * command stores the time, so opening the page from its entry counts for the day too.
 */
function showOncePerDay(ended: () => void): void {
  const { views } = PlayerProxy.getCurPlayerProxy();
  const isOffered = views.viewShouldShow(VIEW_TYPE.SEVEN_DAY) && views.viewShouldShow(VIEW_TYPE.ROTARY);
  if (!isOffered || isToday(Number(LocalStorageMgr.getUserItem(LAST_SHOWN)))) return ended();
  notify('SHOW_SEVEN_DAYS_VIEW', { ended });
}
