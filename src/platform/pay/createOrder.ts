import { ORDER_FAILED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { clock, httpPost } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { parseJSON } from '#util/json';
import type { BaseSDK } from '../BaseSDK';
import { serverLink } from '../serverLink';
import { OrderWatch } from './OrderWatch';
import { payService } from './payService';

declare module '#net/Requests' {
  interface Requests {
    /** Signs one of the player's own orders. Only the server has the billing key. */
    'market/sign_order': { args: { body: string }; reply: { signature: string } };
  }
}

/** The order service's response. `data` is opaque and is passed on to the host's payment. */
export interface OrderResponse {
  code: number | string;
  sn: string;
  /** Why the order is refused, if the player should know. */
  reason?: string;
  data?: Readonly<Record<string, unknown>>;
}

/** The arguments of a host payment, which must end the order as paid or failed. */
export interface PayArgs {
  order_response: OrderResponse;
  goods_id: string;
  goods_count: number;
  order: OrderWatch;
}

/** Creates an order with the order service and pays for it through the channel. */
export function createOrder(channel: BaseSDK, goodsId: string, count: number, extInfo?: object): void {
  const order = new OrderWatch(goodsId);
  if (!channel.payable()) {
    GameLogger.LogError('this platform is not payable');
    return refuse(order, 'not payable');
  }
  const body = JSON.stringify(orderRecord(channel, goodsId, count, extInfo));
  serverLink.now.ask('market/sign_order', { body }, (signed) => {
    if (order.destroyed) return;
    if (!signed) return refuse(order, 'not signed');
    const headers = { 'X-Client-Sign': signed.signature };
    const answered = ({ status, data }: { status: number; data: unknown }) => {
      if (status === 0) refuse(order, 'no answer');
      else channel.onCreateOrder(String(data), goodsId, count, order);
    };
    httpPost(payService.orderUrl, body, order, answered, { headers });
  });
}

/** Builds a new record for each order, so that nothing carries over from an earlier order or player. */
function orderRecord(channel: BaseSDK, goodsid: string, goodscount: number, extInfo?: object): object {
  const { roleid = channel.getRoleId(), ...args } = channel.channelConfig.all();
  return {
    ...args,
    extra: channel.getExtJson(),
    ...(extInfo && { ext_info: JSON.stringify(extInfo) }),
    goodsid,
    goodscount,
    sdkuid: channel.getSDKUid(),
    roleid,
    sdk_version: channel.getSDKVersion(),
    timestamp: Math.floor(clock.wallTime() / 1000),
  };
}

/** Handles the order service's response by paying for the created order. */
export function payOrder(
  channel: BaseSDK,
  response: string,
  goods_id: string,
  goods_count: number,
  order: OrderWatch,
): void {
  const order_response = parseJSON<OrderResponse>(response);
  if (order_response === undefined) {
    GameLogger.LogError(`the order service answers ${response.slice(0, 200)}`);
  }
  GameLogger.LogInfo(`===========order-result==========${order_response?.code} ${order_response?.sn}`);
  if (Number(order_response?.code) !== 200) refuse(order, 'refused', order_response?.reason);
  else channel.pay({ order_response: order_response!, goods_id, goods_count, order });
}

function refuse(order: OrderWatch, why: string, reason?: string): void {
  if (reason) notify('SHOW_TIPS', { text: reason });
  else tip(ORDER_FAILED);
  order.failed(why);
}
