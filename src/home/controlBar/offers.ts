import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { marketState } from '#market/marketState';
import { isFirstTime } from '#market/offers/unasked';
import { PlayerProxy } from '#player/PlayerProxy';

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
