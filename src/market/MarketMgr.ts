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

/** Whether the shop is there for the player, what it may sell him, and the way to it. */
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
   * Buys with money what an order names as `chargeId`. Goods that share one are told apart by their package; what else
   * the order service has to know goes with it as `extra`.
   */
  createOrder(chargeId: string, count = 1, extra: object = {}, package_id = 0): void {
    if (PlayerProxy.getCurPlayerProxy().is_anonymous) return tip(GUESTS_CANT_PAY);
    if (this.getMarketEnableType() === MarketEntryType.UNABLE_CONSUME_ALL) return tip(NOT_ON_THIS_DEVICE);
    sdkPlatform()?.createOrder(chargeId, count, { ...extra, package_id });
    // That host doesn't tell of a payment that the player gave up.
    if (cur_sdk() !== SDK_TYPE.SDK_4399) playOrderAnimation();
  }

  isShopOpened(): boolean {
    const { star, views } = PlayerProxy.getCurPlayerProxy();
    const { STAR_FOR_MARKET_OPEN = 0 } = getGeneralConfig('global/args_uncommon') ?? {};
    const isKnown = star > STAR_FOR_MARKET_OPEN || views.viewShouldShow(VIEW_TYPE.MARKET);
    return isKnown && this.getMarketEnableType() !== MarketEntryType.UNABLE_NOT_CONSUME;
  }

  /** Whether the player is to hear that he can't pay on this device, but on others. */
  shallDirectToAndroid(): boolean {
    return device.ios && !this.platform_enable_recharge() && getModuleSwitch('IOS_SHOP_OPEN') === 2;
  }

  /** Opens the shop where it sells what the player needs. */
  dumpToMarketByNeedType(need: MarketGoodType): void {
    const section = SECTIONS[need];
    if (need === MarketGoodType.SINGLE_DIAMOND) notify('SHOW_MARKET_VIEW', 'boxGems');
    else if (section) notify('DIRECT_TO_GOOD_TITLE', section);
  }
}
