/*
 * Unlocks a coin's reward after the player shares the game or watches an ad, depending on the coin
 * type. Both ways take the same controls to hold and the same callback. An ad leaves the holding
 * to `watchAd`, while a share takes and releases the hold here.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { COINS_SHARE_TITLE, SHARE_FAILED } from '#config/TextId';
import { tip } from '#config/tip';
import type { Node } from '#engine';
import { AD_POS } from '#platform/AD_POS';
import { sdkPlatform } from '#platform/sdkPlatform';
import { holdForShare } from '#platform/share/holdForShare';
import { WatchADType } from '#platform/share/watchAdLog';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { watchAd } from '#ui/watchAd';

const LOG = { page: 'EventView', control: 'AD coin btn', type: WatchADType.ADCoin, place: 'EventView' };

/**
 * Plays the ad or makes the share that a coin asks for. `unlocked` runs only if that is completed. Until then, the controls
 * in `hold` take no click.
 */
export function unlockMultiplier(coinType: number, hold: readonly Node[], unlocked: () => void): void {
  // Any type other than `SHARE_COIN` leads to an ad.
  if (coinType === ITEM_PROP_TYPE.SHARE_COIN) share(hold, unlocked);
  else watchAd({ pos: AD_POS.GET_COIN_AD, hold, log: LOG }, unlocked);
}

function share(hold: readonly Node[], shared: () => void): void {
  // Taken before the share starts, so that another tap on these controls can't start a second one
  // meanwhile.
  const release = holdForShare(...hold);
  const message = {
    shareId: String(COINS_SHARE_TITLE),
    title: GameLanguage.getTextById(COINS_SHARE_TITLE),
    imagePath: ResManager.getShareDir('main_share/00007.png'),
    query: `user_id=${PlayerProxy.getCurPlayerProxy().userId}`,
  };
  // Gives the controls back first, so that the player can try again after reading the message.
  const failed = () => {
    release();
    tip(SHARE_FAILED);
  };
  sdkPlatform()?.share(message, shared, failed);
}
