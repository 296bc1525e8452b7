/*
 * Plays random turns on one board until every event type has come up, then checks that client and
 * server agree on the coins. The turns come from randomTurns with its faults, while orders fail
 * and adverts end at random. After the usual number of turns, the server's event table is narrowed
 * to the types still missing.
 */
import { expect } from 'vitest';
import type { Tables } from '#config/Tables';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import type { BoardChoice } from '#server/configuration/Tables';
import type { GameServer } from '#server/GameServer';

import { chance, playTurn, startGame, TURNS } from './randomTurns';

/** Makes the next event one of these item types, so that the test needn't wait for the rare ones. */
function dealOnly(server: GameServer, events: Tables['rotary/events'], types: ReadonlySet<number>): void {
  // Rows are copied with a filtered list, so the table passed in stays whole for the next call.
  const content = Object.values(events)
    .map((row) => ({ ...row!, arrItem: row!.arrItem.filter((type) => types.has(type)) }))
    .filter(({ arrItem }) => arrItem.length > 0);
  server.tables = new Map([...server.tables, ['rotary/events', { md5: '', size: 2, content }]]);
}

/** Plays turns that each bring an event, until every kind has been seen, and compares the coins with the server's. */
export async function playEveryEvent(choice: BoardChoice): Promise<void> {
  const game = await startGame(choice, true);
  const { player } = game;
  const channel = Object.assign(sdkPlatform()!, {
    payable: () => true,
    createOrder: (goodsId: string) => notify('ORDER_FAILED', { goodsId }),
  });
  // About 70% of adverts count as watched, the rest as skipped.
  channel.watchAD = (_, watched, skipped) => clock.once(300, {}, () => (chance(0.7) ? watched : skipped)?.());
  const events = game.server!.table('rotary/events');
  // Rows with a cFlag are not waited for.
  const unseen = new Set(Object.values(events).flatMap((row) => (row!.cFlag ? [] : row!.arrItem)));
  playTurn(game);
  for (let turn = 0; turn < TURNS || unseen.size > 0; turn++) {
    // With TURNS at 120, turn 120 is the first with a narrowed table.
    if (turn >= TURNS) dealOnly(game.server!, events, unseen);
    player.turn_events.wheels_to_go = 1;
    unseen.delete(playTurn(game).reward![0]!.type);
  }

  // Faults end here, and the last turn and five more seconds let the coins settle before they are
  // compared.
  game.server!.misbehave = () => undefined;
  player.turn_events.wheels_to_go = Number.MAX_SAFE_INTEGER;
  playTurn(game);
  clock.advance(5000);
  const { bag } = PlayerProxy.getCurPlayerProxy();
  expect([bag.coin, bag.virtualCoins]).toEqual([player.coin, 0]);
  expect(player.bag[41001]).toBeGreaterThan(0);
}
