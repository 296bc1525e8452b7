import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { AnnounceView } from './AnnounceView';
import { dueAnnouncement } from './dueAnnouncement';

/** Opens an announcement over the running scene; `ended` runs once it has gone, or can't be shown. */
export function showAnnouncement(id: number, ended?: () => void): void {
  openView(AnnounceView, {
    layer: UI_ZORDER_POPUP,
    hidden: true,
    opened: (view) => view.show(id),
    ended,
  });
}

/** The step `ANNOUCE_CHECK` of the home's entry: shows what is new, and ends when that is closed. */
export function checkAnnouncement(end: () => void): void {
  const id = dueAnnouncement();
  if (id === undefined) return end();
  showAnnouncement(id, end);
  notify('SEND_TEST_LOG', 'do precheck annoucement');
}
