import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { getRunningScene } from '#core/scene/currentScene';

/**
 * Starts the guide of an entry step. Normally the page that it leads to ends the step; `end` runs only if the guide gives
 * up because another page covers its button.
 */
export function startEntryGuide(guideId: number, end: () => void): void {
  let isWaiting = true;
  listen(getRunningScene()!, {
    REQ_DO_GUIDE_TASK: (id) => {
      if (id === guideId) isWaiting = false;
    },
    END_GUIDE: (id) => {
      if (id !== guideId || !isWaiting) return;
      isWaiting = false;
      end();
    },
  });
  notify('TRIGGER_GUIDE', guideId);
}
