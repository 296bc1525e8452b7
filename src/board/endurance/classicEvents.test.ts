/*
 * Runs the shared playthrough of events on the classic board.
 */
import { it } from 'vitest';
import { playEveryEvent } from '#testing/playEveryEvent';

it('the classic board keeps playing through every event, and ends with the server’s coins', async () => {
  await playEveryEvent('classic');
});
