import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ASK_FOR_FRUIT, SHARE_FAILED } from '#config/TextId';
import { tip } from '#config/tip';
import { holdClicks, type Node } from '#engine';
import { otherPlayers } from '#hud/otherPlayers';
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { shareQuery } from '#platform/share/query';
import { ResManager } from '#res/ResManager';
import { ifAdsLeft } from '#ui/watchAd';
import { getFruitConfig } from './fruits';
import type { SubOrder } from './OrderMgr';

const AD_SHARE_ID = '61000013';

/** Players who follow nobody have no one to send the link to: they watch an ad instead. */
export const helpShareId = (): string =>
  otherPlayers.followed().length > 0 ? String(ASK_FOR_FRUIT) : AD_SHARE_ID;

/** Shares a request for a sub-order's fruit. The share table decides where it goes, or plays an ad instead. */
export function askForFruit(
  order_id: number,
  { orderIndex: order_index, itemType }: SubOrder,
  button: Node,
): void {
  const message = {
    shareId: helpShareId(),
    title: GameLanguage.getTextById(ASK_FOR_FRUIT),
    imagePath: ResManager.getShareDir(getFruitConfig()[itemType]?.cHelpRes ?? 'main_share/00001.jpg'),
    query: shareQuery(SHARE_TYPE.SHARE_HELP_ORDER, { order_index, order_id }),
  };
  logShare('OrderView', SHARE_TYPE.SHARE_HELP_ORDER, { component: 'help btn' });
  const ask = () => sdkPlatform()?.share(message, undefined, () => tip(SHARE_FAILED), button);
  if (message.shareId !== AD_SHARE_ID) return ask();
  const release = holdClicks(button);
  const left = () => {
    release();
    ask();
  };
  ifAdsLeft({ pos: AD_POS.FRUIT_HELP_AD, limit: getGeneralConfig('share/args')?.ADS }, left, release);
}
