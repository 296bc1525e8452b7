/*
 * Checks what the two report managers send, with a fixed clock, a fake channel and a fake player.
 * Reports leave by one of two routes: HTTP posts are parsed into `posted`, while calls to the
 * native shell's bridge land in `calls`. Posts are read after the clock has ticked, whereas bridge
 * calls are there at once. The managers are singletons and `device` is shared, so the hooks reset
 * the recorded data and restore the device, clock and channel around each test.
 */
import { Proxy as FacadeProxy } from '@puremvc/puremvc-typescript-multicore-framework';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { GameFacade } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { setPlayer } from '#core/playerChange';
import { clock, type Device, device, stage, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { memoryStore } from '#engine/host/plain';
import { AD_POS } from '#platform/AD_POS';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { TestChannel } from '#testing/testChannel';
import { useTables } from '#testing/testTables';
import { PellumMgr } from './PellumMgr';
import { TelvoMgr } from './TelvoMgr';

type Report = Record<string, unknown>;

const { wallTime } = clock;
const NOW = Date.UTC(2026, 0, 5, 12);
/**
 * A copy made before any test changes `device`, used to put its fields back afterwards.
 */
const plainDevice = { ...device };
const telvo = TelvoMgr.getInstance();
let posted: Report[];
let calls: unknown[][];
let buffs: string[];

class Channel extends TestChannel {
  /**
   * Records the arguments of each bridge call. The cast lets an object with just `call` stand in
   * for the whole bridge.
   */
  override getBridgeWrapper() {
    return { call: (...args: unknown[]) => calls.push(args) } as never;
  }
  override getOldAccountid(): string {
    return 'guest7';
  }
}

/**
 * Registered under the name PlayerProxy, so the code under test finds it as the current player.
 * `hasBuff` reads the `buffs` variable, which lets a test change the player's buffs midway.
 */
class Player extends FacadeProxy {
  readonly userId = 'ann';
  readonly sdkuid = 'wx1';
  readonly nickname = 'Ann';
  readonly star = 60;
  readonly monthVIPLevel = 2;
  readonly lsid = 3;
  hasBuff(buff: string): boolean {
    return buffs.includes(buff);
  }
}

function runOn(kind: Partial<Device>): void {
  Object.assign(device, kind);
}

beforeEach(() => {
  posted = [];
  calls = [];
  buffs = [];
  clock.wallTime = () => NOW;
  // Serves both report URLs: it keeps the parsed body and answers with an empty text.
  const take = ({ body }: { body?: string | Uint8Array }) => {
    posted.push(JSON.parse(String(body)));
    return '';
  };
  useHost({
    ...headlessFiles({ [gameConfig.report_urls.telvo]: take, [gameConfig.report_urls.pellum]: take }),
    storage: memoryStore(),
  });
  const channel = new Channel();
  Object.assign(channel.systemInfo, { brand: 'Woof', model: 'W1' });
  setSdkPlatform(channel);
  GameFacade.getInstance().registerProxy(new Player('PlayerProxy'));
});
afterEach(() => {
  runOn(plainDevice);
  clock.wallTime = wallTime;
  setSdkPlatform(null);
});

test('a report has the common fields first, then those of its kind', () => {
  telvo.postToTelvo('Load', { load_time: 1500, load_status: 1, target: 'HOME_BASE' });
  telvo.postToTelvo('Prepaid', { consumesn: 6, yuanbao: 60 });
  telvo.postToTelvo('Chat', { y_account_id: 'ben', content: '{}' });
  // Trade has no fields of its own, so its record holds just the common ones.
  telvo.postToTelvo('Trade');
  // The posts arrive once the clock has ticked; before that, `posted` would still be empty.
  clock.tick(1);
  const common = { project: 'q733', source: 'verrano_p1', time: NOW, app_channel: 'test', app_ver: '1.0.0' };
  const who = { os_name: 'Woof', device_model: 'W1', host_name: '', user_id: 'ann', user_name: 'wx1' };
  // The load time of 1500 ms is reported as 1.5 seconds.
  const load = { reach_game_time: NOW, load_time_long: 1.5, target: 'HOME_BASE', load_status: 1 };
  expect(posted).toEqual([
    { ...common, type: 'Load', ...who, ...load },
    {
      ...common,
      type: 'Prepaid',
      ...who,
      lsid: 3,
      pay_time: NOW,
      consumesn: '6',
      yuanbao: 60,
      vip_level: 2,
      role_level: 60,
    },
    {
      ...common,
      type: 'Chat',
      role_id: 'ann',
      role_name: 'Ann',
      role_level: 60,
      chat_time: NOW,
      y_account_id: 'ben',
      content: '{}',
    },
    { ...common, type: 'Trade' },
  ]);
});

test('reports how long an update took, even across the restart', () => {
  // No start has been stored yet, so the duration is 0.
  telvo.postToTelvo('Update', { status: 1 });
  // Status 0 stores NOW as the start and reports no duration. The next report, 9000 ms later,
  // measures from it.
  telvo.postToTelvo('Update', { status: 0 });
  clock.wallTime = () => NOW + 9000;
  telvo.postToTelvo('Update', { status: 1 });
  clock.tick(1);
  expect(posted.map(({ update_status, use_time }) => [update_status, use_time])).toEqual([
    [1, 0],
    [0, undefined],
    [1, 9000],
  ]);
});

test('a native shell forwards reports, except those that it sends itself', () => {
  runOn({ native: true, android: true });
  // Identification is one of the reports that the shell sends itself, so no bridge call is
  // expected for it.
  telvo.postToTelvo('Identification');
  telvo.postToTelvo('LoginUI');
  telvo.postToTelvo('Chat', { y_account_id: 'ben', content: '' });
  expect(calls.map(([name, type, args]) => [name, type, args])).toEqual([
    ['postToTelvo', 'LoginUI', ''],
    ['postToTelvo', 'Chat', '{"y_account_id":"ben","content":""}'],
  ]);
  // The fourth bridge argument is the full record as JSON, next to the bare arguments in the
  // third.
  expect(JSON.parse(String(calls[0]![3]))).toMatchObject({ type: 'LoginUI', reach_login_time: NOW });
  clock.tick(1);
  expect(posted).toEqual([]);
});

test('reports ads only on iOS, and only for players who are shown them', () => {
  useTables({ 'module_switch/gray_feature_info': { FEATURE_IOS_AD: 100 } });
  const show = () => telvo.postIOSAdToTelvo(AD_POS.WALK_DOG_AD, 'OnAdUIShow');
  // Native but not iOS: nothing may be sent.
  runOn({ native: true });
  show();
  runOn({ ios: true });
  // Now on iOS, but the player has the ad-free buff, so there is still no call.
  buffs = ['vip_ad_free'];
  show();
  expect(calls).toEqual([]);
  buffs = [];
  show();
  // The bridge receives one JSON text, whose `jsonstr` and `datastr` are the same nested JSON and
  // need a second parse.
  const { type, jsonstr, datastr } = JSON.parse(String(calls[0]![1]));
  expect([calls.length, type, jsonstr]).toEqual([1, 'OnAdUIShow', datastr]);
  expect(JSON.parse(jsonstr)).toMatchObject({
    project: 'q733',
    event_name: 'WALK_DOG_AD',
    ad_platform: 'bytedance_ad',
    old_accountid: 'guest7@app_storetest',
  });
});

test('samples rendering every 5 to 10 minutes, in a single cycle that restarts for each player', () => {
  // Wall time follows the game clock here, because the online time is measured from it.
  clock.wallTime = () => NOW + clock.now;
  setPlayer('ann');
  PellumMgr.getInstance().startPostPellum();
  clock.advance(60_000, 1000);
  stage.event('set_draw_call', 30);
  PellumMgr.getInstance().startPostPellum();
  clock.advance(20 * 60_000, 1000);
  // Each of the two starts samples at once, at 0 and 60 seconds. The following 20 minutes add 2
  // samples at 10-minute gaps or up to 4 at 5-minute gaps, so 4 to 6 in total. A second cycle
  // running alongside would exceed that.
  expect(posted.length).toBeGreaterThanOrEqual(4);
  expect(posted.length).toBeLessThanOrEqual(6);
  expect(posted.slice(0, 2).map(({ draw_call, online_time }) => [draw_call, online_time])).toEqual([
    [0, 0],
    [30, 60],
  ]);
  expect(posted[0]).toMatchObject({ device_model: 'W1', scope: 'release', user_id: 'ann' });

  // Changing the player ends the cycle. Nobody starts a new one for ben, so 20 more minutes bring
  // no samples.
  setPlayer('ben');
  posted = [];
  clock.advance(20 * 60_000, 1000);
  expect(posted).toEqual([]);
});
