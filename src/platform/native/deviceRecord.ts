import { device } from '#engine';
import { type SystemInfo, unknownSystem } from '../SystemInfo';
import { attempt } from './attempt';
import type { PlatformBridge } from './PlatformBridge';
import { nativeRuntime } from './runtime';

/** The device as the shell describes it; null when it can't, so that it is asked again. */
export function readDevice(bridge: PlatformBridge): SystemInfo | null {
  return attempt(() => {
    const info: Record<string, string> = JSON.parse(bridge.getCommonInfo()) ?? {};
    return {
      ...unknownSystem(),
      model: info.mobileModel ?? '',
      brand: info.mobildBrand ?? '',
      platform: device.ios ? 'ios' : 'android',
      version: nativeRuntime()?.clientVersion ?? '',
      ...info,
      mobileBrand: info.mobildBrand,
    };
  }, null);
}
