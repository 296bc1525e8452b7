/*
 * Plays the login scene against a simulated server, from opening the page to entering the first
 * game scene. Before each test a new game is prepared with empty storage and no channel SDK, and
 * the prompts it raises are collected in `reported`. Three helpers open the scene: with nothing
 * cached, with everything loaded, or as a build for testers. Many tests then break something, wait
 * for the prompt with question(), repair the fault, confirm and finish with enterScene. The order
 * matters there, since confirming starts the next attempt at once.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ConfProxy } from '#config/ConfProxy';
import { GameFacade, notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import type { MessageQuestion } from '#core/Notifications';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { hasLayouts, useHost, useLayouts } from '#engine';
import { memoryStore } from '#engine/host/plain';
import { tap, type } from '#engine/input/testing';
import { debugMode } from '#log/debugMode';
import { LOGIN_ERROR } from '#net/LoginError';
import { showProfileButton } from '#platform/channels/login';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { sdkPlatform, set_cur_sdk } from '#platform/sdkPlatform';
import { inTurn } from '#server/faults';
import { postMail } from '#server/social/mail';
import { EmailMgr } from '#social/mail/EmailMgr';
import { recordNotifications } from '#testing/notifications';
import { testLogin } from '#testing/testChannel';
import { prepareGame, SERVER_URL, useServerTables } from '#testing/testConnection';
import { enterScene, openLogin, type TestGame } from '#testing/testGame';
import type { FindFile } from '#testing/testScene';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { requestTestLogin } from './flow/testLogin';
import type { LoginScene } from './LoginScene';

let game: TestGame;
/**
 * Each entry is a notification's name and its content. question() removes what it returns, so an
 * empty list at the end of a test means that no further prompt came.
 */
let reported: [string, unknown?][];

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  // With a store of its own, a test can't see the CONNECT_INFO that another one saved.
  useHost({ storage: memoryStore() });
  gameConfig.isPCDebug = debugMode.IS_DEBUG = false;
  set_cur_sdk(SDK_TYPE.SDK_NULL);
  game = await prepareGame({ star: 3 });
  reported = recordNotifications('SHOW_MSG');
});

/** Waits for a prompt and returns it. */
function question(): MessageQuestion {
  game.until(() => reported.length > 0);
  return reported.shift()![1] as MessageQuestion;
}

const kind = () => getRunningScene()!.sceneType;

/** Opens the login with nothing cached. */
function firstLogin(files?: FindFile): LoginScene {
  const scene = openLogin(game, undefined, files);
  GameFacade.getInstance().registerProxy(new ConfProxy());
  // Together with the empty layouts below, this makes the login fetch everything again, even if an
  // earlier test has loaded it.
  ConfProxy.needPullConf = true;
  useLayouts({});
  return scene;
}

/** Opens the login with tables and layouts already loaded. */
function laterLogin(reason?: unknown): LoginScene {
  const scene = openLogin(game, reason);
  useServerTables(game);
  ConfProxy.needPullConf = false;
  return scene;
}

/** Opens the login of a build for testers, who press a button. */
function openTesterLogin(files: FindFile): LoginScene {
  const scene = openLogin(game, undefined, files);
  useServerTables(game);
  ConfProxy.needPullConf = false;
  // The opening cover must be gone as well, because it lies over the page and would take the taps.
  game.until(() => scene.loadingBar !== null && scene.view.boxIP.visible && !scene.view.boxBefore.visible);
  return scene;
}

test('a first login loads tables, data and layouts while the bar keeps moving', () => {
  const scene = firstLogin();
  game.until(() => scene.loadingBar !== null && scene.view.boxProgress.visible);
  const values: number[] = [];
  game.until(() => {
    // Sampling stops with the scene, since its bar can't be read once the next scene replaces it.
    if (!scene.destroyed) values.push(scene.loadingBar!.value);
    return kind() === SceneEnum.NEW_CROWN_SCENE;
  });
  const steps = values.slice(1).map((value, i) => value - values[i]!);
  // The smallest step must be exactly 0: a negative one would mean that the bar moved back. Values
  // of 0.2, 0.5 and 0.5 give steps of 0.3 and 0.
  expect([values.at(-1), Math.min(...steps), reported, hasLayouts()]).toEqual([1, 0, [], true]);
  // The bar never stalls for long before it is full.
  const rests = values.filter((value, i) => value < 1 && value === values[i - 1]);
  expect(rests.length).toBeLessThan(5);
});

test('a layout file that is missing or damaged is fetched again until it is good', () => {
  // Each request for the layout file takes the next of these answers. When they are used up, shift
  // returns undefined, as for other files, and the real file is served.
  const bad = [404, 404, 'damaged', btoa('no layout'), 404];
  const scene = firstLogin((url) => (url.includes('uiLayout') ? bad.shift() : undefined));
  const texts: string[] = [];
  game.until(() => {
    // Emptying the list makes sure that a prompt is confirmed once, although this function runs
    // again and again.
    const [asked] = reported.splice(0);
    const { text, onConfirm } = (asked?.[1] ?? {}) as MessageQuestion;
    if (text) texts.push(text);
    onConfirm?.run();
    return kind() === SceneEnum.NEW_CROWN_SCENE;
  });
  // Five bad answers lead to only two prompts, so the remaining attempts are made without asking
  // the player.
  expect(texts).toEqual(['获取界面信息失败,请重试', '正在进行清除无效缓存资源,请耐心等待']);
  expect([bad, scene.destroyed]).toEqual([[], true]);
});

test('offers a retry when the request for player data is rejected twice', () => {
  // Both refusals are spent before the prompt is confirmed, so the request that follows it
  // succeeds.
  const denied = { kind: 'control', ctrl: { type: 'sys', sub_type: 'cmd_denied' } } as const;
  const refuse = inTurn(denied, denied);
  game.server!.misbehave = (frame) => (frame.sub_cmd === 'get_user_info' ? refuse(frame) : undefined);
  laterLogin();
  question().onConfirm!.run();
  enterScene(game);
  expect(reported).toEqual([]);
});

test('shows a rejected login and retries it; an expired one is retried immediately', () => {
  const channel = sdkPlatform()!;
  // Spoils the signature on its way to the server, until the channel gets a harmless function
  // again below.
  channel.checkAuthData = (record) => Object.assign(record, { signature: 'meow' });
  laterLogin();
  const { text, onConfirm } = question();
  expect(text).toBe('the login is not valid');
  channel.checkAuthData = () => {};
  onConfirm!.run();
  enterScene(game);

  laterLogin();
  game.until(() => kind() !== SceneEnum.LOGIN || game.connection.authFinished);
  // Raises the failure by hand, in single quotes that JSON.parse would reject, so the handling
  // can't depend on a valid JSON text.
  game.connection.event('EVENT_LOGIN_FAILED', "{'status':'auth fail'}");
  // Time enough for a prompt to appear, if the expired login were to raise one.
  game.advance(700);
  expect(reported).toEqual([]);
  enterScene(game);
});

test('after a forced return, shows the reason and signs in only by the button', () => {
  const scene = laterLogin(LOGIN_ERROR.REPLACE_ACCOUNT);
  expect(question().text).toBe('被顶号了');
  // A login that started by itself would have left the scene or opened the socket within these
  // five seconds.
  game.advance(5000);
  expect([kind(), game.connection.getSocketStatus()]).toEqual([SceneEnum.LOGIN, 0]);
  // Closes the prompt, which lies over the button and would receive the tap.
  scene.views.at(-1)!.destroy();
  tap(scene.view.btnCommonLogin);
  enterScene(game);
});

test('whoever signs in again after another device did sees what changed meanwhile', () => {
  laterLogin();
  enterScene(game);
  // The mail has to be loaded before the interruption. Otherwise the list would be fetched for the
  // first time afterwards, and the test would pass even with stale data kept.
  game.until(() => EmailMgr.getInstance().mail_list !== null);
  // Ends the session as the server does when another device takes over the account, which brings
  // the client back to the login.
  game.server!.sessionsOf(game.userId)[0]!.endStream('common', 'replace_stream');
  game.until(() => kind() === SceneEnum.LOGIN);
  const scene = getRunningScene() as LoginScene;
  game.advance(5000);
  // Posted while the player is signed out, so no push can deliver it: the new sign-in has to fetch
  // the list again.
  postMail({ server: game.server!, player: game.player }, { title: 'A prize', content: '' });
  scene.views.at(-1)!.destroy();
  tap(scene.view.btnCommonLogin);
  enterScene(game);
  game.advance(2000);
  expect(EmailMgr.getInstance().mail_list?.[0]?.title).toBe('A prize');
});

test('pushes arrive though a second sign-in ends after the first scene was entered', () => {
  laterLogin();
  game.connection.connectIP = SERVER_URL;
  game.connection.startConnect();
  game.until(() => game.connection.authFinished);
  // Installed after the first sign-in has finished, so the delay of 1900 ms hits the second one
  // and the scene is entered before it ends.
  const slow = inTurn({ kind: 'delayReply', ms: 1900 });
  game.server!.misbehave = (request) => (request.sub_cmd === 'pre_do_auth' ? slow(request) : undefined);
  game.advance(300);
  notify('LOGIN', {});
  enterScene(game);
  // Proves that the intended overlap took place; without it the check of the streams would show
  // nothing.
  expect(game.connection.authFinished).toBe(false);
  game.until(() => game.connection.authFinished);
  game.advance(1000);
  // One session with both of its streams must remain, neither a leftover of the first sign-in nor
  // a session without streams.
  expect(game.server!.sessionsOf(game.userId).map(({ streams }) => streams.size)).toEqual([2]);
});

test('reports a failing connection after several attempts', () => {
  const { server } = game;
  game.server = null;
  laterLogin();
  const { text, onConfirm } = question();
  expect(text).toBe('连接失败');
  // The server has to be back before the confirmation, which connects again immediately.
  game.server = server;
  onConfirm!.run();
  enterScene(game);
});

test("testers sign in with one press, using their machine's login and their last input", () => {
  gameConfig.isPCDebug = true;
  set_cur_sdk(SDK_TYPE.SDK_WXIN);
  // Read at the time of each request, so assigning it later changes the answer for the next scene
  // that is opened.
  let login: string | 403 = 403;
  const open = () => openTesterLogin((url) => (url.endsWith('debug/login') ? login : undefined)).view;
  // Damaged values are ignored.
  LocalStorageMgr.setJSON('CONNECT_INFO', { ip: 5, version: null, cdn: {}, userId: [] });
  const { inputVersion, inputUserId, btnDebugLogin, btnServer } = open();
  type(inputUserId, '小白 2!');
  // The field's `restrict` rule drops the space and the exclamation mark.
  expect(inputUserId.text).toBe('小白2');
  tap(btnServer);
  type(inputVersion, '1,0,2');
  tap(btnServer);
  type(inputUserId, game.userId);
  tap(btnDebugLogin);
  expect([question().text, kind()]).toEqual(['连接失败', SceneEnum.LOGIN]);
  // The input is saved even though the login failed, and the version 1,0,2 is kept as 102.
  expect(LocalStorageMgr.getJSON('CONNECT_INFO')).toMatchObject({ version: '102', userId: game.userId });

  login = JSON.stringify(testLogin);
  const view = open();
  expect([view.inputUserId.text, view.inputVersion.text]).toEqual([game.userId, '102']);
  // Another press would restart the login, so a slow server shows the waiting indicator.
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 1200 });
  tap(view.btnDebugLogin);
  game.advance(1100);
  // After 1100 ms the reply, due at 1200, is still pending and the indicator covers the button.
  // The helper throws when a tap reaches another node than the one it was given.
  expect(() => tap(view.btnDebugLogin)).toThrow('reaches Image');
  game.server!.misbehave = () => undefined;
  enterScene(game);
  expect([game.connection.userId, game.connection.clientVer]).toEqual([game.userId, 102]);
  game.connection.testLogin = undefined;
});

test('the waiting indicator never covers the login button of a host', () => {
  gameConfig.isPCDebug = true;
  const { btnDebugLogin } = openTesterLogin(() => undefined).view;
  const button = { onTap() {}, destroy() {} };
  const host = { createUserInfoButton: () => button };
  const doLogin = () => void showProfileButton(host, 'wxlocal/btn_login.png', () => {});
  Object.assign(sdkPlatform()!, { doAuth() {}, doLogin });
  // The second tap is the actual check: it would throw if the indicator had appeared over the page
  // during the 1100 ms after the first.
  for (const _ of [1, 2]) {
    tap(btnDebugLogin);
    game.advance(1100);
  }
});

test('a tester who loses the connection while the game loads can try again', () => {
  gameConfig.isPCDebug = true;
  const { server } = game;
  // Answers 404 while the server is gone, so the first retry fails too and raises the second
  // prompt.
  const credentials = (url: string) => {
    if (!url.endsWith('debug/login')) return undefined;
    return game.server ? JSON.stringify(testLogin) : 404;
  };
  const { view, loadingBar } = openTesterLogin(credentials);
  tap(view.btnDebugLogin);
  game.until(() => view.boxProgress.visible);
  game.server = null;
  game.connection.disconnect('close');
  question().onConfirm!.run();
  const { onConfirm } = question();
  game.server = server;
  onConfirm!.run();
  enterScene(game);
  expect([loadingBar!.destroyed, game.connection.authFinished]).toEqual([true, true]);
  game.connection.testLogin = undefined;
});

test("the build's test credentials need no route on the server", () => {
  Object.assign(gameConfig, { test_session_code: '654321', test_signature: 'bark' });
  const found: unknown[] = [];
  requestTestLogin('wss://game.example', found, (login) => found.push(login));
  // Reset before the check, so that a failing expectation can't leave the credentials to other
  // tests. The result is already there, because requestTestLogin calls back at once when the build
  // has them.
  Object.assign(gameConfig, { test_session_code: '', test_signature: '' });
  expect(found).toEqual([{ sessionCode: '654321', signature: 'bark' }]);
});

test('redirects a build under review to the review servers', () => {
  const scene = laterLogin();
  game.until(() => game.connection.authFinished);
  // Only the middle entry is filled, so the address in the input shows which one was taken.
  gameConfig.addr_list = ['', 'ws://localhost/review', ''];
  notify('LOGIN_REVIEW');
  expect([debugMode.IS_TESTING, scene.view.inputIP.text]).toEqual([true, 'ws://localhost/review']);
  enterScene(game);
  expect(game.connection.connectIP).toBe('ws://localhost/review');
});
