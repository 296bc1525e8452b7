import { GameFacade, notify } from '#core/GameFacade';
import { playerId as ownId } from '#core/playerChange';
import { getNowFormatDate } from '#core/time/dates';
import { stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { sendTestLog } from '#net/serviceRequests';
import type { LaunchOptions } from '#platform/miniHost';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { sendReqDesktopGuideReward, sendReqGetAddAppReward } from '#player/requests/claims';
import { isRecord } from '#util/json';

type Query = NonNullable<LaunchOptions['query']>;

declare module '#core/Notifications' {
  interface Notifications {
    /** Follows the share link that launched the game. `ended` must run once it has been dealt with. */
    SHARE_LOGIC: { shareType: string; playerId: string; query: Query; scene?: number; ended: () => void };
    /** The same for the link of a team invitation. */
    SHARE_RENLAREN: { query: Query; ended: () => void };
  }
}

declare module '#engine/kernel/Events' {
  interface Events {
    /** The game was launched or resumed with these options. */
    platform_on_show: [options: LaunchOptions];
  }
}

/** The hosts' codes for where the game was launched from. */
const FROM_MY_APPS = [1103, 1104];
const FROM_DESKTOP = 1023;

const launchOptions = (): LaunchOptions => sdkPlatform()?.getLaunchOptionsSync() ?? {};

export function checkReturnPlayerRecord(end: () => void): void {
  const options = launchOptions();
  if (options.query) stage.event('platform_on_show', options);
  sendTestLog('do precheck return player record');
  end();
}

/** Hands a share link to its feature. A link that no feature follows ends the step. */
export function checkHelpOther(ended: () => void): void {
  const { query: plain = {}, scene } = launchOptions();
  const linked = linkParamsOf(plain);
  const shareType = plain.share_type || linked.share_type;
  const playerId = plain.user_id || linked.user_id;
  const query = Object.keys(linked).length > 0 ? linked : plain;
  sendTestLog('do precheck link other');
  if (!shareType || !playerId) return ended();

  logEntry(shareType);
  const isTeamLink = shareType === 'ren_la_ren';
  if (!GameFacade.getInstance().hasCommand(isTeamLink ? 'SHARE_RENLAREN' : 'SHARE_LOGIC')) return ended();
  if (!isTeamLink) return notify('SHARE_LOGIC', { shareType, playerId, query, scene, ended });
  const { share_text } = query;
  if (share_text) GameLogger.LogInfo(JSON.stringify({ share_text, user_id: ownId() }), 'share');
  notify('SHARE_RENLAREN', { query, ended });
}

export function checkAddApp(end: () => void): void {
  if (FROM_MY_APPS.includes(launchOptions().scene ?? 0)) sendReqGetAddAppReward(end);
  else end();
}

export function checkDesktopIcon(end: () => void): void {
  if (launchOptions().scene === FROM_DESKTOP) sendReqDesktopGuideReward(end);
  else end();
}

/** Some hosts pack a link's query into one value. It comes from outside, and may be anything. */
function linkParamsOf({ linkParams = '{}' }: Query): Query {
  try {
    const parsed: unknown = JSON.parse(decodeURIComponent(linkParams));
    if (!isRecord(parsed)) return {};
    return Object.fromEntries(Object.entries(parsed).map(([key, value]) => [key, String(value)]));
  } catch {
    return {};
  }
}

function logEntry(shareType: string): void {
  const who = PlayerProxy.getCurPlayerProxy().star === 0 ? 'new' : 'old';
  const descript = `${who} player enter game from link type:${shareType}`;
  GameLogger.LogInfo(
    JSON.stringify({ behavior: 'enter', descript, shareType, time: getNowFormatDate() }),
    'share',
  );
}
