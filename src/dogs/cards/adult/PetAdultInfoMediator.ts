/*
 * Connects the adult card's buttons with requests and notifications, and refills the card when the
 * kennel's data changes. No copy of the dog is kept here: handlers read curPet from the view when
 * they run, so after a refill they act on the dog that is then shown. Selling is left to one Sale
 * per card, which the sell button starts and UPDATE_AFTER_SELL_PET finishes.
 */
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import { sendReqPetForMate, sendReqShowoffPet } from '../../lending/requests';
import { hasFreeBed } from '../../mating/hasFreeBed';
import { offerRestSkip } from '../../mating/skip/offerRestSkip';
import { isEqualPet, PetManager } from '../../model/PetManager';
import type { PetBreedInfo } from '../../model/wire';
import { PetMessageHandler } from '../../PetMessageHandler';
import { Sale } from '../sale/Sale';
import type { PetAdultInfoView } from './PetAdultInfoView';

/** Handles the adult card's buttons, and keeps the card up to date. */
export class PetAdultInfoMediator extends VexaMediator<PetAdultInfoView> {
  static override readonly NAME = 'PetAdultInfoMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_PET_BREED_NAME: (name) => this.view.labName.changeText(name),
    UPDATE_AFTER_SELL_PET: (reward) => this.sale.finish(reward),
    // Without a list the whole kennel has loaded, for example after the dog won an accessory.
    UPDATE_PET_BREED_DATA: (dogs = PetManager.getInstance().getAdults()) => {
      const changed = dogs.find((dog) => isEqualPet(dog, this.view.curPet));
      // The whole record is swapped, not single fields. A list without the shown dog leaves the
      // card as it is.
      if (changed) this.view.updateBasicInfo(changed);
    },
  };

  /**
   * Built along with the mediator, so the base class must have set view by then.
   */
  private readonly sale = new Sale(this.view);

  private get dog(): PetBreedInfo {
    return this.view.curPet.breedInfo;
  }

  override init(): void {
    const { view } = this;
    view.btnBack.onClick(this, this.closeView);
    view.btnBreed.onClick(this, this.onMatePet);
    view.btnApplication.onClick(this, this.onApplyMatePet);
    view.btnShare.onClick(this, this.onShowoffPet);
    view.btnAccept.onClick(this, this.toggleAcceptMate);
    view.btnSell.onClick(this, () => this.sale.offer(this.dog));
    view.btnName.onClick(this, () =>
      notify('SHOW_PET_BREED_NAME_VIEW', { type: this.dog.type, index: this.dog.index }),
    );
    view.btnPrice.onClick(this, () => notify('SHOW_PET_PRICE_INFO', this.dog));
    view.btnPetLevel.onClick(this, () => notify('PET_LEVEL_SYSTEM_INFO', this.dog), { throttle: 500 });
  }

  closeView(): void {
    this.view.closeView();
  }

  private onMatePet(): void {
    const { curPet, restLeft } = this.view;
    // The bed check comes first, so nobody is offered to skip a rest while there is no room for a
    // puppy. Both early returns leave the card open; it closes only when the mating view has been
    // asked for.
    if (!hasFreeBed()) return;
    if (restLeft > 0) return offerRestSkip(this.dog);
    notify('PLAY_EFFECT', 'common_click');
    notify('SHOW_PET_MATING_VIEW', curPet);
    this.closeView();
  }

  private onApplyMatePet(): void {
    sendReqPetForMate(this.view.curPet);
    this.closeView();
    notify('PLAY_EFFECT', 'ui_pet_pick');
  }

  private onShowoffPet(): void {
    notify('PLAY_EFFECT', 'common_click');
    sendReqShowoffPet(this.view.curPet, this.view.btnShare);
  }

  /** The switch moves when the server has confirmed. */
  private toggleAcceptMate(): void {
    // Asks for the opposite of the current state: 0 becomes 1, and another number becomes 0. The
    // switch itself follows when updateBasicInfo fills the card with the changed record.
    PetMessageHandler.sendReqToggleAcceptMate(
      this.view.curPet,
      this.dog.accept_mate ? 0 : 1,
      this.view.btnAccept,
    );
  }
}
