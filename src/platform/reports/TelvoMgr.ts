import { BUFF } from '#config/BUFF';
import { GraySwitchMgr } from '#config/GraySwitchMgr';
import { currentPlayer } from '#core/currentPlayer';
import { gameConfig } from '#core/gameConfig';
import { clock, device, engineVersion } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform, shellBridge } from '#platform/sdkPlatform';
import { postReport } from './postReport';
import { type ArgsOfReport, Telvotype } from './Telvotype';
import { telvoRecord } from './telvoRecord';

/** Reports player events to the publisher's analytics service: logins, loads, purchases, chat and ads. */
export class TelvoMgr {
  /** The report types that native shells send themselves. */
  static readonly appPostTypes: readonly Telvotype[] = [Telvotype.Identification, Telvotype.Update];
  private static instance?: TelvoMgr;

  /** When the load being timed started, in device milliseconds. */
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

  /** Reports an ad event. iOS only, and only for players who are shown ads. */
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
      old_accountid: old ? `${old}@app_store${channel?.getChannelAlias()}${gameConfig.account_domain}` : '',
    });
  }

  /** Forwards a report through the native shell. */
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

/** Serialises a report for the iOS shell, which takes a single string. */
function inOne(type: Telvotype, record: object): string {
  const text = JSON.stringify(record);
  return JSON.stringify({ type, jsonstr: text, datastr: text });
}
