/*
 * Runs purchases from the tap to the delivered goods, with the client and a simulated server in
 * one process. Every test calls start first, which replaces the shared game, and time moves only
 * when a test advances or skips it. Payments are settled on the test sheet, or by a testPayment
 * that a test puts in its place. Results are read from three sides: the client's market state and
 * scene, the server's orders and player, and the notifications sent on the way.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { FrameAnimation } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { sdkPlatform, set_cur_sdk } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import type { Fault, Misbehaviour } from '#server/faults';
import { CREATE_ORDER, OrderDesk } from '#server/market/orders/OrderDesk';
import { Random } from '#server/Random';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { post, reportPaid } from '#testing/hosts/billing';
import { intercept, recordNotifications } from '#testing/notifications';
import { allowPayments, cancelOrder, payOrder } from '#testing/payments';
import { enterScene, openLogin, type TestGame, testGame } from '#testing/testGame';
import { TipLoading } from '#ui/waiting/TipLoading';
import { SMALL_VIP_ID, VIP_GOODS_ID } from '../enums';
import { reqMonthFirstPurchaseReward } from '../goods/firstPurchase';
import { MarketMgr } from '../MarketMgr';
import { marketState } from '../marketState';
import { TestPaymentView } from '../testPayment/TestPaymentView';
import { buyWeekCard } from '../weekCard/weekCards';
import { buyGift } from './diamonds';

const market = MarketMgr.getInstance();
const [DAILY_FOR_CASH, DAILY_FOR_DIAMONDS, TEN_STRENGTH] = [2101, 2102, 2201];
let game: TestGame;

/**
 * Entries in state override the defaults, so a test names only what matters to it, such as its
 * diamonds.
 */
async function start(state: Partial<PlayerState> = {}): Promise<void> {
  game = await testGame({ star: 60, ...state });
  allowPayments(game);
  game.advance(500);
}
// The host is global and one test changes it, so it is reset here to keep that from reaching the
// next test.
afterEach(() => set_cur_sdk(SDK_TYPE.SDK_NULL));

/**
 * Looks for the van that playOrderAnimation adds to the running scene.
 */
const isWaiting = () => getRunningScene()!.children.some((node) => node instanceof FrameAnimation);
const orders = () => Object.values(game.server!.state.world.orders);

// In each round the second createOrder finds the charge id in ordering and does nothing, so two
// rounds make 2 orders. The first pack brings 120 and the next 63, which gives 183 diamonds.
test('a diamond pack is doubled once, and a double tap orders it once', async () => {
  await start();
  const awards = intercept('COMMON_GET_AWARD');
  for (const _ of [1, 2]) {
    market.createOrder('12001');
    market.createOrder('12001');
    expect(isWaiting()).toBe(true);
    payOrder(game);
  }
  expect(awards).toMatchObject([120, 63].map((amount) => ['COMMON_GET_AWARD', { data: [{ amount }] }]));
  expect([orders().length, PlayerProxy.getCurPlayerProxy().bag.diamond_cnt, isWaiting()]).toEqual([
    2,
    183,
    false,
  ]);
});

test('the end of one order leaves another in progress', async () => {
  await start();
  let pay = () => {};
  // Keeps each order's payment for later instead of settling it. The next order overwrites pay,
  // which is why payFirst takes a copy of the first one.
  sdkPlatform()!.testPayment = ({ order }) => (pay = () => order.paid());
  market.createOrder('12001');
  game.advance(500);
  const payFirst = pay;
  market.createOrder('12002');
  game.advance(500);
  payFirst();
  game.advance(500);
  reportPaid(game.server!, orders()[0]!.sn);
  // Longer than the 15 seconds after which a paid order stops waiting. The unpaid 12002 has no
  // such timer, so it alone must still be in progress.
  game.advance(20_000);
  expect([[...marketState().ordering.keys()], isWaiting()]).toEqual([['12002'], true]);
});

test('a cancelled or impossible order can be placed again; the variants of a pack share its daily limit', async () => {
  await start({ diamond_cnt: 500 });
  const pending = () => marketState().flash_sale_info.get(DAILY_FOR_CASH)?.try_buy;
  const player = PlayerProxy.getCurPlayerProxy();
  player.updateIsAnonymous(true);
  // A guest is turned away inside this call, so the count that buyGift has just raised must be
  // back at 0, with no order made.
  buyGift(DAILY_FOR_CASH);
  expect([pending(), orders()]).toEqual([0, []]);
  player.updateIsAnonymous(false);
  buyGift(DAILY_FOR_CASH);
  cancelOrder(game);
  expect([pending(), game.player.dogfood_cnt]).toEqual([0, 0]);
  buyGift(DAILY_FOR_CASH);
  payOrder(game);
  const again = () => game.ask('market/buy_item', { type: 'diamond_item', charge_id: DAILY_FOR_DIAMONDS });
  // The cash variant has brought its 300 dogfood and used up the day's limit, so the diamond
  // variant is refused. A day later it goes through and takes 90 of the 500 diamonds.
  expect([again(), game.player.dogfood_cnt]).toMatchObject([{ reason: expect.any(String) }, 300]);
  game.skip(DAY);
  expect([again(), game.player.diamond_cnt]).toMatchObject([{ cnt: 1 }, 410]);
});

// The order is placed on one day and paid on the next. It must count for the day it was placed, so
// the diamond variant can still be bought.
test('a daily pack that is paid after midnight leaves the new day’s limit alone', async () => {
  await start({ diamond_cnt: 500 });
  intercept('COMMON_GET_AWARD');
  buyGift(DAILY_FOR_CASH);
  game.advance(500);
  game.skip(DAY);
  payOrder(game);
  const again = game.ask('market/buy_item', { type: 'diamond_item', charge_id: DAILY_FOR_DIAMONDS });
  expect(again).not.toHaveProperty('reason');
});

test('a slow purchase is shown to be in progress, and a second tap buys nothing more', async () => {
  await start({ diamond_cnt: 2000 });
  const isShown = () => getRunningScene()!.children.some((node) => node instanceof TipLoading);
  // Holds the reply back for 1,900 ms, well past the 800 ms after which askOnce shows that it is
  // waiting. The check at 1,000 ms therefore sees the tip, and the second tap falls while the
  // request is still open.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'pre_create_order' ? { kind: 'delayReply', ms: 1900 } : undefined;
  buyWeekCard('dog');
  game.advance(1000);
  const before = isShown();
  buyWeekCard('dog');
  game.advance(3000);
  expect([before, isShown(), game.player.purchases]).toMatchObject([true, false, { 100023: { cnt: 1 } }]);
});

test('a lack of diamonds is said where nothing is sold for money, too', async () => {
  await start({ diamond_cnt: 0 });
  // Without a way to pay, no cash goods are shown. The shortage must then be told by exactly one
  // tip, with no offer of diamonds.
  sdkPlatform()!.testPayment = undefined;
  const tips = intercept('SHOW_TIPS');
  expect([market.checkDiamondIsEnough(1), tips.length]).toEqual([false, 1]);
});

test('the server refuses what the client should not have asked for', async () => {
  await start({ diamond_cnt: 500 });
  market.createOrder('12001');
  game.advance(500);
  const bob = game.as('bob', { diamond_cnt: 19 });
  const buy = (charge_id: number) => bob.request('market/buy_item', { type: 'diamond_item', charge_id });
  // These requests go straight to the server and skip the client's own checks. Among them are cash
  // goods asked for with diamonds, and bob paying for an order that belongs to someone else.
  const refusals = [
    buy(TEN_STRENGTH),
    buy(DAILY_FOR_CASH),
    // A gift that never popped up.
    game.ask('market/buy_item', { type: 'diamond_item', charge_id: 3121 }),
    game.ask('market/buy_item_for_send', { charge_id: TEN_STRENGTH, player_id: 'bob' }),
    bob.request('market/test_pay', { sn: orders()[0]!.sn }),
  ];
  for (const refusal of refusals) expect(refusal).toHaveProperty('reason');
  expect([game.player.diamond_cnt, orders()[0]!.paid]).toEqual([500, false]);
});

test('an order with malformed extra data is refused', async () => {
  await start();
  const body = JSON.stringify({ goodsid: '12001', goodscount: 1, ext_info: '{' });
  // The signature is made for this very body, so the 403 is due to the broken ext_info and not to
  // a bad signature.
  const headers = { 'x-client-sign': OrderDesk.of(game.server!).signFor(game.userId, body) };
  const response = post(game.server!, `/sdk${CREATE_ORDER}`, body, headers);
  expect([response, orders()]).toMatchObject([{ status: 403 }, []]);
});

test('VIP cards extend their time and bring their benefits', async () => {
  await start();
  intercept('COMMON_GET_AWARD');
  const { vip } = PlayerProxy.getCurPlayerProxy();
  market.buyGoods(SMALL_VIP_ID);
  payOrder(game);
  expect(vip.buffs.map(({ buff }) => buff)).toEqual(['vip_ad_free']);
  for (const _ of [1, 2]) {
    market.buyGoods(VIP_GOODS_ID);
    payOrder(game);
  }
  // Two month cards add up to 60 days. The value is rounded because some seconds have passed since
  // the purchases.
  expect([Math.round(vip.monthVIPSeconds / 86_400), vip.monthVIPLevel, vip.buffs.length]).toEqual([60, 2, 3]);
});

test('late goods end the wait and are still shown; guests and silent hosts never wait', async () => {
  await start();
  const seen = recordNotifications('SHOW_TIPS', 'BUY_GEMS_SUCCESS');
  // Tells only the client that the order is paid. The server hasn't heard of it, so no goods
  // arrive and the wait has to end by its own timer.
  sdkPlatform()!.testPayment = ({ order }) => order.paid();
  market.createOrder('12001');
  game.advance(20_000);
  expect([isWaiting(), seen]).toEqual([false, []]);
  reportPaid(game.server!, orders()[0]!.sn);
  game.advance(100);

  // On this host createOrder never enters the order in ordering, so no van appears although the
  // order is made. The guest's attempt after it adds only a tip, which leaves 2 orders in all.
  set_cur_sdk(SDK_TYPE.SDK_4399);
  market.createOrder('12001');
  PlayerProxy.getCurPlayerProxy().is_anonymous = true;
  market.createOrder('12002');
  game.advance(100);
  expect([isWaiting(), orders().length, seen.map(([name]) => name)]).toEqual([
    false,
    2,
    ['BUY_GEMS_SUCCESS', 'SHOW_TIPS'],
  ]);
});

test('a failed delivery ends the wait and frees the gift; a direct reward is shown', async () => {
  await start();
  const seen = intercept('SHOW_TIPS', 'COMMON_GET_AWARD');
  sdkPlatform()!.testPayment = ({ order }) => order.paid();
  buyGift(DAILY_FOR_CASH);
  game.advance(500);
  // Stands for a delivery that the server couldn't make. The order was paid on the client only, so
  // nothing else could end the wait this early.
  notify('DELIVERY_FAILED', { charge_id: DAILY_FOR_CASH, reason: 'out of stock' });
  expect([isWaiting(), marketState().flash_sale_info.get(DAILY_FOR_CASH)?.try_buy]).toEqual([false, 0]);
  const reward_list = [{ type: T.COIN, amount: 5 }];
  game.server!.push(game.userId, 'common_reward/direct_reward', { reward_list });
  game.advance(500);
  expect(seen).toMatchObject([
    ['SHOW_TIPS', { text: 'out of stock' }],
    ['COMMON_GET_AWARD', { data: reward_list }],
  ]);
});

test('the month’s first payment earns a gift, which is claimed once', async () => {
  await start();
  const [server, switches] = [game.server!, 'module_switch/switch_info_simple'] as const;
  const content = { ...server.table(switches), FIRST_PURCHASE_PACKAGE_OPEN: 1 };
  // Puts a new map in place of the old one, with only the switches replaced, so the original
  // tables stay unchanged.
  server.tables = new Map([...server.tables, [switches, { md5: '', size: 2, content }]]);
  const seen = intercept('POP_FIRST_PURCHASE_PACKAGE', 'COMMON_GET_AWARD', 'SHOW_TIPS');
  const claim = () => {
    reqMonthFirstPurchaseReward('');
    game.advance(500);
    // Emptying the list means that each claim returns only the notifications it caused itself.
    return seen.splice(0).map(([name]) => name);
  };
  expect(claim()).toEqual(['SHOW_TIPS']);
  market.createOrder('12001');
  payOrder(game);
  expect(seen.splice(0).map(([name]) => name)).toEqual(['COMMON_GET_AWARD', 'POP_FIRST_PURCHASE_PACKAGE']);
  // The first claim after the payment brings the gift. The second gets only a tip, like the claim
  // made before any payment.
  expect([claim(), claim()]).toEqual([['COMMON_GET_AWARD'], ['SHOW_TIPS']]);
});

const FAULTS = ['loseRequest', 'repeatRequest', 'cutBefore', 'loseReply', 'repeatReply', 'cutAfter'] as const;

// The seed decides the purchases, payments, faults and reloads, so a failing run can be repeated
// exactly.
test.each([1, 2, 3])('money stays exact under faults, reloads and double taps (seed %i)', async (seed) => {
  await start({ diamond_cnt: 30 });
  const random = new Random(seed);
  const delivered = recordNotifications('GOODS_DELIVERED');
  const cancelled: string[] = [];
  // About one market request in five meets a fault; other requests pass untouched.
  const misbehave: Misbehaviour = ({ cmd }) =>
    cmd === 'market' && random.chance(0.2) ? ({ kind: random.pick(FAULTS) } as Fault) : undefined;

  for (let round = 0; round < 16; round++) {
    game.server!.misbehave = misbehave;
    const buy = random.chance(0.6) ? () => market.createOrder('12001') : () => market.buyGoods(2203);
    buy();
    buy();
    game.advance(600);
    const sheet = findView(TestPaymentView);
    const pays = random.chance(0.7);
    // Takes the newest order to be the one on the sheet. Its serial number is kept to prove later
    // that a cancelled order was never paid.
    if (sheet && !pays) cancelled.push(orders().at(-1)!.sn);
    for (const _ of [1, 2])
      sheet?.[pays ? 'btnPay' : 'btnCancel'].event('click', { stopPropagation() {} } as never);
    if (random.chance(0.2)) {
      openLogin(game);
      enterScene(game);
      allowPayments(game);
    }
    game.advance(12_000);
    findView(TestPaymentView)?.closeView();
    game.advance(500);
    expect(game.player.diamond_cnt).toBeGreaterThanOrEqual(0);
  }
  // Faults stop here. Dropping the connection and waiting 30 seconds gives whatever is still under
  // way a clean chance to finish before the accounts are compared.
  game.server!.misbehave = () => undefined;
  game.connection.disconnect();
  game.advance(30_000);

  const paid = orders()
    .filter((order) => order.paid)
    .map(({ sn }) => sn);
  const spent = 180 * (game.player.purchases[2203]?.cnt ?? 0);
  // With fewer than two paid orders, the sums below would not test the difference between a first
  // pack and a later one.
  expect(paid.length).toBeGreaterThan(1);
  // Comparing the sorted lists finds a delivery that is missing as well as one that was made
  // twice.
  expect(delivered.map(([, delivery]) => (delivery as { sn: string }).sn).sort()).toEqual([...paid].sort());
  expect(paid.filter((sn) => cancelled.includes(sn))).toEqual([]);
  // The player starts with 30, gets 120 for the first pack and 63 for each later one. With 5 paid
  // packs and one purchase of 2203, that is 30 + 120 + 252 - 180 = 222.
  expect(game.player.diamond_cnt).toBe(30 + 120 + 63 * (paid.length - 1) - spent);
  expect([isWaiting(), game.player.deliveries]).toEqual([false, []]);
});
