import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { getRunningScene } from '#core/scene/currentScene';
import { GuideTaskStatus } from '#hud/guide/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { VIEW_TYPE } from '#scene/view/viewTypes';

const SHOP_GUIDE = 10025;
const HANDBOOK_GUIDE = 10053;

/**
 * Starts the guide to the handbook if it is due. Calls `end` if it isn't, or if the guide gives up because a page covers
 * its button. Otherwise closing the handbook ends the entry step.
 */
export function checkHandbookGuide(end: () => void): void {
  const { guides, views } = PlayerProxy.getCurPlayerProxy();
  const isDue =
    guides.guideTaskData[SHOP_GUIDE]?.status === GuideTaskStatus.FINISH &&
    guides.guideData.guide_pet_handbook === 0;
  if (!isDue || !views.viewShouldShow(VIEW_TYPE.PET_HANDBOOK)) return end();
  let isWaiting = true;
  listen(getRunningScene()!, {
    REQ_DO_GUIDE_TASK: (guideId) => {
      if (guideId === HANDBOOK_GUIDE) isWaiting = false;
    },
    END_GUIDE: (guideId) => {
      if (guideId !== HANDBOOK_GUIDE || !isWaiting) return;
      isWaiting = false;
      end();
    },
  });
  notify('TRIGGER_GUIDE', HANDBOOK_GUIDE);
}
