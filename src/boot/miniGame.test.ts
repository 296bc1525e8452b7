/*
 * Boots the real client on a simulated mini-game host and follows it from start to a finished
 * sign-in. The host object answers platform calls, records them for the assertions and emits host
 * events; an in-process game server answers billing posts and the socket. The host global and the
 * configuration file must exist before start, which reads both.
 */
import { expect, it, vi } from 'vitest';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, device, stage } from '#engine';
import { GameConnection } from '#net/GameConnection';
import { sdkPlatform } from '#platform/sdkPlatform';
import { tablesFrom } from '#server/configuration/Tables';
import { features } from '#server/features';
import { GameServer } from '#server/GameServer';
import { post } from '#testing/hosts/billing';
import { HOST_GLOBALS } from '#testing/hosts/globals';
import { MiniGameDevice } from '#testing/hosts/MiniGameDevice';
import { StandIn } from '#testing/hosts/StandIn';
import { untilReached } from '#testing/hosts/untilReached';
import { memorySockets } from '#testing/memorySockets';
import { testLogin } from '#testing/testChannel';
import { readTables } from '#tools/content/readTables';
import { start } from './start';

it('starts on a mini-game host and signs its player in', async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  const server = new GameServer({
    features,
    testLogin,
    tables: tablesFrom(await readTables()),
    time: { now: clock.wallTime, after: () => {} },
  });
  const host = new StandIn({
    account: 'Rex',
    // Request and reply both pass through JSON, as they would over a network.
    post: async (path, body) => JSON.parse(String(post(server, path, JSON.stringify(body), {}))),
    // Each host dialog is answered with yes, which is what lets the update below be applied.
    confirm: () => true,
    // A button shown by the host counts as tapped one frame later, so the login needs no player.
    showButton: (_style, tapped) => {
      clock.frameOnce(1, host, tapped);
      return () => {};
    },
  });
  // The old model is chosen for its effect: the test expects a low performance level further down.
  Object.assign(host.system, { platform: 'ios', model: 'iPhone 6' });
  host.launch = { scene: 1007, query: { user_id: '7' } };
  const phone = new MiniGameDevice(() => undefined);
  phone.files.put('gameConfig.json', '{"sdk_target": 1, "app_channel": "wx"}');
  // The host's functions are spread last and replace those of the device where names coincide.
  Object.assign(globalThis, { wx: { ...phone, ...HOST_GLOBALS.wechat(host).wx } });

  void start();
  await untilReached(() => getRunningScene()?.sceneType === SceneEnum.LOGIN);
  const channel = sdkPlatform()!;
  expect([device.miniGame, device.ios, device.isPerformanceLevelLow]).toEqual([true, true, true]);
  expect(host.callsOf('setKeepScreenOn')).toEqual([{ keepScreenOn: true }]);
  expect([channel.getLaunchOptionsSync()?.scene, channel.getPlatformSystemInfo().model]).toEqual([
    1007,
    'iPhone 6',
  ]);
  const warnings: string[] = [];
  stage.on('MEMORY_WARNING', warnings, (text) => warnings.push(text));
  host.emit('memoryWarning');
  expect(warnings).toEqual(['wx onMemoryWarning']);
  host.emit('updateReady');
  await untilReached(() => host.callsOf('applyUpdate').length === 1);
  // The update is announced in a dialog before it is applied; the host's automatic yes leads from
  // one to the other.
  expect(host.callsOf('showModal')).toMatchObject([{ title: '更新提示' }]);

  const connection = GameConnection.getInstance();
  // The socket factory is replaced before connecting, so the address below is not dialled and the
  // messages go to the server object.
  connection.openSocket = memorySockets(() => server);
  connection.connect('ws://localhost');
  await untilReached(() => connection.authFinished);
});
