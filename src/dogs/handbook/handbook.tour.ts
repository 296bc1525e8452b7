/*
 * Sets up two stops of the tour: the handbook with some entries collected, and the same page with
 * a pack open and one slot filled. Both go through `openHandbook`.
 */
import { tap } from '#engine/input/testing';
import { useTestPayment } from '#market/testPayment/testPayment';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { PetBookGiftView } from './gift/PetBookGiftView';
import { PetBookView } from './PetBookView';

/**
 * Entries whose reward is already claimed: `collected(1002)` gives { 1002: { is_black: 0,
 * obtain_time: 1 } }.
 */
const collected = (...kinds: number[]) =>
  Object.fromEntries(kinds.map((kind) => [kind, { is_black: 0 as const, obtain_time: 1 }]));

async function openHandbook(gift_id = 0) {
  const handbook = {
    6: collected(1001, 1002, 1003, 1004, 1005, 1006, 1008, 1010),
    7: collected(1001, 1004, 1005, 1009),
    8: collected(1002),
  };
  const game = await tourYard(
    [
      { type: '1003', evaluate: 7 },
      { type: '1006', evaluate: 8 },
    ],
    { handbook },
  );
  useTestPayment(sdkPlatform()!);
  // Set before the tap, so that the pack is there when the handbook opens. The server's clock is
  // in milliseconds, `end_time` in seconds.
  if (gift_id)
    game.player.handbook_pack = { gift_id, end_time: Math.floor(game.server!.time.now() / 1000) + 5000 };
  tap(yardHub().boxDogBook);
  await game.opened(PetBookView);
  await game.advance(600);
  return game;
}

export default {
  'dogShop/handbook': () => openHandbook(),
  'dogShop/handbookPack': async () => {
    const game = await openHandbook(71005);
    tap((await game.opened(PetBookGiftView)).choose.getCell(2)!);
    await game.advance(300);
  },
} satisfies TourStops;
