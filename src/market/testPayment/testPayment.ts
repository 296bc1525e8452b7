import { WAITING_ORDER } from '#core/layers';
import type { BaseSDK } from '#platform/BaseSDK';
import { openView } from '#scene/view/openView';
import { TestPaymentView } from './TestPaymentView';

/** Lets a channel without payments take orders, which end in the test payment sheet. */
export function useTestPayment(channel: BaseSDK): void {
  channel.testPayment = (args) =>
    openView(TestPaymentView, {
      layer: WAITING_ORDER - 1,
      opened: (view) => view.showOrder(args),
      // An order that has been paid ignores this.
      ended: () => args.order.failed('cancelled'),
    });
}
