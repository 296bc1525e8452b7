import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { SceneEnum } from '#core/scene/SceneEnum';
import { guard, loadAll } from '#engine';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { loginChannel } from '#net/LoginChannel';
import type { NoArgs } from '#net/Requests';
import { sendTestLog } from '#net/serviceRequests';
import { PlayerProxy } from '#player/PlayerProxy';
import { getBlockUsers } from '#player/requests/userInfo';
import { AssetsManager } from '#res/AssetsManager';
import { checkPerformanceLevelLow } from '#res/performanceLevel';
import { urlformToJson } from '#util/text/urlformToJson';

declare module '#net/Requests' {
  interface Requests {
    /** Where the player has come from: an advertisement, say. */
    'user/update_source': { args: { source: string }; reply: NoArgs };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    // What the first scene expects to have been asked for.
    REQ_MARKET_INFO: readonly string[];
    QUERY_FLASH_SALE_INFO: void;
    GET_RETURN_PLAYER_DATA: void;
  }
}

/** Players who have built enough of their home begin at the board, all others at home. */
const beginsAtBoard = (): boolean =>
  PlayerProxy.getCurPlayerProxy().star >= ConstVal('LOGIN_TO_ROTORY_STAR', 50);

/** Loads ahead what the first scene shows, while the login has other things to do. Weak devices can't hold both. */
export function loadFirstScene(): void {
  if (checkPerformanceLevelLow()) return;
  loadAll(AssetsManager.getBundleGroupAssets(beginsAtBoard() ? 'MAIN_BASE' : 'HOME_BASE'), {}, () => {});
}

/** Enters the first scene. */
export function doEnterGame(): void {
  sendTestLog('on doEnterGame');
  notify('REQ_MARKET_INFO', ['diamond', 'diamond_item']);
  notify('QUERY_FLASH_SALE_INFO');
  if (beginsAtBoard()) notify('SWITCH_SCENE', { from: SceneEnum.LOGIN, to: SceneEnum.GAME_SCENE });
  else enterHome();
  getBlockUsers();
  notify('USER_STRENGTH_INFO');
  notify('REQ_GET_PET_BREED_INFO');
  notify('USER_BUFFDATA_INFO');
  notify('GET_USER_BUFF_DATA');
  notify('QUERY_RANK_BUFF');
  notify('GET_POPOUT_MARKET_INFO');
  notify('GET_RETURN_PLAYER_DATA');
  notify('QUERY_LIVENESS_INFO');
  notify('QUERY_REFUSE_AD_CNT');
  tryUpdateSource();
  guard(null, () => loginChannel().getSystemInfoSync());
}

/** The scene follows when the home has come. */
export function enterHome(): void {
  notify('REQ_GET_HOME_INFO', { playerId: playerId() });
}

/** Tells the server which advertisement or code has brought the player. */
function tryUpdateSource(): void {
  const { scene } = loginChannel().getLaunchOptionsSync()?.query ?? {};
  const { source } = urlformToJson(decoded(scene ?? ''));
  if (source) GameMessageMgr.ask({}, 'user/update_source', { source });
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
