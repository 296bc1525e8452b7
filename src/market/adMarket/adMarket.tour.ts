/*
 * Brings the ad market page and its reward pop-up on screen for the tour. Both stops start a game
 * of their own and open the page by notification.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { AdMarketView } from './AdMarketView';

function open(game: TourGame): Promise<AdMarketView> {
  notify('SHOW_AD_MARKET_VIEW');
  return game.opened(AdMarketView);
}

export default {
  /** One box is waiting, one is ready and one is used up. */
  'market/ads': async () => {
    const game = await tourGame({ star: 60 });
    // The claims come before the page opens, so it shows their effects from the start.
    game.ask('ad_market/claim', { ad_id: 3, index: 0 });
    game.skip(31_000);
    game.ask('ad_market/claim', { ad_id: 1, index: 0 });
    game.skip(31_000);
    await open(game);
  },

  'market/ads/reward': async () => {
    const game = await tourGame({ star: 60 });
    // Reports the ad as watched at once, so the tap below leads to the reward without a video.
    sdkPlatform()!.watchAD = (_, success) => success?.();
    const view = await open(game);
    tap(view.boxes[0]!.button);
    await game.opened(CommonGetAwardView);
  },
} satisfies TourStops;
