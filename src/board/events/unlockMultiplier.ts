import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { COINS_SHARE_TITLE, SHARE_FAILED } from '#config/TextId';
import { tip } from '#config/tip';
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import { WatchADType, watchADClientLog } from '#platform/share/watchAdLog';
import { watchedAds } from '#platform/watchedAds';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';

const PLACE = ['EventView', 'AD coin btn'] as const;

/** Plays the ad or makes the share that a coin asks for. `unlocked` runs only if that is completed. */
export function unlockMultiplier(coinType: number, unlocked: () => void): void {
  if (coinType === ITEM_PROP_TYPE.SHARE_COIN) share(unlocked);
  else if (ConstVal('CAN_WATCH_AD')) watchAd(unlocked);
  else unlocked();
}

function watchAd(watched: () => void): void {
  watchADClientLog('watching', ...PLACE, 'watchingAD at EventView', WatchADType.ADCoin);
  sdkPlatform()?.reqWatchAd(AD_POS.GET_COIN_AD, () => {
    watchADClientLog('watched', ...PLACE, 'watchedAD at EventView', WatchADType.ADCoin);
    watchedAds().success_view_ad = true;
    watched();
  });
}

function share(shared: () => void): void {
  const message = {
    shareId: String(COINS_SHARE_TITLE),
    title: GameLanguage.getTextById(COINS_SHARE_TITLE),
    imagePath: ResManager.getShareDir('main_share/00007.png'),
    query: `user_id=${PlayerProxy.getCurPlayerProxy().userId}`,
  };
  sdkPlatform()?.share(message, shared, () => tip(SHARE_FAILED));
}
