/*
 * Offers a donut for sharing under one title and share id for all kinds, with a picture of its own
 * where the config names one and a general picture otherwise.
 */
import { getDonutInfoConfig } from '#config/donuts';
import { SHARE_DONUT } from '#config/TextId';
import { getTextById } from '#config/texts';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { ShareType } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { shareQuery } from '#platform/share/query';
import { ResManager } from '#res/ResManager';

/** Opens the host's share sheet for a donut. */
export function shareDonut(type: number, shareType: ShareType, viewName: string, component: string): void {
  sdkPlatform()?.share({
    shareId: String(SHARE_DONUT),
    title: getTextById(SHARE_DONUT),
    imagePath: ResManager.getShareDir(getDonutInfoConfig()[type]?.cShareRes ?? 'main_share/donut.jpg'),
    query: shareQuery(shareType),
  });
  // The log entry doesn't depend on the outcome: it is written right after the request, and also
  // where `sdkPlatform()` yields nothing and the share is skipped.
  logShare(viewName, shareType, { component });
}
