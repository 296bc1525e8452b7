/*
 * Registers a tour stop that installs the test ad on the platform, requests an ad without
 * callbacks and waits until the sheet is open.
 */
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { TestAdView } from './TestAdView';
import { useTestAd } from './testAd';

export default {
  'market/testAd': async () => {
    const game = await tourGame({ star: 60 });
    useTestAd(sdkPlatform()!);
    sdkPlatform()!.reqWatchAd(AD_POS.GET_COIN_AD);
    await game.opened(TestAdView);
  },
} satisfies TourStops;
