import { Mediator } from '@puremvc/puremvc-typescript-multicore-framework';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { GameFacade, notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import type { MessageQuestion, NotificationName } from '#core/Notifications';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { setLocalServerTimeDiff } from '#core/serverTime';
import { clock, stage, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { GameCode } from '#login/flow/GameCode';
import type { LoginScene } from '#login/LoginScene';
import { GameConnection } from '#net/GameConnection';
import { reconnectPace } from '#net/reconnectPace';
import { PlayerProxy } from '#player/PlayerProxy';
import { installFeatures } from '#scene/Feature';
import { readGameConfig } from './configuration';
import { gameFeatures } from './gameFeatures';
import { start } from './start';

const files: Record<string, string> = {};
const connection = GameConnection.getInstance();
const questions: MessageQuestion[] = [];
let heard: string[] = [];
let restarts = 0;
let crash: (error: unknown) => void;

/** Hears what the application says. */
class Ear extends Mediator {
  override listNotificationInterests(): NotificationName[] {
    return ['SHOW_MSG', 'PRE_GAME_CONF', 'GLOBAL_EVENT_CROSS_DAY', 'SEND_EVENT_TRACKING'];
  }
  override handleNotification({ name, body }: { name: string; body?: unknown }): void {
    if (name === 'SHOW_MSG') questions.push(body as MessageQuestion);
    else heard.push(name);
  }
}

/** Lets frames and promises take turns. */
async function pass(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= 100) {
    clock.advance(100);
    await new Promise((resolve) => setImmediate(resolve));
  }
}

const kind = () => getRunningScene()?.sceneType;
const toBoard = () => notify('SWITCH_SCENE', { from: SceneEnum.LOGIN, to: SceneEnum.GAME_SCENE });

beforeAll(async () => {
  clock.wallTime = () => Date.UTC(2026, 0, 5, 12) + clock.now;
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  useHost({ ...headlessFiles(files), onUncaught: (heard) => (crash = heard), restart: () => restarts++ });
  GameFacade.getInstance().registerMediator(new Ear('Ear'));
  // Nobody signs in by himself, and nobody minds.
  gameConfig.isPCDebug = true;
  vi.spyOn(connection, 'isStopped', 'get').mockReturnValue(false);
  files['gameConfig.json'] = '{"clientVer": ';
  void start();
  await pass(2000);
  GameCode.source = null;
  installFeatures(gameFeatures);
});
afterAll(() => vi.restoreAllMocks());
beforeEach(() => {
  heard = [];
});

it('begins anew without a configuration, or goes on with its own values', async () => {
  expect([kind(), questions.length, gameConfig.clientVer]).toEqual([SceneEnum.ADAPTUI, 1, '1.0.0']);
  questions[0]!.onConfirm!.run();
  expect(restarts).toBe(1);
  questions.pop()!.onDecline!.run();
  expect(kind()).toBe(SceneEnum.LOGIN);
});

it('takes from the configuration what it holds', async () => {
  files['gameConfig.json'] =
    '{"clientVer": "1.2.0", "addr_list": "", "app_id": "dogs", "isRegStream": false}';
  void readGameConfig();
  await pass(100);
  expect(gameConfig).toMatchObject({
    clientVer: '1.2.0',
    addr_list: ['/', '/', '/'],
    app_id: 'dogs',
    isRegStream: true,
    enable_cdn: false,
    app_channel: '',
  });
});

it('comes back after a break ever more slowly, and soon again once a line has held', () => {
  const waits: number[] = [];
  vi.spyOn(connection, 'reconnect').mockImplementation((wait) => void waits.push(wait!));
  for (let i = 0; i <= 62; i++) connection.event('EVENT_DISCONNECTED', 'close');
  for (const type of ['reconnect', 'stop', 'review']) connection.event('EVENT_DISCONNECTED', type);
  expect([0, 6, 7, 20, 21, 60, 61, 63].map((i) => waits[i])).toEqual([
    ...[500, 500, 6000, 6000, 30_000, 30_000, 60_000, undefined],
  ]);
  connection.event('EVENT_LOGIN_SUCCEEDED');
  clock.advance(50_100, 100);
  expect(reconnectPace.count).toBe(0);
});

it('goes to the login when the account is refused, and stays there', () => {
  toBoard();
  connection.event('EVENT_DISCONNECTED', 'auth_fail');
  const login = getRunningScene() as LoginScene;
  connection.event('EVENT_DISCONNECTED', 'auth_fail');
  expect([kind(), login.sceneCreateData, getRunningScene()]).toEqual([SceneEnum.LOGIN, 'LOGOUT', login]);
});

it('tells how far a new player has come, once he leaves the login', () => {
  toBoard();
  notify('SWITCH_SCENE', { from: SceneEnum.GAME_SCENE, to: SceneEnum.DONUT_SCENE });
  expect(heard).toEqual(['SEND_EVENT_TRACKING']);
  PlayerProxy.getCurPlayerProxy().firstCheck = false;
  notify('SWITCH_SCENE', { from: SceneEnum.NONE, to: SceneEnum.LOGIN });
  PlayerProxy.getCurPlayerProxy().bag.updateStar(3);
  toBoard();
  expect([heard.length, PlayerProxy.getCurPlayerProxy().firstCheck]).toEqual([1, true]);
});

it('follows the server clock: new tables and new days', () => {
  const at = (date: number) => setLocalServerTimeDiff((date - clock.wallTime()) / 1000);
  for (const loaded of [100, 100, 90, 101]) notify('SERVER_CONF_LOADED', loaded);
  expect(heard).toEqual(['PRE_GAME_CONF']);
  at(new Date(2026, 0, 31, 23, 59, 50).getTime());
  clock.advance(5000);
  expect(heard).toHaveLength(1);
  clock.advance(10_000);
  expect(heard.slice(1)).toEqual(['GLOBAL_EVENT_CROSS_DAY']);
});

it('starts anew at the login after a crash', () => {
  toBoard();
  crash(new Error('no such dog'));
  expect([questions[0]!.text, kind()]).toEqual(['程序异常', SceneEnum.GAME_SCENE]);
  questions.pop()!.onConfirm!.run();
  expect(kind()).toBe(SceneEnum.LOGIN);
});

it('offers to empty a file cache that keeps failing', () => {
  const fail = (times: number, errCode = 16) => {
    for (let i = 0; i < times; i++) stage.event('wxerror', JSON.stringify({ errCode }));
    clock.tick(16);
  };
  fail(9, 2);
  fail(6);
  expect(questions).toEqual([]);
  fail(1);
  expect(questions.map(({ key }) => key)).toEqual(['_wxerror_cache_error']);
  fail(6);
  expect(questions).toHaveLength(1);
  clock.advance(10_000);
  fail(6);
  expect(questions).toHaveLength(2);
});
