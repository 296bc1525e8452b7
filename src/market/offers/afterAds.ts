import { BUFF } from '#config/BUFF';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { AD_POS } from '#platform/AD_POS';
import { watchedAds } from '#platform/watchedAds';
import { PlayerProxy } from '#player/PlayerProxy';
import { SMALL_VIP_ID, VIP_GOODS_ID } from '../enums';
import { vipSeconds } from '../goods/availability';
import { marketState } from '../marketState';
import { MarketGoodType } from '../marketTypes';
import { showsCashGoods } from '../mode';
import { check_show_flash_sale_gift } from './flow';
import { offerRun } from './OfferRun';
import { areOffersPaused, draw } from './timing';
import { countOffer, mayOfferUnasked } from './unasked';

/** May offer a card that removes ads, if the player has just watched one. Each ad counts once. */
export function checkShowAdVip(adPos: AD_POS): void {
  if (!watchedAds().success_view_ad) return;
  watchedAds().success_view_ad = false;
  // The home's gifts have ads too.
  if (!mayOfferUnasked()) return;
  if (adPos === AD_POS.NORMAL_STRENGTH_AD) tryGetSmallVip();
  // Once the monthly card has popped up, its flow would open the shop instead.
  else if (offerRun().hasGift(MarketGoodType.MONTH_VIP)) tryGetAdVip(adPos);
}

export function tryGetSmallVip(): void {
  const ads = watchedAds();
  const { GET_VIP_AD_FREE_PROB = 0 } = getGeneralConfig('global/args_uncommon') ?? {};
  if (!canOffer(SMALL_VIP_ID) || !ads.canPopSmallVip || !getModuleSwitch('SMALL_VIP_OPEN')) return;
  if (areOffersPaused() || draw() > GET_VIP_AD_FREE_PROB) return;
  countOffer();
  notify('POP_SMALL_VIP');
  if (ads.continueVideo) ads.canPopSmallVip = false;
}

/** May offer the monthly card. The callback runs once the offer is answered, or at once without one. */
export function tryGetAdVip(adPos: AD_POS, get_callback?: () => void): void {
  if (canOffer(VIP_GOODS_ID) && vipSeconds() <= 0 && adPos !== AD_POS.NORMAL_STRENGTH_AD) {
    if (check_show_flash_sale_gift(MarketGoodType.MONTH_VIP, [-1], { not_lack: 0, get_callback }))
      countOffer();
  } else get_callback?.();
}

function canOffer(card: number): boolean {
  const item = marketState().item_info.get(card);
  const seesAds =
    watchedAds().canRealWatchAD && !PlayerProxy.getCurPlayerProxy().vip.hasBuff(BUFF.BUFF_VIP_AD_FREE);
  return showsCashGoods() && seesAds && item !== undefined && !item.try_buy;
}
