import { WAITING_ORDER } from '#core/layers';
import { device } from '#engine';
import type { BaseSDK } from '#platform/BaseSDK';
import { miniHost } from '#platform/miniHost';
import { sdkPlatform } from '#platform/sdkPlatform';
import { WxUtils } from '#platform/WxUtils';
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

/** A plain web page has no host that could take money. */
export function offerTestPaymentOnLocalPage(): void {
  const channel = sdkPlatform();
  if (channel instanceof WxUtils && !device.native && !miniHost()) useTestPayment(channel);
}
