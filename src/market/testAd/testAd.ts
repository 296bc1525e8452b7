import { WAITING_ORDER } from '#core/layers';
import type { BaseSDK } from '#platform/BaseSDK';
import { openView } from '#scene/view/openView';
import { TestAdView } from './TestAdView';

/** Lets a channel without ads show the test sheet in their place. */
export function useTestAd(channel: BaseSDK): void {
  channel.testAd = (request) => {
    let sheet: TestAdView | undefined;
    openView(TestAdView, {
      layer: WAITING_ORDER - 1,
      opened: (view) => {
        sheet = view;
      },
      ended: () => (sheet?.isWatched ? request.rewarded() : request.failed()),
    });
  };
}
