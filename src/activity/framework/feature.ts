/*
 * Ties the little activities into the game with their command, the button of their list and two
 * reasons to ask for a new digest. One is a resync of the player. The other is a change of stars,
 * but only if it has opened an activity that the digest lacks.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { PlayerProxy } from '#player/PlayerProxy';
import type { Feature } from '#scene/Feature';
import { littleActivitiesEntry } from './list/entry';
import { littleActivityCommand } from './littleActivityCommand';
import { littleActivityMgr } from './littleActivityMgr';
import type { Little_Activity_Id } from './wire';

/** The list of little activities, and the pages that they share. */
export const activityFramework: Feature = {
  commands: [littleActivityCommand],
  entries: { little_activities: littleActivitiesEntry },

  registerHooks() {
    listen(activityFramework, {
      UPDATE_STAR: loadNewActivities,
      RESYNC_PLAYER: () => notify('GET_LITTLE_ACTIVITY_DIGEST'),
    });
  },
};

/** Loads the activities again if the player's new stars have opened one. */
function loadNewActivities(): void {
  const { highestStar } = PlayerProxy.getCurPlayerProxy();
  // The limit itself is enough: with iMinStar 60, a highestStar of 60 opens the activity, and 59
  // doesn't.
  const isNew = ([id, info]: [string, { iMinStar: number } | undefined]) =>
    info!.iMinStar <= highestStar &&
    !littleActivityMgr.getInstance().getDigestDataById(id as Little_Activity_Id);
  if (Object.entries(getGeneralConfig('activity/activity_info') ?? {}).some(isNew))
    notify('GET_LITTLE_ACTIVITY_DIGEST');
}
