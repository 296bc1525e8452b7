/*
 * Turns the home pets' notifications into server requests or pages. The base class gets the list
 * of names, and each name has a `_do_` method here that unpacks the payload and passes it on. No
 * state is kept between calls.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import type { PetInitStatus } from '#player/records/homePet';
import { closeView, openView } from '#scene/view/openView';
import { PetFeedingView } from './feeding/PetFeedingView';
import { PetNameView } from './naming/PetNameView';
import { PetTraditionNameView } from './naming/PetTraditionNameView';
import { sendReqChangePetName, sendReqPetInitChange, sendReqPetTouchHead } from './requests';
import { PetHelpView } from './story/PetHelpView';
import { showAdopted, showSaved } from './story/PetSceneView';

/**
 * The method for a name is `_do_` plus the name in lower case, so REQ_PET_INIT_CHANGE goes with
 * _do_req_pet_init_change. The `Handles` type is built from this list, so the two have to change
 * together.
 */
const names = [
  'REQ_PET_INIT_CHANGE',
  'REQ_CHANGE_PET_NAME',
  'PET_REQ_TOUCH_HEAD',
  'SHARE_PET_LOGIC',
  'CLEAR_HOME_SHARE_VIEW',
  'PET_SHOW_BE_SAVED',
  'PET_SHOW_BE_ADOPTED',
  'SHOW_PET_NAME_VIEW',
  'SHOW_TRADITION_PET_NAME_VIEW',
  'SHOW_PET_FEEDING_VIEW',
] as const;

const layer = UI_ZORDER_POPUP;

/** Sends the home pets' requests, and opens their pages. */
export class HomePetCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_pet_init_change(state: PetInitStatus): void {
    sendReqPetInitChange(state);
  }
  _do_req_change_pet_name({ name, petId }: Notifications['REQ_CHANGE_PET_NAME']): void {
    sendReqChangePetName(name, petId);
  }
  _do_pet_req_touch_head({ playerId, petId }: Notifications['PET_REQ_TOUCH_HEAD']): void {
    sendReqPetTouchHead(playerId, petId);
  }
  _do_share_pet_logic(): void {
    // The tips are stopped before the page opens and started again from its `ended` callback, so
    // the two notifications have to stay a pair.
    notify('STOP_TIPS_MESSAGE');
    openView(PetHelpView, { layer, ended: () => notify('START_TIPS_MESSAGE') });
  }
  _do_clear_home_share_view(): void {
    closeView(PetHelpView);
  }
  _do_pet_show_be_saved(): void {
    showSaved();
  }
  _do_pet_show_be_adopted(petId: string): void {
    showAdopted(petId);
  }
  _do_show_pet_name_view(petId: string): void {
    // Five above the layer of the help and feeding pages, so a naming page lies over them. The
    // pet's id is handed over in `opened`, when there is a view to take it.
    openView(PetNameView, { layer: layer + 5, opened: (view) => view.show(petId) });
  }
  _do_show_tradition_pet_name_view({ type }: { type: string }): void {
    openView(PetTraditionNameView, {
      layer: layer + 5,
      opened: (view) => view.showPetTraditionNameView(type),
    });
  }
  _do_show_pet_feeding_view(): void {
    openView(PetFeedingView, { layer });
  }
}
