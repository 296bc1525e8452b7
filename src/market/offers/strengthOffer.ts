import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import { findView } from '#scene/view/openView';
import { MarketGoodType } from '../marketTypes';
import { check_show_flash_sale_gift } from './flow';
import { offerRun } from './OfferRun';
import { PopFlashSaleView } from './PopFlashSaleView';

/** Loads the ad market's badge. If it is on, declining an offer of strength leads there. */
export function askForAdMarket(): void {
  notify('CHECK_COMMON_RED_POINT', RedPointType.AD_MARKET);
}

/** May offer strength to a player who can't throw. Repeated throws don't disturb an offer that is open. */
export function offerStrength(): void {
  const isOpen = offerRun().isLoading || findView(PopFlashSaleView)?.isOpen;
  if (getModuleSwitch('AP_PAY_GUIDE_OPEN') && !isOpen) {
    askForAdMarket();
    check_show_flash_sale_gift(MarketGoodType.SINGLE_STRENGTH);
  }
}
