import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import { entries } from '#scene/entries';
import { atOnce, entryChecks } from '#scene/entryChecks';

/** Registers the yard's visit button, and the checks for visitors and alarm bells. */
export function registerVisits(): void {
  entries.steal_food = {
    open: () => notify('SHOW_PET_VISITOR_ENTRY_VIEW'),
    badge: [RedPointType.PET_VISIT_RECORD],
  };
  entryChecks.board.CHECK_STEAL_FOOD = atOnce(() => notify('REQ_SYNC_ALARM_BELL'));
  entryChecks.yard.CHECK_STEAL_FOOD = atOnce(() => {
    notify('REQ_UNREAD_RECORD_CHECK');
    notify('REQ_SYNC_ALARM_BELL');
  });
}
