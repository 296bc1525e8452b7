/*
 * Sends the requests of this feature and writes the replies into the manager, whose methods then
 * notify views and entries. Loading the recharge data has two outcomes: a running activity is
 * stored, while otherwise the possible ones are kept and the one that the launch link names is
 * started. The gift has to be loaded before it can be activated, since activation looks at the
 * stored state.
 */
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { MarketEntryType } from '#market/marketTypes';
import { countOffer } from '#market/offers/unasked';
import { GameMessageMgr, quietly, readQuietly } from '#net/GameMessageMgr';
import type { Refusal, ReplyOf } from '#net/Requests';
import { showInTurn } from '#scene/view/PopUpQueue';
import { returnPlayerMgr } from './returnPlayerMgr';
import { GIFT_STATE, type GiftInfo } from './wire';

export function sendReChargePlayerData(): void {
  const filled = (reply: ReplyOf<'recharge_activity/query_data'>) => {
    const manager = returnPlayerMgr();
    if (reply.active) return manager.setRechargePlayerData(reply);
    manager.possibleActivities = reply.possible_activities;
    sendRechargeRecord();
  };
  GameMessageMgr.ask('recharge_activity/query_data', {}, filled, readQuietly);
}

/** Starts the activity that the launch link names, if the player may have it. `ended` always runs. */
export function sendRechargeRecord(ended?: () => void): void {
  const manager = returnPlayerMgr();
  const activity_id = manager.activityToRecord;
  // There is nothing to record without a link, with an activity already running, or while the
  // linked one isn't among the possible ones.
  if (activity_id === undefined) return ended?.();
  const recorded = (record: ReplyOf<'recharge_activity/record'>) => {
    manager.setRechargePlayerData(record);
    ended?.();
  };
  // Either the home's check or the list of activities may come first, but one request is enough.
  manager.possibleActivities = [];
  GameMessageMgr.ask('recharge_activity/record', { activity_id }, recorded, { onRefused: () => ended?.() });
}

export function sendReqGetRechargeReward(task_id: number, hold: Node): void {
  const claimed = ({ reward_list: data }: ReplyOf<'recharge_activity/get_reward'>) => {
    const manager = returnPlayerMgr();
    const task = manager.recharge?.task_list.find((one) => one.task_id === task_id);
    if (task) task.state = CLAIM_STATE.CLAIMED;
    // Storing the same record again looks idle, but it sends the notifications that redraw the
    // rows and the entries after the state was changed in place.
    if (manager.recharge) manager.setRechargePlayerData(manager.recharge);
    notify('COMMON_GET_AWARD', { data, with_bg: true });
  };
  GameMessageMgr.ask('recharge_activity/get_reward', { task_id }, claimed, { hold, needReSend: true });
}

export function sendReqDoFirstShow(): void {
  const shown = () => {
    const { recharge } = returnPlayerMgr();
    // The flag is cleared once the server has replied, and a later load of the data replaces it.
    if (recharge) recharge.is_day_first = 0;
  };
  GameMessageMgr.ask('recharge_activity/recharge_first_show', {}, shown, quietly);
}

const sellsGifts = () => MarketMgr.getInstance().getMarketEnableType() === MarketEntryType.ENABLE_MARKET;

export function sendReqRecommandGiftInfo(): void {
  const manager = returnPlayerMgr();
  const set = (info?: GiftInfo) => {
    manager.gift = info;
  };
  // A lost reply says nothing about the gift, so the known one stays. A real refusal clears it.
  const options = { isReadOnly: true, onRefused: ({ lost }: Refusal) => lost || set() };
  if (sellsGifts()) GameMessageMgr.ask('back_flow_play/back_flow_recommend_gift_info', {}, set, options);
}

/** Puts the recommended gift on offer and shows it, if one is waiting. */
export function activateGift(
  name:
    | 'back_flow_play/active_back_flow_recommend_gift'
    | 'back_flow_play/unconditional_active_back_flow_recommend_gift',
): void {
  const manager = returnPlayerMgr();
  // A gift that is already on offer, or was never loaded, stops here, so repeated calls don't
  // offer it twice.
  if (!sellsGifts() || manager.gift?.state !== GIFT_STATE.WAITING) return;
  const activated = (info: GiftInfo) => {
    manager.gift = info;
    // The reply may hold a gift that isn't on offer or has run out. It is stored, but no page is
    // queued for it.
    if (!manager.offeredGift) return;
    countOffer();
    showInTurn(() => notify('SHOW_QUERY_BACK_RECOMMAND_VIEW'));
  };
  GameMessageMgr.ask(name, {}, activated, quietly);
}
