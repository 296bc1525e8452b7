import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { clock } from '#engine';
import { frequent_request_args_precheck } from '#net/FrequentMessageMgr';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';
import { CURRENCIES } from '../bag/Bag';
import { PlayerProxy } from '../PlayerProxy';
import { requestFresh } from './requestFresh';

declare module '#net/Requests' {
  interface Requests {
    'bag/get_bag': { args: NoArgs; reply: { item_list: ItemAmount[] } };
    /** The amounts of some items; the reply has totals. */
    'user/sync_prop': { args: { prop_type: readonly number[] }; reply: { prop_value: ItemAmount[] } };
    /** The currencies that most actions change. */
    'user/sync_basic_info': { args: NoArgs; reply: BasicInfo };
    'user/get_strength': { args: NoArgs; reply: StrengthInfo };
  }
}

export interface BasicInfo {
  coin: number;
  strength: number;
  star: number;
  shield_cnt: number;
  dog_food: number;
  diamond_cnt: number;
}

/** When strength last regenerated and when it next will, in server seconds. */
export interface StrengthInfo {
  strength: number;
  last_time: number;
  next_time: number;
}

/** The same items aren't requested again within this time. */
const SYNC_PAUSE = 500;
/** The lists of items whose request is waiting for that time to pass. */
const lateSyncs = perPlayer(() => new Set<string>());

export function sendReqGetBag(): void {
  requestFresh('bag/get_bag', {}, function ({ item_list }) {
    this.bag.loadBag(item_list);
  });
}

/** Requests the amounts of some items. A repeat of the same list within half a second waits until that has passed. */
export function sendReqSyncProp(prop_type: readonly number[]): void {
  const args = { prop_type };
  if (frequent_request_args_precheck('SYNC_PROP_ARGS', args, SYNC_PAUSE)) {
    requestFresh('user/sync_prop', args, responseSyncProp, reloadAmounts);
  } else syncLater(prop_type);
}

/** The amounts may have changed since the earlier request, so all repeats share one later request. */
function syncLater(prop_type: readonly number[]): void {
  const waiting = lateSyncs();
  const key = String(prop_type);
  if (waiting.has(key)) return;
  waiting.add(key);
  clock.once(SYNC_PAUSE, waiting, () => {
    waiting.delete(key);
    requestFresh('user/sync_prop', { prop_type }, responseSyncProp, reloadAmounts);
  });
}

function responseSyncProp(this: PlayerProxy, { prop_value }: { prop_value: ItemAmount[] }): void {
  this.bag.syncProp(prop_value);
  checkBadges();
}

/** A refused sync would leave its items wrong until the next one, so everything is reloaded in another way. */
function reloadAmounts(): void {
  requestFresh('user/sync_basic_info', {}, responseSyncBasicInfo);
  const take = function (this: PlayerProxy, { item_list }: { item_list: ItemAmount[] }): void {
    this.bag.correctBag(item_list);
    checkBadges();
  };
  requestFresh('bag/get_bag', {}, take, checkBadges);
}

export function sendReqSyncBasicInfo(): void {
  requestFresh('user/sync_basic_info', {}, responseSyncBasicInfo, reloadCurrencies);
}

/** Like `reloadAmounts`. Neither answers a refusal of the other, so that they can't go on forever. */
function reloadCurrencies(): void {
  requestFresh('user/sync_prop', { prop_type: CURRENCIES }, responseSyncProp, checkBadges);
}

function responseSyncBasicInfo(this: PlayerProxy, info: BasicInfo): void {
  const { bag } = this;
  bag.updateCoin(info.coin, true);
  bag.updateStrength(info.strength);
  bag.updateStar(info.star);
  bag.syncProp([{ type: ITEM_PROP_TYPE.SUGAR, amount: info.shield_cnt }]);
  bag.updateDogFood(info.dog_food, true);
  bag.updateDimaond(info.diamond_cnt);
  checkBadges();
}

/** The network layer retries this request itself if there is no response. */
export function sendReqStrengthInfo(): void {
  const options = { needReSend: false, onRefused: checkBadges };
  GameMessageMgr.ask('user/get_strength', {}, reponseStrengthInfo, options);
}

function reponseStrengthInfo({ strength, last_time, next_time }: StrengthInfo): void {
  const { bag } = PlayerProxy.getCurPlayerProxy();
  bag.updateStrength(strength, { lastTime: last_time * 1000, nextTime: next_time * 1000 });
  checkBadges();
}

function checkBadges(): void {
  notify('CUR_SCENE_CHECK');
}
