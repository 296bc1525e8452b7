import { tip } from '#config/tip';
import { GameLogger } from '#log/GameLogger';
import { type Tessik, tessikHost } from '../Tessik';
import { OrderWatch } from './OrderWatch';

const PAID = 101084;

/** Creates and pays an order through the publisher's SDK, on hosts where it does both. */
export function orderByTessik(tessik: Tessik | null, goodsId: string, extInfo?: object): void {
  const order = new OrderWatch(goodsId);
  const { OrderInfo } = tessikHost();
  if (!tessik || !OrderInfo) return order.failed('there is no SDK');
  const info = new OrderInfo(goodsId);
  if (extInfo) info.setExtInfo(JSON.stringify(extInfo));
  tessik.tsCheckOrder(info).then(
    ({ orderId }) => {
      GameLogger.LogInfo(`order ${orderId} is paid`);
      tip(PAID);
      order.paid();
    },
    (error: unknown) => order.failed(String(error)),
  );
}
