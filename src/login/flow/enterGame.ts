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
import { board } from '#scene/sceneClasses';
import { urlformToJson } from '#util/text/urlformToJson';
import { isStoryDue } from '../openingStory';

declare module '#net/Requests' {
  interface Requests {
    /** Reports how the player found the game, such as through an advertisement. */
    'user/update_source': { args: { source: string }; reply: NoArgs };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    // Requests that must be sent before the first scene starts.
    REQ_MARKET_INFO: readonly string[];
    QUERY_FLASH_SALE_INFO: void;
    GET_RETURN_PLAYER_DATA: void;
  }
}

/** Players who have built enough of their home begin at the board, all others at home. */
const beginsAtBoard = (): boolean =>
  PlayerProxy.getCurPlayerProxy().highestStar >= ConstVal('LOGIN_TO_ROTORY_STAR', 50);

/** What the home shows until its map is ready. */
const HOME_BACKDROP = 'game/secenani/img_loading_bg.jpg';

/** The guide and the dialogue that welcome a new player as soon as they see their home. */
const welcomeAssets = (): string[] => [
  ...AssetsManager.getUIAssets('game/Guide'),
  ...AssetsManager.getBundleAssets('Dialog'),
];

/** Preloads the first scene's assets during the login. Skipped on low-end devices, which can't hold both scenes. */
export function loadFirstScene(): void {
  if (checkPerformanceLevelLow()) return;
  const boardGroup = board.kind() === SceneEnum.NEW_CROWN_SCENE ? 'NEW_CROWN_BASE' : 'MAIN_BASE';
  const scene = beginsAtBoard()
    ? AssetsManager.getBundleGroupAssets(boardGroup)
    : [HOME_BACKDROP, ...AssetsManager.getBundleGroupAssets('HOME_BASE')];
  const cover = AssetsManager.getBundleAssets('SceneAni');
  // The cover hides the scene until it has loaded, so it comes first.
  if (!isStoryDue()) return loadAll([...cover, ...scene], {}, () => {});
  // The scene loads behind the story. If that still plays afterwards, there is time for more.
  loadAll(scene, {}, () => isStoryDue() && loadAll([...cover, ...welcomeAssets()], {}, () => {}));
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
  notify('QUERY_REFUSE_AD_CNT');
  tryUpdateSource();
  guard(null, () => loginChannel().getSystemInfoSync());
}

/** Requests the home data; the scene is entered when it arrives. */
export function enterHome(): void {
  notify('REQ_GET_HOME_INFO', { playerId: playerId() });
}

/** Reports which advertisement or code brought the player. */
function tryUpdateSource(): void {
  const { scene } = loginChannel().getLaunchOptionsSync()?.query ?? {};
  const { source } = urlformToJson(decoded(scene ?? ''));
  if (source) GameMessageMgr.ask('user/update_source', { source });
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
