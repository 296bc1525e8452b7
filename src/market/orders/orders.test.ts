import { afterEach, beforeEach, expect, test } from 'vitest';
import { FrameAnimation, stage } from '#engine';
import type { PayArgs } from '#platform/pay/createOrder';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { sdkPlatform, set_cur_sdk } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { httpOf, reportPaid } from '#testing/hosts/billing';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { testScene, useContent } from '#testing/testScene';
import { MarketMgr } from '../MarketMgr';

let game: TestGame;
let payment: (order: PayArgs) => void;

beforeEach(async () => {
  game = await testGame();
  testScene();
  useContent((url) => (url.startsWith('/sdk/') ? httpOf(() => game.server)(url) : undefined));
  Object.assign(sdkPlatform()!, { payable: () => true, pay: (order: PayArgs) => payment(order) });
});
afterEach(() => {
  stage.destroyChildren();
  set_cur_sdk(SDK_TYPE.SDK_NULL);
});

const buy = () => MarketMgr.getInstance().createOrder('9001');
/** Whether the player sees that an order is under way. */
const isWaiting = () => stage.children[0]!.children.some((node) => node instanceof FrameAnimation);

test('after payment the order animation plays until the goods arrive', () => {
  const awards = recordNotifications('COMMON_GET_AWARD');
  payment = ({ order }) => order.paid();
  buy();
  game.advance(2000);
  expect([isWaiting(), awards]).toEqual([true, []]);
  const [sn] = Object.keys(game.server!.state.world.orders);
  reportPaid(game.server!, sn!);
  game.advance(100);
  expect([isWaiting(), awards.length, game.player.diamond_cnt]).toEqual([false, 1, 60]);
});

test.each<[string, (order: PayArgs['order']) => void]>([
  ['does not pay', (order) => order.failed('cancelled')],
  ['pays, and the goods are late', (order) => order.paid()],
])('a player who %s does not wait forever', (_, end) => {
  payment = ({ order }) => end(order);
  buy();
  game.advance(20_000);
  expect(isWaiting()).toBe(false);
});

test('guests see why they cannot buy; a host that never reports cancellations shows no order animation', () => {
  const tips = recordNotifications('SHOW_TIPS');
  const player = PlayerProxy.getCurPlayerProxy();
  payment = () => {};
  player.is_anonymous = true;
  buy();
  expect([isWaiting(), tips.length]).toEqual([false, 1]);
  player.is_anonymous = false;
  set_cur_sdk(SDK_TYPE.SDK_4399);
  buy();
  game.advance(1000);
  expect([isWaiting(), Object.keys(game.server!.state.world.orders).length]).toEqual([false, 1]);
});
