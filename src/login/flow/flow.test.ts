/*
 * Checks three parts of the login flow: decrypting the manifest, choosing the base URLs and
 * choosing between manual and automatic login. The settings that steer them live in shared objects
 * such as `gameConfig` and `debugMode`, so a test sets these first, calls the real code and
 * compares what comes out. A fresh channel before each test and a reset afterwards keep one case
 * from steering the next.
 */
import { ecb } from '@noble/ciphers/aes.js';
import { afterEach, beforeEach, expect, it, test } from 'vitest';
import { gameConfig } from '#core/gameConfig';
import { clock, device, stage, urls, useHost } from '#engine';
import { headlessFiles } from '#engine/host/headless';
import { debugMode } from '#log/debugMode';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { sdkPlatform, set_cur_sdk, setSdkPlatform } from '#platform/sdkPlatform';
import { shareImages } from '#platform/share/shareImages';
import { ResourceVersion } from '#res/ResourceVersion';
import { TestChannel } from '#testing/testChannel';
import { useTables } from '#testing/testTables';
import { toBase64, utf8Bytes } from '#util/crypt/bytes';
import { loginSettings } from '../settings';
import { applyAddresses } from './applyLoginSettings';
import { checkParseVersionFile } from './completeManifest';
import { RunMode } from './RunMode';

const leave = useHost({});
beforeEach(() => setSdkPlatform(new TestChannel()));
afterEach(() => {
  leave();
  debugMode.IS_DEBUG = false;
  loginSettings.DEBUG_CLIPBOARD_STRING = '';
  Object.assign(gameConfig, { auto_check_debug: false, isPCDebug: false });
  set_cur_sdk(SDK_TYPE.SDK_NULL);
});

test('decrypts the encrypted half of the manifest and merges it over existing entries', () => {
  const key = 'donuts and dogs!';
  // Inverts `manifestKey`: "d" is 100, plus 23 is 123, stored as "7b". Every character here gives
  // exactly two digits, which the decoder relies on when it splits the text into pairs.
  const scrambled = Array.from(key, (letter) => (letter.charCodeAt(0) + 23).toString(16)).join('');
  const encipher = (text: string) => toBase64(ecb(utf8Bytes(key)).encrypt(utf8Bytes(text)));
  const complete = (external: string, VERSION_KEY = scrambled) => {
    useTables({ 'global/args': { VERSION_KEY } });
    // Loading again replaces the previous entries, so "b.png" is unversioned once more in the
    // second case.
    ResourceVersion.onManifestLoaded({ local: { 'a.png': 'a1.png' }, external });
    checkParseVersionFile();
    return ['a.png', 'b.png'].map(ResourceVersion.addVersionPrefix);
  };
  const failures: string[] = [];
  stage.on('EVENT_CRYPT_ERROR', failures, () => failures.push('failed'));
  expect(complete(encipher('{"a.png":"a2.png","b.png":"b1.png"}'))).toEqual(['a2.png', 'b1.png']);
  // An empty object is still a valid list: nothing is merged, and no error event is raised.
  expect([complete(encipher('{}')), failures]).toEqual([['a1.png', 'b.png'], []]);
  expect(complete(encipher('no list'))).toEqual(['a1.png', 'b.png']);
  expect(complete(encipher('{"b.png":"b1.png"}'), '')).toEqual(['a1.png', 'b.png']);
  expect(failures).toHaveLength(2);
  ResourceVersion.onManifestLoaded(null);
});

/**
 * Takes the branch that returns before the CDN settings are read, so both addresses build on
 * "patch/".
 */
class Shell extends TestChannel {
  override isAppSDK(): boolean {
    return true;
  }
  override getPatchBaseUrl(): string {
    return 'patch/';
  }
}
class WithCdn extends TestChannel {
  override configCDN(): boolean {
    return true;
  }
}

it.each<[string, typeof TestChannel, boolean, string, string]>([
  ['a release takes the configured ones', TestChannel, false, 'root/game/', 'root/share/'],
  ['an app those of its patches', Shell, false, 'patch/', 'patch/share/'],
  ['a tester with a CDN what he typed', WithCdn, true, 'typed/game/', 'typed/share/'],
  ['a tester without one keeps his own', TestChannel, true, 'old/', 'typed/share/'],
])('addresses of resources and shares: %s', (_, Channel, isDebug, resources, shares) => {
  useTables({ 'global/args': { CDN_ROOT: 'root/', CDN_ADDR: 'game/', SHARE_ADDR: 'share/' } });
  setSdkPlatform(new Channel());
  debugMode.IS_DEBUG = isDebug;
  // Must precede the call, because a tester without a CDN keeps this value for resources while
  // shares still use the typed address.
  urls.basePath = 'old/';
  applyAddresses('typed/');
  expect([urls.basePath, shareImages.root]).toEqual([resources, shares]);
});

/** Returns the run mode chosen for a given clipboard text and internal host availability. */
function chosenMode(clipboard: string, innerHost: boolean): [isDebug: boolean | undefined, looks: number] {
  // Counts clipboard reads, to show that the clipboard is left alone unless a string is
  // configured.
  let looks = 0;
  let chosen: boolean | undefined;
  useHost({
    ...headlessFiles((url) => (url === sdkPlatform()!.checkInnerHost() && innerHost ? 'here' : undefined)),
    readClipboard: (done) => {
      looks++;
      done(clipboard);
    },
  });
  new RunMode().choose((isDebug) => {
    chosen = isDebug;
  });
  clock.advance(100);
  return [chosen, looks];
}

test('only a test build can switch to the manual login', () => {
  device.native = false;
  expect(chosenMode('', true)).toEqual([false, 0]);
  expect(chosenMode('woof', true)).toEqual([false, 0]);
  gameConfig.isPCDebug = true;
  // Without the automatic check, `isPCDebug` decides alone, whether or not the host responds.
  expect(chosenMode('', false)).toEqual([true, 0]);
  gameConfig.auto_check_debug = true;
  // Now the probe decides, and `isPCDebug`, still true, no longer counts.
  expect([chosenMode('', false), chosenMode('', true)]).toEqual([
    [false, 0],
    [true, 0],
  ]);
  loginSettings.DEBUG_CLIPBOARD_STRING = 'woof';
  // A match answers true without probing, although the host is down; "meow" falls through to the
  // probe, which fails.
  expect([chosenMode('woof', false), chosenMode('meow', false)]).toEqual([
    [true, 1],
    [false, 1],
  ]);
});
