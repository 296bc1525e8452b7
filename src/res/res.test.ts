/*
 * Checks how the resource layer builds paths, maps names through the version manifest, preloads,
 * downloads in advance and finds item images. A headless host serves whatever a test puts into the
 * shared files record, and a test channel stands in for the platform. Language, channel, manifest
 * and base path are global state, so each test begins in Chinese and the changes are undone
 * afterwards. Timeouts and retries pass by advancing the clock.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { gameConfig } from '#core/gameConfig';
import { clearAllRes, clock, device, loader, Node, release, stage, urls, useHost, View } from '#engine';
import { type HeadlessFile, headlessFiles } from '#engine/host/headless';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { set_cur_sdk, setSdkPlatform } from '#platform/sdkPlatform';
import { TestChannel } from '#testing/testChannel';
import { AssetsManager } from './AssetsManager';
import { checkParentResPath, getResDirByType, ImageUrlMapMgr } from './ImageUrlMapMgr';
import { ResLoader } from './ResLoader';
import { RES, RES_ROOT, ResManager } from './ResManager';
import { ResourceVersion } from './ResourceVersion';
import { WXResUpdater } from './WXResUpdater';

const owner = {};
let files: Record<string, HeadlessFile>;
let channel: TestChannel;
let back: () => void;

function speak(language: 'cn' | 'en'): void {
  gameConfig.default_language = language;
  // The setting has to be assigned first, as init is what puts it into effect.
  GameLanguage.init();
}

beforeEach(() => {
  files = {};
  // Reads the variable at each request, so a test may add files later or replace the whole record.
  back = useHost(headlessFiles((url) => files[url]));
  channel = new TestChannel();
  setSdkPlatform(channel);
  speak('cn');
  for (const level of ['warn', 'log'] as const) vi.spyOn(console, level).mockReturnValue();
});

afterEach(() => {
  release(owner);
  clearAllRes();
  Object.assign(device, { native: false });
  Object.assign(gameConfig, { cdn_list: ['/', '/', '/'], isPCDebug: false, default_language: 'auto' });
  set_cur_sdk(SDK_TYPE.SDK_NULL);
  setSdkPlatform(null);
  ResourceVersion.manifest = null;
  urls.basePath = '';
  back();
  vi.restoreAllMocks();
});

describe('paths', () => {
  it('of packaged and downloaded files, localised on request', () => {
    // Called without ResManager as its receiver, so the method must not rely on this. An empty
    // path stays empty rather than turning into a bare folder, and a list is mapped entry by
    // entry.
    const { getResDir } = ResManager;
    expect([getResDir(''), getResDir('a.png'), getResDir(['a', 'b'], RES.LOCAL)]).toEqual([
      '',
      'game/a.png',
      ['wxlocal/a', 'wxlocal/b'],
    ]);
    // Localising changes nothing in Chinese. In English the suffix goes to the folder, not to the
    // file name.
    expect(getResDir('a', RES.LOCAL, true)).toBe('wxlocal/a');
    speak('en');
    expect(getResDir('a', RES.LOCAL, true)).toBe('wxlocal_eng/a');
  });

  it('on the CDN, depending on the channel', () => {
    const { RES_GAME_ROOT: game, RES_SHARE_ROOT: share } = ResManager;
    const { getPreCdn } = ResManager;
    speak('en');
    urls.basePath = 'https://a/';
    // In English the language follows the base path, unless the second argument is true.
    expect([getPreCdn(RES_ROOT.GAME), getPreCdn(RES_ROOT.SHARE, true)]).toEqual([
      'https://a/en/',
      'https://a/share/',
    ]);
    // A base path that already ends in the language must not get it twice.
    urls.basePath = 'https://a/en/';
    expect(getPreCdn(RES_ROOT.SHARE)).toBe('https://a/en/share/');

    vi.spyOn(channel, 'configCDN').mockReturnValue(true);
    // Once the channel configures the CDN, this list replaces the base path: the shared files
    // below come from the third address, and the game files, with debugging on, from the first.
    gameConfig.cdn_list = ['https://b/', '', 'https://c/'];
    set_cur_sdk(SDK_TYPE.SDK_FACEBOOK);
    expect(getPreCdn(RES_ROOT.SHARE)).toBe(`https://c/en/${share}/`);
    gameConfig.isPCDebug = true;
    expect(getPreCdn(RES_ROOT.GAME, true)).toBe(`https://b/${game}/`);
  });

  it('of the layout file: packed, except in a review, under its published name', () => {
    ResourceVersion.onManifestLoaded({ 'uiLayout.txt': 'uiLayout42d1ab92.txt' });
    expect(ResManager.getUILayoutFile()).toBe('uiLayout42d1ab92.txt');
    set_cur_sdk(SDK_TYPE.SDK_APP_IOS);
    // In a review the layout is a plain .json file with the language in its own name, and the
    // manifest entry is not used.
    vi.spyOn(channel, 'isAudit').mockReturnValue(true);
    speak('en');
    expect([ResManager.getUILayoutFile(), ResManager.getVersionFile()]).toEqual([
      'uiLayout_eng.json',
      'version_eng.json',
    ]);
  });
});

describe('the version manifest', () => {
  const enable = () => {
    const done = vi.fn();
    ResourceVersion.enable('version.json', owner, done);
    // Leaves time for a missing file to be given up. The callback must come exactly once in that
    // case too, as callers wait for it.
    clock.advance(3000);
    expect(done).toHaveBeenCalledTimes(1);
  };

  it('maps files to their published names, including the encrypted half once appended', () => {
    // Text under external marks the data as encrypted. Appending then overrides b1 with b2 and
    // adds c, while d, which is in neither half, keeps its name.
    files['version.json'] = '{"local":{"a":"a1","b":"b1"},"external":"secret"}';
    enable();
    expect([ResourceVersion.isEncryptedData, urls.customFormat('a')]).toEqual([true, 'a1']);
    ResourceVersion.appendManifest({ b: 'b2', c: 'c2' });
    expect(['b', 'c', 'd'].map(urls.customFormat)).toEqual(['b2', 'c2', 'd']);
  });

  it('may be unencrypted, or missing, which leaves names unchanged', () => {
    // Without an encrypted half the object itself is the manifest, so local is an ordinary file
    // name here and maps to local1.
    files['version.json'] = '{"local":"local1","external":null}';
    enable();
    expect([ResourceVersion.isEncryptedData, urls.customFormat('local')]).toEqual([false, 'local1']);
    // Loading a missing manifest must also discard the previous one, or local would still become
    // local1.
    delete files['version.json'];
    enable();
    expect([ResourceVersion.manifest, urls.customFormat('local')]).toEqual([null, 'local']);
  });
});

describe('the preload', () => {
  let preload: ResLoader;
  let events: unknown[];
  beforeEach(() => {
    preload = new ResLoader();
    events = [];
    // The array is both the owner of the listeners and the record of what they received.
    preload.on('EVENT_PRELOAD_FINISH', events, (ok) => events.push(ok));
    preload.on('EVENT_LOAD_FAILED', events, () => events.push('failed'));
  });
  afterEach(() => preload.destroy());

  it('finishes immediately when there is nothing to load', () => {
    preload.start();
    // Goes well beyond the one-minute limit, which must not report a failure after the preload has
    // finished.
    clock.advance(100_000);
    expect(events).toEqual([true]);
  });

  it("loads an app's resident images, deferring those of other scenes", () => {
    device.native = true;
    vi.spyOn(AssetsManager, 'getBundleAssets').mockReturnValue(['game/home.json']);
    files['game/home.json'] = '{}';
    // The indentation and the blank line must not end up in the paths.
    files['commonRes.lst'] = 'game/x.json\n  game/y.json\n\n';
    files['game/x.json'] = files['game/y.json'] = '{}';
    preload.start();
    clock.advance(5000);
    // The preload finishes without the listed files; they wait in OTHERSCENE_COMMON until a scene
    // has been entered.
    expect([events, ResLoader.OTHERSCENE_COMMON]).toEqual([[true], ['game/x.json', 'game/y.json']]);
    stage.event('SCENE_ENTERED', null as never);
    clock.advance(100);
    expect(ResLoader.OTHERSCENE_COMMON).toEqual([]);
  });

  it('fails after stalling for a minute, and can be restarted', () => {
    device.native = true;
    // With no download slots nothing can complete, so the preload makes no progress.
    vi.spyOn(loader, 'maxLoader', 'get').mockReturnValue(0); // other downloads take their time
    preload.start();
    clock.advance(59_000);
    expect(events).toEqual([]);
    // At 62 seconds the limit has passed. The restart begins a new minute, so another 59 seconds
    // add no second failure.
    clock.advance(3000);
    preload.start();
    clock.advance(59_000);
    expect(events).toEqual(['failed']);
    // Dropping the waiting downloads settles them, and the restarted preload reports true although
    // nothing was downloaded.
    loader.clearUnLoaded();
    expect(events).toEqual(['failed', true]);
  });
});

it('downloads files in advance, images first', () => {
  files = { 'a.json': '{}' };
  const reported: unknown[] = [];
  const asked = vi.spyOn(channel, 'downloadFiles');
  const update = (list: string[]) => {
    WXResUpdater.update(
      list,
      owner,
      (ok) => reported.push(ok),
      (part) => reported.push(part),
    );
    clock.advance(3000);
  };
  update([]);
  update(['a.json']);
  // Progress and result share one list, so their order is checked as well: a progress of 1 comes
  // directly before the closing true.
  expect([reported.at(1), reported.at(-1), reported.at(-2)]).toEqual([1, true, 1]);
  asked.mockClear();
  update(['a.json', 'lost.png']);
  // One file that can't be had makes the whole result false. The channel is asked once, for the
  // image alone.
  expect([reported.at(-1), asked.mock.calls.map(([paths]) => paths)]).toEqual([false, [['lost.png']]]);
});

it('finds the images of items and grades', () => {
  const { COIN, DOG_FOOD, DOG_CLAW, ALARM_BELL } = ITEM_PROP_TYPE;
  const { getItemImgUrl, getItemIconImgUrl, getDogFenImgUrl } = ImageUrlMapMgr;
  const images = [COIN, DOG_FOOD, DOG_CLAW, ALARM_BELL].map((type) =>
    [getItemImgUrl(type), getItemIconImgUrl(type), getResDirByType(type)].map((path) =>
      path.replace('game/getprops/icon_', ''),
    ),
  );
  // Rows are items, columns the three lookups. DOG_FOOD has a different picture in each. DOG_CLAW
  // and ALARM_BELL have none in the first two, but getResDirByType still answers, for ALARM_BELL
  // with the same picture as for COIN.
  expect(images).toEqual([
    ['prop01.png', 'prop01.png', 'prop01.png'],
    ['dogfood03.png', 'dogfood01.png', 'dogfood.png'],
    ['', '', 'foot2.png'],
    ['', '', 'prop01.png'],
  ]);
  // Grades run from 1 to 10. The values just outside, 0 and 11, give an empty path.
  expect([0, 1, 10, 11].map(getDogFenImgUrl)).toEqual([
    '',
    'game/commonDog/fen_d.png',
    'game/commonDog/fen_ssssss.png',
    '',
  ]);

  class FamilyPage extends View {
    static readonly showsCommonDogs = true;
  }
  // The flag belongs to the page but the check gets its child, so the parents have to be searched.
  // Outside such a page the folder petBreed is kept.
  const dog = new FamilyPage().addChild(new Node());
  expect(checkParentResPath('petBreed/petBreed.png', dog)).toBe('commonDog/petBreed.png');
  expect(checkParentResPath('petBreed/a.png', new Node())).toBe('petBreed/a.png');
});
