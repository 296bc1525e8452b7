import { GameLanguage } from '#config/GameLanguage';
import { playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { getNowFormatDate } from '#core/time/dates';
import { GameLogger } from '#log/GameLogger';
import { sdkPlatform } from '#platform/sdkPlatform';
import { ResManager } from '#res/ResManager';

interface Invitation {
  /** What the friends help with, as links name it. */
  shareType: 'help_skill_point' | 'help_strength';
  title: number;
  picture: string;
  /** Who asks, for the log. */
  viewName: string;
}

/** Asks friends for help through the host, and notes how that went. */
export function inviteFriends({ shareType, title, picture, viewName }: Invitation): void {
  const message = {
    shareId: '30000074',
    title: GameLanguage.getTextById(title),
    imagePath: ResManager.getShareDir(picture),
    query: `share_type=${shareType}&user_id=${playerId()}&share_timestamp=${Now() / 1000}`,
  };
  const note = (outcome: 'successfully' | 'failed') => () => {
    const record = {
      behavior: 'share',
      viewName,
      component: 'share btn',
      descript: `wx share ${outcome} at ${viewName} share btn`,
      time: getNowFormatDate(),
      shareType,
    };
    GameLogger.LogInfo(JSON.stringify(record), 'share');
  };
  sdkPlatform()?.share(message, note('successfully'), note('failed'));
}
