import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { DialogView } from '../dialogue/DialogView';

export default {
  'tutorial/finger': async () => {
    const game = await tourGame({ star: 50 });
    notify('TRIGGER_GUIDE', 10008);
    for (let line = 0; line < 2; line++) {
      await game.advance(6000);
      tap(findView(DialogView)!);
    }
    await game.advance(500);
  },
} satisfies TourStops;
