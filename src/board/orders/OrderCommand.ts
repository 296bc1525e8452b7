/*
 * Connects the order data in OrderMgr with the HUD entry and the order view. Committing goes
 * straight to the manager, while results and changes of fruit or orders lead back to the badge
 * check. The entry opens the view and offers the same check when it is shown.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { show_order_entry } from '#hud/entries/predicates';
import type { Entry } from '#scene/entries';
import { findView, openView } from '#scene/view/openView';
import { OrderMgr, syncFruit } from './OrderMgr';
import { OrderView } from './OrderView';
import type { S2CSubOrderSubmit } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Delivers the fruit of the sub-order with this index. */
    COMMIT_SUBORDER: number;
  }
}

const names = [
  'COMMIT_SUBORDER',
  'ON_COMMIT_SUBORDER_RESULT',
  'UPDATE_FRUIT_ITEM',
  'UPDATE_ORDER_INFO',
] as const;

/** Commits sub-orders and keeps the entry's badge up to date. */
export class OrderCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_commit_suborder(orderIndex: number): void {
    OrderMgr.getInstance().submitSubOrder(orderIndex);
  }

  _do_on_commit_suborder_result({ reward_sub_order, reward_order }: S2CSubOrderSubmit): void {
    checkBadge();
    // An open view is left to present the rewards itself. Otherwise the sub-order's and the
    // order's rewards are announced together here.
    if (!findView(OrderView)?.isOpen)
      notify('COMMON_GET_AWARD', { data: [...reward_sub_order, ...reward_order] });
  }
  _do_update_fruit_item(): void {
    checkBadge();
  }
  _do_update_order_info(): void {
    checkBadge();
  }
}

/**
 * Without order data there is nothing to judge, so it is queried, but only while the entry may be
 * shown. UPDATE_ORDER_INFO then runs this check again.
 */
function checkBadge(): void {
  const orders = OrderMgr.getInstance();
  if (orders.orderData) notify('HAS_ORDER_TO_SUBMIT', orders.hasOrderToSubmit());
  else if (show_order_entry()) orders.queryOrderInfo(false);
}

/** The page stays hidden until the order has arrived. */
function onBtnOrder(): void {
  // Runs once the view has opened: the fruit is synced first, then the order is requested.
  const opened = () => {
    syncFruit();
    OrderMgr.getInstance().queryOrderInfo();
  };
  openView(OrderView, { layer: UI_ZORDER_POPUP, hidden: true, opened });
}

export const orderEntry: Entry = {
  open: onBtnOrder,
  isShown: show_order_entry,
  onShow: checkBadge,
  badge: () => OrderMgr.getInstance().hasOrderToSubmit(),
  refreshOn: ['HAS_ORDER_TO_SUBMIT'],
};
