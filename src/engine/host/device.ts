/** What the client knows about the device. The host sets the kind; the channel and the game fill in the rest. */
export interface Device {
  /** A desktop computer. */
  pc: boolean;
  mobile: boolean;
  android: boolean;
  ios: boolean;
  /** Inside the app of a mini-game host, which has no document. */
  miniGame: boolean;
  /** Inside the native runtime of an app shell. */
  native: boolean;
  /** An old phone that can't hold the whole working set in memory. */
  isPerformanceLevelLow: boolean;
  /** The file format in which atlas pages are downloaded. */
  loadImageType: 'png' | 'pvr' | 'ktx';
  /** The supported compressed texture families: `astc`, `etc2`. */
  textureFormats: readonly string[];
}

export const device: Device = {
  pc: false,
  mobile: false,
  android: false,
  ios: false,
  miniGame: false,
  native: false,
  isPerformanceLevelLow: false,
  loadImageType: 'png',
  textureFormats: [],
};

/** Whether the game runs on a desktop computer outside any app. Mini-game hosts also run on Windows. */
export function isDesktopBrowser(): boolean {
  return device.pc && !device.miniGame && !device.native;
}

/** Detects the device from a browser's user agent. An iPad identifies as a Mac with a touch screen. */
export function deviceOf(userAgent: string, touchPoints = 0): Partial<Device> {
  const ios = /iPhone|iPad|iPod/.test(userAgent) || (/Macintosh/.test(userAgent) && touchPoints > 1);
  const android = /Android/.test(userAgent);
  const mobile = ios || android || /Mobile/.test(userAgent);
  return { ios, android, mobile, pc: !mobile };
}
