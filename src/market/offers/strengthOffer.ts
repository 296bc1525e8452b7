import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import { findView } from '#scene/view/openView';
import { MarketGoodType } from '../marketTypes';
import { check_show_flash_sale_gift } from './flow';
import { offerRun } from './OfferRun';
import { PopFlashSaleView } from './PopFlashSaleView';

/** May offer strength to a player who can't throw. Repeated throws don't disturb an offer that is open. */
export function offerStrength(): void {
  const isOpen = offerRun().isLoading || findView(PopFlashSaleView)?.visible;
  if (getModuleSwitch('AP_PAY_GUIDE_OPEN') && !isOpen) {
    // Declining the offer leads to the ad market, if this badge is on.
    notify('CHECK_COMMON_RED_POINT', RedPointType.AD_MARKET);
    check_show_flash_sale_gift(MarketGoodType.SINGLE_STRENGTH);
  }
}
