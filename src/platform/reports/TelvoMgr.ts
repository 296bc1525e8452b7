import { BUFF } from '#config/BUFF';
import { GraySwitchMgr } from '#config/GraySwitchMgr';
import { currentPlayer } from '#core/currentPlayer';
import { clock, device, engineVersion } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform, shellBridge } from '#platform/sdkPlatform';
import { postReport } from './postReport';
import { type ArgsOfReport, Telvotype } from './Telvotype';
import { telvoRecord } from './telvoRecord';

/** Tells the maker's data service what happens to a player: logins, loads, purchases, chat and ads. */
export class TelvoMgr {
  /** What native shells report themselves. */
  static readonly appPostTypes: readonly Telvotype[] = [Telvotype.Identification, Telvotype.Update];
  /** Ends the names of old guest accounts; a build for a host sets the maker's. */
  static accountDomain = '';
  private static instance?: TelvoMgr;

  /** When the load that is being timed began, in milliseconds of the device. */
  begin_loading_time = clock.wallTime();

  static getInstance(): TelvoMgr {
    TelvoMgr.instance ??= new TelvoMgr();
    return TelvoMgr.instance;
  }

  postToTelvo<T extends Telvotype>(type: T, ...args: ArgsOfReport<T>): void {
    const record = telvoRecord(type, args);
    if (device.native) this.handOver(type, record, args[0]);
    else postReport('telvo', record);
  }

  /** Reports an ad at one of its places: on iOS alone, and only about players who see ads. */
  postIOSAdToTelvo(pos: AD_POS, type: Telvotype): void {
    if (!device.ios || !GraySwitchMgr.getInstance().isFeatureOpen('FEATURE_IOS_AD')) return;
    if (currentPlayer()?.hasBuff(BUFF.BUFF_VIP_AD_FREE)) return;
    const channel = sdkPlatform();
    const old = channel?.getOldAccountid();
    this.postToTelvo(type, {
      event_name: AD_POS[pos],
      ad_platform: 'bytedance_ad',
      ad_type: 'rewardedvideo',
      engine_ver: engineVersion,
      old_accountid: old ? `${old}@app_store${channel?.getChannelAlias()}${TelvoMgr.accountDomain}` : '',
    });
  }

  /** Has the native shell send a report on. */
  private handOver(type: Telvotype, record: object, args?: object): void {
    if (TelvoMgr.appPostTypes.includes(type)) return;
    const texts = device.android
      ? [type, args ? JSON.stringify(args) : '', JSON.stringify(record)]
      : [inOne(type, { ...record, ...args })];
    try {
      shellBridge()?.call('postToTelvo', ...texts);
    } catch (error) {
      GameLogger.LogError(`postToTelvo failed: ${(error as Error).stack}`);
    }
  }
}

/** A report in the form of the iOS shell, which takes one text. */
function inOne(type: Telvotype, record: object): string {
  const text = JSON.stringify(record);
  return JSON.stringify({ type, jsonstr: text, datastr: text });
}
