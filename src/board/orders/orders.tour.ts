/*
 * Sets up the order page and the lucky bag page in chosen states for the tour. Each stop starts a
 * game of its own, opens the page from the control bar and waits for it to settle before it taps
 * further.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { FuDaiView } from './luckyBag/FuDaiView';
import { OrderView } from './OrderView';

const FRUITS = [41001, 41002, 41003, 41004, 41005, 41006];

/**
 * `amounts` pairs with FRUITS by position, so it needs six numbers.
 */
async function openOrder(amounts: readonly number[]) {
  const game = await tourGame({
    star: 60,
    bag: Object.fromEntries(FRUITS.map((type, i) => [type, amounts[i]!])),
  });
  await game.advance(1000);
  tap(controlBar().box_order);
  const view = await game.opened(OrderView);
  await game.advance(500);
  return { game, view };
}

async function openLuckyBag() {
  // One of each claw is enough for the day's first bag, so the button can open it.
  const game = await tourGame({ star: 60, bag: { [T.CAT_CLAW]: 2, [T.DOG_CLAW]: 5, [T.PIG_CLAW]: 1 } });
  await game.advance(1000);
  tap(controlBar().box_fu);
  const view = await game.opened(FuDaiView);
  await game.advance(500);
  return { game, view };
}

export default {
  'orders/fruit': async () => {
    // Full, low and empty amounts give a mix of slots. The one tapped is the first that can be
    // delivered without help.
    const { game, view } = await openOrder([20, 3, 20, 0, 20, 5]);
    tap(view.slots.find(({ needsHelp }) => !needsHelp)!.button);
    await game.advance(3000);
  },
  'orders/fruit/complete': async () => {
    // Twenty of each fruit covers all the sub-orders, so the taps complete the order.
    const { game, view } = await openOrder(Array(6).fill(20));
    for (const { button } of view.slots) {
      tap(button);
      await game.advance(100);
    }
    await game.advance(2600);
  },
  'orders/luckybag': openLuckyBag,
  'orders/luckybag/open': async () => {
    const { game, view } = await openLuckyBag();
    tap(view.btn_reward);
    await game.advance(2000);
  },
} satisfies TourStops;
