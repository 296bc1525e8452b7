/*
 * Connects the list's buttons to notifications and feeds kennel changes back into the view. Both
 * clothes buttons send their notification first and then close the list. The view's `type` tells
 * which kind is shown, and refreshing depends on it.
 */
import { notify } from '#core/GameFacade';
import { VexaMediator } from '#scene/VexaMediator';
import { PetManager } from '../../model/PetManager';
import type { PetTypeListView } from './PetTypeListView';

/** Handles the kind list's buttons, and refreshes it when the kennel changes. */
export class PetTypeListMediator extends VexaMediator<PetTypeListView> {
  static override readonly NAME = 'PetTypeListMediator';

  override readonly notifications = { UPDATE_PET_BREED_DATA: () => this.refresh() };

  override init(): void {
    const { view } = this;
    view.btnBack.onClick(this, this.closeView);
    view.balck.onClick(this, this.closeView);
    view.btnHuoqu.onClick(this, () => {
      // `type` can't be null here: the button lies in `boxPet`, which is hidden while dogs are
      // being shown off.
      notify('OPEN_DRAW_PET_CLOTHES_VIEW', { type: view.type! });
      this.closeView();
    });
    view.boxClothes.onClick(this, () => {
      notify('OPEN_COMPOSE_PET_CLOTHES_VIEW');
      this.closeView();
    });
  }

  closeView(): void {
    this.view.closeView();
  }

  private refresh(): void {
    const { type } = this.view;
    const dogs = type === null ? [] : PetManager.getInstance().getPetListInProxy(type);
    // With no dogs left of the kind, the list stays as it was.
    if (type !== null && dogs.length > 0) this.view.showTypeList(type, dogs);
  }
}
