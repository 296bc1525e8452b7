/*
 * Signs in a guest, moves it past the tutorial directly in the server's state, then buys through
 * the interface and checks what was credited.
 */
import { expect, test } from 'vitest';
import { tutorialDone } from '#server/hud/guides/progress';
import { browserJourneys, guestOf, SIGN_IN } from './game';

const openGame = browserJourneys();

test('a player on the local page buys the VIP card with a test payment', async () => {
  const { page, server, state, errors, tapUntil } = await openGame();
  const player = () => guestOf(state)!;
  await tapUntil([SIGN_IN], player);
  // Nobody reminds them of families any more, so that nothing opens over the board.
  const family_guide = { day: 0, count: 99 };
  state.transact(() => Object.assign(player(), tutorialDone(server), { star: 60, family_guide }));
  // The change bypassed the client, so the page loads the player afresh.
  await page.reload();
  await tapUntil([SIGN_IN, 'btnPay', 'boxPrice', 'btnMarket'], () => player().vip_end_time > 0);
  expect([player().diamond_cnt, errors]).toEqual([300, []]);
});
