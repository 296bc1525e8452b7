import type { Feature } from '#server/Feature';
import { dayOf } from '#server/time/days';
import { gift } from './gift';
import { recharge } from './recharge';
import { newReturn, noteReturn } from './returns';
import { welcome } from './welcome';

/** Notes when a player was last online, and when they come back. */
const returns: Feature = {
  newPlayer: (now) => ({ seen_day: dayOf(now), returning: newReturn() }),

  joined: noteReturn,

  // Only requests of a client that has joined, or the first ones after a login would hide the absence.
  afterRequest: ({ server, player, streams }) => {
    const today = dayOf(server.time.now());
    if (streams.has('common') && player.seen_day !== today) player.seen_day = today;
  },
};

/** What a player finds who comes back after some days. */
export const returning: readonly Feature[] = [returns, recharge, welcome, gift];
