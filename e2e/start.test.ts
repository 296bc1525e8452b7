import { expect, test } from 'vitest';
import { browserJourneys, guestOf } from './game';

const openGame = browserJourneys();

test('a new player signs in, plays the first wheel and gets another', async () => {
  const { state, errors, tapUntil } = await openGame();
  const player = () => guestOf(state);
  await tapUntil(0.5, 0.8, player);
  await tapUntil(0.5, 0.6, () => player()!.wheels > 1);
  expect(errors).toEqual([]);
});
