import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { clock, stage } from '#engine';
import { MINUTE } from '#server/time/days';
import type { TestGame } from './testConnection';
import { testGame } from './testGame';
import { enterHome } from './testHome';
import { testYard } from './testYard';

/** A player with most entries open, and something to do in each. */
const PLAYER = {
  star: 400,
  coin: 1e6,
  dogfood_cnt: 1e5,
  diamond_cnt: 1000,
  bag: Object.fromEntries([T.CAT_CLAW, T.DOG_CLAW, T.PIG_CLAW, T.FURNITURE_TICKET].map((type) => [type, 20])),
};
const MINUTES = 5;

afterEach(() => stage.destroyChildren());

/** The requests that a client sends more than once a minute while its player does nothing, with their numbers. */
function floods(game: TestGame): Record<string, number> {
  clock.advance(MINUTE, 100);
  const sent: Record<string, number> = {};
  game.server!.misbehave = ({ cmd, sub_cmd }) => {
    const name = `${cmd}/${sub_cmd}`;
    sent[name] = (sent[name] ?? 0) + 1;
    return undefined;
  };
  clock.advance(MINUTES * MINUTE, 100);
  delete sent['session/keep_alive'];
  return Object.fromEntries(Object.entries(sent).filter(([, count]) => count > MINUTES));
}

test('a client at rest on the board or at home asks the server for hardly anything', async () => {
  const game = await testGame(PLAYER, { neighbours: true });
  const board = floods(game);
  enterHome(game);
  expect({ board, home: floods(game) }).toEqual({ board: {}, home: {} });
});

test('neither does one in the yard', async () => {
  expect(floods(await testYard(undefined, PLAYER, { neighbours: true }))).toEqual({});
});
