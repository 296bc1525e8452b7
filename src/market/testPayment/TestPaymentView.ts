/*
 * Plays the part of a payment dialog. `showOrder` keeps the order and shows its name and price;
 * paying then asks the server to settle it by its `sn`, while cancelling just closes the sheet.
 * The callback that runs when the sheet ends reports the order as failed, which has no effect on a
 * paid one.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import type { PayArgs } from '#platform/pay/createOrder';
import * as ui from '#ui/pages';
import { getMarketGood } from '../tables';

/** Stands in for a host's payment dialog. No money is involved. */
export class TestPaymentView extends ui.game.shop.TestPaymentUI {
  private args: PayArgs | null = null;

  override init(): void {
    super.init();
    this.btnPay.onClick(this, this.pay);
    this.btnCancel.onClick(this, this.closeView);
  }

  showOrder(args: PayArgs): void {
    // Without data, `Number(id)` is NaN, so neither table has a row and both labels stay empty.
    const { id, name = '', price = '' } = args.order_response.data ?? {};
    this.args = args;
    // In the player's language, which the order service doesn't know.
    const good = getMarketGood(Number(id));
    const pack = getGeneralConfig('market/diamond_market')?.[Number(id)];
    this.labName.text = good?.cName ?? pack?.cTitle ?? String(name);
    this.labPrice.text = good?.cPrice ?? pack?.cPriceShow ?? String(price);
  }

  private pay(): void {
    const { order, order_response } = this.args!;
    if (order.destroyed) return this.closeView();
    const paid = () => {
      // Must come before closing, because the end of the sheet fails an order that isn't paid yet.
      order.paid();
      if (!this.destroyed) this.closeView();
    };
    const onRefused = (refusal: Refusal) => {
      showReason(refusal);
      if (!this.destroyed) this.closeView();
    };
    const hold = [this.btnPay, this.btnCancel];
    GameMessageMgr.ask('market/test_pay', { sn: order_response.sn }, paid, {
      needReSend: true,
      hold,
      onRefused,
    });
  }
}
