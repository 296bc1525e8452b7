import { ConstVal } from '#config/ConstVal';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { device } from '#engine';
import { compareVersion } from '#platform/channels/compareVersion';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import type { CustomViewType } from '#scene/view/viewTypes';

/** What the rules need to know from other features, which replace these functions. */
export const entryFacts = {
  isShopOpened: (): boolean => false,
  /** Whether the recharge task for returning players is running. */
  isRechargeActive: (): boolean => false,
  /** Whether the player has joined the current invitation team. */
  isTeamMember: (): boolean => false,
  /** Whether the dog shop offers its advanced bag. */
  isAdvancedDogBag: (): boolean => false,
};

const ACTIVITY_HOST_VERSION = '1.9.0';

const star = () => PlayerProxy.getCurPlayerProxy().highestStar;

/** Whether the player has enough strength to be reminded of the board. */
export function hasSpareStrength(): boolean {
  return PlayerProxy.getCurPlayerProxy().bag.strength >= ConstVal('PHYSICAL_REMINDER_OCCUR', 20);
}

export function show_suite_entry(): boolean {
  return star() >= ConstVal('FURNITURE_TICKET_OPEN_LIMIT_STAR', 75);
}

export function show_daily_pack(): boolean {
  return entryFacts.isShopOpened() && !entryFacts.isRechargeActive();
}

export function show_recharge_task(): boolean {
  return entryFacts.isShopOpened() && entryFacts.isRechargeActive();
}

/** A negative threshold switches the entry off, also for members. */
export function show_ren_la_ren(): boolean {
  const threshold = ConstVal('REN_LA_REN_STAR', -1);
  return threshold >= 0 && (entryFacts.isTeamMember() || star() >= threshold);
}

export function show_order_entry(): boolean {
  return star() >= (getGeneralConfig('order/args')?.OPEN_STAR ?? 50);
}

/** The QQ channel's activity page needs an address, Android and a recent host. */
export function show_channel_activity(): boolean {
  if (cur_sdk() !== SDK_TYPE.SDK_QQMINI || !device.android || !ConstVal('QQ_CHANNEL_ACTIVITY_URL', ''))
    return false;
  return compareVersion(sdkPlatform()?.getPlatformSystemInfo().SDKVersion || '0', ACTIVITY_HOST_VERSION) >= 0;
}

/** The rules by which the client shows an entry that the server's view data doesn't mention. */
export const custom_view_map: { [V in CustomViewType]?: () => boolean } = {
  activity: show_channel_activity,
  suite: show_suite_entry,
  daily_pack: show_daily_pack,
  recharge_task: show_recharge_task,
  ren_la_ren: show_ren_la_ren,
};
