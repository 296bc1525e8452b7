import { expect, test } from 'vitest';
import { browserJourneys, guestOf } from './game';

const openGame = browserJourneys();

test('a new player signs in, sees the story, plays the first wheel and gets another', async () => {
  const { state, errors, tapUntil } = await openGame();
  const player = () => guestOf(state);
  await tapUntil(0.5, 0.8, player);
  // These taps turn the story's pages, read the guide's dialogue and follow its finger.
  await tapUntil(0.5, 0.68, () => player()!.wheels > 1);
  expect(errors).toEqual([]);
});
