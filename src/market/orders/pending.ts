import { notify } from '#core/GameFacade';
import { marketState, nowInSeconds } from '../marketState';

/** Counts a started purchase, so that the goods aren't offered again meanwhile. */
export function beginPurchase(id: number): void {
  const { flash_sale_info, item_info } = marketState();
  const record = flash_sale_info.get(id) ?? item_info.get(id);
  if (record) record.try_buy = (record.try_buy ?? 0) + 1;
}

/** Records a successful purchase. */
export function recordPurchase(id: number, cnt: number): void {
  const { flash_sale_info, item_info } = marketState();
  const [gift, item] = [flash_sale_info.get(id), item_info.get(id)];
  if (item) item.cnt = cnt;
  if (gift) {
    gift.last_buy_time = nowInSeconds();
    gift.buy_cnt += cnt;
    notify('QUERY_FLASH_SALE_INFO');
  }
  endPurchase(id, true);
}

export function endPurchase(id: number, succeeded: boolean): void {
  const { flash_sale_info, item_info, holiday_package } = marketState();
  for (const record of [flash_sale_info.get(id), item_info.get(id)]) if (record) record.try_buy = 0;
  if (!holiday_package.has(id)) return;
  holiday_package.clear();
  notify('REQ_HOLIDAY_PACKAGE_PAID_INFO', succeeded);
}

/** Ends the purchases of all goods with this charge id, after a failed or cancelled payment. */
export function clear_try_buy(chargeId: string): void {
  for (const { id, charge_id } of marketState().item_info.values()) {
    if (String(charge_id) === chargeId) endPurchase(id, false);
  }
}
