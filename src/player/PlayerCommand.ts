/*
 * Turns notifications into server requests. Every name in the list has a method named `_do_` plus
 * that name in lower case, which hands the notification's body to a single request function. The
 * methods keep no state and return nothing, so a sender can't wait for the outcome here. A missed
 * result is the exception: it schedules a shared reload instead of sending a request at once.
 */
import type { ItemAmount } from '#config/items';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { resync } from './Resync';
import { sendReqGetAchieves } from './requests/achievements';
import {
  sendReqGetBag,
  sendReqStrengthInfo,
  sendReqSyncBasicInfo,
  sendReqSyncProp,
} from './requests/amounts';
import {
  sendQueryRefuseAdCnt,
  sendReqClaimOfflineProfit,
  sendReqGetCostLivenessReward,
} from './requests/claims';
import { sendReqDiscardItem } from './requests/items';
import { sendReqGetPet } from './requests/pets';
import { sendReqGetRank, sendReqGetUserRankPlace } from './requests/ranks';
import { sendReqUserInfo } from './requests/userInfo';

declare module '#core/Notifications' {
  interface Notifications {
    /** Requests the current amounts of these items. */
    REQ_SYNC_PROP: readonly number[];
    REQ_GET_BAG: void;
    REQ_GET_PET: void;
    REQ_GET_ACHIEVE: void;
    REQ_GET_RANK: { type: string; begin: number; end: number };
    DISCARD_ITEM: readonly ItemAmount[];
    /** `video: 1` doubles the profit. */
    REQ_CLAIM_OFFLINE_PROFIT: { video: 0 | 1 };
    /** Claims the family's gift boxes for what the player has spent. */
    GET_LIVENESS_COST_REWRAD: void;
  }
}

/**
 * `as const` keeps the literal names, from which `Handles` takes its union; a plain array would
 * widen them to `string`. A new name needs its method below as well.
 */
const names = [
  'FIRST_GET_USER_INFO',
  'USER_STRENGTH_INFO',
  'REQ_SYNC_PROP',
  'RESULT_MISSED',
  'REQ_SYNC_BASIC_INFO',
  'REQ_GET_BAG',
  'REQ_GET_PET',
  'REQ_GET_ACHIEVE',
  'REQ_GET_RANK',
  'REQ_GET_USER_RANK_PLACE',
  'DISCARD_ITEM',
  'REQ_CLAIM_OFFLINE_PROFIT',
  'GET_LIVENESS_COST_REWRAD',
  'QUERY_REFUSE_AD_CNT',
] as const;

/** Requests the player's data and items. Responses update `PlayerProxy`, which sends the change notifications. */
export class PlayerCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  /**
   * Not limited to sign-in: `Vip` sends the same notification when the monthly card runs out,
   * after it has reset the level and the buffs.
   */
  _do_first_get_user_info(): void {
    sendReqUserInfo();
  }
  _do_user_strength_info(): void {
    sendReqStrengthInfo();
  }
  _do_req_sync_prop(types: readonly number[]): void {
    sendReqSyncProp(types);
  }
  /**
   * Nothing is sent yet. The reload runs 1500 ms later and gives up if the connection isn't
   * authenticated by then.
   */
  _do_result_missed(): void {
    resync().schedule();
  }
  _do_req_sync_basic_info(): void {
    sendReqSyncBasicInfo();
  }
  _do_req_get_bag(): void {
    sendReqGetBag();
  }
  _do_req_get_pet(): void {
    sendReqGetPet();
  }
  _do_req_get_achieve(): void {
    sendReqGetAchieves();
  }
  _do_req_get_rank({ type, begin, end }: { type: string; begin: number; end: number }): void {
    sendReqGetRank(type, begin, end);
  }
  _do_req_get_user_rank_place(type: string): void {
    sendReqGetUserRankPlace(type);
  }
  _do_discard_item(items: readonly ItemAmount[]): void {
    sendReqDiscardItem(items);
  }
  _do_req_claim_offline_profit({ video }: { video: 0 | 1 }): void {
    sendReqClaimOfflineProfit(video);
  }
  _do_get_liveness_cost_rewrad(): void {
    sendReqGetCostLivenessReward();
  }
  _do_query_refuse_ad_cnt(): void {
    sendQueryRefuseAdCnt();
  }
}
