/*
 * Takes a payment in two steps that are joined by a channel event. `preparePay` announces the
 * order, and only a reply from the server raises the event; its listener calls `doPay`, which
 * charges through the host. The order ends as paid or failed according to the host's answer, or as
 * failed if a step can't be taken.
 */
import type { BaseSDK } from '../../BaseSDK';
import { type HostCalls, miniHost } from '../../miniHost';
import type { PayArgs } from '../../pay/createOrder';
import { serverLink } from '../../serverLink';

declare module '../../miniHost' {
  interface MiniHost {
    requestGamePayment?(options: Record<string, unknown> & HostCalls): void;
  }
}

/** Announces an order to the server, then raises `EVENT_PREPARE_PAY_DONE`. */
export function preparePay(channel: BaseSDK, args: PayArgs): void {
  const { gameid, hostid, login_channel, app_channel, pay_channel, platform, aid } =
    channel.channelConfig.all();
  const record = {
    ...{ gameid, hostid, login_channel, app_channel, pay_channel, platform, aid },
    sn: args.order_response.sn,
    sdkuid: channel.getSDKUid(),
    sdk_version: channel.getSDKVersion(),
    roleid: channel.getRoleId(),
    currency: 'CNY',
  };
  serverLink.now.ask('market/prepare_pay', record, (reply) => {
    // No event follows an empty reply, so the order has to be ended here.
    if (reply) channel.event('EVENT_PREPARE_PAY_DONE', args);
    else args.order.failed('not prepared');
  });
}

/** Takes a prepared payment through the host, and reports its result to the server. */
export function doPay(channel: BaseSDK, { order_response: { sn, data }, order }: PayArgs): void {
  const host = miniHost();
  if (!host?.requestGamePayment) return order.failed('this host has no payment');
  const report = (result: 0 | 1) => {
    const pay_channel = String(channel.channelConfig.get('pay_channel'));
    // Sent without a reply handler: the order ends at once, whatever becomes of the report.
    serverLink.now.ask('market/pay_result', { sn, pay_channel, result });
    if (result) order.paid();
    else order.failed('not paid');
  };
  host.requestGamePayment({
    mode: 'game',
    env: 0,
    currencyType: 'CNY',
    platform: channel.getPlatformSystemInfo().platform,
    buyQuantity: data?.buyQuantity,
    zoneId: '1',
    success: () => report(1),
    fail: () => report(0),
  });
}
