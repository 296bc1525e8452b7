/*
 * Runs a try of a breed event from the tap on the breed button to the next level. `doMating`
 * checks food and room and locks the page through `panel.isMating`, then the subclass sends the
 * request in `sendTry` and passes the reply to `onTryReturn`. A success plays the animation and
 * shows the new dog's card, and closing that card runs `goOn`. A failure goes to `showFailure`
 * instead. Both ends release the lock.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { BREEDING_FAILED, EVENT_OVER, NO_DOG_RECEIVED, SOMETHING_WENT_WRONG } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { ANI_FRAME_INTERVAL, clock } from '#engine';
import { VexaMediator } from '#scene/VexaMediator';
import { dogFood, offerDogFood } from '../food/dogFood';
import { askBeforeDraw } from '../room/askForRoom';
import type { EventPage, EventPanel } from './EventPanel';
import { reqQuerySuperBreedInfo, TRY_FAILED, type TryResult } from './requests';
import {
  BreedEventType,
  PetSuperBreedRetCode as Code,
  type RunningEvent,
  SuperBreedInfoRoundState,
} from './wire';

export type BreedEventView = EventPage & {
  readonly panel: EventPanel;
  updateView(event: RunningEvent): void;
};

/** A try in either event: the request, the breeding animation, the new dog's card, and then the next level. */
export abstract class BreedEventMediator<V extends BreedEventView> extends VexaMediator<V> {
  /**
   * A subclass spreads these into its own `notifications`. Its field initializers can do so
   * because the fields of the base class are set first.
   */
  protected readonly commonNotifications: NotificationHandlers = {
    Event_PetBreedInfoView_Close: () => {
      // The callback is cleared before it runs, so each try goes on once, and a card that closes
      // outside a try does nothing.
      const next = this.onEndShowShopPet;
      this.onEndShowShopPet = null;
      next?.();
    },
    UPDATE_DOGFOOD: () => this.view.panel.updateDogfood(),
  };

  private onEndShowShopPet: (() => void) | null = null;

  protected abstract sendTry(): void;

  override init(): void {
    const { view } = this;
    view.returnBtn.onClick(this, this.doMating, { throttle: 200 });
    view.btnClose.onClick(this, this.closeView);
  }

  closeView(): void {
    this.view.panel.closeIfIdle();
  }

  protected onTryReturn({ ret_code, new_pet_info: dog, round_state, cur_level, lost }: TryResult): void {
    const { view } = this;
    // A reply that says OK but brings no dog is a failure too, and ends in the `Code.OK` case of
    // `showFailure`.
    if (ret_code !== Code.OK || !dog) return this.showFailure(ret_code, !!lost);
    notify('REQ_SYNC_PROP', [T.DOG_FOOD, T.COIN]);
    view.panel.playPeiyuAni(() => {
      // Set before the card is requested, so that closing the card finds it.
      this.onEndShowShopPet = () =>
        this.goOn(round_state === SuperBreedInfoRoundState.UNFINISHED, cur_level!);
      notify('SHOW_SHOP_PET', dog);
    });
  }

  private doMating(): void {
    const { panel } = this.view;
    // The click throttle of 200 ms is far shorter than a try, so this flag is what stops a second
    // one.
    if (panel.isMating || !panel.event) return;
    const { total_breed_cost, parent_info, target_evaluate } = panel.event.cur_breed_info;
    if (dogFood() < total_breed_cost) return offerDogFood();
    const kinds = parent_info.map(({ type }) => type);
    // The lock is set only when `askBeforeDraw` runs this, so a player who does not go through
    // with it keeps an idle page.
    const breed = () => {
      panel.isMating = true;
      this.sendTry();
    };
    askBeforeDraw(this, kinds, breed, target_evaluate);
  }

  private goOn(isUnfinished: boolean, cur_level: number): void {
    const { view } = this;
    const event = view.panel.event!;
    view.panel.stopPeiyuAni();
    // The lock outlasts this method by `ANI_FRAME_INTERVAL` frames. The finished event therefore
    // closes through `view.closeView`, since `closeIfIdle` would still refuse.
    clock.frameOnce(ANI_FRAME_INTERVAL, this, () => {
      view.panel.isMating = false;
    });
    // The next try is drawn at the new level, so its odds must show even if the query fails.
    if (isUnfinished)
      view.updateView({ ...event, cur_level, cur_breed_amounts: event.cur_breed_amounts + 1 });
    else view.closeView();
    reqQuerySuperBreedInfo(false, event.cur_type === BreedEventType.FINAL);
  }

  private showFailure(code: Code | undefined, isLost: boolean): void {
    this.view.panel.isMating = false;
    // A lost request has shown its own message.
    if (isLost) return;
    switch (code) {
      case Code.PERIOD_EXPIRED:
      case Code.PERIOD_FINISHED:
      case Code.UNAVAILABLE:
        // The lock is already released above, so `closeIfIdle` lets the page go.
        clock.frameOnce(ANI_FRAME_INTERVAL, this, this.closeView);
        return tip(EVENT_OVER, TRY_FAILED);
      case Code.NOT_ENOUGH_ITEM:
      case Code.FAIL_DEDUCT_ITEM:
        return tip(BREEDING_FAILED, TRY_FAILED);
      case Code.OK:
        return tip(NO_DOG_RECEIVED, TRY_FAILED);
      case undefined:
        return tip(SOMETHING_WENT_WRONG, TRY_FAILED);
    }
  }
}
