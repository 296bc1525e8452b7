import { text } from '#server/check';
import type { Feature } from '#server/Feature';
import { toSeconds } from '#server/time/days';
import type {} from '#social/chat/report';
import { playerNamed } from './profiles';

declare module '#server/State' {
  interface PlayerState {
    /** The latest report about this player from each reporter. `time` is in seconds. */
    reports: { reporter: string; type: string; time: number }[];
  }
}

/** Stores reports about players for the operator. */
export const reports: Feature = {
  newPlayer: () => ({ reports: [] }),

  handlers: {
    'profile/report_player': ({ playerId, type }, session) => {
      const reported = playerNamed(session, playerId);
      const reporter = session.player.user_id;
      const report = { reporter, type: text(type, 8), time: toSeconds(session.server.time.now()) };
      reported.reports = [...reported.reports.filter((old) => old.reporter !== reporter), report];
      return {};
    },
  },
};
