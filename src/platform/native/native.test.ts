/*
 * Runs the app SDKs, bridges, storage and ads against a simulated shell, which records the calls
 * it receives, answers from settable responses and values, and keeps files in memory. Each test
 * calls enter() to put the client into an Android or iOS shell, drives the SDK channel or the ad
 * object, and moves time with the simulated clock. Results are read from the shell's calls, from
 * the notifications collected in received and from the sign-ins collected in signedIn. The
 * client's clock, server link, storage and current SDK are shared between tests, so the hooks
 * replace them before a test and put them back or reset them after it.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { AppProxy } from '#core/AppProxy';
import { FeatureCommand } from '#core/FeatureCommand';
import { GameFacade } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { type AudioOutput, clock, soundManager, storage, useHost } from '#engine';
import { app } from '#engine/App';
import { headlessFiles } from '#engine/host/headless';
import { memoryStore } from '#engine/host/plain';
import { touch } from '#engine/input/testing';
import { NativeShell } from '#testing/hosts/NativeShell';
import { intercept } from '#testing/notifications';
import { useTables } from '#testing/testTables';
import { AD_POS } from '../AD_POS';
import { GET_CONF_ADD_TYPE } from '../GET_CONF_ADD_TYPE';
import { SDK_TYPE } from '../SDK_TYPE';
import { SDKFactory } from '../SDKFactory';
import { setSdkPlatform } from '../sdkPlatform';
import { serverLink } from '../serverLink';
import { ShareActionType } from '../share/share';
import { AppAD } from './AppAD';
import type { AppAndroidSDK } from './AppAndroidSDK';
import { AppDetect } from './AppDetect';
import type { AppIOSSDK } from './AppIOSSDK';
import { AppLoaderView } from './AppLoaderView';
import { AppNacreMarket } from './AppNacreMarket';
import { LOGIN_RET_CODE } from './AppSDK';

/**
 * Kept so that afterEach can put the real function back.
 */
const { wallTime } = clock;
const received: string[] = [];
/**
 * Writes each notification down as its name plus the text or code of its body, in order of
 * arrival. A tip with text 101084 becomes "SHOW_TIPS 101084"; without a body the trailing space is
 * trimmed and the bare name is left.
 */
class Listener extends FeatureCommand {
  static override readonly commands = [
    'SHOW_TIPS',
    'SHOW_AGE_TIPS',
    'APP_SDK_LOGIN_SUCCESS',
    'APP_SDK_LOGIN_FAIL',
    'SEND_ORDER_PAY',
    'ORDER_FAILED',
    'NEED_COMPACT_CONFIRM',
    'DONE_COMPACT_CONFIRM',
    'SHOW_COMMENT_VIEW',
  ] as const;
  override execute({ name, body }: { name: string; body?: { text?: string; code?: number } }): void {
    received.push([name, body?.text ?? body?.code].join(' ').trim());
  }
}

let shell: NativeShell;
let leave: () => void;
/**
 * The record is kept by reference next to the request name, so tests can check which fields went
 * to the server without a connection.
 */
let signedIn: [string, { player_id?: string; select_lsid?: number }][];
const { now } = serverLink;

function enter(system: 'android'): AppAndroidSDK;
function enter(system: 'ios'): AppIOSSDK;
/**
 * Installs the shell before selecting and creating the SDK, because the bridge is chosen by the
 * device flags that hold at that time. The overloads give callers the type for their system; the
 * cast inside merely satisfies the compiler. Calls made during creation are dropped, so tests can
 * compare the whole call list with their own actions.
 */
function enter(system: 'android' | 'ios'): AppAndroidSDK | AppIOSSDK {
  shell = new NativeShell(system);
  leave = shell.enter();
  setSdkPlatform(null);
  SDKFactory.set_cur_sdk(system === 'ios' ? SDK_TYPE.SDK_APP_IOS : SDK_TYPE.SDK_APP_ANDROID);
  const channel = SDKFactory.getSDK() as AppAndroidSDK;
  shell.calls.length = 0;
  return channel;
}

beforeEach(() => {
  GameFacade.getInstance().registerProxy(new AppProxy());
  Listener.register();
  // Turns on the iOS ad feature, which the rewarded ad tests use.
  useTables({ 'module_switch/gray_feature_info': { FEATURE_IOS_AD: 100 } });
  gameConfig.channel_settings.ad_unit = 'unit';
  received.length = 0;
  signedIn = [];
  serverLink.now = { ...now, signIn: (name, _code, record) => signedIn.push([name, record as object]) };
  // Wall time follows the simulated clock, so advancing the clock also ages anything stamped with
  // wall time.
  clock.wallTime = () => clock.now;
});
afterEach(() => {
  // Lets timers that are about to fire run while the shell is still in place, before leave()
  // removes it.
  clock.advance(50);
  leave?.();
  serverLink.now = now;
  clock.wallTime = wallTime;
  // A new store keeps values saved by one test from being found by the next.
  useHost({ storage: memoryStore() });
  // Drops the shared ad object, whose state and system would otherwise carry over.
  Object.assign(AppAD, { instance: undefined });
  setSdkPlatform(null);
  SDKFactory.set_cur_sdk(SDK_TYPE.SDK_NULL);
});

describe('the bridge', () => {
  // The bridge adds one colon however many arguments there are, and the callback of callWithBack
  // does not count as one, so hasNotification stays bare.
  test('on iOS appends a colon to calls with arguments, and reads strings preset by the shell', () => {
    const bridge = enter('ios').getBridgeWrapper()!;
    shell.values = { patchBaseUrl: 'https://patch/', loginChannel: 'verrano' };
    AppDetect.detect_login_state(1, '');
    bridge.userCenterHasNotification(() => {});
    AppLoaderView.callJavaMethod('this', 'hide', []);
    AppNacreMarket.setPropInt(AppNacreMarket.KEY.USERINFO_HOSTID, 100);
    bridge.vibrate(15);
    // The argument list travels as JSON text inside the JSON request, so it is encoded twice.
    const view = { component: 'this', method: 'hide', argsData: '{"args":[]}' };
    // The vibration time is the remainder of a division by 11, so 15 arrives as "4". Both
    // strengths are random, which is why the pattern accepts any digits.
    expect(shell.calls).toEqual([
      ['detect_login_state:', 1, ''],
      ['hasNotification'],
      ['updateSplash:', JSON.stringify(view)],
      ['setTessikInt:', '{"USERINFO_HOSTID":100}'],
      [
        'tsExtendFunc:',
        expect.stringMatching(/^{"method":"vibrate","leftvib":"\d+","rightvib":"\d+","time":"4"}$/),
      ],
    ]);
    // The shell has set no clipContent, and a missing value reads as an empty string.
    expect([bridge.getPatchBaseUrl(), bridge.getLoginChannel(), bridge.getClipContent()]).toEqual([
      'https://patch/',
      'verrano',
      '',
    ]);
  });

  test('on Android calls the shell, and returns a default when the call fails', () => {
    const bridge = enter('android').getBridgeWrapper()!;
    const has: boolean[] = [];
    // Only the answer 1 means that the feature exists; 0 and 2 both give false.
    for (const answer of [1, 0, 2]) {
      shell.responses.getHasFeature = () => answer;
      bridge.checkUserCenter((found) => has.push(found));
    }
    // A method that throws must still lead to a callback, since the caller waits for one. It
    // yields the fourth entry, false, while the string call yields ''.
    shell.responses.getHasFeature = shell.responses.getAppChannel = () => {
      throw new Error('no such method');
    };
    bridge.checkUserCenter((found) => has.push(found));
    expect([...has, bridge.getAppChannel()]).toEqual([true, false, false, false, '']);
    AppNacreMarket.setPropInt('USERINFO_HOSTID', 100);
    // Android takes the key and the number as two arguments, where iOS takes one JSON object.
    expect(shell.calls.at(-1)).toEqual(['setTessikInt', 'USERINFO_HOSTID', 100]);
  });

  // The three texts take different paths to the same result: an empty text is replaced by "{}"
  // before parsing, the truncated one throws and becomes null, and "null" parses to null. A null
  // is then replaced by an empty object.
  test.each(['', '{"sdk_target', 'null'])('gives an empty configuration for "%s"', (text) => {
    const bridge = enter('android').getBridgeWrapper()!;
    shell.responses.getGameConfig = () => text;
    const configs: object[] = [];
    bridge.getGameConfig((config) => configs.push(config));
    expect(configs).toEqual([{}]);
  });
});

test('values are files of the app; tables that were never stored come from its package', () => {
  enter('android');
  shell.packaged.set('confs/home/task.json', '{"1":{}}');
  shell.packaged.set('confs/global_json_md5.json', '{"home/task":{"md5":"abc"}}');
  storage.set('a/b', 'dog');
  // Slashes become underscores, so all values lie in one folder: "document/a/b" is stored as
  // "document_a_b".
  expect(shell.files.get('/data/app/document_a_b')).toBe('dog');
  expect([storage.getJSON('home/task'), storage.get('home/task@md5')]).toEqual([{ 1: {} }, 'abc']);
  // Reading a packaged value also writes it to the app's files, so the next read no longer needs
  // the package.
  expect(shell.files.get('/data/app/document_home_task@md5')).toBe('abc');
  // Stored text wins over the package even if it cannot be parsed, so the table now reads as null
  // instead of falling back.
  storage.set('home/task', '{"broken');
  storage.remove('a/b');
  expect([storage.getJSON('home/task'), storage.get('a/b'), storage.get('@md5')]).toEqual([null, null, null]);
});

test('downloads the remaining boot files while the loader is idle, unless paused', () => {
  const channel = enter('android');
  // The list has one path per line. Spaces around a path and empty lines are ignored, but the
  // space inside "a b.png" belongs to the name.
  shell.files.set('/data/app/toloadfiles.txt', ' game/a b.png \n\ngame/c.json');
  channel.pauseSilentLoad();
  channel.checkSilentLoadList();
  clock.advance(100);
  expect(shell.fetched).toEqual([]);
  channel.resumeSilentLoad();
  clock.advance(100);
  // Sorted because the order of the downloads does not matter here.
  expect(shell.fetched.sort()).toEqual([
    'https://app.local/patch/game/a b.png',
    'https://app.local/patch/game/c.json',
  ]);
  // An emptied list keeps the same files from being fetched again.
  expect(shell.files.get('/data/app/toloadfiles.txt')).toBe('');
});

test('a share is offered to the chats of the game, with a picture that others can load', () => {
  const channel = enter('ios');
  useTables({ 'share/action': { 1: { iShareType: ShareActionType.CHANNEL_SHARE } } });
  const canvas = { getContext: () => ({ drawImage() {} }), toDataURL: () => 'data:image/jpeg,' };
  // The canvas, the renderer and the temporary file supply just enough for a scene capture to
  // succeed.
  const back = useHost({
    createCanvas: () => canvas as never,
    saveTemporary: (_, __, done) => done('blob:1'),
  });
  app.renderer = { extract: { canvas() {} }, background: { color: 0 } } as never;
  const shares = intercept('SHOW_INNER_SHARE');
  const area = { x: 0, y: 0, width: 10, height: 8 };
  channel.shareRecAreaWithCurSceneCapture('1', 'Look', '', area, 'home_share/00004.jpg');
  // Undone before the check, so that a failed expectation does not leave the fake renderer to
  // later tests.
  app.renderer = null;
  back();
  // The captured picture is a blob on this device, which other players could not open, so the
  // message must carry the path passed in by the caller.
  expect(shares).toMatchObject([['SHOW_INNER_SHARE', { shareImg: 'home_share/00004.jpg' }]]);
});

describe('the login', () => {
  const loginData = { sdkUid: 'rex', session: 's1', sauthJson: '{}' };

  test('signs in to the store, and reuses that login for a minute', () => {
    const channel = enter('android');
    shell.responses.getChannelName = () => 'huawei';
    shell.responses.getCommonInfo = () => '{"mobileModel":"P40","mobildBrand":"HW"}';
    shell.responses.login = () => ({ status: 0, loginData });
    channel.doLogin();
    clock.advance(100);
    // Signing in to the store does not yet sign in to the game server; that takes doAuth() below.
    expect(received).toEqual(['SHOW_AGE_TIPS', 'APP_SDK_LOGIN_SUCCESS']);
    // Zero must reach the server as a real choice and not be dropped as an empty value.
    channel.setLocalArgs('select_lsid', 0);
    channel.doLogin();
    channel.doAuth();
    // The single entry shows that the second doLogin() sent nothing itself. The store name
    // "huawei" is translated to "apphw", and the brand comes from the shell's key "mobildBrand",
    // spelled that way.
    expect(signedIn).toEqual([
      [
        'auth/do_auth_app',
        expect.objectContaining({
          player_id: 'rex',
          channel: 'apphw',
          select_lsid: 0,
          system_info: expect.objectContaining({ model: 'P40', brand: 'HW', platform: 'android' }),
        }),
      ],
    ]);
    shell.takeCalls();
    // Goes just past the minute, after which the store is asked again.
    clock.advance(61_000);
    channel.doLogin();
    expect(shell.takeCalls()).toContain('login');
  });

  // A status from the store is passed on as the failure code, while an answer that is not JSON is
  // reported as -1.
  test.each([
    [
      { status: LOGIN_RET_CODE.NEED_RELOGIN, errmsg: 'over' },
      `APP_SDK_LOGIN_FAIL ${LOGIN_RET_CODE.NEED_RELOGIN}`,
    ],
    ['<html>', 'APP_SDK_LOGIN_FAIL -1'],
  ])('reports a failure: %o', (answer, reported) => {
    const channel = enter('android');
    shell.responses.login = () => answer;
    channel.doLogin();
    clock.advance(100);
    expect(received).toEqual(['SHOW_AGE_TIPS', reported]);
  });

  test('waits for the user agreement in shells of old builds, once on a device', () => {
    const channel = enter('android');
    // The last part of the engine version is the build number, which marks this shell as an old
    // one.
    shell.engineVersion = '1.0.1359756';
    AppProxy.getCurAppProxy()!.appLoginData = loginData;
    channel.doLogin();
    channel.doAuth();
    // Authentication is held back and the agreement requested instead. The splice empties the
    // list, so the later check sees just what follows the confirmation.
    expect([shell.takeCalls().at(-1), received.splice(0), signedIn.length]).toEqual([
      'showCompactView',
      ['NEED_COMPACT_CONFIRM'],
      0,
    ]);
    // An answer other than 1 leaves the sign-in waiting; 1 resumes it without another doAuth().
    channel.onCompactConfirm(2);
    expect(signedIn.length).toBe(0);
    channel.onCompactConfirm(1);
    expect([received, signedIn.length]).toEqual([['DONE_COMPACT_CONFIRM'], 1]);
    // The agreement is remembered, so this call signs in directly.
    channel.doAuth();
    expect(signedIn.length).toBe(2);
  });

  test('uses separate servers for some stores and for iOS reviews', () => {
    const { TESTING, PRODUCTION } = GET_CONF_ADD_TYPE;
    // The addresses are chosen by position: the second for testing, the third for production, and
    // the fourth replaces production while the shell reports an audit.
    gameConfig.app_channel_addr_list = { verrano: ['in', 'test', 'prod', 'review'] };
    const channel = enter('ios');
    // A function, because the addresses have to be computed again after the audit flag changes.
    const addresses = () => [TESTING, PRODUCTION].map((type) => channel.getConfAddrUrl(type));
    expect(addresses()).toEqual(['test', 'prod']);
    shell.values.isAudit = '1';
    expect(addresses()).toEqual(['test', 'review']);
    gameConfig.app_channel_addr_list = {};
  });
});

test.each([
  [{ orderId: '7', status: 'ok' }, ['SHOW_TIPS 101084', 'SEND_ORDER_PAY']],
  [{ status: 'OK' }, ['ORDER_FAILED', 'SHOW_TIPS 101201']],
  ['<html>', ['ORDER_FAILED', 'SHOW_TIPS 101200']],
])('handles the store payment response %o', (answer, reported) => {
  const channel = enter('android');
  shell.responses.cz = () => answer;
  // An object that contains itself cannot be turned into JSON. The extra information is then sent
  // as an empty string and the payment still goes ahead.
  const cyclic: Record<string, unknown> = {};
  cyclic.self = cyclic;
  channel.createOrder('9001', 1, cyclic);
  expect(shell.calls).toEqual([
    ['setTessikStr', 'TESSIK_EXT_INFO', ''],
    ['cz', '{"goodId":"9001"}'],
  ]);
  clock.advance(1100);
  expect(received).toEqual(reported);
});

describe('a rewarded ad', () => {
  let results: string[];
  // Starts a new result list on each call, so results describes the latest request alone.
  const watch = (channel: AppAndroidSDK | AppIOSSDK) => {
    results = [];
    channel.watchAD(
      AD_POS.GET_COIN_AD,
      () => results.push('reward'),
      () => results.push('none'),
    );
  };
  /** A sound that plays all the time. */
  const voice = { volume: 1, position: 0, stop: () => {} };
  // The game's one sound reveals muting: play() hands out this same object, so volume changes made
  // by the sound manager show up here.
  const isLoud = () => voice.volume > 0;
  beforeEach(() => {
    const decode: AudioOutput['decode'] = (_, done) => done({ duration: 1000, bytes: 1 });
    useHost({ ...headlessFiles({ 'a.mp3': 'woof' }), audio: { decode, play: () => voice } });
    soundManager.playSound('a.mp3', 0);
    clock.advance(50);
  });
  afterEach(() => soundManager.stopAll());

  test('is loaded, shown with the game muted, and rewarded when watched to the end', () => {
    const channel = enter('android');
    const ads = AppAD.getInst();
    watch(channel);
    expect(shell.takeCalls()).toEqual(['setTessikStr', 'loadAd']);
    ads.onLoadSuccess();
    // A request was already waiting, so the loaded ad is shown at once and is no longer ready for
    // another one.
    expect([shell.takeCalls(), ads.isReady, isLoud()]).toEqual([['showAd'], false, false]);
    // It stays open over the running game for a while.
    clock.advance(300_000, 1000);
    ads.onShowSuccess(1);
    expect([results, isLoud()]).toEqual([['reward'], true]);

    // This ad is loaded before anyone asks, so it is kept for the next request. Result 2 ends it
    // without a reward, unlike 1, but the sound must return in both cases.
    ads.onLoadSuccess();
    watch(channel);
    ads.onShowSuccess(2);
    expect([results, isLoud()]).toEqual([['none'], true]);
  });

  test.each<[string, (ads: AppAD) => void, string[]]>([
    ['can not be loaded', (ads) => ads.onLoadFail('offline'), ['none']],
    [
      'can not be shown',
      (ads) => {
        ads.onLoadSuccess();
        ads.onShowFail('broken');
      },
      ['none'],
    ],
    [
      'never ends',
      (ads) => {
        ads.onLoadSuccess();
        // Time alone does not end an ad, as the five minutes in the test above show. A touch that
        // reaches the game after this long means the ad is gone, and the request is refused within
        // the next six seconds.
        clock.advance(181_000);
        // The player has closed it.
        for (const kind of ['down', 'up'] as const) touch(kind, { x: 10, y: 10 });
        clock.advance(6000);
      },
      ['none'],
    ],
    ['never loads', () => clock.advance(31_000), ['none']],
  ])('that %s fails and restores the sound', (_, goOn, expected) => {
    watch(enter('android'));
    goOn(AppAD.getInst());
    expect([results, isLoud()]).toEqual([expected, true]);
  });

  test('is loaded once for a preload and all requests, and rewards the first of them', () => {
    const channel = enter('android');
    channel.initPreLoadAd();
    watch(channel);
    channel.initPreLoadAd();
    // While the first request is pending, a second one is refused rather than queued, and it must
    // not start another load.
    channel.watchAD(AD_POS.GET_COIN_AD, undefined, () => results.push('second refused'));
    AppAD.getInst().onLoadSuccess();
    expect(shell.takeCalls().filter((call) => call.endsWith('Ad'))).toEqual(['loadAd', 'showAd']);
    // The player follows the ad into the store for ten minutes.
    clock.tick(600_000);
    AppAD.getInst().onShowSuccess(1);
    expect(results).toEqual(['second refused', 'reward']);
  });

  test('on iOS closes after it was rewarded; without a plug-in the reward is free', () => {
    const channel = enter('ios');
    watch(channel);
    // Until the shell sets ad_enable to "1", the player is rewarded without any ad being loaded.
    expect([results, shell.takeCalls()]).toEqual([['reward'], ['initAd']]);
    shell.values.ad_enable = '1';
    const ads = AppAD.getInst() as AppAD & { onAdRewarded(id: string): void; onAdClosed(id: string): void };
    ads.onLoadSuccess();
    watch(channel);
    // Closing without an earlier reward event counts as not watched. When the reward event comes
    // first, the close that follows must not add a refusal.
    ads.onAdClosed('');
    expect(results).toEqual(['none']);
    ads.onLoadSuccess();
    watch(channel);
    ads.onAdRewarded('');
    ads.onAdClosed('');
    expect(results).toEqual(['reward']);
  });
});

test('prompts iOS players for a rating until they close the prompt', () => {
  const channel = enter('ios');
  channel.onInit();
  channel.event('ASK_FOR_EVALUATE');
  // This stored flag, under a key with this exact spelling, stands for a closed prompt; the second
  // event therefore shows nothing.
  storage.set('IOSAskForEvalute', '1');
  channel.event('ASK_FOR_EVALUATE');
  expect(received).toEqual(['SHOW_COMMENT_VIEW']);
});
