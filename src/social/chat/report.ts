/*
 * Reports a player and confirms it with a message. `reportPlayer` only announces the wish;
 * `sendReqReportPlayer` makes the request and notes the time that later calls compare with.
 */
import { GameLanguage } from '#config/GameLanguage';
import { REPORT_SENT } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { GameMessageMgr } from '#net/GameMessageMgr';

export interface Report {
  playerId: string;
  type: string;
}

declare module '#net/Requests' {
  interface Requests {
    'profile/report_player': { args: Report; reply: object };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    REPORT_PLAYER: Report;
  }
}

const REPEAT_MS = 10_000;

/** When each player was last reported, by the server's clock. */
const reportTimes = perPlayer(() => new Map<string, number>());

/** Reports a player, unless the server has just accepted a report about them. */
export function reportPlayer(playerId: string): void {
  // Someone not reported yet counts as reported at 0, so the request goes out. After a report at
  // 50,000, a call at 60,000 only shows the confirmation, and one at 60,001 reports again.
  if (Now() - (reportTimes().get(playerId) ?? 0) <= REPEAT_MS) confirmReport();
  else notify('REPORT_PLAYER', { playerId, type: '1' });
}

export function sendReqReportPlayer(report: Report): void {
  GameMessageMgr.ask('profile/report_player', report, () => {
    // Noted in the reply and not when asking, so a request that gets no such reply does not block
    // another try.
    reportTimes().set(report.playerId, Now());
    confirmReport();
  });
}

function confirmReport(): void {
  notify('SHOW_MSG', { text: GameLanguage.getTextById(REPORT_SENT), key: 'report player' });
}
