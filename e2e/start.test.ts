import { expect, test } from 'vitest';
import { browserJourneys, guestOf } from './game';

const openGame = browserJourneys();

/** Where a new player has to tap: the news' button, a dialogue's answer, the build button and the first task. */
const TO_FIRST_STEP = [
  [0.5, 0.75],
  [0.5, 0.9],
  [0.89, 0.95],
  [0.79, 0.74],
] as const;

test('a new player signs in, sees the story, and is guided to the first step in their home', async () => {
  const { page, state, errors, tapUntil, tapInTurn } = await openGame();
  const player = () => guestOf(state);
  await tapUntil(0.5, 0.8, player);
  await tapInTurn(TO_FIRST_STEP, () => player()!.home.steps.length > 0);
  expect(errors).toEqual([]);
  await page.close();
});

test('a player with a home returns to the board, plays a wheel and gets another', async () => {
  const { page, state, errors, tapUntil } = await openGame();
  const earlier = guestOf(state)?.user_id;
  const player = () => guestOf(state);
  await tapUntil(0.5, 0.8, () => player()?.user_id !== earlier);
  state.transact(() => Object.assign(player()!, { star: 50, plot_seen: true }));
  await page.reload();
  // These taps sign in, read the guide's dialogue and follow its finger.
  await tapUntil(0.5, 0.8, () => player()!.wheels > 0);
  await tapUntil(0.5, 0.68, () => player()!.wheels > 1);
  expect(errors).toEqual([]);
});
