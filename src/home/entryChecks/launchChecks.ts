import { notify } from '#core/GameFacade';
import { playerId as ownId } from '#core/playerChange';
import { getNowFormatDate } from '#core/time/dates';
import { host } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { sendTestLog } from '#net/serviceRequests';
import type { LaunchOptions } from '#platform/miniHost';
import { sdkPlatform } from '#platform/sdkPlatform';
import { isNewLink } from '#platform/share/followedLinks';
import { readShareLink } from '#platform/share/query';
import { PlayerProxy } from '#player/PlayerProxy';
import { sendReqDesktopGuideReward, sendReqGetAddAppReward } from '#player/requests/claims';

/** The hosts' codes for where the game was launched from. */
const FROM_MY_APPS = [1103, 1104];

const launchOptions = (): LaunchOptions => sdkPlatform()?.getLaunchOptionsSync() ?? {};

/** Follows a share link, once. */
export function checkHelpOther(ended: () => void): void {
  const { query: plain, scene } = launchOptions();
  const link = readShareLink(plain);
  sendTestLog('do precheck link other');
  if (!link || !isNewLink(link)) return ended();
  const { shareType, query } = link;
  const { share_text } = query;
  host.page?.forget(Object.keys(query));
  logEntry(shareType);
  if (share_text) GameLogger.LogInfo(JSON.stringify({ share_text, user_id: ownId() }), 'share');
  notify('SHARE_LOGIC', { ...link, scene, ended });
}

export function checkAddApp(end: () => void): void {
  if (FROM_MY_APPS.includes(launchOptions().scene ?? 0)) sendReqGetAddAppReward(end);
  else end();
}

export function checkDesktopIcon(end: () => void): void {
  if (sdkPlatform()?.isEnterFromDesktopIcon()) sendReqDesktopGuideReward(end);
  else end();
}

function logEntry(shareType: string): void {
  const who = PlayerProxy.getCurPlayerProxy().star === 0 ? 'new' : 'old';
  const descript = `${who} player enter game from link type:${shareType}`;
  GameLogger.LogInfo(
    JSON.stringify({ behavior: 'enter', descript, shareType, time: getNowFormatDate() }),
    'share',
  );
}
