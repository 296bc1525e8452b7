import { REPORTED_TODAY } from '#config/TextId';
import { text } from '#server/check';
import type { Feature } from '#server/Feature';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import { dayOf, toSeconds } from '#server/time/days';
import { playerNamed } from './profiles';

declare module '#server/State' {
  interface PlayerState {
    /** The latest report about this player from each reporter. `time` is in seconds. */
    reports: { reporter: string; type: string; time: number }[];
  }
}

/** Stores reports about players for the operator. A player can report each other player once a day. */
export const reports: Feature = {
  newPlayer: () => ({ reports: [] }),

  handlers: {
    'profile/report_player': ({ playerId, type }, session) => {
      const reported = playerNamed(session, playerId);
      const reporter = session.player.user_id;
      const now = session.server.time.now();
      if (reported === session.player) throw wrongFormat();
      const last = reported.reports.find((old) => old.reporter === reporter);
      if (last && dayOf(last.time * 1000) === dayOf(now)) throw new Refused(textReason(REPORTED_TODAY));
      const report = { reporter, type: text(type, 8), time: toSeconds(now) };
      reported.reports = [...reported.reports.filter((old) => old.reporter !== reporter), report];
      return {};
    },
  },
};
