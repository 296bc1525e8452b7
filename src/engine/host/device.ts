/** What the client knows about the device. The host sets the kind; the channel and the game refine the rest. */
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
  /** The form in which the pages of atlases are fetched. */
  loadImageType: 'png' | 'pvr' | 'ktx';
  /** The families of compressed textures that it draws: `astc`, `etc2`. */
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

/** The kind of device that a browser's user agent tells of; an iPad calls itself a Mac with a touch screen. */
export function deviceOf(userAgent: string, touchPoints = 0): Partial<Device> {
  const ios = /iPhone|iPad|iPod/.test(userAgent) || (/Macintosh/.test(userAgent) && touchPoints > 1);
  const android = /Android/.test(userAgent);
  const mobile = ios || android || /Mobile/.test(userAgent);
  return { ios, android, mobile, pc: !mobile };
}
