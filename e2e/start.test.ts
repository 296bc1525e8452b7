/*
 * Follows a guest through the first session, then a second one who is put past the opening. Each
 * test taps named parts of the interface until the server's state or the screen shows the next
 * stage, so its steps depend on the ones before.
 */
import { expect, test } from 'vitest';
import { BOARD, browserJourneys, greeted, guestOf, SIGN_IN, TUTORIAL } from './game';

const openGame = browserJourneys();

const [STORY, GIFT] = ['game/NovicePlot', 'game/home/Gift'];

test('a new player sees the story, builds their first furniture, earns coins on the board and builds on', async () => {
  const { page, state, errors, shows, tapUntil } = await openGame();
  const player = () => guestOf(state)!;
  await tapUntil([SIGN_IN], () => shows(STORY));
  await tapUntil(['btnSkip'], () => shows('labelClick'));

  // The tutorial leads to two steps. The third has colours, and ends the task with a gift.
  await tapUntil(TUTORIAL, () => player().home.steps.length === 2);
  await tapUntil(['btnSureColor', 'btnDoTask'], () => player().home.claimed.length > 0);
  await tapUntil([...TUTORIAL, GIFT], () => player().wheels > 0);

  // Once there are enough coins, the tutorial leads home.
  await tapUntil([...TUTORIAL, 'btnDone', BOARD], () => shows('btnDoTask'));
  // Two steps came from the tutorial and the third had colours, so this waits for the fourth.
  await tapUntil(['btnDoTask'], () => player().home.steps.length === 4);
  expect(errors).toEqual([]);
  await page.close();
});

test('a player with a home returns to the board, plays a wheel and gets another', async () => {
  const { page, state, errors, tapUntil } = await openGame();
  // The state may still hold a guest from an earlier test. Waiting for a different id makes sure
  // that the changes below go to the new one.
  const earlier = guestOf(state)?.user_id;
  const player = () => guestOf(state);
  await tapUntil([SIGN_IN], () => player()?.user_id !== earlier);
  state.transact(() => Object.assign(player()!, { star: 50, plot_seen: true, ...greeted() }));
  await page.reload();
  await tapUntil([SIGN_IN, ...TUTORIAL, BOARD], () => player()!.wheels > 1);
  expect(errors).toEqual([]);
});
