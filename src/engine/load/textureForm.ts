import { device } from '../host/device';
import { urls } from './formatUrl';

/** The folder of the game's resources under the base URL. */
const GAME_FOLDER = 'game/';

/** Inserts a texture format's folder into a URL, after the game folder. */
function inFolder(url: string, folder: string): string {
  const base = url.startsWith(urls.basePath) ? urls.basePath.length : 0;
  const path = url.slice(base);
  const at = path.startsWith(GAME_FOLDER) ? 0 : path.indexOf(`/${GAME_FOLDER}`) + 1;
  if (at === 0 && !path.startsWith(GAME_FOLDER)) return url;
  const end = base + at + GAME_FOLDER.length;
  return `${url.slice(0, end)}${folder}/${url.slice(end)}`;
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
