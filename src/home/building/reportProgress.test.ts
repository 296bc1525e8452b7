/*
 * Checks that the home button's badge is off without coins and turns on after they are synced.
 */
import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { homeBadge } from '#hud/badges/homeBadge';
import { testGame } from '#testing/testGame';

it("lights the board's home button once the coins pay for a step", async () => {
  const game = await testGame({ coin: 0 });
  game.advance(1000);
  expect(homeBadge().isOn).toBe(false);
  // Changes the server's amount; the client learns of it through the sync.
  game.player.coin = 1000;
  notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.COIN]);
  game.advance(1000);
  expect(homeBadge().isOn).toBe(true);
});
