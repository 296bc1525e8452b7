import type { ShareImage } from '#config/ShareImage';
import type { TextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import type { Node } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { ShareType } from '#platform/share/enums';
import { shareQuery } from '#platform/share/query';
import { ResManager } from '#res/ResManager';

export interface WindowShare {
  /** Also the id of the share. */
  title: TextId;
  shareType: ShareType;
  /** Shared where the host can't capture the screen. */
  image: ShareImage;
}

/** Shares what the screen shows inside a node. `ended` runs whether the share succeeds or fails. */
export function shareWindow(
  window: Node,
  { title, shareType, image }: WindowShare,
  ended?: () => void,
): void {
  const area = { ...window.localToGlobal({ x: 0, y: 0 }), width: window.width, height: window.height };
  const [query, otherwise] = [shareQuery(shareType), ResManager.getShareDir(image)];
  sdkPlatform()?.shareRecAreaWithCurSceneCapture(
    String(title),
    getTextById(title),
    query,
    area,
    otherwise,
    ended,
    ended,
  );
}
