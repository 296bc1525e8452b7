/*
 * Adds to the shared course of a try what only the final breed has: its own request and the switch
 * of the target. A tap on the switch asks the server, and the new offer returns as
 * `UPDATE_CHANGE_STRATEGY` and goes to the view.
 */
import { TARGET_IS_FIXED } from '#config/TextId';
import { tip } from '#config/tip';
import type { NotificationHandlers } from '#core/Notifications';
import { BreedEventMediator } from '../BreedEventMediator';
import { reqChangeExtremeStrategy, reqTryFinalBreed } from '../requests';
import type { PetFinalBreedView } from './PetFinalBreedView';

/** Drives the final breed's page, with its switch of the target. */
export class PetFinalBreedMediator extends BreedEventMediator<PetFinalBreedView> {
  static override readonly NAME = 'PetFinalBreedMediator';

  override readonly notifications: NotificationHandlers = {
    ...this.commonNotifications,
    PET_FINAL_BREED_RET: (result) => this.onTryReturn(result),
    // An offer without a target or a cost is ignored, and the page keeps what it shows.
    UPDATE_CHANGE_STRATEGY: (offer) =>
      offer.target_evaluate && offer.total_breed_cost && this.view.updateBtnChange(offer),
  };

  override init(): void {
    super.init();
    this.view.btnChange.onClick(this, this.changeExtremeStrategy, { throttle: 200 });
  }

  protected sendTry(): void {
    reqTryFinalBreed();
  }

  /** No try starts until the new cost is shown. */
  private changeExtremeStrategy(): void {
    const { panel, btnChange, returnBtn } = this.view;
    // The first try fixes the target, so from then on a tap only explains this.
    if (panel.event?.cur_breed_amounts) tip(TARGET_IS_FIXED);
    else reqChangeExtremeStrategy([btnChange, returnBtn]);
  }
}
