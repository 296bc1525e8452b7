import { expect, it, vi } from 'vitest';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, device, stage } from '#engine';
import { GameConnection } from '#net/GameConnection';
import { sdkPlatform } from '#platform/sdkPlatform';
import { features } from '#server/features';
import { GameServer } from '#server/GameServer';
import { MiniGamePlatform } from '#testing/hosts/MiniGamePlatform';
import { memorySockets } from '#testing/memorySockets';
import { testLogin } from '#testing/testChannel';
import { start } from './start';

it('starts on a mini-game host and signs its player in', async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  const files: Record<string, string> = { 'gameConfig.json': '{"sdk_target": 1, "app_channel": "wx"}' };
  const platform = new MiniGamePlatform((url) => files[url]);
  platform.system.model = 'iPhone 6';
  platform.launch = { scene: 1007, query: { user_id: '7' } };
  for (const [path, text] of Object.entries(files)) platform.files.put(path, text);
  Object.assign(globalThis, { wx: platform });

  void start();
  await vi.waitUntil(() => {
    clock.advance(100);
    return getRunningScene()?.sceneType === SceneEnum.LOGIN;
  });
  const channel = sdkPlatform()!;
  expect([device.miniGame, device.ios, device.isPerformanceLevelLow]).toEqual([true, true, true]);
  expect(platform.done).toEqual(['setKeepScreenOn']);
  expect([channel.getLaunchOptionsSync()?.scene, channel.getPlatformSystemInfo().model]).toEqual([
    1007,
    'iPhone 6',
  ]);
  const warnings: string[] = [];
  stage.on('MEMORY_WARNING', warnings, (text) => warnings.push(text));
  platform.warnOfMemory();
  platform.updateReady();
  expect(warnings).toEqual(['wx onMemoryWarning']);
  expect(platform.done.slice(1)).toEqual(['更新提示', 'applyUpdate']);

  const server = new GameServer({ features, testLogin, time: { now: clock.wallTime, after: () => {} } });
  const connection = GameConnection.getInstance();
  connection.openSocket = memorySockets(() => server);
  const { sessionCode, signature } = testLogin;
  platform.code = sessionCode;
  platform.profile = {
    userInfo: { nickName: 'Rex', avatarUrl: '' },
    rawData: '{}',
    signature,
    encryptedData: '',
    iv: '',
  };
  connection.connect('ws://localhost');
  clock.advance(1000);
  expect(connection.authFinished).toBe(true);
});
