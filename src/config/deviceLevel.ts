import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

export type DeviceLevel = 'high' | 'middle' | 'low';

declare module './Tables' {
  interface Tables {
    'device/level': Rows<DeviceLevel>;
  }
}

/** How much a device can do, by its model; undefined for one that isn't listed. */
export function getDeviceLevel(model: string): DeviceLevel | undefined {
  return getGeneralConfig('device/level')?.[model];
}
