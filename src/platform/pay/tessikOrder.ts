import { tip } from '#config/tip';
import { GameLogger } from '#log/GameLogger';
import type { BaseSDK } from '../BaseSDK';
import { tessikHost } from '../Tessik';
import { OrderWatch } from './OrderWatch';

const PAID = 101084;
const NOT_PAYABLE = 100275;

/** Creates and pays an order through the publisher's SDK, on hosts where it does both. */
export function orderByTessik(channel: BaseSDK, goodsId: string, extInfo?: object): void {
  const order = new OrderWatch(goodsId);
  const { OrderInfo } = tessikHost();
  const tessik = channel.getTessik();
  if (!channel.payable() || !tessik || !OrderInfo) {
    tip(NOT_PAYABLE);
    return order.failed('this platform is not payable');
  }
  const info = new OrderInfo(goodsId);
  if (extInfo) info.setExtInfo(JSON.stringify(extInfo));
  tessik.tsCheckOrder(info).then(
    ({ orderId }) => {
      GameLogger.LogInfo(`order ${orderId} is paid`);
      tip(PAID);
      order.paid();
    },
    (error: unknown) => order.failed(error instanceof Error ? String(error.stack) : JSON.stringify(error)),
  );
}
