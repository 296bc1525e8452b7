/*
 * Connects the order page to the order's data and to the notifications about it. A loaded order is
 * drawn, its countdown restarted and its page opened, while later changes redraw the slots of a
 * visible page. Clicks go the other way: a deliverable sub-order is sent on as COMMIT_SUBORDER,
 * and one that lacks fruit starts a request for help. Ad offers are reported after the slots are
 * filled, since they depend on what the slots hold.
 */
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { sendActionStatistic } from '#net/serviceRequests';
import { AD_POS } from '#platform/AD_POS';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { SHARE_TYPE } from '#platform/share/enums';
import { VexaMediator } from '#scene/VexaMediator';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showTimeBySecond } from '#util/time/durations';
import { askForFruit } from './askForFruit';
import { canCommit, OrderMgr, syncFruit } from './OrderMgr';
import type { OrderSlot } from './OrderSlot';
import type { OrderView } from './OrderView';
import { OrderState } from './wire';

/** Sub-orders below this index have an ad position of their own. */
const AD_POSITIONS = 6;

/** Shows the order when it arrives, counts down to the next one, and handles the slots' buttons. */
export class OrderViewMediator extends VexaMediator<OrderView> {
  static override readonly NAME = 'OrderViewMediator';

  override readonly notifications: NotificationHandlers = {
    // A background load redraws an open page but does not open a closed one.
    UPDATE_ORDER_INFO: (showUI) => (showUI || this.view.visible) && this.showOrder(),
    UPDATE_FRUIT_ITEM: () => this.updateFruitItem(),
    ON_COMMIT_SUBORDER_RESULT: (result) => {
      if (result.state !== OrderState.COMPLETE) return;
      // Starts the animation before the update, so the slot keeps its button while the progress
      // bar already moves on.
      this.view.showReward(result);
      this.updateFruitItem();
    },
    SHARE_REWARD_ARRIVED: ({ share_type }) => share_type === SHARE_TYPE.SHARE_HELP_ORDER && syncFruit(),
  };

  private readonly orders = OrderMgr.getInstance();
  private readonly countdown = new CountdownRenderer(this.view);
  /** The sub-orders whose ad offer has been reported. */
  private readonly onShowUIAdCount = new Set<number>();

  override init(): void {
    // The slot is passed whole and read at the click, because its sub-order changes over time.
    for (const slot of this.view.slots) slot.button.onClick(this, () => this.onSlotButton(slot));
  }

  private showOrder(): void {
    const { view, orders } = this;
    const order = orders.orderData;
    if (!order || view.closing) return;
    view.showOrder(order);
    this.reportAdOffers();
    this.countdown.resetAndStart(order.expireTime * 1000, (_, ms) => {
      view.lab_timestr.text = view.time_str.text = showTimeBySecond(Math.floor(ms / 1000));
    });
    if (order.lastOrderState === OrderState.NOT_COMPLETE) view.showLastOrderFailed();
    // Sets the last state to -1, so the next drawing does not report the same failure again.
    orders.markLastOrderSeen();
    // Checked before `openView`, so a redraw of the open page is not counted as another view.
    if (!view.visible) sendActionStatistic('PageView', 'fruit_order');
    view.openView();
  }

  private updateFruitItem(): void {
    if (!this.orders.orderData || !this.view.visible) return;
    this.view.updateFruitItem(this.orders.orderData);
    this.reportAdOffers();
  }

  private onSlotButton({ sub, needsHelp, button }: OrderSlot): void {
    if (!sub) return;
    if (canCommit(sub)) notify('COMMIT_SUBORDER', sub.orderIndex);
    else if (needsHelp) askForFruit(this.orders.orderData!.orderId, sub, button);
  }

  /**
   * An index is reported once in this mediator's life; index 2 goes to the position
   * `FRUIT_HELP_AD` + 2.
   */
  private reportAdOffers(): void {
    for (const { sub, needsHelp } of this.view.slots) {
      if (!sub || !needsHelp || sub.orderIndex >= AD_POSITIONS || this.onShowUIAdCount.has(sub.orderIndex))
        continue;
      this.onShowUIAdCount.add(sub.orderIndex);
      TelvoMgr.getInstance().postIOSAdToTelvo(AD_POS.FRUIT_HELP_AD + sub.orderIndex, Telvotype.OnAdUIShow);
    }
  }
}
