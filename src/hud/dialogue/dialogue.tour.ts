/*
 * Brings the game to three dialogue screens for the tour: a plain line, a choice and an item
 * dialogue. Each stop starts its own game, sends the notification that leads to the screen and
 * lets time pass.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';

const dialogue = (mainId: string) => async () => {
  const game = await tourGame();
  notify('TRIGGER_DIALOG', { mainId });
  await game.advance(6000);
};

export default {
  'tutorial/dialogue/line': dialogue('70001'),
  'tutorial/dialogue/choice': dialogue('4001'),
  'tutorial/dialogue/item': async () => {
    const game = await tourGame();
    notify('FIRST_OBTAIN_ITEM', { guide_id: 10038, guide_index: 0, item_type: T.COMMON_PET_TICKET });
    await game.advance(6000);
  },
} satisfies TourStops;
