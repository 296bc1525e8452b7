import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { openView } from '#scene/view/openView';
import { AnnounceView } from './AnnounceView';
import { dueAnnouncement } from './dueAnnouncement';

/** Opens an announcement over the running scene. `ended` runs when it closes or fails to open. */
export function showAnnouncement(id: number, ended?: () => void): void {
  openView(AnnounceView, {
    // Above the account centre, which opens it too.
    layer: UI_ZORDER_POPUP + 300,
    hidden: true,
    opened: (view) => view.show(id),
    ended,
  });
}

/** The `ANNOUCE_CHECK` step of entering the home: shows a due announcement and ends when it is closed. */
export function checkAnnouncement(end: () => void): void {
  const id = dueAnnouncement();
  if (id === undefined) return end();
  showAnnouncement(id, end);
  notify('SEND_TEST_LOG', 'do precheck annoucement');
}
