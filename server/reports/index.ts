import { listOf, text } from '../check';
import type { Feature } from '../Feature';
import { onlyLocal } from '../onlyLocal';

const KEPT = 200;
const received = {
  analytics: [] as unknown[],
  performance: [] as unknown[],
  tracking: [] as unknown[],
  log: [] as unknown[],
};
type Kind = keyof typeof received;

function take(kind: Kind, ...reports: unknown[]): void {
  received[kind] = [...received[kind], ...reports].slice(-KEPT);
}

function sink(kind: Kind) {
  return (report: unknown) => {
    take(kind, report);
    return { code: 0 };
  };
}

/** Takes what the client reports and shows the newest at `/report/list`; nothing leaves this machine. */
export const reports: Feature = {
  handlers: {
    'log/client_log': ({ log_list }) => {
      take('log', ...listOf(log_list, (record) => record, 10_000));
      return {};
    },
    'log/test_log': ({ text: step }) => {
      take('log', { tag: 'test', content: text(step, 1000) });
      return {};
    },
    'statistics/action': ({ kind, name }, { userId }) => {
      take('tracking', { userId, kind, name });
      return {};
    },
    'user/event_tracking': ({ kind, sub_kind, detail }, { userId }) => {
      take('tracking', { userId, kind, sub_kind, detail });
      return {};
    },
  },

  routes: {
    '/report/analytics': sink('analytics'),
    '/report/performance': sink('performance'),
    '/report/log': sink('log'),
    // They tell of players.
    '/report/list': (_body, _server, from) => {
      onlyLocal(from);
      return received;
    },
  },
};
