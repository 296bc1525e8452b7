import type { Feature } from '../Feature';

/** The small requests that every login makes. */
export const keepAlive: Feature = {
  handlers: {
    'session/keep_alive': (_, { server }) => ({
      time: server.time.now() / 1000,
      last_load_time: server.tablesLoadedAt,
    }),
    'market_control/query_platform_switch': () => ({ market_control: { ios_market_switch: 0 } }),
  },
};
