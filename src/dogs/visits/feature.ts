import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import { atOnce } from '#scene/entryChecks';
import type { Feature } from '#scene/Feature';
import { PetVisitorCommand } from './PetVisitorCommand';

export const visits: Feature = {
  commands: [PetVisitorCommand],
  entries: {
    steal_food: {
      open: () => notify('SHOW_PET_VISITOR_ENTRY_VIEW'),
      badge: [RedPointType.PET_VISIT_RECORD],
    },
  },
  checks: {
    board: { CHECK_STEAL_FOOD: atOnce(() => notify('REQ_SYNC_ALARM_BELL')) },
    yard: {
      CHECK_STEAL_FOOD: atOnce(() => {
        notify('REQ_UNREAD_RECORD_CHECK');
        notify('REQ_SYNC_ALARM_BELL');
      }),
    },
  },
};
