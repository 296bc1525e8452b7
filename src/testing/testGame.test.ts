import { expect, test } from 'vitest';
import { testGame } from './testGame';

test('a player is signed in with the given state', async () => {
  const game = await testGame({ star: 60, bag: { 7: 3 } });
  expect(game.ask('user/get_user_info', { user_id: game.userId })).toMatchObject({ star: 60 });
  expect(game.ask('bag/get_bag', {})).toEqual({ item_list: [{ type: 7, amount: 3 }] });
});
