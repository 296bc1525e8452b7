/*
 * Turns three notifications into actions: a request for a home's events, and the opening and
 * closing of the page of one event.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { playerId } from '#core/playerChange';
import { closeView, openView } from '#scene/view/openView';
import { PET_EVENT_TYPE } from './enums';
import { PetEventManager } from './PetEventManager';
import { PetEventView } from './page/PetEventView';
import { sendReqGetPetEvents } from './requests';
import type { PetEvent } from './wire';

const names = ['REQ_GET_PET_EVENTS', 'SHOW_PET_EVENT', 'HIDE_PET_EVENT'] as const;

/** Loads a home's pet events, and opens their page. */
export class PetEventCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_get_pet_events(body: Notifications['REQ_GET_PET_EVENTS']): void {
    sendReqGetPetEvents(body?.playerId ?? playerId());
  }
  _do_show_pet_event(event: PetEvent): void {
    const isFoster = event.event_type === PET_EVENT_TYPE.PET_FOSTER;
    // A foster event has a page from status 1 up, so an adopted pet at 0 opens none. The other
    // kinds open from 0, and -1 opens nothing.
    if (event.event_status < (isFoster ? 1 : 0)) return;
    openView(PetEventView, {
      layer: UI_ZORDER_POPUP,
      opened: (view) => view.showEvent(event),
      // A foster timer in `EventPets` compares `curEvent` with its own event, so a closed page
      // must not stay recorded as open.
      ended: () => {
        PetEventManager.getInstance().curEvent = null;
      },
    });
  }
  _do_hide_pet_event(): void {
    closeView(PetEventView);
  }
}
