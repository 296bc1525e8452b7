import { tip } from '#config/tip';
import { clock, httpPost } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { parseJSON } from '#util/json';
import type { BaseSDK } from '../BaseSDK';
import { serverLink } from '../serverLink';
import { OrderWatch } from './OrderWatch';
import { payService } from './payService';

declare module '#net/Requests' {
  interface Requests {
    /** Only the server knows the key of the billing account. It signs an order that is the player's own. */
    'market/sign_order': { args: { body: string }; reply: { signature: string } };
  }
}

/** The order service's answer. What `data` holds is between the service and the host's payment. */
export interface OrderResponse {
  code: number | string;
  sn: string;
  data?: Readonly<Record<string, unknown>>;
}

/** What the host's payment gets. It ends the order: paid or failed. */
export interface PayArgs {
  order_response: OrderResponse;
  goods_id: string;
  goods_count: number;
  order: OrderWatch;
}

/** The order service can't be reached or refuses. */
const ORDER_REFUSED = 100275;

/** Has the order service create an order, and the channel pay it. */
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

/** Who buys what. Every order tells of the player of now, and of nothing that belonged to another order. */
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

/** Takes the order service's answer: what it created is paid. */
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
  if (Number(order_response?.code) !== 200) refuse(order, 'refused');
  else channel.pay({ order_response: order_response!, goods_id, goods_count, order });
}

function refuse(order: OrderWatch, why: string): void {
  tip(ORDER_REFUSED);
  order.failed(why);
}
