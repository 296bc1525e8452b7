import { expect, test } from 'vitest';
import { tutorialDone } from '#server/hud/guides/progress';
import { browserJourneys, guestOf } from './game';

const openGame = browserJourneys();

test('a player on the local page buys the VIP card with a test payment', async () => {
  const { page, server, state, errors, tapUntil } = await openGame();
  const player = () => guestOf(state)!;
  await tapUntil(0.5, 0.8, player);
  state.transact(() => Object.assign(player(), tutorialDone(server), { star: 60 }));
  await page.reload();
  // Each round signs in, opens the shop or orders the card, whichever is next.
  while (Object.keys(state.world.orders).length === 0) {
    for (const [x, y] of [
      [0.92, 0.147],
      [0.5, 0.8],
    ] as const) {
      let taps = 0;
      await tapUntil(x, y, () => taps++ > 0);
    }
  }
  await tapUntil(0.73, 0.83, () => player().vip_end_time > 0);
  expect([player().diamond_cnt, errors]).toEqual([300, []]);
});
