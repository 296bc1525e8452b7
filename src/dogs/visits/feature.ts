import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { stage } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import { PlayerProxy } from '#player/PlayerProxy';
import { atOnce } from '#scene/entryChecks';
import type { Feature } from '#scene/Feature';
import { noticeNewVisits } from './newVisits';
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
  registerHooks() {
    // The server reports visits to whoever has asked for their badge, also in scenes without this entry.
    stage.on('SCENE_ENTERED', visits, () => notify('CHECK_COMMON_RED_POINT', RedPointType.PET_VISIT_RECORD));
    listen(visits, {
      UPDATE_BAG_DATA: countBells,
      [EVENT_UPDATE_PLAYER_PROP(T.ALARM_BELL)]: countBells,
      SHOW_COMMON_RED_POINT: (key) => key === RedPointType.PET_VISIT_RECORD && noticeNewVisits(),
    });
  },
};

/** Lights the lamps of the bells that the player has brought along, or has just won on the board. */
function countBells(): void {
  const player = PlayerProxy.getCurPlayerProxy();
  player.updateAlarmBell(player.bag.getItemAmount(T.ALARM_BELL));
}
