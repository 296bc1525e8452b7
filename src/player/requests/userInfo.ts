/*
 * Loads the player's own record and spreads it over the player's parts, and loads the block list.
 * Both requests go through `requestFresh`, which drops outdated replies and calls the handlers
 * with the player as `this`. The record's amounts are applied first, then the remaining fields,
 * and the notifications come last, so that their listeners find the whole record in place.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { homeDiary } from '#ui/entry/homeDiary';
import type { Bag } from '../bag/Bag';
import type { PlayerProxy } from '../PlayerProxy';
import type { ViewData } from '../Views';
import { requestFresh } from './requestFresh';

declare module '#net/Requests' {
  interface Requests {
    'user/get_user_info': { args: { user_id: string }; reply: UserRecord };
  }
  interface Pushes {
    /** The two fields of the record that change during play without a request of their own. */
    'user/sync_view': Pick<UserRecord, 'view' | 'guide_task'>;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** How often each lottery has been played today. */
    GAMBLE_AUTH_COUNTS: Readonly<Record<string, { cnt: number }>>;
  }
}

/** The player's own record, requested at every login. */
export interface UserRecord {
  coin: number;
  dogfood_cnt: number;
  diamond_cnt: number;
  name: string;
  strength: number;
  star: number;
  /** The most stars that the player has ever had. 0 until their first request. */
  highest_star: number;
  inspiration: number;
  cur_task: number;
  shield_cnt: number;
  view: ViewData;
  guide_task: Record<string, { status: number }>;
  /** Seconds, like all times here. */
  init_time: number;
  guide: Record<string, number>;
  icon: string;
  gender: number;
  vip_end_time: number;
  month_card_lv: number;
  breed_vip_end_time: number;
  avatar: string;
  avatar_ext_param: number;
  expire_date: number;
  province: string;
  city: string;
  country: string;
  accept_type: number;
  family_id: string;
  today_online_time?: number;
  lsid?: number;
  title: string;
  bubble: string;
  diary_days: number;
  diary_days_showed: number;
  /** How often each lottery has been played today. */
  gamble_auth: Record<string, { cnt: number }>;
}

/**
 * The id is read once and retries reuse it. Lost requests are repeated, but a refusal is retried
 * only once, after two seconds. If that is refused too, LOGIN_GET_USER_INFO_RET isn't sent from
 * here.
 */
export function sendReqUserInfo(): void {
  requestFresh('user/get_user_info', { user_id: playerId() }, reponseUserInfo);
}

/** Requests the player's block list, which chats use to filter messages. */
export function getBlockUsers(): void {
  // This must be a `function`, not an arrow function, since it receives the player as `this`.
  requestFresh('social/get_block_users', {}, function ({ block_list }) {
    this.setBlockUsers(block_list);
  });
}

function reponseUserInfo(this: PlayerProxy, record: UserRecord): void {
  applyAmounts(this.bag, record);
  this.updateNickname(record.name);
  this.cur_task = record.cur_task;
  this.views.updateViewData(record.view);
  this.guides.updateGuideTaskData(record.guide_task);
  this.initTime = record.init_time;
  this.guides.updateGuideData(record.guide);
  this.userIcon = record.icon;
  this.gender = record.gender;
  this.vip.updateVipData(record.vip_end_time, record.month_card_lv);
  this.vip.updateBreedVipData(record.breed_vip_end_time);
  this.updateAvatar(record.avatar, record.avatar_ext_param, record.expire_date);
  this.province = record.province;
  this.city = record.city;
  this.country = record.country;
  this.accept_type = record.accept_type;
  this.family_id = record.family_id;
  // The server may leave this out. It then counts as 0, so no time from an earlier record remains.
  this.online_time_in_today = record.today_online_time ?? 0;
  this.lsid = record.lsid;
  this.title = record.title;
  this.bubble = record.bubble;
  // The diary is a shared object outside the player, so it holds the values of whichever record
  // was applied last.
  homeDiary.days = record.diary_days;
  homeDiary.showed = record.diary_days_showed;
  notify('GAMBLE_AUTH_COUNTS', record.gamble_auth);
  // Keep this after the assignments: a listener that reads the player from here on sees the new
  // record.
  notify('LOGIN_GET_USER_INFO_RET');
  notify('CUR_SCENE_CHECK');
}

function applyAmounts(bag: Bag, record: UserRecord): void {
  bag.updateCoin(record.coin);
  bag.updateDogFood(record.dogfood_cnt);
  bag.updateDimaond(record.diamond_cnt);
  bag.updateStrength(record.strength);
  // Set before the stars, so whatever runs during `updateStar` already reads the new highest
  // count.
  bag.highestStar = record.highest_star;
  bag.updateStar(record.star);
  // These two have no update method of their own here. Despite its name, `shield_cnt` is the
  // amount of SUGAR.
  bag.syncProp([
    { type: T.INSPIRATION, amount: record.inspiration },
    { type: T.SUGAR, amount: record.shield_cnt },
  ]);
}
