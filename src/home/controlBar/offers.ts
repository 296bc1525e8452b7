import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { holidayGift } from '#hud/gifts/holidayGift';
import { marketState } from '#market/marketState';
import { areOffersPaused } from '#market/offers/timing';
import { countOffer, hasOfferedToday } from '#market/offers/unasked';
import { PlayerProxy } from '#player/PlayerProxy';
import { entries } from '#scene/entries';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

/** Returns true the first time that it is called with a key for the player. */
function isFirstTime(key: string): boolean {
  if (LocalStorageMgr.getUserItem(key)) return false;
  LocalStorageMgr.setUserItem(key, '1');
  return true;
}

/** Each holiday pack opens by itself once, as soon as the player may be offered it. */
export function popHolidayGift(): void {
  const pack = holidayGift().holidayPackage;
  const entry = entries.holiday_gift;
  if (!pack || !entry?.isShown?.() || areOffersPaused() || hasOfferedToday()) return;
  if (!isFirstTime(`holiday_package_${pack.goods_id}`)) return;
  countOffer();
  entry.open();
}

/** The pack for the month's first payment opens by itself once, and later now and then; never at a run's first check. */
export function checkPopMonthFirstCharge(): void {
  const market = marketState();
  const pack = market.firstPurchaseData;
  const { highestStar } = PlayerProxy.getCurPlayerProxy();
  if (!pack) return;
  const isFirstCheck = !market.firstPurchaseShowed;
  market.firstPurchaseShowed = true;
  if (isFirstCheck || highestStar < ConstVal('MONTH_FIRST_PURCHASE_FIRST_OPEN_STAR', 0)) return;
  const isLucky =
    highestStar >= ConstVal('MONTH_FIRST_PURCHASE_RANDOM_OPEN_STAR', Number.POSITIVE_INFINITY) &&
    Math.round(Math.random() * 100) < ConstVal('MONTH_FIRST_PURCHASE_HOME_OPEN', 0);
  if (isFirstTime(`month_first_purchase_${pack.pack_id_str}`) || isLucky)
    notify('POP_FIRST_PURCHASE_PACKAGE', pack);
}
