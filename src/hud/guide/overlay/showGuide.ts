import { notify } from '#core/GameFacade';
import { UI_ZORDER_GUIDE } from '#core/layers';
import { openView } from '#scene/view/openView';
import { guideProxy } from '../GuideProxy';
import { getGuideTaskInfo } from '../guideTasks';
import { GuideView } from './GuideView';

/** Runs a step on the scene's overlay, which lies above the pages that open on the guide layer. */
export function showGuide(guideId: number): void {
  if (!getGuideTaskInfo(guideId)) return;
  guideProxy().stepStarted(guideId);
  openView(GuideView, {
    layer: UI_ZORDER_GUIDE + 10,
    hidden: true,
    modal: false,
    opened: () => notify('START_GUIDE', guideId),
    ended: (how) => {
      if (how === 'failed') guideProxy().cancel();
    },
  });
}
