/*
 * Sets up two states of the puzzle page for the tour, one partly filled and one complete, by
 * tapping through the page as a player would.
 */
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { PuzzleGameView } from './PuzzleGameView';
import { FRAGMENTS } from './wire';

/** Opens the puzzle with these fragments in the bag, and places them. */
async function place(fragments: readonly number[], ms: number) {
  // The counts cycle through 1, 2 and 3, so the list shows different amounts.
  const game = await tourGame({
    star: 60,
    bag: Object.fromEntries(fragments.map((type, i) => [type, 1 + (i % 3)])),
  });
  await game.advance(1000);
  tap(controlBar().box_puzzle);
  const view = await game.opened(PuzzleGameView);
  tap(view.btnApplyAll);
  await game.advance(ms);
  return { game, view };
}

export default {
  'puzzle/pieces': async () => {
    const { game, view } = await place([61001, 61002, 61004, 61005, 61009], 4000);
    // This type started with two copies, so one remains and the bubble for an owned fragment
    // opens.
    tap(view.cellOf(61002));
    await game.advance(100);
  },
  'puzzle/complete': () => place(FRAGMENTS, 3400),
} satisfies TourStops;
