import { boardGreetings } from '#board/scene/entryChecks';
import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import { entries } from '#hud/entries/entries';
import { atOnce, yardChecks } from '../breeding/entryChecks';

/** Registers the yard's visit button, and the checks for visitors and alarm bells. */
export function registerVisits(): void {
  entries.steal_food = {
    open: () => notify('SHOW_PET_VISITOR_ENTRY_VIEW'),
    badge: [RedPointType.PET_VISIT_RECORD],
  };
  boardGreetings.CHECK_STEAL_FOOD = atOnce(() => notify('REQ_SYNC_ALARM_BELL'));
  yardChecks.CHECK_STEAL_FOOD = atOnce(() => {
    notify('REQ_UNREAD_RECORD_CHECK');
    notify('REQ_SYNC_ALARM_BELL');
  });
}
