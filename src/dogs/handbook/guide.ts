import { GuideTaskStatus } from '#hud/guide/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { startEntryGuide } from '../breeding/startEntryGuide';

const SHOP_GUIDE = 10025;
const HANDBOOK_GUIDE = 10053;

/** Starts the guide to the handbook if it is due, and otherwise calls `end`. */
export function checkHandbookGuide(end: () => void): void {
  const { guides, views } = PlayerProxy.getCurPlayerProxy();
  const isDue =
    guides.guideTaskData[SHOP_GUIDE]?.status === GuideTaskStatus.FINISH &&
    guides.guideData.guide_pet_handbook === 0;
  if (isDue && views.viewShouldShow(VIEW_TYPE.PET_HANDBOOK)) startEntryGuide(HANDBOOK_GUIDE, end);
  else end();
}
