/*
 * Reads the link the game was launched with and passes it to `SHARE_LOGIC`. It can be reached from
 * the checks at home or on entering the board; `isNewLink` lets only the first of them through, so
 * the order of the scenes doesn't matter.
 */
import { notify } from '#core/GameFacade';
import { playerId as ownId } from '#core/playerChange';
import { getNowFormatDate } from '#core/time/dates';
import { host } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { sendTestLog } from '#net/serviceRequests';
import { sdkPlatform } from '#platform/sdkPlatform';
import { isNewLink } from '#platform/share/followedLinks';
import { readShareLink } from '#platform/share/query';
import { PlayerProxy } from '#player/PlayerProxy';
import { board } from '#scene/sceneClasses';
import type { UIScene } from '#scene/UIScene';
import { showInTurn } from '#scene/view/PopUpQueue';

/** Follows the share link that opened the game, once. */
export function checkHelpOther(ended: () => void): void {
  const { query: plain, scene } = sdkPlatform()?.getLaunchOptionsSync() ?? {};
  const link = readShareLink(plain);
  sendTestLog('do precheck link other');
  // The entry step must go on at once when there is nothing to follow.
  if (!link || !isNewLink(link)) return ended();
  const { shareType, query } = link;
  const { share_text } = query;
  // On a web page the link's parameters are dropped once they have been read.
  host.page?.forget(Object.keys(query));
  logEntry(shareType);
  if (share_text) GameLogger.LogInfo(JSON.stringify({ share_text, user_id: ownId() }), 'share');
  // From here on the command is responsible for running `ended`.
  notify('SHARE_LOGIC', { ...link, scene, ended });
}

/** Players with many stars start on the board, and may not go home for a while. */
export function followLinkOnBoard({ sceneType }: UIScene): void {
  const isLinked = readShareLink(sdkPlatform()?.getLaunchOptionsSync()?.query) !== undefined;
  if (isLinked && sceneType === board.kind()) showInTurn(followNow);
}

/**
 * No entry step waits on the board, so there is nothing to end.
 */
const followNow = () => checkHelpOther(() => {});

function logEntry(shareType: string): void {
  // A player without a single star is logged as new.
  const who = PlayerProxy.getCurPlayerProxy().star === 0 ? 'new' : 'old';
  const descript = `${who} player enter game from link type:${shareType}`;
  GameLogger.LogInfo(
    JSON.stringify({ behavior: 'enter', descript, shareType, time: getNowFormatDate() }),
    'share',
  );
}
