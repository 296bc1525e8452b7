/*
 * Connects the mating page to its notifications and main buttons. Replies go to the part of the
 * page that shows them: the list, the parents or the result. The mate button checks the food first
 * and the two parents second, and only then sends the request.
 */
import { MATING_HELP_TODAY } from '#config/TextId';
import type { NotificationHandlers } from '#core/Notifications';
import { VexaMediator } from '#scene/VexaMediator';
import { EarnFoodBubble } from '../food/EarnFoodBubble';
import type { PetBreedMatingView } from './PetBreedMatingView';
import { sendReqMatingPets } from './requests';

const TAP = { throttle: 1000 };

/** Handles the mating page's main buttons, and passes replies on to its parts. */
export class PetBreedMatingMediator extends VexaMediator<PetBreedMatingView> {
  static override readonly NAME = 'PetBreedMatingMediator';

  override readonly notifications: NotificationHandlers = {
    PET_MATING_INFO_RET: (lists) => this.view.listBox.setLocalMatingPetInfo(lists),
    UPDATE_SELF_MATING_INFO: (change) => this.view.listBox.updateSelfLocalMatingPetInfo(change),
    // A page that is already closing ignores the puppy.
    PET_MATING_SUCCESS: ({ new_pet, isNewKind }) =>
      this.view.closing || this.view.showSettlementBox(new_pet, isNewKind),
    // The result is null until a puppy is shown, so an earlier check is dropped. A failed check is
    // passed on as null.
    PET_ONE_CULTIVATION_CHECK: (check) =>
      this.view.result?.showOneCultivation(check.isSuccess ? check.data : null),
    UPDATE_DOGFOOD: () => {
      this.view.parents.showMateCost();
      this.view.result?.updateBreadCostInfo();
    },
  };

  private readonly bubble = new EarnFoodBubble(this.view, 'PetBreedMatingView', MATING_HELP_TODAY);

  override init(): void {
    const { view } = this;
    view.btnClose.onClick(this, () => view.closeView(), TAP);
    view.matingBtn.onClick(this, this.onMatingTwoPet, TAP);
  }

  private onMatingTwoPet(): void {
    const { parents, petInfoBox, viewBlack } = this.view;
    const [first, second] = parents.chosen;
    // showMateCost refreshes the cost and also tells whether it can be paid. With fewer than two
    // parents chosen, nothing is sent.
    if (!parents.showMateCost()) this.bubble.offerDogFood();
    else if (first && second) sendReqMatingPets(first, second, [petInfoBox, viewBlack]);
  }
}
