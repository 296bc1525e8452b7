import type { Feature } from '../Feature';

const KEPT = 200;
const received = { analytics: [] as unknown[], performance: [] as unknown[], log: [] as unknown[] };

function take(kind: keyof typeof received) {
  return (body: unknown) => {
    received[kind] = [...received[kind], body].slice(-KEPT);
    return { code: 0 };
  };
}

/** Takes what the client reports over HTTP and shows the newest; nothing leaves this machine. */
export const reports: Feature = {
  routes: {
    '/report/analytics': take('analytics'),
    '/report/performance': take('performance'),
    '/report/log': take('log'),
    '/report/list': () => received,
  },
};
