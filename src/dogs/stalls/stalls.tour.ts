/*
 * Sets up the stall page for the tour at two stops: with two dogs chosen, and with the
 * confirmation open as well. Both start from a fresh yard.
 */
import { tap } from '#engine/input/testing';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { CuteHouseView } from './CuteHouseView';

async function chooseDogs() {
  // Two of each breed, since the last one can't be given away.
  const dogs = ['1001', '1001', '1002', '1002'].map((type) => ({ type, evaluate: 5 }));
  const game = await tourYard(dogs, { star: 210, dogfood_cnt: 820 });
  tap(yardHub().boxDogExchange);
  const view = await game.opened(CuteHouseView);
  for (const index of [0, 2]) tap(view.dogs.getCell(index)!);
  await game.advance(500);
  return { game, view };
}

export default {
  'dogShop/stalls': () => chooseDogs(),
  'dogShop/stalls/confirm': async () => {
    const { game, view } = await chooseDogs();
    // With enough fitting dogs chosen, `done` asks for confirmation; the trade itself would take
    // another tap.
    tap(view.done);
    await game.advance(500);
  },
} satisfies TourStops;
