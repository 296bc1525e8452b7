import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { guideProxy } from '#hud/guide/GuideProxy';
import { showInTurn } from '#scene/view/PopUpQueue';

/** Opens the task list by itself, unless it would cover the button that a guide is about to point at. */
export function openTasksInTurn(): void {
  const open = () => guideProxy().isStepDue || notify('TRY_OPEN_TASK_LIST');
  showInTurn(open, getRunningScene());
}
