import { getFruitConfig } from '#config/fruits';
import { GameLanguage } from '#config/GameLanguage';
import { tip } from '#config/tip';
import { Now } from '#core/serverTime';
import { getNowFormatDate } from '#core/time/dates';
import { GameLogger } from '#log/GameLogger';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import type { SubOrder } from './OrderMgr';

export const SHARE_HELP_ORDER = 'help_order';
const [TITLE, NOT_SHARED] = [30000013, 61000003] as const;

/** Shares a request for a sub-order's fruit. The share table decides where it goes, or plays an ad instead. */
export function askForFruit(order_id: number, { orderIndex: order_index, itemType }: SubOrder): void {
  const { userId: user_id } = PlayerProxy.getCurPlayerProxy();
  const pairs = {
    share_type: SHARE_HELP_ORDER,
    user_id,
    share_timestamp: Now() / 1000,
    order_index,
    order_id,
  };
  const message = {
    shareId: String(TITLE),
    title: GameLanguage.getTextById(TITLE),
    imagePath: ResManager.getShareDir(getFruitConfig()[itemType]?.cHelpRes ?? 'main_share/00001.jpg'),
    query: Object.entries(pairs)
      .map((pair) => pair.join('='))
      .join('&'),
  };
  const record = {
    behavior: 'share',
    viewName: 'OrderView',
    component: 'help btn',
    descript: 'ask for fruit',
  };
  GameLogger.LogInfo(
    JSON.stringify({ ...record, time: getNowFormatDate(), shareType: SHARE_HELP_ORDER }),
    'share',
  );
  sdkPlatform()?.share(message, undefined, () => tip(NOT_SHARED));
}
