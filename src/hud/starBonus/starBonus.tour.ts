/*
 * Shows the star bonus popup as a player reaches it: the stop taps the star counter in the user
 * info instead of opening the view itself, so that path is exercised too.
 */
import { tap } from '#engine/input/testing';
import { getMediator } from '#scene/VexaMediator';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import type { UserInfoViewMediator } from '../currency/UserInfoViewMediator';
import { StarBuffView } from './StarBuffView';

export default {
  'hud/starBonus': async () => {
    const game = await tourGame({ star: 42 });
    tap(getMediator<UserInfoViewMediator>('UserInfoViewMediator')!.view.star);
    await game.opened(StarBuffView);
  },
} satisfies TourStops;
