import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';

export type DeviceLevel = 'high' | 'middle' | 'low';

declare module '#config/Tables' {
  interface Tables {
    'device/level': Rows<DeviceLevel>;
  }
}

/** Returns the performance level of a device model; undefined if it isn't listed. */
export function getDeviceLevel(model: string): DeviceLevel | undefined {
  return getGeneralConfig('device/level')?.[model];
}
