import type { Button } from '#engine';
import { ResManager } from '#res/ResManager';

/** What the help button of a shared message does. The share area fills this in. */
export const shareActions: {
  showHelpButton?: (query: string) => boolean;
  /** Follows the share's link, and then disables the button. */
  shareActionHandler?: (query: string, button: Button) => void;
} = {};

/** The image of a shared message. The server empties an address that isn't the game's own. */
export function shareImage(url: string): string {
  return url || ResManager.getResDir('home_share/00005.png');
}
