/*
 * Keeps four separate stores of reports and fills them by two paths: commands, whose handlers
 * answer `{}`, and report routes, which store the report as it comes. Both share `received`, and
 * the listing route returns that object whole.
 */
import { listOf, text } from '../check';
import type { Feature } from '../Feature';
import { RecentReports } from './RecentReports';

const received = {
  analytics: new RecentReports(),
  performance: new RecentReports(),
  tracking: new RecentReports(),
  log: new RecentReports(),
};

/**
 * Binds one store to a route, so that the three report routes differ just in where they put the
 * report; the caller gets code 0 once it is stored.
 */
function collectIn(reports: RecentReports) {
  return (report: unknown) => {
    reports.add(report);
    return { code: 0 };
  };
}

/** Collects the client's logs and statistics, and lists the latest at `/report/list`. Nothing leaves this machine. */
export const reports: Feature = {
  handlers: {
    'log/client_log': ({ log_list }) => {
      for (const record of listOf(log_list, (one) => one, 10_000)) received.log.add(record);
      return {};
    },
    'log/test_log': ({ text: step }) => {
      received.log.add({ tag: 'test', content: text(step, 1000) });
      return {};
    },
    'statistics/action': ({ kind, name }, { userId }) => {
      received.tracking.add({ userId, kind, name });
      return {};
    },
    'user/event_tracking': ({ kind, sub_kind, detail }, { userId }) => {
      received.tracking.add({ userId, kind, sub_kind, detail });
      return {};
    },
  },

  routes: {
    '/report/analytics': collectIn(received.analytics),
    '/report/performance': collectIn(received.performance),
    '/report/log': collectIn(received.log),
    '/report/list': () => received,
  },
};
