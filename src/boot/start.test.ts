/*
 * Boots the client once with a broken configuration file, then checks its reactions to
 * configuration, connection, scene, clock, crash and cache events. All tests share that client, so
 * their order counts: the first one brings it from the opening scene to the login. Recorder
 * collects prompts and other notifications separately. The host is headless, with files, restarts
 * and uncaught errors under the test's control.
 */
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

/**
 * The host reads from this object, so a test changes the configuration by assigning a new text
 * before it calls readGameConfig.
 */
const files: Record<string, string> = {};
const connection = GameConnection.getInstance();
/**
 * Not cleared between tests, unlike received: a test that opens a prompt has to pop it, because
 * later ones count from an empty list.
 */
const prompts: MessageQuestion[] = [];
let received: string[] = [];
let restarts = 0;
let crash: (error: unknown) => void;

/** Records the notifications that the application sends. */
class Recorder extends Mediator {
  override listNotificationInterests(): NotificationName[] {
    return ['SHOW_MSG', 'PRE_GAME_CONF', 'GLOBAL_EVENT_CROSS_DAY', 'NEW_DAY', 'SEND_EVENT_TRACKING'];
  }
  override handleNotification({ name, body }: { name: string; body?: unknown }): void {
    if (name === 'SHOW_MSG') prompts.push(body as MessageQuestion);
    else received.push(name);
  }
}

/** Advances the clock, letting promises settle between frames. */
async function pass(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= 100) {
    clock.advance(100);
    // Advancing the clock is synchronous, so without this wait no promise callback could run
    // between the steps.
    await new Promise((resolve) => setImmediate(resolve));
  }
}

const kind = () => getRunningScene()?.sceneType;
/**
 * Names LOGIN as the scene being left whichever scene is running, which is what the tracking of
 * new players looks at.
 */
const toBoard = () => notify('SWITCH_SCENE', { from: SceneEnum.LOGIN, to: SceneEnum.GAME_SCENE });

beforeAll(async () => {
  // Wall time is a fixed noon plus the engine's clock, so days change only when a test moves one
  // of them.
  clock.wallTime = () => Date.UTC(2026, 0, 5, 12) + clock.now;
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  useHost({
    ...headlessFiles(files),
    // Keeps the client's listener, so that a test can report an uncaught error by calling crash.
    onUncaught: (listener) => (crash = listener),
    restart: () => restarts++,
  });
  GameFacade.getInstance().registerMediator(new Recorder('Recorder'));
  // No automatic sign-in, and no prompt about the missing connection.
  gameConfig.isPCDebug = true;
  vi.spyOn(connection, 'isStopped', 'get').mockReturnValue(false);
  // The text breaks off in the middle, so parsing fails and the first test finds a prompt waiting.
  files['gameConfig.json'] = '{"clientVer": ';
  void start();
  await pass(2000);
  // start has set a source that imports the game's features on demand. The tests clear it and
  // install the features directly, so that scene switches need not wait for an import.
  GameCode.source = null;
  installFeatures(gameFeatures);
});
afterAll(() => vi.restoreAllMocks());
beforeEach(() => {
  received = [];
});

it('offers a restart or the defaults when the configuration is unreadable', async () => {
  expect([kind(), prompts.length, gameConfig.clientVer]).toEqual([SceneEnum.ADAPTUI, 1, '1.0.0']);
  // The host's restart only counts calls, so the same prompt can still be declined afterwards,
  // which continues with the defaults.
  prompts[0]!.onConfirm!.run();
  expect(restarts).toBe(1);
  prompts.pop()!.onDecline!.run();
  expect(kind()).toBe(SceneEnum.LOGIN);
});

it('applies the configuration, keeping defaults for empty settings', async () => {
  // Both the empty string and false count as empty here: addr_list keeps its three default
  // entries, and isRegStream stays true although the file says false.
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

it('applies keys and test credentials, but keeps them out of the log', async () => {
  files['gameConfig.json'] =
    '{"channel_settings": {"sdk_properties": {"JF_LOG_KEY": "k3y"}}, "test_signature": "k3y"}';
  // The settings are put back before the last assertion, so the test values do not reach later
  // tests even if it fails.
  const before = { ...gameConfig };
  void readGameConfig();
  await pass(100);
  expect([gameConfig.channel_settings.sdk_properties.JF_LOG_KEY, gameConfig.test_signature]).toEqual([
    'k3y',
    'k3y',
  ]);
  Object.assign(gameConfig, before);
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain('k3y');
});

it('reconnects with growing delays, which reset after a stable connection', () => {
  const waits: number[] = [];
  vi.spyOn(connection, 'reconnect').mockImplementation((wait) => void waits.push(wait!));
  // The 63 losses fill indexes 0 to 62. The wait is 500 ms up to index 6, 6 s from 7 to 20, 30 s
  // from 21 to 60 and 60 s from 61 on. Index 63, the first after them, holds no wait.
  for (let i = 0; i <= 62; i++) connection.event('EVENT_DISCONNECTED', 'close');
  for (const type of ['reconnect', 'stop', 'review']) connection.event('EVENT_DISCONNECTED', type);
  expect([0, 6, 7, 20, 21, 60, 61, 63].map((i) => waits[i])).toEqual([
    ...[500, 500, 6000, 6000, 30_000, 30_000, 60_000, undefined],
  ]);
  connection.event('EVENT_LOGIN_SUCCEEDED');
  // A login alone does not end the growth; the count is back at zero after 50.1 s without another
  // loss.
  clock.advance(50_100, 100);
  expect(reconnectPace.count).toBe(0);
});

it('goes to the login when the account is rejected, and stays there', () => {
  toBoard();
  connection.event('EVENT_DISCONNECTED', 'auth_fail');
  const login = getRunningScene() as LoginScene;
  // The second rejection must leave the same scene object running, which shows that the login is
  // not entered anew.
  connection.event('EVENT_DISCONNECTED', 'auth_fail');
  expect([kind(), login.sceneCreateData, getRunningScene()]).toEqual([SceneEnum.LOGIN, 'LOGOUT', login]);
});

it('sends a tracking event when a new player leaves the login', () => {
  // The player has no stars yet, so leaving the login sends the event; the switch after it starts
  // from another scene and sends none.
  toBoard();
  notify('SWITCH_SCENE', { from: SceneEnum.GAME_SCENE, to: SceneEnum.DONUT_SCENE });
  expect(received).toEqual(['SEND_EVENT_TRACKING']);
  // Set to false so that the return to the login visibly sets it to true again. With three stars
  // the player is no longer new, and the second departure adds no event.
  PlayerProxy.getCurPlayerProxy().firstCheck = false;
  notify('SWITCH_SCENE', { from: SceneEnum.NONE, to: SceneEnum.LOGIN });
  PlayerProxy.getCurPlayerProxy().bag.updateStar(3);
  toBoard();
  expect([received.length, PlayerProxy.getCurPlayerProxy().firstCheck]).toEqual([1, true]);
});

it('follows the server clock: new tables and new days', () => {
  // The difference is in seconds, and it is chosen so that the server's clock shows the given
  // date.
  const at = (date: number) => setLocalServerTimeDiff((date - clock.wallTime()) / 1000);
  // Five loads, with a missing, a repeated and a lower value among them, give a single
  // PRE_GAME_CONF.
  for (const loaded of [100, undefined, 100, 90, 101]) notify('SERVER_CONF_LOADED', loaded);
  expect(received).toEqual(['PRE_GAME_CONF']);
  // The clock starts ten seconds before local midnight. After 5 s nothing has happened; after 9
  // more it is 00:00:04 and the day has crossed; after another 3 it is 00:00:07 and NEW_DAY has
  // followed.
  at(new Date(2026, 0, 31, 23, 59, 50).getTime());
  clock.advance(5000);
  expect(received).toHaveLength(1);
  clock.advance(9000);
  expect(received.slice(1)).toEqual(['GLOBAL_EVENT_CROSS_DAY']);
  clock.advance(3000);
  expect(received.slice(1)).toEqual(['GLOBAL_EVENT_CROSS_DAY', 'NEW_DAY']);
  // The server's own midnight counts too, whatever the time zone of the device.
  at(Date.UTC(2026, 1, 3, 15, 59, 50));
  clock.advance(8000);
  // Read only after 8 s, so that events caused by the jump to another date are left out. This
  // midnight lies at 16:00 UTC, two seconds ahead.
  const before = received.length;
  clock.advance(12_000);
  expect(received.slice(before)).toEqual(['GLOBAL_EVENT_CROSS_DAY', 'NEW_DAY']);
});

it('returns to the login after a crash', () => {
  toBoard();
  // The crash only opens the prompt; the board stays until the player confirms.
  crash(new Error('no such dog'));
  expect([prompts[0]!.text, kind()]).toEqual(['程序异常', SceneEnum.GAME_SCENE]);
  prompts.pop()!.onConfirm!.run();
  expect(kind()).toBe(SceneEnum.LOGIN);
});

it('offers to empty a file cache that keeps failing', () => {
  const fail = (times: number, errCode = 16) => {
    for (let i = 0; i < times; i++) stage.event('wxerror', JSON.stringify({ errCode }));
    // The offer is scheduled for the next frame, so a tick is needed before prompts can be
    // checked.
    clock.tick(16);
  };
  // Errors with another code do not count. Of the next six, one opens the window and five are
  // tolerated; the seventh brings the offer.
  fail(9, 2);
  fail(6);
  expect(prompts).toEqual([]);
  fail(1);
  expect(prompts.map(({ key }) => key)).toEqual(['_wxerror_cache_error']);
  // Six failures reach the limit again, but the last offer is too recent. Ten seconds later the
  // same number brings a second prompt.
  fail(6);
  expect(prompts).toHaveLength(1);
  clock.advance(10_000);
  fail(6);
  expect(prompts).toHaveLength(2);
});
