import { getHomeHouseSubTaskId, set_home_house_sub_task_conf } from '#config/subTasks';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { sendTestLog } from '#net/serviceRequests';
import { AppSDK } from '#platform/native/AppSDK';
import { PellumMgr } from '#platform/reports/PellumMgr';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { sdkPlatform } from '#platform/sdkPlatform';
import { limitLowEndTextures } from '#res/limitLowEndTextures';
import { homeData } from '../data/homeData';

declare module '#core/Notifications' {
  interface Notifications {
    /** The home is usable: its map, pages and mediators exist. */
    HOME_SCENE_LOAD_COMPLETE: void;
    REQ_WEEK_CARD_INFO: void;
  }
}

const SAMPLING_DELAY_MS = 5000;

/** Lowers the texture budget, and holds only the shown house's steps in memory. */
export function prepareLowEndDevice(): void {
  limitLowEndTextures();
  const { houseId } = homeData();
  sendTestLog('start home preload conf');
  if (getHomeHouseSubTaskId() !== houseId) set_home_house_sub_task_conf(houseId);
  sendTestLog('end home preload conf');
  sendTestLog('do preload confs');
}

export function startLoadTimer(): void {
  TelvoMgr.getInstance().begin_loading_time = clock.wallTime();
}

/** Reports how long the home's files took to load, or to fail. */
export function reportLoad(ok: boolean): void {
  const telvo = TelvoMgr.getInstance();
  const load_time = clock.wallTime() - telvo.begin_loading_time;
  if (ok) sendTestLog('do load complete');
  telvo.postToTelvo(Telvotype.Load, { load_time, load_status: ok ? 1 : -1, target: 'HOME_BASE' });
}

/** Starts what was held back while the home loaded: music, background downloads and performance samples. */
export function startServices(scene: object): void {
  const channel = sdkPlatform();
  if (channel instanceof AppSDK) channel.resumeSilentLoad();
  notify('PLAY_OTHER_SCENE_MUSIC');
  clock.once(SAMPLING_DELAY_MS, scene, () => PellumMgr.getInstance().startPostPellum());
}

/** Lets the features with an entry in the home refresh their data. */
export function announceHome(): void {
  notify('GET_PUZZLE_INFO');
  notify('UPDATE_MARKET_ENTRY');
  notify('CUR_SCENE_CHECK');
  notify('GET_STAR_TOURNA_DIGEST');
  notify('GET_FAMILY_TOURNA_DIGEST');
  notify('REQ_WEEK_CARD_INFO');
  notify('GET_LITTLE_ACTIVITY_DIGEST');
  notify('BACK_FLOW_RECOMMAND_GIFT_INFO');
  notify('REQ_PET_PAID_INFO');
}
