/*
 * Connects the game's notifications with the event page. Results for a gift, a treat or a guess
 * pass one gate, which compares them with the visible event, while item uses are sorted by the
 * types in their item list. The confirm buttons and failed choices share one ending, which starts
 * the page's fade and then calls endEventCore.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { NotificationHandlers } from '#core/Notifications';
import { showReason } from '#net/GameMessageMgr';
import { VexaMediator } from '#scene/VexaMediator';
import type { EventView } from './EventView';
import { MainEventType } from './enums';
import { endEventCore } from './handBack';

declare module '#core/Notifications' {
  interface Notifications {
    /** The page that presents a new donut has closed. */
    DONUT_REWARD_VIEW_DESTROYED: void;
  }
}

const { gift, treat, guess } = MainEventType;

const holds = (items: readonly ItemAmount[], ...types: number[]) =>
  items.some(({ type }) => types.includes(type));

/** Passes the server's results to the event that waits for them, and ends the event. */
export class EventViewMediator extends VexaMediator<EventView> {
  static override readonly NAME = 'EventViewMediator';

  override readonly notifications: NotificationHandlers = {
    SHARE_GIFT_RETURN: ({ success, selfGold, otherGold }) =>
      this.showResult(gift, success, () => this.view.giftEvent.showGiftAni(selfGold, otherGold)),
    DAMAGE_OTHER_RETURN: (damage) =>
      this.showResult(treat, damage.success, () => this.view.trickEvent.showTreatAni(damage)),
    // An undefined result counts as a failed guess, so the callback runs only when there is a
    // result to show.
    GUESS_NAME_RETURN: (result) =>
      this.showResult(guess, result !== undefined, () => this.view.guessEvent.showGuessResult(result!)),
    RESPONSE_USE_ITEM: (use) => {
      // The two checks are independent, because one use may list several item types.
      if (holds(use.item_list, T.SHARE_COIN, T.AD_COIN)) this.view.coinEvent.claimed(use.reward);
      if (holds(use.item_list, T.THOUSAND_COIN)) this.view.thousandGoldEvent.used(use);
    },
    RESPONSE_USE_WRONG_ITEM: (refusal) => {
      showReason(refusal);
      // A refused claim brings no reward, so claimed is called without one here.
      if (holds(refusal.item_list, T.SHARE_COIN, T.AD_COIN)) this.view.coinEvent.claimed();
      if (holds(refusal.item_list, T.THOUSAND_COIN)) this.view.thousandGoldEvent.end();
    },
    SEND_ORDER_PAY: () => this.view.thousandGoldEvent.paid(),
    // There is no event page to close at this point, so the view is left alone.
    DONUT_REWARD_VIEW_DESTROYED: () => endEventCore(),
  };

  override init(): void {
    const { btnOK1, btnOK2, guessSureBtn } = this.view;
    for (const button of [btnOK1, btnOK2, guessSureBtn]) button.onClick(this, this.endEvent);
  }

  endEvent(): void {
    this.view.hide();
    endEventCore();
  }

  /** A failed choice ends its event. A result for an event that is no longer visible is ignored. */
  private showResult(event: MainEventType, isSuccess: boolean, show: () => void): void {
    // curViewType returns to none as soon as hiding begins, so a late answer can't start an
    // animation on a fading page.
    if (this.view.curViewType !== event) return;
    if (isSuccess) show();
    else this.endEvent();
  }
}
