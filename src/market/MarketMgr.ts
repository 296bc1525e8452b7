import { getGeneralConfig } from '#config/getGeneralConfig';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { device } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { VIEW_TYPE } from '#scene/view/viewTypes';
import { MarketEntryType, MarketGoodType } from './marketTypes';
import { playOrderAnimation } from './orders/orderAnimation';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the shop at a section of its goods. */
    DIRECT_TO_GOOD_TITLE: number;
  }
}

/** The sections of the shop's goods. */
const SECTIONS: { readonly [T in MarketGoodType]?: number } = {
  [MarketGoodType.SINGLE_STRENGTH]: 2,
  [MarketGoodType.SINGLE_DOGFOOD]: 3,
  [MarketGoodType.SINGLE_GOLD]: 4,
};

const GUESTS_CANT_PAY = 200447;
const NOT_ON_THIS_DEVICE = 101163;

/** Decides whether the shop is available and what it may sell, and opens it. */
export class MarketMgr {
  static readonly getInstance = perPlayer(() => new MarketMgr());

  getMarketEnableType(): MarketEntryType {
    if (this.platform_enable_recharge()) return MarketEntryType.ENABLE_MARKET;
    const hasDiamonds = PlayerProxy.getCurPlayerProxy().bag.diamond_cnt > 0;
    return hasDiamonds || (device.ios && cur_sdk() !== SDK_TYPE.SDK_FACEBOOK)
      ? MarketEntryType.UNABLE_CONSUME_DIAMOND
      : MarketEntryType.UNABLE_NOT_CONSUME;
  }

  /** Whether the player can pay with money. */
  platform_enable_recharge(): boolean {
    return getModuleSwitch('IN_APP_PURCHASE_OPEN') === 1 && (sdkPlatform()?.payable() ?? false);
  }

  /**
   * Starts a real-money purchase of `chargeId`. Goods that share a charge id are distinguished by their package.
   * `extra` is passed on to the order service.
   */
  createOrder(chargeId: string, count = 1, extra: object = {}, package_id = 0): void {
    if (PlayerProxy.getCurPlayerProxy().is_anonymous) return tip(GUESTS_CANT_PAY);
    if (this.getMarketEnableType() === MarketEntryType.UNABLE_CONSUME_ALL) return tip(NOT_ON_THIS_DEVICE);
    sdkPlatform()?.createOrder(chargeId, count, { ...extra, package_id });
    // This host doesn't report cancelled payments.
    if (cur_sdk() !== SDK_TYPE.SDK_4399) playOrderAnimation();
  }

  isShopOpened(): boolean {
    const { star, views } = PlayerProxy.getCurPlayerProxy();
    const { STAR_FOR_MARKET_OPEN = 0 } = getGeneralConfig('global/args_uncommon') ?? {};
    const isKnown = star > STAR_FOR_MARKET_OPEN || views.viewShouldShow(VIEW_TYPE.MARKET);
    return isKnown && this.getMarketEnableType() !== MarketEntryType.UNABLE_NOT_CONSUME;
  }

  /** Whether to show a notice that payments are unavailable on this device but work on others. */
  shallDirectToAndroid(): boolean {
    return device.ios && !this.platform_enable_recharge() && getModuleSwitch('IOS_SHOP_OPEN') === 2;
  }

  /** Offers what the player is short of. `_args` names what it was needed for, such as a step of the home. */
  check_show_flash_sale_gift(need: MarketGoodType, _args: readonly number[] = []): void {
    this.dumpToMarketByNeedType(need);
  }

  /** Opens the shop at the section that sells what the player needs. */
  dumpToMarketByNeedType(need: MarketGoodType): void {
    const section = SECTIONS[need];
    if (need === MarketGoodType.SINGLE_DIAMOND) notify('SHOW_MARKET_VIEW', 'boxGems');
    else if (section) notify('DIRECT_TO_GOOD_TITLE', section);
  }
}
