import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import type { AD_POS } from '#platform/AD_POS';
import type { Delivery, FailedDelivery } from '#platform/pay/takeDelivery';
import { sendReqPreCreateOrder, sendReqQueryFlashGift, sendReqQueryMarketInfo } from './goods/queries';
import type { PreOrder } from './notifications';
import { checkShowAdVip } from './offers/afterAds';
import { onOrderFailed, onOrderPaid } from './orders/cash';
import { showDelivery, showFailedDelivery } from './orders/deliveries';

declare module '#core/Notifications' {
  interface Notifications {
    /** The page that offered an ad at this position has closed, so the shop may offer ad-free play. */
    CHECK_SHOW_AD_VIP: AD_POS;
  }
}

const names = [
  'REQ_MARKET_INFO',
  'QUERY_FLASH_SALE_INFO',
  'PRE_CREATE_ORDER',
  'SEND_ORDER_PAY',
  'ORDER_FAILED',
  'GOODS_DELIVERED',
  'DELIVERY_FAILED',
  'CHECK_SHOW_AD_VIP',
] as const;

/** Loads the market's state and follows the player's orders. Each page has a command of its own. */
export class MarketCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_market_info(types: readonly string[]): void {
    sendReqQueryMarketInfo(types);
  }

  _do_query_flash_sale_info(): void {
    sendReqQueryFlashGift();
  }

  _do_pre_create_order(order: PreOrder): void {
    sendReqPreCreateOrder(order);
  }

  _do_send_order_pay({ goodsId }: { goodsId: string }): void {
    onOrderPaid(goodsId);
  }

  _do_order_failed({ goodsId }: { goodsId: string }): void {
    onOrderFailed(goodsId);
  }

  _do_goods_delivered(delivery: Delivery): void {
    showDelivery(delivery);
  }

  _do_delivery_failed(failure: FailedDelivery): void {
    showFailedDelivery(failure);
  }

  _do_check_show_ad_vip(position: AD_POS): void {
    checkShowAdVip(position);
  }
}
