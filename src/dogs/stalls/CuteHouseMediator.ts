/*
 * Connects the stalls' view to the player and the server. Taps on dogs go to the view's Payment,
 * which accepts or refuses them. The trade button leads through a check for shortage and for room
 * to the dialog, and the dialog's button sends the exchange. Notifications about stalls, dogs and
 * items redraw the view.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { tip } from '#config/tip';
import type { NotificationHandlers } from '#core/Notifications';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import { VexaMediator } from '#scene/VexaMediator';
import { askForRoom } from '../room/askForRoom';
import type { CuteHouseView } from './CuteHouseView';
import { sendExchangePet } from './requests';

const TIP_KEY = 'cutehouseview';

/** Moves between the stalls, takes the player's choice of dogs, and trades them once confirmed. */
export class CuteHouseMediator extends VexaMediator<CuteHouseView> {
  static override readonly NAME = 'CuteHouseMediator';

  override readonly notifications: NotificationHandlers = {
    REQ_GET_STALL_INFO_RET: ({ retData, changeToFirstUnfinished }) =>
      this.view.updateView(retData, changeToFirstUnfinished),
    // Draws the whole stall again with a new Payment, so the dogs chosen so far are dropped. The
    // two item updates below keep the choice.
    UPDATE_PET_BREED_DATA: () => this.view.updateStall(),
    UPDATE_DOGFOOD: () => this.view.updatePayment(),
    [EVENT_UPDATE_PLAYER_PROP(T.COMMON_PET_TICKET)]: () => this.view.updatePayment(),
  };

  override init(): void {
    const { view } = this;
    view.btnClose.onClick(view, view.closeView);
    for (const [i, tab] of view.boxTabs.children.entries()) tab.onClick(this, () => view.changeTab(i));
    // At either end the index falls outside the stalls, and changeTab ignores it.
    view.btnLeft.onClick(this, () => view.changeTab(view.curStallIndex - 1));
    view.btnRight.onClick(this, () => view.changeTab(view.curStallIndex + 1));
    view.dogs.onMouse(this, ({ type }, index) => type === 'click' && this.selectOneDog(index));
    view.done.onClick(this, this.askToConfirm);
    view.btnDone.onClick(this, this.exchange, { throttle: 1000 });
    for (const button of [view.btnNo, view.btnDialogClose]) button.onClick(view, view.closeExchangeDialog);
  }

  private selectOneDog(index: number): void {
    const { view } = this;
    // Taps need a loaded stall, since payment is null before that.
    const refusal = view.payment!.toggle(view.dogs.array[index]!);
    if (refusal) return tip(refusal, TIP_KEY);
    view.updatePayment();
    view.selectDog.play();
  }

  private askToConfirm(): void {
    const { view } = this;
    const payment = view.payment!;
    const shortage = payment.shortage();
    // The room check gets the chosen dogs as given, as the trade takes them away.
    if (shortage) tip(shortage, TIP_KEY);
    else
      askForRoom(this, [view.stall!.pet_type], () => view.openExchangeDialog(), {
        given: payment.getSelectedDog(),
      });
  }

  private exchange(): void {
    const { payment, curStallIndex, done } = this.view;
    // Only type and index are sent for each dog. They are read before the dialog closes and the
    // request goes out, while this Payment is still the current one.
    const keys = payment!.getSelectedDog().map(({ type, index }) => ({ type, index }));
    this.view.closeExchangeDialog();
    sendExchangePet(keys, curStallIndex, done);
  }
}
