import { device } from '#engine';
import { type SystemInfo, unknownSystem } from '../SystemInfo';
import { attempt } from './attempt';
import type { PlatformBridge } from './PlatformBridge';
import { nativeRuntime } from './runtime';

/** Reads the device information from the shell. Returns null on failure, so that the caller can retry later. */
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
