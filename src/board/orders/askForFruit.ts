import { getFruitConfig } from '#config/fruits';
import { GameLanguage } from '#config/GameLanguage';
import { tip } from '#config/tip';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { shareQuery } from '#platform/share/query';
import { ResManager } from '#res/ResManager';
import type { SubOrder } from './OrderMgr';

const [TITLE, NOT_SHARED] = [30000013, 61000003] as const;
export const HELP_SHARE_ID = String(TITLE);

/** Shares a request for a sub-order's fruit. The share table decides where it goes, or plays an ad instead. */
export function askForFruit(order_id: number, { orderIndex: order_index, itemType }: SubOrder): void {
  const message = {
    shareId: HELP_SHARE_ID,
    title: GameLanguage.getTextById(TITLE),
    imagePath: ResManager.getShareDir(getFruitConfig()[itemType]?.cHelpRes ?? 'main_share/00001.jpg'),
    query: shareQuery(SHARE_TYPE.SHARE_HELP_ORDER, { order_index, order_id }),
  };
  logShare('OrderView', SHARE_TYPE.SHARE_HELP_ORDER, { component: 'help btn' });
  sdkPlatform()?.share(message, undefined, () => tip(NOT_SHARED));
}
