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

  // The first requests after a login come before the client joins. One that never joins is online all the same.
  afterRequest: (session) => {
    const { server, player, streams } = session;
    const today = dayOf(server.time.now());
    if (player.seen_day === today) return;
    if (streams.has('common')) player.seen_day = today;
    else noteReturn(session);
  },
};

/** What a player finds who comes back after some days. */
export const returning: readonly Feature[] = [returns, recharge, welcome, gift];
