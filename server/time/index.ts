import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import { Refused } from '../refusals';
import { DAY, HOUR, MINUTE, SECOND, WEEK } from './days';
import { settleSeasons } from './seasons';

declare module '../State' {
  interface WorldState {
    /** How far the server's clock is ahead of real time. Saved, so that a restart never turns the clock back. */
    skipped_ms: number;
  }
}

const UNITS: Readonly<Record<string, number>> = { s: SECOND, m: MINUTE, h: HOUR, d: DAY, w: WEEK };

/** Settles seasons, and lets tests and testers move the server's clock forward. */
export const time: Feature = {
  newWorld: () => ({ skipped_ms: 0, settled_until: 0 }),

  catchUp: ({ server }) => settleSeasons(server),

  debug: {
    /** `skip 3d`, `skip 90m`. Clients get the new time with their next keep-alive. */
    skip: ({ server }, duration) => {
      const [, count, unit] = /^(\d{1,4})([smhdw])$/.exec(String(duration)) ?? [];
      if (!unit) throw new Refused('expected a duration such as 30s, 90m, 8h, 3d or 1w');
      skipTime(server, Number(count) * UNITS[unit]!);
      return `skipped ${duration}`;
    },
  },
};

export function skipTime(server: GameServer, ms: number): void {
  server.state.world.skipped_ms += ms;
}
