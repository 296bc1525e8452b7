/*
 * Plays whole purchases against a test server: signing, the order service, the host's payment and
 * the delivery by push. `Market` and `buy` write to `seen`, so one list shows both which events
 * arrived and in what order. Tests cause faults by replacing `channel.payment`, setting `disturb`
 * or making the server lose a request, then advance the game's clock and compare `seen` with the
 * player's diamonds. The setup before each test rebuilds the game, channel and recorded requests.
 */
import { beforeEach, expect, test } from 'vitest';
import { FeatureCommand } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { clock, useHost } from '#engine';
import type { HttpRequest } from '#engine/host/Host';
import { type HeadlessFile, headlessFiles } from '#engine/host/headless';
import { netFeature } from '#net/feature';
import { addPushHandlers } from '#net/pushes';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { httpOf, reportPaid } from '#testing/hosts/billing';
import { TestChannel } from '#testing/testChannel';
import { type TestGame, testConnection } from '#testing/testConnection';
import type { PayArgs } from './createOrder';

/** The order notifications received. The market shows an animation until one arrives. */
const seen: string[] = [];
class Market extends FeatureCommand {
  static override readonly commands = ['SEND_ORDER_PAY', 'ORDER_FAILED', 'GOODS_DELIVERED'] as const;
  _do_send_order_pay(): void {
    seen.push('paid');
  }
  _do_order_failed({ goodsId }: Notifications['ORDER_FAILED']): void {
    seen.push(`failed ${goodsId}`);
  }
  _do_goods_delivered({ charge_id, package_id }: Notifications['GOODS_DELIVERED']): void {
    seen.push(`delivered ${charge_id} of ${package_id}`);
  }
}

/** A host that takes payments and reports them to our server shortly afterwards. */
class PayingChannel extends TestChannel {
  isPayable = true;
  /**
   * A field rather than a method, so that a test can swap the host's behaviour. The server hears
   * of the payment 50 ms after the client, which puts `paid` before `delivered`.
   */
  payment = ({ order_response: { sn }, order }: PayArgs): void => {
    order.paid();
    clock.once(50, {}, () => reportPaid(game.server!, sn));
  };
  override payable(): boolean {
    return this.isPayable;
  }
  override pay(args: PayArgs): void {
    this.payment(args);
  }
}

let game: TestGame;
let channel: PayingChannel;
let requests: HttpRequest[];
/** Replaces the order service's response, to simulate network faults. */
let disturb: ((answer: HeadlessFile) => HeadlessFile) | undefined;

beforeEach(async () => {
  game = await testConnection({}, { log: () => {} });
  game.server!.tables = tablesWith({
    1001: { cPriceType: 'CASH', cPrice: '6', iChargeID: 9001, iFreeGem: 60 },
  });
  channel = new PayingChannel();
  setSdkPlatform(channel);
  channel.init();
  Market.register();
  addPushHandlers(netFeature.pushes!);
  notify('REGISTER_STREAM');
  game.advance(100);
  // Drops whatever arrived during the connection setup, so that expectations start with the
  // purchase.
  seen.length = 0;
  requests = [];
  disturb = undefined;
  const serve = httpOf(() => game.server);
  useHost(
    headlessFiles((url) => (request) => {
      // Recorded before `disturb` runs, so requests whose answers are spoiled are listed too.
      requests.push(request);
      const answer = (serve(url) as (request: HttpRequest) => HeadlessFile)(request);
      return disturb ? disturb(answer) : answer;
    }),
  );
});

/** The market shows its animation when the call has returned. */
function buy(goods = '9001', extra?: object): void {
  // The entry is added after the call returns. A list that starts with `animation` therefore
  // proves that the outcome came later, even for an order refused immediately.
  channel.createOrder(goods, 1, extra);
  seen.push('animation');
}

/**
 * Takes the command without its `market/` prefix, as in `sign_order`.
 */
function lose(request: string): void {
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === request ? { kind: 'loseRequest' } : undefined);
}

const owned = () => game.player.diamond_cnt;

test('a purchase is signed by the server, paid by the host and delivered by push', () => {
  buy('9001', { package_id: 1001 });
  game.advance(1000);
  // The 60 diamonds are the `iFreeGem` of the item table in the setup.
  expect([...seen, owned()]).toEqual(['animation', 'paid', 'delivered 1001 of 1001', 60]);
  // The server holds no open delivery, because the client has acknowledged it with
  // `market/take_delivery`.
  expect(game.player.deliveries).toEqual([]);
  expect(requests[0]!.headers?.['X-Client-Sign']).toMatch(/^[0-9a-f]{64}$/);
});

test('a player may take ten minutes in the wallet app', () => {
  let pay = () => {};
  channel.payment = ({ order }) => {
    pay = () => order.paid();
  };
  buy();
  game.advance(100);
  // The ten minutes pass in a single tick, as when the app was suspended. They exceed the order
  // timeout of 180,000 ms, yet the order must stay open for the late payment.
  clock.tick(600_000);
  pay();
  game.advance(100);
  expect(seen).toEqual(['animation', 'paid']);
});

test('an order contains the current player and nothing from the previous order', () => {
  const sent = () => JSON.parse(String(requests.at(-1)!.body));
  // Channel arguments are spread into each order record, so `hostid` must turn up in the body.
  channel.setChannelArgs('hostid', 3);
  buy('9001', { package_id: 1 });
  game.advance(1000);
  expect(sent()).toMatchObject({ hostid: 3, goodsid: '9001', goodscount: 1, ext_info: '{"package_id":1}' });
  // Stands for a change of account between two orders; the second record must read the id afresh.
  channel.getSDKUid = () => 'other';
  buy();
  game.advance(1000);
  expect(sent()).toMatchObject({ sdkuid: 'other' });
  expect(sent()).not.toHaveProperty('ext_info');
});

test.each<[string, () => void]>([
  ['the channel takes no payments', () => (channel.isPayable = false)],
  ['the server does not sign', () => lose('sign_order')],
  ['the goods are unknown', () => (game.server!.tables = tablesWith({}))],
  ['the order service can not be reached', () => (disturb = () => ({ status: 0, data: null }))],
  ['its answer is no JSON', () => (disturb = () => '<html>')],
  ['the player cancels', () => (channel.payment = ({ order }) => order.failed('cancelled'))],
  ['the host never answers', () => (channel.payment = () => {})],
])('the order animation ends when %s', (_, goWrong) => {
  goWrong();
  buy();
  // 200,000 ms outlasts the order timeout, which is what ends the order when the host never
  // answers. It also shows that a timeout adds no second failure to an order that has already
  // failed.
  game.advance(200_000);
  expect([...seen, owned()]).toEqual(['animation', 'failed 9001', 0]);
});
/**
 * A later entry replaces an earlier one with the same key in a Map, so `content` becomes the whole
 * item table. An empty object makes all goods unknown.
 */
function tablesWith(content: object) {
  return new Map([...game.options.tables!, ['market/item_market', { md5: '', size: 2, content }]]);
}

test('an abandoned order is not paid after a reconnect', () => {
  const { server } = game;
  game.connection.disconnect();
  game.server = null;
  // Ordered while there is no server to sign it, so the timeout fails it. When the server returns,
  // a late signature must not lead to a payment, because `createOrder` stops at a destroyed order.
  buy();
  game.advance(200_000);
  game.server = server;
  game.advance(60_000);
  expect([...seen, owned()]).toEqual(['animation', 'failed 9001', 0]);
});

test('a paid order is delivered exactly once, even if messages are lost or repeated', () => {
  const { server, userId } = game;
  const { payment } = channel;
  channel.payment = ({ order_response: { sn }, order }) => {
    // The connection drops during the payment, and the host reports the payment twice.
    game.connection.disconnect();
    reportPaid(server!, sn);
    reportPaid(server!, sn);
    order.failed('the host has lost its line as well');
  };
  buy();
  game.advance(20_000);
  // The client saw a failure, but the server knows of the payment and pushes the goods after the
  // reconnect. The second report adds nothing: 60 diamonds, not 120. The package is 0 because
  // `buy` passed no extra information.
  expect([...seen, owned()]).toEqual(['animation', 'failed 9001', 'delivered 1001 of 0', 60]);

  // The client has taken the delivery, but its acknowledgement is lost.
  seen.length = 0;
  lose('take_delivery');
  channel.payment = payment;
  buy();
  game.advance(100);
  game.connection.disconnect();
  game.advance(20_000);
  // The delivery is pushed again after the reconnect, but `takeDelivery` remembers its number and
  // notifies once. The total is 60 + 60 = 120.
  expect([...seen, owned()]).toEqual(['animation', 'paid', 'delivered 1001 of 0', 120]);
  // The delivery stays open on the server, since its acknowledgements are still being lost.
  expect(server!.state.player(userId)!.deliveries).toHaveLength(1);
});

test('rejects orders not signed for the player, and payment reports not sent by the host', () => {
  const serve = httpOf(() => game.server);
  const post = (path: string, body: string, signature = '0'.repeat(64)) =>
    (serve(`/sdk/${path}`) as (request: Partial<HttpRequest>) => HeadlessFile)({
      body,
      headers: { 'X-Client-Sign': signature },
    });
  expect(post('create_order', '{"goodsid":"9001","goodscount":1}')).toMatchObject({ status: 403 });
  buy();
  game.advance(1000);
  const [{ body, headers }] = requests as [HttpRequest];
  // The body and signature of the completed order are refused when sent again, so one signature
  // can't create two orders.
  expect(post('create_order', String(body), headers!['X-Client-Sign'])).toMatchObject({ status: 403 });
  const [sn] = Object.keys(game.server!.state.world.orders);
  expect(post('order_paid', JSON.stringify({ sn }))).toMatchObject({ status: 403 });
  // Only the regular purchase has paid out.
  expect(owned()).toBe(60);
});
