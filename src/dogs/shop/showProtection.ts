import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { MarketMgr } from '#market/MarketMgr';
import { GetCoinAnimType } from '#ui/reward/awardPages';

/** Where a draw is sold as coins with a gift, shows those coins. */
export function showProtection([coins]: readonly ItemAmount[] = []): void {
  if (!coins || !MarketMgr.getInstance().legalRiskProtectOpen()) return;
  notify('FLY_GET_COIN', { showType: GetCoinAnimType.Normal, valueStr: `+${coins.amount}` });
}
