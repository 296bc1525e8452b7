import { notify } from '#core/GameFacade';
import { getRunningScene, isStaying } from '#core/scene/currentScene';
import type { Node } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { homeData } from '../data/homeData';
import type { HomeInfo } from '../data/wire';
import { HomeScene } from '../scene/HomeScene';

/** Loads a player's home. The running scene goes there when `INIT_HOME_INFO` is sent. */
export function sendReqGetHomeInfo(player_id: string, hold?: Node): void {
  const scene = getRunningScene();
  // A late reply doesn't call back a player who has gone elsewhere.
  const respond = (info: HomeInfo) => isStaying(scene) && responseGetHomeInfo(info);
  GameMessageMgr.ask('home/get_home_info', { player_id }, respond, { hold, isReadOnly: true });
}

function responseGetHomeInfo(info: HomeInfo): void {
  if (!info.player_id) return GameLogger.LogError('getHomeInfo ret player_id is null');
  const scene = getRunningScene();
  // A home that is still loading reads the model as it goes.
  if (scene instanceof HomeScene && !scene.sceneLoadingFinished) return;
  setPlayerHomeInfo(info);
}

function setPlayerHomeInfo(info: HomeInfo): void {
  const home = homeData();
  home.reset();
  home.setData(info);
  const { houseUserId, isOwnHouse } = home;
  if (isOwnHouse) PlayerProxy.getCurPlayerProxy().cur_task = info.task_id;
  notify('INIT_HOME_INFO', { houseUserId, isOwnHouse });
}
