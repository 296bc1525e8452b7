import { expect, it, vi } from 'vitest';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, device, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { GameConnection } from '#net/GameConnection';
import { sdkPlatform } from '#platform/sdkPlatform';
import { GameServer } from '#server/GameServer';
import { NativeShell } from '../testing/hosts/NativeShell';
import { memoryLines } from '../testing/memoryLine';
import { testLogin } from '../testing/testChannel';
import { start } from './start';

it('starts in the shell of an app and signs in with the account of its store', async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  useHost(headlessFiles({}));
  const shell = new NativeShell('android');
  const { sessionCode, signature } = testLogin;
  const loginData = { sdkUid: 'rex', session: sessionCode, sauthJson: JSON.stringify({ signature }) };
  Object.assign(shell.answers, {
    getGameConfig: () => '{"sdk_target": 5, "clientVer": "2.1.0"}',
    getChannelName: () => 'oppo',
    getCommonInfo: () => '{"mobileModel": "Find X"}',
    login: () => ({ status: 0, loginData }),
  });
  shell.enter();

  void start();
  await vi.waitUntil(() => {
    clock.advance(100);
    return getRunningScene()?.sceneType === SceneEnum.LOGIN;
  });
  const channel = sdkPlatform()!;
  expect([device.native, device.android, channel.getChannelAlias()]).toEqual([true, true, 'appoppo']);
  expect(channel.getPlatformSystemInfo().model).toBe('Find X');

  const server = new GameServer({ testLogin, time: { now: clock.wallTime, after: () => {} } });
  const connection = GameConnection.getInstance();
  connection.openSocket = memoryLines(() => server);
  connection.connect('ws://localhost');
  clock.advance(1000);
  expect([connection.authFinished, connection.userId]).toEqual([true, 'rex']);
  expect(shell.takeCalls()).toEqual(expect.arrayContaining(['tessikLoginSuccess', 'setDetectUid']));
});
