/*
 * Opens the page for a story or an item conversation and hands the trigger over by notification.
 * The page opens hidden; on the story page, startDialog shows it once there is a step to draw.
 */
import { notify } from '#core/GameFacade';
import { UI_ZORDER_GUIDE } from '#core/layers';
import { UI_LAYOUT } from '#scene/placement';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { openView } from '#scene/view/openView';
import type { DialogTrigger } from '#scene/view/ViewCommand';
import { DialogNoviceView } from './DialogNoviceView';
import { DialogView } from './DialogView';
import { endDialog } from './endDialog';

export function showDialog(trigger: DialogTrigger): void {
  show(DialogView, 'START_DIALOG', trigger);
}

export function showItemDialog(trigger: DialogTrigger): void {
  show(DialogNoviceView, 'START_ITEM_DIALOG', trigger);
}

/** A conversation whose page can't be loaded is skipped, so that nothing keeps waiting for it. */
function show<V extends BaseUIView>(
  Page: PageClass<V>,
  start: 'START_DIALOG' | 'START_ITEM_DIALOG',
  trigger: DialogTrigger,
): void {
  openView(Page, {
    layer: UI_ZORDER_GUIDE + 20,
    layout: UI_LAYOUT.BOTTOM,
    hidden: true,
    // Sent only after opening, when the page's mediator is there to receive it.
    opened: () => notify(start, trigger),
    ended: (how) => {
      // Only a failed load ends the conversation here. Otherwise the mediator does so, and a
      // second call would announce the end twice.
      if (how === 'failed') endDialog(trigger);
    },
  });
}
