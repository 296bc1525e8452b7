/*
 * Boots the client inside a simulated native shell, then signs in and buys an offer with the store
 * account. The shell's responses supply configuration, channel name, device data and login, while
 * its properties carry what the client tells the store. The steps build on each other: the
 * purchase needs the signed-in player, and the server's tables must hold the offer before it is
 * ordered.
 */
import { expect, it, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, device, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { GameConnection } from '#net/GameConnection';
import { sdkPlatform } from '#platform/sdkPlatform';
import { tablesFrom } from '#server/configuration/Tables';
import { features } from '#server/features';
import { GameServer } from '#server/GameServer';
import { sellInStore } from '#testing/hosts/billing';
import { NativeShell } from '#testing/hosts/NativeShell';
import { untilReached } from '#testing/hosts/untilReached';
import { memorySockets } from '#testing/memorySockets';
import { recordNotifications } from '#testing/notifications';
import { testLogin } from '#testing/testChannel';
import { readTables } from '#tools/content/readTables';
import { start } from './start';

it('starts in a native shell and signs in with the store account', async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  // The host has no files, so the configuration can only come from the shell's getGameConfig.
  useHost(headlessFiles({}));
  const shell = new NativeShell('android');
  const { sessionCode, signature } = testLogin;
  // The signature travels as a JSON string inside the login data, so it is serialised separately.
  const loginData = { sdkUid: 'rex', session: sessionCode, sauthJson: JSON.stringify({ signature }) };
  Object.assign(shell.responses, {
    getGameConfig: () => '{"sdk_target": 5, "clientVer": "2.1.0"}',
    getChannelName: () => 'oppo',
    getCommonInfo: () => '{"mobileModel": "Find X"}',
    login: () => ({ status: 0, loginData }),
  });
  // The shell has to be in place before start, which looks for it among its first steps.
  shell.enter();

  void start();
  await untilReached(() => getRunningScene()?.sceneType === SceneEnum.LOGIN);
  const channel = sdkPlatform()!;
  // The alias is the shell's channel name with a prefix: oppo becomes appoppo.
  expect([device.native, device.android, channel.getChannelAlias()]).toEqual([true, true, 'appoppo']);
  expect(channel.getPlatformSystemInfo().model).toBe('Find X');

  // A player who cancels the store's login is neither prompted nor signed in again.
  const failed = vi.fn();
  channel.once('EVENT_LOGIN_FAILED', failed, failed);
  notify('APP_SDK_LOGIN_FAIL', { code: 1, msg: 'cancelled' });
  clock.advance(50);
  expect(failed).toHaveBeenCalledWith('cancelled', false, false);

  const server = new GameServer({ features, testLogin, time: { now: clock.wallTime, after: () => {} } });
  const connection = GameConnection.getInstance();
  connection.openSocket = memorySockets(() => server);
  connection.connect('ws://localhost');
  clock.advance(1000);
  // The user id is the sdkUid from the shell's login data, which shows that the store account was
  // used.
  expect([connection.authFinished, connection.userId]).toEqual([true, 'rex']);
  expect(shell.takeCalls()).toEqual(expect.arrayContaining(['tessikLoginSuccess', 'setDetectUid']));

  // The store identifies the player and the offer by the properties that the client has set.
  shell.responses.cz = ({ goodId }: { goodId: string }) => {
    const { USERINFO_UID: userId, TESSIK_EXT_INFO: ext_info } = shell.properties as Record<string, string>;
    return { orderId: sellInStore(server, { userId: userId!, goodsid: goodId, ext_info }), status: 'ok' };
  };
  // The offer has two ids: 1001 is its key in the market table, 9001 the charge id known to the
  // store. The order is placed with 9001 and carries 1001 as package_id; the delivery then reports
  // 1001.
  const gems = { cPriceType: 'CASH', cPrice: '6', iChargeID: 9001, iFreeGem: 60 };
  server.tables = tablesFrom({ ...(await readTables()), 'market/item_market': { 1001: gems } });
  notify('REGISTER_STREAM');
  // Recording begins before the order, so that neither notification is missed.
  const heard = recordNotifications('SEND_ORDER_PAY', 'GOODS_DELIVERED');
  channel.createOrder('9001', 1, { package_id: 1001 });
  clock.advance(1000);
  // Sorting removes the dependence on arrival order: entries compare as strings, so
  // GOODS_DELIVERED comes before SEND_ORDER_PAY.
  expect(heard.sort()).toEqual([
    ['GOODS_DELIVERED', expect.objectContaining({ charge_id: 1001, package_id: 1001 })],
    ['SEND_ORDER_PAY', { goodsId: '9001' }],
  ]);
  // The new player had no gems, so the balance equals the 60 that the offer grants.
  expect(server.state.player('rex')!.diamond_cnt).toBe(60);
});
