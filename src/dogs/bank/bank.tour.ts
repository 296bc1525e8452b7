/*
 * Brings the bank page up in several states for a tour. Each stop builds a yard with one dog of
 * type 1001, taps the yard's `msg` button and waits for the page; the last also taps its top-up
 * button.
 */
import { tap } from '#engine/input/testing';
import type { PlayerState } from '#server/State';
import type { TourStops } from '#tools/tour/stops';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { DogOfflineView } from './DogOfflineView';

async function openBank(evaluate: number, state: Partial<PlayerState> = {}) {
  const game = await tourYard([{ type: '1001', evaluate }], state);
  tap(yardHub().msg);
  return { game, view: await game.opened(DogOfflineView) };
}

export default {
  'yard/bank': () => openBank(1),
  'yard/bank/vip': () => openBank(7, { breed_vip_end_time: Math.floor(Date.now() / 1000) + 20 * 86_400 }),
  'yard/bank/topUp': async () => {
    const { game, view } = await openBank(3);
    tap(view.btnTopUp);
    await game.advance(400);
  },
} satisfies TourStops;
