/** Device information from the host. Hosts may add their own fields. */
export interface SystemInfo {
  brand: string;
  model: string;
  pixelRatio: number;
  screenWidth: number;
  screenHeight: number;
  windowWidth: number;
  windowHeight: number;
  statusBarHeight: number;
  language: string;
  version: string;
  system: string;
  /** "ios" or "android" on devices. */
  platform: string;
  fontSizeSetting: number;
  SDKVersion: string;
  /** The host's score of the device; -10 when it gives none. */
  benchmarkLevel: number;
  [more: string]: unknown;
}

export function unknownSystem(): SystemInfo {
  return {
    brand: '',
    model: '',
    pixelRatio: 0,
    screenWidth: 0,
    screenHeight: 0,
    windowWidth: 0,
    windowHeight: 0,
    statusBarHeight: 0,
    language: '',
    version: '',
    system: '',
    platform: '',
    fontSizeSetting: 0,
    SDKVersion: '',
    benchmarkLevel: -10,
  };
}
