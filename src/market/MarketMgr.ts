/*
 * Gathers the market's functions from several modules behind one shared object, so that other
 * features need a single import. The class has no logic or changing state: its fields merely refer
 * to the imported functions.
 */
import { can_show_good, isBuyCntLimit, isExpired, isGoodsExist } from './goods/availability';
import { getGiftGoodItems, getGiftGoodType } from './goods/contents';
import * as mode from './mode';
import { checkShowAdVip, tryGetAdVip, tryGetSmallVip } from './offers/afterAds';
import { check_show_flash_sale_gift, dumpToMarketByNeedType } from './offers/flow';
import { createOrder } from './orders/cash';
import { buyGoods, checkDiamondIsEnough, sendReqBuyItem, showBuyDiamondTips } from './orders/diamonds';

/** What other features use of the market. The state behind it is `marketState`. */
export class MarketMgr {
  /**
   * Created while this module loads, which also reads the functions for the fields below. The
   * imported modules must have been evaluated by then; an import cycle that breaks this order can
   * make the creation fail or leave a field undefined.
   */
  private static readonly instance = new MarketMgr();

  static getInstance(): MarketMgr {
    return MarketMgr.instance;
  }

  // What may be sold.
  readonly getMarketEnableType = mode.getMarketEnableType;
  readonly platform_enable_recharge = mode.platform_enable_recharge;
  readonly isShopOpened = mode.isShopOpened;
  readonly shallDirectToAndroid = mode.shallDirectToAndroid;
  readonly legalRiskProtectOpen = mode.legalRiskProtectOpen;
  readonly checkBtnLegalRisk = mode.checkBtnLegalRisk;

  // Goods.
  readonly isBuyCntLimit = isBuyCntLimit;
  readonly isExpired = isExpired;
  readonly isGoodsExist = isGoodsExist;
  readonly can_show_good = can_show_good;
  readonly getGiftGoodItems = getGiftGoodItems;
  readonly getGiftGoodType = getGiftGoodType;

  // Purchases.
  readonly buyGoods = buyGoods;
  readonly createOrder = createOrder;
  readonly sendReqBuyItem = sendReqBuyItem;

  // Shortages and offers.
  readonly check_show_flash_sale_gift = check_show_flash_sale_gift;
  readonly dumpToMarketByNeedType = dumpToMarketByNeedType;
  readonly checkDiamondIsEnough = checkDiamondIsEnough;
  readonly showBuyDiamondTips = showBuyDiamondTips;
  /**
   * `MarketCommand` calls the same function for `CHECK_SHOW_AD_VIP`, so a change to it affects
   * both ways in.
   */
  readonly checkShowAdVip = checkShowAdVip;
  readonly tryGetAdVip = tryGetAdVip;
  readonly tryGetSmallVip = tryGetSmallVip;
}
