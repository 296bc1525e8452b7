/*
 * Runs the shared playthrough of events on the levels board.
 */
import { it } from 'vitest';
import { playEveryEvent } from '#testing/playEveryEvent';

it('the levels board keeps playing through every event, and ends with the server’s coins', async () => {
  await playEveryEvent('levels');
});
