import { GameLanguage } from '#config/GameLanguage';
import type { ShareImage } from '#config/ShareImage';
import type { TextId } from '#config/TextId';
import { sdkPlatform } from '#platform/sdkPlatform';
import { logShare } from '#platform/share/logShare';
import { shareQuery } from '#platform/share/query';
import { ResManager } from '#res/ResManager';

interface Invitation {
  /** The kind of help, as named in share links. */
  shareType: 'help_skill_point' | 'help_strength';
  title: TextId;
  image: ShareImage;
  /** The calling view, for the log. */
  viewName: string;
}

/** Shares an invitation through the host, and logs the result. */
export function inviteFriends({ shareType, title, image, viewName }: Invitation): void {
  const message = {
    shareId: '30000074',
    title: GameLanguage.getTextById(title),
    imagePath: ResManager.getShareDir(image),
    query: shareQuery(shareType),
  };
  const note = (outcome: 'successfully' | 'failed') => () => logShare(viewName, shareType, { outcome });
  sdkPlatform()?.share(message, note('successfully'), note('failed'));
}
