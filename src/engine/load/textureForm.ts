import { device } from '../host/device';
import { urls } from './formatUrl';

/** The folder of the game's resources below the base address. */
const GAME_FOLDER = 'game/';

/** Puts a folder for one form of textures behind the game's own. */
function inFolder(url: string, folder: string): string {
  const base = url.startsWith(urls.basePath) ? urls.basePath.length : 0;
  const path = url.slice(base);
  const at = path.startsWith(GAME_FOLDER) ? 0 : path.indexOf(`/${GAME_FOLDER}`) + 1;
  if (at === 0 && !path.startsWith(GAME_FOLDER)) return url;
  const end = base + at + GAME_FOLDER.length;
  return `${url.slice(0, end)}${folder}/${url.slice(end)}`;
}

/** Where the description of an atlas lies; weak devices get smaller pages, with a description of their own. */
export function atlasUrl(url: string): string {
  return device.loadImageType === 'pvr' && device.isPerformanceLevelLow ? inFolder(url, 'pvr_scale') : url;
}

/** Where the compressed form of a picture lies. Files that are no PNG stay as they are. */
export function compressedUrl(url: string): string {
  if (device.loadImageType !== 'pvr' || !url.includes('png')) return url;
  return inFolder(url.replace('.png', '.pvrgz'), device.isPerformanceLevelLow ? 'pvr_scale' : 'pvr');
}
