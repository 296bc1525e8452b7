import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { GameFacade } from '#core/GameFacade';
import { setLocalServerTimeDiff } from '#core/serverTime';
import { clock, device, host, stage, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { debugMode } from '#log/debugMode';
import { StandIn } from '#testing/hosts/StandIn';
import { unifiedApi } from '#testing/hosts/unifiedApi';
import { recordNotifications } from '#testing/notifications';
import { TestChannel } from '#testing/testChannel';
import { useTables } from '#testing/testTables';
import { AD_POS } from './AD_POS';
import type { BaseSDK } from './BaseSDK';
import type { FileCache } from './FileCache';
import { Platform } from './Platform';
import { checkAddiction } from './playWindow';
import { SDK_TYPE } from './SDK_TYPE';
import { SDKFactory } from './SDKFactory';
import { SPECIAL_ENTRY } from './SPECIAL_ENTRY';
import { setSdkPlatform } from './sdkPlatform';
import { ShareActionType } from './share/share';

let received: ReturnType<typeof recordNotifications>;

/** The player data that the channel reads. */
const player = {
  name: 'PlayerProxy',
  userId: 'u1',
  urs: '',
  buffs: [] as string[],
  // Derived from `urs` on every read, so it follows a login at once: 'rex@dogs' gives 'rex'. An
  // empty `urs` gives '', because `split` still returns one element.
  get sdkuid(): string {
    return this.urs.split('@')[0]!;
  },
  // Must really store the name: `applyLogin` calls this first and then reads `sdkuid` and `urs`
  // back for the channel arguments.
  updateUrs(urs: string): void {
    this.urs = urs;
  },
  updateIsAnonymous(): void {},
  hasBuff(buff: string): boolean {
    return this.buffs.includes(buff);
  },
  initializeNotifier(): void {},
  onRegister(): void {},
};

// The same player object serves the whole run, so whatever a login or an ad-free buff left in it
// is cleared here.
beforeEach(() => {
  GameFacade.getInstance().registerProxy(player as never);
  player.urs = '';
  player.buffs = [];
  received = recordNotifications(
    'SHOW_TIPS',
    'SEND_ORDER_PAY',
    'ORDER_FAILED',
    'SHARE_TO_WORLD',
    'SHARE_TO_FOLLOWED',
    'GET_SHARE_REWARD_VIA_AD',
    'DO_AUTH_SUCCESS',
  );
});
// Without the null, `getSDK` would keep returning the channel of an earlier test, whatever type is
// set next.
afterEach(() => {
  setSdkPlatform(null);
  SDKFactory.set_cur_sdk(SDK_TYPE.SDK_NULL);
});

describe('the factory', () => {
  // The first three values have no entry in `CHANNELS` and reach the fallback; 1 is listed and
  // names the same class.
  test.each([0, undefined, 99, 1])('uses the WeChat channel for type %s', (kind) => {
    SDKFactory.set_cur_sdk(kind as SDK_TYPE);
    expect(SDKFactory.getSDK().constructor.name).toBe('WxUtils');
  });

  test('makes one channel for the run', () => {
    const channel = SDKFactory.getSDK();
    SDKFactory.set_cur_sdk(SDK_TYPE.SDK_APP_IOS);
    expect(SDKFactory.getSDK()).toBe(channel);
    expect((globalThis as { sdk_platform?: BaseSDK }).sdk_platform).toBe(channel);
  });

  test.each([
    [SDK_TYPE.SDK_OPPO, false, 106],
    [SDK_TYPE.SDK_CORRIB, true, 212],
    [SDK_TYPE.SDK_APP_ANDROID, true, 200],
    [undefined, false, 100],
  ])('type %s has its billing host id (debug: %s)', (kind, isDebug, hostid) => {
    SDKFactory.set_cur_sdk(kind as SDK_TYPE);
    // The flag is global. It is switched back before the assertion, so a wrong host id can't leave
    // debug mode on for later tests.
    debugMode.IS_DEBUG = isDebug;
    const channel = new TestChannel();
    channel.initJFPurchaseURL();
    debugMode.IS_DEBUG = false;
    expect(channel.channelConfig.get('hostid')).toBe(hostid);
  });
});

describe('the login', () => {
  test('sends the chosen server or role only once', () => {
    const channel = new TestChannel();
    const added = () => {
      const record = {};
      channel.checkAuthData(record);
      return record;
    };
    // Server 0 is a valid choice, so it must be sent although it is falsy; only undefined
    // withdraws a choice.
    channel.setLocalArgs('select_lsid', 0);
    expect(added()).toEqual({ select_lsid: 0 });
    channel.setLocalArgs('select_lsid', undefined);
    channel.setLocalArgs('select_user_id', 'u2');
    expect(added()).toEqual({ select_user_id: 'u2' });
    channel.onAuthSuccess({});
    expect(added()).toEqual({});
  });

  // Setting `roleid` first stores the account id 'rex' under `USERINFO_UID`, and `reportToTessik`
  // then overwrites it with the player id 'u1'. The channel's own `roleid` must stay 'rex'.
  test("sets the player id in the publisher's SDK last", () => {
    const host = new StandIn();
    const api = unifiedApi(host);
    Object.assign(globalThis, api);
    const channel = new TestChannel();
    channel.init();
    // The globals exist only during `init`, so the channel has to keep the SDK it found there.
    // With `OrderInfo` gone, the products count as not fetched, and the login queries them.
    for (const name in api) Reflect.deleteProperty(globalThis, name);
    channel.onAuthSuccess({ urs: 'rex@dogs', device_id: 12345, host_id: 3, sdk_base_url: 'https://pay/' });
    const props = ['JF_GAMEID', 'DEVICE_ID', 'USERINFO_HOSTID', 'USERINFO_UID', 'TESSIK_LOGIN_JSON'];
    const { getProp } = api.SdkMgr!.getInst()!;
    expect(props.map(getProp)).toEqual(['donut', '12345', 3, 'u1', '{"sdkuid":"rex"}']);
    // `setAccount` passes on only non-empty values, so a key without one leaves the property
    // unset.
    expect(getProp('JF_LOG_KEY')).toBeUndefined();
    expect([host.calls.map(([name]) => name), channel.channelConfig.get('roleid')]).toEqual([
      ['queryProduct', 'tsGameLoginSuccess'],
      'rex',
    ]);
    expect(received).toEqual([['DO_AUTH_SUCCESS']]);
  });
});

test('maps texts to other wording on non-default channels', () => {
  useTables({ 'channel/text_map': { 100275: 200001 } });
  const channel = new TestChannel();
  expect([channel.getChannelTextID(100275), channel.getChannelTextID(1)]).toEqual([200001, 1]);
  // The same channel now returns the id unchanged although the table still maps it, so the type is
  // looked up at the call, not at construction.
  SDKFactory.set_cur_sdk(SDK_TYPE.SDK_WXIN);
  expect(channel.getChannelTextID(100275)).toBe(100275);
});

test('entries follow the switches of the server', () => {
  const channel = new TestChannel();
  const { EDIT_INFO, SHARE, GLOBAL_TIME } = SPECIAL_ENTRY;
  const entries = () => [EDIT_INFO, SHARE, GLOBAL_TIME].filter((entry) => channel.hasSpecialEntry(entry));
  expect(entries()).toEqual([EDIT_INFO]);
  // `EDIT_INFO_OPEN` is missing from this table, which counts as closed: the entry that was on by
  // default goes off.
  useTables({ 'module_switch/switch_info_simple': { GLOBAL_TIME_OPEN: 1 } });
  channel.setSpecialEntryFromConf();
  expect(entries()).toEqual([GLOBAL_TIME]);
});

describe('a share', () => {
  const { WORLD_SHARE, CHANNEL_SHARE, REQ_HELP, WATCH_AD, NONE_SHARE } = ShareActionType;
  let channel: TestChannel;
  let ads: AD_POS[];
  // Gives the row of `shareId` 30000004 the action under test, shares, and returns what was
  // notified. `splice(0)` also empties the record, so a second call in one test sees only its own
  // notifications.
  const share = (iShareType: ShareActionType, query: string, shareId = '30000004') => {
    useTables({ 'share/action': { 30000001: { iShareType: NONE_SHARE }, 30000004: { iShareType } } });
    channel.share({ shareId, title: 'Help!', query, imagePath: 'a.png' });
    return received.splice(0);
  };
  const meta = { title: 'Help!', url: 'a.png', query: 'user_id=7' };

  beforeEach(() => {
    channel = new TestChannel();
    ads = [];
    // Succeeds synchronously, so the reward is already recorded when `share` returns.
    channel.watchAD = (pos, success) => {
      ads.push(pos);
      success?.();
    };
  });

  test('goes to the target set in the table', () => {
    expect(share(WORLD_SHARE, 'user_id=7')).toEqual([['SHARE_TO_WORLD', meta]]);
    expect(share(REQ_HELP, 'user_id=7')).toEqual([['SHARE_TO_FOLLOWED', { meta }]]);
    expect(share(WORLD_SHARE, 'user_id=7', 'unknown')).toEqual([]);
    const sheets: unknown[] = [];
    channel.do_channel_share = (at, title) => sheets.push(at, title);
    share(CHANNEL_SHARE, '');
    expect(sheets).toEqual([{ x: stage.width / 2, y: stage.height / 2 }, 'Help!']);
  });

  // The first query shows the parsing: `a` has no value and `b=c=d` has two equals signs, so both
  // are dropped. With `help_order`, index 3 selects `FRUIT_HELP_AD3`; without a `share_type`,
  // index 7 gives `FRUIT_HELP_AD`.
  test.each([
    [
      'share_type=help_order&order_index=3&a&b=c=d',
      AD_POS.FRUIT_HELP_AD3,
      { share_type: 'help_order', order_index: '3' },
    ],
    ['order_index=7', AD_POS.FRUIT_HELP_AD, { order_index: '7' }],
    ['share_type=help_walk_dog', AD_POS.WALK_DOG_HELP, { share_type: 'help_walk_dog' }],
  ])('may be replaced by an ad: %s', (query, pos, pairs) => {
    expect([share(WATCH_AD, query), ads]).toEqual([[['GET_SHARE_REWARD_VIA_AD', pairs]], [pos]]);
    player.buffs = ['vip_ad_free'];
    // The ad-free buff still earns the reward, one notification, but the ad count stays at 1 from
    // the share before.
    expect([share(WATCH_AD, query).length, ads.length]).toEqual([1, 1]);
  });
});

test.each([
  ['a phone browser', { pc: false, miniGame: false }, 2],
  ['a mini-game host on a desktop, whose channel sends its own', { pc: true, miniGame: true }, 0],
])('hiding and showing are notified in %s', (_, kind, count) => {
  // A copy, because `device` is changed in place and later tests read the same object.
  const before = { ...device };
  Object.assign(device, kind);
  const sent = recordNotifications('PLATFORM_ON_HIDE', 'PLATFORM_ON_SHOW');
  SDKFactory.set_cur_sdk(SDK_TYPE.SDK_WXIN);
  Platform.init();
  for (const visible of [false, true]) stage.event('visibilitychange', visible);
  expect([sent.length, Platform.isOnPCDebug()]).toEqual([count, false]);
  Platform.clearVisibleChange();
  Object.assign(device, before);
});

describe('files', () => {
  // Maps URLs to result codes; a URL without one gets 0, success. `clears` is the outcome that
  // `removeAllCache` reports.
  const cache = (codes: Record<string, number>, clears = true): FileCache => ({
    autoCacheFile: true,
    // Answers one frame later, so callers can't rely on a result before `downLoadFile` returns.
    downLoadFile: (url, done) => clock.frameOnce(1, {}, () => done(codes[url] ?? 0)),
    removeAllCache: (done) => done(clears),
    checkCleanInvalideLocalFiles() {},
    getSavedFileList() {},
    getCacheUseSize: () => 0,
  });
  afterEach(() => delete host.fileCache);

  test.each([
    ['the cache of a mini-game host', true],
    ['the loader', false],
  ])('are downloaded through %s, reporting whether all succeeded', (_, hasCache) => {
    // `b.json` fails both ways: the cache answers 14 for it, and the loader has no such file.
    useHost({
      ...headlessFiles({ 'a.json': '{}', 'c.json': '{}' }),
      ...(hasCache && { fileCache: cache({ 'b.json': 14 }) }),
    });
    const seen: unknown[] = [];
    const owner = {};
    new TestChannel().downloadFiles(['a.json', 'b.json', 'c.json'], owner, (ok) => seen.push(ok));
    // Overlaps the first download, with the same owner and a shared file, yet must report its own
    // success. The results are sorted because the order in which the two finish doesn't matter.
    new TestChannel().downloadFiles(['a.json'], owner, (ok) => seen.push(ok));
    clock.advance(5000);
    expect(seen.sort()).toEqual([false, true]);
  });

  test.each([
    [SDK_TYPE.SDK_WXIN, true, [1]],
    [SDK_TYPE.SDK_OPPO, true, [0]],
    [SDK_TYPE.SDK_OPPO, false, [1]],
  ])('are cleared on kind %s (works: %s)', (kind, works, codes) => {
    SDKFactory.set_cur_sdk(kind);
    useHost({ fileCache: cache({}, works) });
    const got: number[] = [];
    new TestChannel().clearAllLocalUserData((code) => got.push(code));
    // The OPPO type reports only after a delay, 0 if the cache was cleared and 1 if not. WeChat's
    // type reports 1 at once, even with a cache that clears.
    expect(got).toEqual(kind === SDK_TYPE.SDK_OPPO ? [] : codes);
    clock.advance(600);
    expect(got).toEqual(codes);
  });
});

describe('the play window of minors', () => {
  const { wallTime } = clock;
  let limits: number;
  beforeEach(() => {
    useTables({ 'global/holiday_list': { holiday: ['20260102'] } });
    setLocalServerTimeDiff(0);
    limits = 0;
    stage.on('ADDICT_LIMIT_TRRIGER', player, () => limits++);
  });
  afterEach(() => {
    clock.wallTime = wallTime;
    stage.offAll('ADDICT_LIMIT_TRRIGER');
  });

  // At 20:30 the window has 25 minutes left until 20:55. The samples fall at 0, at 100 ms before
  // the end and at 100 ms after it, hence 0, 0, 1. The exact opening and closing times already
  // count as closed. The +08:00 offset keeps the cases independent of the machine's time zone.
  test.each([
    ['is open for 25 minutes on a holiday at half past eight', '2026-01-02T20:30:00+08:00', [0, 0, 1]],
    ['is closed when it opens', '2026-01-02T20:00:00+08:00', [2, 2, 2]],
    ['is closed when it closes', '2026-01-02T20:55:00+08:00', [2, 2, 2]],
    ['is closed on other days', '2026-01-03T20:30:00+08:00', [2, 2, 2]],
  ])('%s', (_, time, expected) => {
    clock.wallTime = () => Date.parse(time);
    // Repeated checks must not add up: in the open window the three calls lead to a single limit
    // at its end. In a closed one, two limits are raised immediately and none later.
    checkAddiction(true);
    checkAddiction(false);
    checkAddiction(false);
    const seen = [0, 25 * 60_000 - 100, 200].map((ms) => {
      clock.advance(ms);
      return limits;
    });
    expect(seen).toEqual(expected);
  });
});
