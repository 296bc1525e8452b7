import type { Feature } from '../Feature';
import { onlyLocal } from '../onlyLocal';

const KEPT = 200;
const received = { analytics: [] as unknown[], performance: [] as unknown[], log: [] as unknown[] };

export function takeReport(kind: keyof typeof received, report: unknown): void {
  received[kind] = [...received[kind], report].slice(-KEPT);
}

function sink(kind: keyof typeof received) {
  return (report: unknown) => {
    takeReport(kind, report);
    return { code: 0 };
  };
}

/** Takes what the client reports over HTTP and shows the newest; nothing leaves this machine. */
export const reports: Feature = {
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
