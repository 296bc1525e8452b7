/*
 * Follows the gift for the month's first payment through the states that the server reports. A
 * query and a server push both store the info before they notify, so a page opened by the
 * notification finds it in the market state.
 */
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { marketState } from '../marketState';
import type { FirstPurchaseInfo } from '../wire';

const OFFERED = 1;
const CLAIMABLE = 2;
const REWARD_PAUSE_MS = 500;

/** Loads the gift for the month's first payment, and announces it if it is on offer. */
export function reqFirstPurchasePackageInfo(): void {
  const announce = (info: FirstPurchaseInfo) => {
    if (!info.reward_info.some(({ state }) => state === OFFERED || state === CLAIMABLE)) return;
    marketState().firstPurchaseData = info;
    notify('SHOW_FIRST_PURCHASE_PACKAGE', info);
  };
  GameMessageMgr.ask('market/query_month_first_purchase_info', {}, announce, quietly);
}

export function onFirstPurchaseFeedBack(info: FirstPurchaseInfo): void {
  // A push that only offers the gift is ignored here; `announce` above accepts both states.
  if (!info.reward_info.some(({ state }) => state === CLAIMABLE)) return;
  marketState().firstPurchaseData = info;
  notify('POP_FIRST_PURCHASE_PACKAGE', info);
}

export function reqMonthFirstPurchaseReward(pack_id: string): void {
  const state = marketState();
  GameMessageMgr.ask('market/query_month_first_purchase_reward', { pack_id }, ({ reward_list }) => {
    for (const [i, data] of reward_list.entries()) {
      // Spaces the pop-ups out: three rewards show after 0, 500 and 1000 ms.
      clock.once(i * REWARD_PAUSE_MS, state, () => notify('COMMON_GET_AWARD', { data }));
    }
  });
}
