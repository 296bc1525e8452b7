/*
 * Turns taps on the puppy card into requests and notifications, and passes the replies on to the
 * view, its bar or the sale. A raise goes from `onBtnOddClick` to the server and comes back as
 * SHOW_UPGRADE_RESULT, which `showUpgrade` hands to the view to present. The view's `puppy` and
 * `isPresenting` decide whether a tap counts.
 */
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { playerId } from '#core/playerChange';
import { sendGetProp } from '#player/buffs/requests';
import { VexaMediator } from '#scene/VexaMediator';
import { NewDogRewards } from '../../model/NewDogRewards';
import { PlayerPetData } from '../../model/PlayerPetData';
import { RAISES } from '../../model/rules';
import type { PetBreedInfo } from '../../model/wire';
import { PetMessageHandler, type UpgradeResult } from '../../PetMessageHandler';
import { askAboutDearDogs } from '../../room/askForRoom';
import { Sale } from '../sale/Sale';
import type { PetBreedInfoView } from './PetBreedInfoView';

/** Handles the puppy card's buttons, and the replies to them. */
export class PetBreedInfoMediator extends VexaMediator<PetBreedInfoView> {
  static override readonly NAME = 'PetBreedInfoMediator';

  override readonly notifications: NotificationHandlers = {
    SHOW_UPGRADE_RESULT: (result) => this.showUpgrade(result),
    UPDATE_PET_BREED_DATA: () => this.view.catchUp(),
    UPDATE_PET_BREED_NAME: (name) => this.view.labName.changeText(name),
    UPDATE_AFTER_SELL_PET: (reward) => this.sale.finish(reward),
    UPDATE_DOGFOOD: () => this.view.bar.updateBreedDogfood(),
    UPDATE_BREED_PET_DISCOUNT: ({ prop_val }) => this.view.bar.updateBreedPetDiscount(prop_val),
  };

  /**
   * Field initializers run right after the base constructor, so `view` must be set by then.
   */
  private readonly sale = new Sale(this.view);

  override init(): void {
    const { view } = this;
    /** The buttons act on the puppy, and only while nothing is being presented. */
    const withPuppy = (act: (dog: PetBreedInfo) => void) => () => {
      // Reads the puppy at the time of the tap, so the buttons act on its latest data. During a
      // reveal it is null, and even the back button does nothing.
      if (view.puppy && !view.isPresenting) act(view.puppy);
    };
    view.btnBack.onClick(
      this,
      withPuppy(() => view.closeView()),
    );
    // `isPresenting` turns true only once the reply is shown, so the throttle is what spaces out
    // taps before that.
    view.btnOdds.onClick(
      this,
      withPuppy((dog) => this.onBtnOddClick(dog)),
      { throttle: 1000 },
    );
    view.btnName.onClick(
      this,
      withPuppy(({ type, index }) => notify('SHOW_PET_BREED_NAME_VIEW', { type, index })),
    );
    view.btnSell.onClick(
      this,
      withPuppy((dog) => this.sale.offer(dog)),
    );
    view.btnPrice.onClick(
      this,
      withPuppy((dog) => notify('SHOW_PET_PRICE_INFO', dog)),
    );
    sendGetProp('breed_pet_discount');
  }

  private onBtnOddClick({ type, index, upgrade_times }: PetBreedInfo): void {
    const { bar, btnOdds, btnBack, btnSell } = this.view;
    notify('PLAY_EFFECT', 'ui_pet_pick');
    // Without a cost there is no raise to pay for, and the tap ends after its sound.
    if (bar.cost === undefined) return;
    if (!bar.isAffordable) return bar.bubble.offerDogFood();
    const raise = () => {
      // Saved before the request goes out, so it reflects the state before the raise.
      NewDogRewards.getInstance().savePetStar(type);
      PetMessageHandler.sendReqUpgradePet(type, index, [btnOdds, btnBack, btnSell]);
    };
    // If RAISES were 5, a puppy with 4 raises would be at its last one. Only then does the
    // question come first, with `raise` as its continuation.
    if (upgrade_times === RAISES - 1) askAboutDearDogs(this, [type], raise);
    else raise();
  }

  private showUpgrade(result: UpgradeResult): void {
    // A reply that arrives while no own puppy is shown is dropped.
    if (!this.view.puppy) return;
    const { breedInfo: pet_info } = new PlayerPetData(playerId(), result.pet_info);
    // The view runs this callback only after the last raise, once the grade has been confirmed.
    this.view.showResultAfterUpgrade({ ...result, pet_info }, () =>
      checkEvaluateReward(result.evaluate_reward),
    );
  }
}

/**
 * Presents just the first item; an empty list shows nothing.
 */
function checkEvaluateReward([first]: readonly ItemAmount[]): void {
  if (first) notify('COMMON_GET_AWARD', { data: [first] });
}
