import type { Feature } from '../Feature';

/** The keep-alive, which carries the server's time, and the platform switches. */
export const keepAlive: Feature = {
  handlers: {
    'session/keep_alive': (_, { server }) => ({
      time: server.time.now() / 1000,
      last_load_time: server.tablesLoadedAt,
    }),
    'market_control/query_platform_switch': () => ({ market_control: { ios_market_switch: 0 } }),
  },
};
