/*
 * Hands the whole order to one SDK call and turns its promise into the order's outcome.
 */
import { ORDER_FAILED, PAYMENT_RECEIVED } from '#config/TextId';
import { tip } from '#config/tip';
import { GameLogger } from '#log/GameLogger';
import type { BaseSDK } from '../BaseSDK';
import { tessikHost } from '../Tessik';
import { OrderWatch } from './OrderWatch';

/** Creates and pays an order through the publisher's SDK, on hosts where it does both. */
export function orderByTessik(channel: BaseSDK, goodsId: string, extInfo?: object): void {
  // Created before the checks, so that a refusal also reaches the market as a failed order.
  const order = new OrderWatch(goodsId);
  const { OrderInfo } = tessikHost();
  const tessik = channel.getTessik();
  if (!channel.payable() || !tessik || !OrderInfo) {
    tip(ORDER_FAILED);
    return order.failed('this platform is not payable');
  }
  const info = new OrderInfo(goodsId);
  if (extInfo) info.setExtInfo(JSON.stringify(extInfo));
  tessik.tsCheckOrder(info).then(
    ({ orderId }) => {
      GameLogger.LogInfo(`order ${orderId} is paid`);
      tip(PAYMENT_RECEIVED);
      order.paid();
    },
    (error: unknown) => order.failed(error instanceof Error ? String(error.stack) : JSON.stringify(error)),
  );
}
