/*
 * Brings the game to two moments of the tutorial and leaves it there. Both stops send
 * TRIGGER_GUIDE themselves, which bypasses the trigger check of order and status.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { tourYard } from '#tools/tour/tourYard';
import { DialogView } from '../dialogue/DialogView';

export default {
  'tutorial/finger': async () => {
    const game = await tourGame({ star: 50 });
    notify('TRIGGER_GUIDE', 10008);
    // Two lines of dialogue come before the finger, each with 6 seconds before its tap.
    for (let line = 0; line < 2; line++) {
      await game.advance(6000);
      tap(findView(DialogView)!);
    }
    await game.advance(500);
  },

  'tutorial/puppy': async () => {
    const game = await tourYard([{ type: '1004', evaluate: 3 }, { type: '1003' }]);
    notify('TRIGGER_GUIDE', 10017);
    await game.advance(3000);
  },
} satisfies TourStops;
