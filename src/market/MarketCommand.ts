import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { clock } from '#engine';
import { stopOrderAnimation } from './orders/orderAnimation';

/** How long to wait for delivery. Goods that take longer are announced when they arrive. */
const DELIVERY_MS = 15_000;

const names = ['SEND_ORDER_PAY', 'ORDER_FAILED', 'GOODS_DELIVERED'] as const;

/** Shows the player the outcome of their orders. */
export class MarketCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_send_order_pay(): void {
    clock.once(DELIVERY_MS, null, stopOrderAnimation);
  }

  _do_order_failed(): void {
    stopOrderAnimation();
  }

  _do_goods_delivered({ reward }: Notifications['GOODS_DELIVERED']): void {
    stopOrderAnimation();
    notify('COMMON_GET_AWARD', { data: reward, with_bg: true });
  }
}
