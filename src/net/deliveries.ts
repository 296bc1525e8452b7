import { notify } from '#core/GameFacade';
import { takeDelivery } from '#platform/pay/takeDelivery';
import type { PushHandlers } from './pushes';

/** Hands what the player has paid for to the order that waits for it. */
export const deliveryPushes: PushHandlers = {
  'market/cash_buy_item': (ok, delivery) =>
    ok ? takeDelivery(delivery) : notify('DELIVERY_FAILED', { reason: '', ...delivery }),
};
