/*
 * Opens the page for choosing a new kind and the page for spending a ticket, each in answer to its
 * own notification. Both are filled in `opened`, once the view exists.
 */
import type { ItemAmount } from '#config/items';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { findView, openView } from '#scene/view/openView';
import { PetBreedFirstShareView } from '../firstShare/PetBreedFirstShareView';
import { ChooseNewPetView } from './ChooseNewPetView';
import { CHOICE_TICKETS } from './rules';
import { ticketChoice, UsePetTicketView } from './UsePetTicketView';

const names = ['SHOW_CHOOSE_NEW_PET_VIEW', 'SHOW_CHOOSE_PET_TICKETS'] as const;

/** Opens the two pages on which the player chooses a kind. */
export class DogChoiceCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_choose_new_pet_view({ selectDogList }: Notifications['SHOW_CHOOSE_NEW_PET_VIEW']): void {
    openView(ChooseNewPetView, {
      layer: UI_ZORDER_POPUP - 1,
      // The cards stay hidden until an order is given, so this call is what makes the kinds
      // appear.
      opened: (view) => view.carousel.updateOrder(selectDogList),
    });
  }

  /** Closing the page loads the tickets again, which brings it back while any are left. */
  _do_show_choose_pet_tickets({ type }: ItemAmount): void {
    // A second ticket is dropped here while the page is open. It gets its turn through the reload
    // on closing.
    if (ticketChoice().isPostponed || findView(UsePetTicketView)) return;
    // While the share page is open, the ticket page goes one layer beneath it instead of covering
    // it.
    const share = findView(PetBreedFirstShareView);
    openView(UsePetTicketView, {
      layer: share ? share.zOrder - 1 : UI_ZORDER_POPUP,
      keepsPlace: share !== null,
      opened: (view) => view.offer(type),
      ended: (how) => how === 'closed' && notify('REQ_SYNC_PROP', CHOICE_TICKETS),
    });
  }
}
