/*
 * Opens the leaderboard from the yard for a player with one dog, then lets the game run on by 500.
 */
import { tap } from '#engine/input/testing';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { PetRankView } from './PetRankView';

export default {
  'dogShop/ranks': async () => {
    const game = await tourYard([{ type: '1001', evaluate: 10, level: 12 }], { star: 160 });
    tap(yardHub().boxRank);
    await game.opened(PetRankView);
    await game.advance(500);
  },
} satisfies TourStops;
