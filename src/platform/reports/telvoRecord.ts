/*
 * Assembles an analytics record from common fields followed by those that the FIELDS table adds
 * for its type. The time is read once and passed to the table's function, so all time fields of a
 * record agree. Player and channel are looked up at that moment; if either is missing, its fields
 * are mostly undefined, which JSON leaves out. Update reports also depend on a start time kept in
 * local storage between calls.
 */
import { currentPlayer } from '#core/currentPlayer';
import { gameConfig } from '#core/gameConfig';
import { Now } from '#core/serverTime';
import { AppDetect } from '#platform/native/AppDetect';
import { sdkPlatform } from '#platform/sdkPlatform';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { accountInfo } from './subject';
import type { ArgsOfReport, Telvotype } from './Telvotype';

type Fields = Record<string, unknown>;

/** The fields that each report type adds to the common ones. */
const FIELDS: { readonly [T in Telvotype]?: (time: number, ...args: ArgsOfReport<T>) => Fields } = {
  Activation: (time) => ({ active_time: time, ...device() }),
  // `updateTime` has a side effect: building a record with status 0 stores the start time. Build
  // each Update record just once.
  Update: (time, { status }) => ({
    ...device(),
    update_time: time,
    update_status: status,
    ...updateTime(time, status),
    reach_update_time: time,
  }),
  LoginUI: (time) => ({ ...device(), reach_login_time: time }),
  Identification: (time) => ({ ...device(), ...accountInfo(), reach_login_time: time }),
  // `load_time` comes in milliseconds and is reported in seconds, so 1500 becomes 1.5.
  Load: (time, { load_time, load_status, target }) => ({
    ...device(),
    ...accountInfo(),
    reach_game_time: time,
    load_time_long: load_time / 1000,
    target,
    load_status,
  }),
  AD_Statistic: (_, other) => ({ ...device(), other }),
  RoleEnterFail: () => ({
    ...device(),
    role_id: currentPlayer()?.userId,
    login_time: AppDetect.sinceLogin(),
  }),
  Prepaid: (time, { consumesn, yuanbao }) => ({
    ...device(),
    ...accountInfo(),
    lsid: currentPlayer()?.lsid,
    pay_time: time,
    consumesn: String(consumesn),
    yuanbao,
    ...standing(),
  }),
  ItemBuy: (time, { item_type, count }) => ({
    ...device(),
    ...accountInfo(),
    lsid: currentPlayer()?.lsid,
    buy_time: time,
    item_type: String(item_type),
    count,
    ...standing(),
  }),
  // Identifies the sender by role fields instead of the device and account fields that most other
  // types carry.
  Chat: (time, { y_account_id, y_name, content }) => ({
    role_id: currentPlayer()?.userId,
    role_name: currentPlayer()?.nickname,
    role_level: currentPlayer()?.star,
    chat_time: time,
    y_account_id,
    y_name,
    content,
  }),
};

/** The device fields, as reported by the host. */
function device(): Fields {
  // Without a channel, both fields are undefined.
  const { brand, model } = sdkPlatform()?.getPlatformSystemInfo() ?? {};
  return { os_name: brand, device_model: model };
}

/** Returns how long an update took. The start time is stored, because the client restarts into the new version. */
function updateTime(time: number, status: number): Fields {
  // If no start was stored, `time` stands in for it and the duration is 0. With a start at 1000
  // and a report at 10000, it is 9000.
  if (status !== 0) return { use_time: time - (LocalStorageMgr.get_update_app_start_time() || time) };
  LocalStorageMgr.set_update_app_start_time(time);
  return {};
}

/** The buyer's progress in the game. */
function standing(): Fields {
  const player = currentPlayer();
  return { vip_level: player?.monthVIPLevel, role_level: player?.star };
}

/** Builds the record sent to the analytics service. */
export function telvoRecord<T extends Telvotype>(type: T, args: ArgsOfReport<T>): Fields & { time: number } {
  const channel = sdkPlatform();
  const open_id = channel?.getLocalArgs('open_id');
  const time = Now();
  // The type's own fields are spread last, so they would replace a common field of the same name.
  // A type without an entry in FIELDS adds nothing.
  return {
    project: 'q733',
    source: 'verrano_p1',
    type,
    time,
    app_channel: channel?.getChannelAlias(),
    app_ver: gameConfig.clientVer,
    ...(open_id ? { open_id } : {}),
    ...FIELDS[type]?.(time, ...args),
  };
}
