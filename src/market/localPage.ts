import { device } from '#engine';
import { WxUtils } from '#platform/channels/wx/WxUtils';
import { miniHost } from '#platform/miniHost';
import { sdkPlatform } from '#platform/sdkPlatform';
import { useTestAd } from './testAd/testAd';
import { useTestPayment } from './testPayment/testPayment';

/** A plain web page has no host that could take money or show ads. */
export function offerTestSheetsOnLocalPage(): void {
  const channel = sdkPlatform();
  if (!(channel instanceof WxUtils) || device.native || miniHost()) return;
  useTestPayment(channel);
  useTestAd(channel);
}
