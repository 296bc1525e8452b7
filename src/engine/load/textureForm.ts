import { device } from '../host/device';
import { urls } from './formatUrl';

/** Inserts a texture format's folder into a URL, after the CDN's game folder. */
function inFolder(url: string, folder: string): string {
  const { gameRoot } = urls;
  return gameRoot ? url.replace(gameRoot, `${gameRoot}/${folder}`) : url;
}

/** The URL of an atlas description. Low-end devices get smaller pages, with their own description. */
export function atlasUrl(url: string): string {
  return device.loadImageType === 'pvr' && device.isPerformanceLevelLow ? inFolder(url, 'pvr_scale') : url;
}

/** The URL of an image's compressed version. URLs of other files than PNGs are unchanged. */
export function compressedUrl(url: string): string {
  if (device.loadImageType !== 'pvr' || !url.includes('png')) return url;
  return inFolder(url.replace('.png', '.pvrgz'), device.isPerformanceLevelLow ? 'pvr_scale' : 'pvr');
}
