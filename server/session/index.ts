/*
 * Answers the routine requests around a login: the clock in seconds with the tables' load time,
 * two fixed replies, and client logs, which go to takeReport one record at a time.
 */
import { listOf, text } from '../check';
import type { Feature } from '../Feature';
import { takeReport } from '../reports';

/** The small requests that every login makes. */
export const session: Feature = {
  handlers: {
    'session/keep_alive': (_, { server }) => ({
      time: server.time.now() / 1000,
      last_load_time: server.tablesLoadedAt,
    }),
    'market_control/query_platform_switch': () => ({ market_control: { ios_market_switch: 0 } }),
    'social/get_block_users': () => ({ block_list: [] }),
    'log/client_log': ({ log_list }) => {
      for (const record of listOf(log_list, (one) => one, 10_000)) takeReport('log', record);
      return {};
    },
    'log/test_log': ({ text: step }) => {
      // A test step is wrapped in a tagged record, so that it enters the same 'log' reports.
      takeReport('log', { tag: 'test', content: text(step, 1000) });
      return {};
    },
  },
};
