import { notify } from '#core/GameFacade';
import { showInTurn } from '#scene/view/PopUpQueue';
import { showItemDialog } from '../dialogue/showDialog';
import { is_item_guide_view_showed } from '../entries/pendingItems';
import { guideProxy } from './GuideProxy';
import { getGuideTaskInfo } from './guideTasks';
import { type ItemGuide, statesGuideMgr } from './tasks/statesGuideMgr';

/** Shows a step of an item's guide. The first one presents the item; the others lead to where it is spent. */
export function showItemGuide({ guide_id, guide_index, item_type }: ItemGuide): void {
  const row = getGuideTaskInfo(guide_id);
  if (!row) return;
  statesGuideMgr.getInstance().curItemGuide = { guide_id, guide_index, item_type };
  if (guide_index > 0) return notify('TRIGGER_GUIDE', guide_id);
  guideProxy().stepStarted(guide_id);
  showItemDialog({
    mainId: String(row.iPreDialogId),
    endNotification: 'END_GUIDE',
    args: guide_id,
    isGuide: true,
  });
}

const nextWaiting = (): number =>
  statesGuideMgr
    .getInstance()
    .waitingItemGuides.findIndex(({ item_type }) => is_item_guide_view_showed(item_type));

/** Shows one of the item guides that the server has pushed, as soon as nothing else has the screen. */
export function showWaitingItemGuide(): void {
  if (guideProxy().isIdle && nextWaiting() >= 0) showInTurn(showNextWaiting);
}

function showNextWaiting(): void {
  const index = nextWaiting();
  if (index < 0 || !guideProxy().isIdle) return;
  showItemGuide(statesGuideMgr.getInstance().waitingItemGuides.splice(index, 1)[0]!);
}

/** An item whose introduction is cut off, for example by a change of scene, is introduced again later. */
export function keepUnfinishedItemGuide(): void {
  const manager = statesGuideMgr.getInstance();
  const { curItemGuide: guide, waitingItemGuides } = manager;
  if (guide?.guide_index !== 0 || !guideProxy().isRunning(guide.guide_id)) return;
  waitingItemGuides.push(guide);
  manager.curItemGuide = null;
}
