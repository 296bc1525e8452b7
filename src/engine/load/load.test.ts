/*
 * Exercises loading from a requested path down to the finished texture, against a host that serves
 * files from an in-memory table. The URLs that the host is asked for are recorded, so caching,
 * order, retries and fallbacks are judged by the requests sent. Downloads progress only when a
 * test moves the clock, which lets it cancel or destroy something while they are pending. Loader,
 * device, URL mapping and renderer are shared state: the hooks reset part of it, and a test that
 * changes `maxLoader`, the memory ceiling or the renderer must put it back itself.
 */
import type { Texture, TextureSource, WebGLRenderer } from 'pixi.js';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { drawing } from '../display/drawing';
import { FrameAnimation } from '../display/FrameAnimation';
import { device } from '../host/device';
import { type Host, host, useHost } from '../host/Host';
import { type HeadlessFile, headlessFiles, png } from '../host/headless';
import { clock } from '../kernel/Clock';
import { release } from '../kernel/ownership';
import { soundManager } from '../sound/SoundManager';
import { getBitmapFont, registerBitmapFont, unregisterBitmapFont } from '../text/bitmapFonts';
import { loadImageTypeResMap } from './atlas';
import { formatUrl, urls } from './formatUrl';
import { imageOf } from './ImageResource';
import { loadAll, loader, loadOne } from './load';
import { resourceManager } from './ResourceManager';
import { addCommonGroup, clearAllRes, clearRes, clearResByGroup, getRes, setGroup } from './resources';
import { cacheSmallFiles } from './smallFiles';
import { getTexture, holdTexture, requestTexture } from './textures';
import { hasUploads, uploadNext } from './uploads';

/**
 * At 1.5 pixels per design unit, the coin's 30 x 60 pixels at (3, 6) become 20 x 40 units at (2,
 * 4). The two images lie on different pages, so a mix-up of `idx` shows.
 */
const atlas = JSON.stringify({
  frames: {
    'coin.png': {
      frame: { x: 3, y: 6, w: 30, h: 60, idx: 0 },
      spriteSourceSize: { x: 2, y: 1 },
      sourceSize: { w: 24, h: 42 },
    },
    'star.png': {
      frame: { x: 0, y: 0, w: 15, h: 15, idx: 1 },
      spriteSourceSize: { x: 0, y: 0 },
      sourceSize: { w: 10, h: 10 },
    },
  },
  meta: { image: 'common.png,common1.png', prefix: 'game/common/', scale: 1.5 },
});

const owner = {};
let files: Record<string, HeadlessFile>;
let requested: string[];
let undo: () => void;

beforeEach(() => {
  requested = [];
  files = {
    'game/common.atlas': atlas,
    'game/common.png': png(300, 300),
    'game/common1.png': png(150, 150),
    'game/bg.png': png(720, 1280),
    'game/data.json': '{"a":1}',
  };
  undo = useHost(
    headlessFiles((url) => {
      requested.push(url);
      // The table is looked up at each request, so a test can replace it as a whole. A name that
      // is missing from it makes the download fail.
      return files[url];
    }),
  );
  for (const level of ['warn', 'log', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  // Makes a failed load report at once; the test of retries sets its own numbers.
  loader.retryNum = 0;
});

afterEach(() => {
  loader.clearUnLoaded();
  release(owner);
  clearAllRes();
  Object.assign(device, { isPerformanceLevelLow: false, loadImageType: 'png', textureFormats: [] });
  Object.assign(urls, { basePath: '', customFormat: (path: string) => path, atlasOf: () => null });
  vi.restoreAllMocks();
  undo();
});

/** The result of a load, after a few frames. */
function load(path: string, options = {}): unknown {
  // Tells a load that hasn't called back from one that failed, which yields null.
  let result: unknown = 'pending';
  loadOne(path, owner, (data) => (result = data), options);
  clock.advance(100);
  return result;
}

it('turns paths into URLs', () => {
  urls.basePath = 'https://cdn.example/';
  // The mapping runs before the check for packaged files, so `wxlocal/a.png` is renamed and still
  // gets no base URL. Paths with a colon return before the mapping.
  urls.customFormat = (path) => (path === 'wxlocal/a.png' ? 'wxlocal/a1.png' : path);
  expect(['', 'https://b.example/x.png', 'wxlocal/a.png', '/x.png', 'game/x.png'].map(formatUrl)).toEqual([
    'null path',
    'https://b.example/x.png',
    'wxlocal/a1.png',
    '/x.png',
    'https://cdn.example/game/x.png',
  ]);
});

describe('an atlas', () => {
  it('provides textures with trimmed edges in design units, and drops them when it is cleared', () => {
    load('game/common.atlas');
    const coin = getTexture('game/common/coin.png')!;
    // The texture reports the untrimmed `sourceSize`, not the 20 x 40 units that the page holds.
    // The trim's offset (2, 1) is already in design units and isn't divided by the scale.
    expect([coin.width, coin.height]).toEqual([24, 42]);
    expect(coin.trim).toMatchObject({ x: 2, y: 1, width: 20, height: 40 });
    expect(coin.frame).toMatchObject({ x: 2, y: 4, width: 20, height: 40 });
    expect(getTexture('game/common/star.png')!.source.pixelWidth).toBe(150);
    clearRes('game/common.atlas');
    expect([getTexture('game/common/coin.png'), getRes('game/common.atlas')]).toEqual([null, undefined]);
    expect(coin.destroyed).toBe(true);
  });

  it('is loaded when one of its images is requested', () => {
    // `none` maps to the atlas but isn't among its frames, so its waiter gets no texture. `bg`
    // belongs to no atlas and loads as a plain image.
    urls.atlasOf = (path) => (path.startsWith('game/common/') ? 'game/common.atlas' : null);
    const got: (number | undefined)[] = [];
    for (const name of ['common/coin', 'common/star', 'common/none', 'bg'])
      requestTexture(`game/${name}.png`, owner, (texture) => got.push(texture?.width));
    clock.advance(100);
    // The default sort compares numbers as text and puts undefined last, which makes the result
    // independent of the order of arrival.
    expect(got.sort()).toEqual([10, 24, 720, undefined]);
    expect(requested.filter((url) => url === 'game/common.atlas').length).toBe(1);
  });

  it('fails as a whole when a page is missing', () => {
    // The coin's own page still exists, but textures are cut only once all pages have arrived. The
    // first missing page ends the load and discards the others.
    delete files['game/common1.png'];
    expect(load('game/common.atlas')).toBe(null);
    expect(getTexture('game/common/coin.png')).toBe(null);
  });

  it('loads compressed where enabled, and uncompressed after that has failed', () => {
    Object.assign(device, { isPerformanceLevelLow: true, loadImageType: 'pvr' });
    // The failure recorded by this test stays in `loadImageTypeResMap`. This base URL gives it a
    // key of its own, so the next test can still load `game/common.atlas` compressed.
    Object.assign(urls, { basePath: 'https://cdn/res/', gameRoot: 'res' });
    files = Object.fromEntries(
      Object.entries(files).map(([name, file]) => [`https://cdn/res/${name}`, file]),
    );
    // The compressed description exists but its pages don't, so the first attempt gets past the
    // description before it fails.
    files['https://cdn/res/pvr_scale/game/common.atlas'] = atlas;
    expect(load('game/common.atlas')).toMatchObject({ meta: { scale: 1.5 } });
    // Both compressed pages are requested because pages load in parallel. The fallback then starts
    // over with the uncompressed description instead of reusing the one it has.
    expect(requested).toEqual([
      'https://cdn/res/pvr_scale/game/common.atlas',
      'https://cdn/res/pvr_scale/game/common.pvrgz',
      'https://cdn/res/pvr_scale/game/common1.pvrgz',
      'https://cdn/res/game/common.atlas',
      'https://cdn/res/game/common.png',
      'https://cdn/res/game/common1.png',
    ]);
    expect(loadImageTypeResMap.get('https://cdn/res/game/common.atlas')).toBe(false);
  });

  it('uses compressed pages in formats that the device supports', () => {
    // Entries are format families, matched as prefixes: `etc2` admits `etc2-rgba8unorm`.
    Object.assign(device, { loadImageType: 'pvr', textureFormats: ['etc2'] });
    // A PVR header of 13 fields takes 52 bytes. The 8 x 8 pixels behind it are 2 x 2 blocks of 16
    // bytes.
    const page = new Uint8Array(52 + 2 * 2 * 16);
    const head = new DataView(page.buffer);
    // Field 2 selects the format with id 23, fields 6 and 7 are height and width, and field 12
    // says that no metadata precedes the pixels.
    for (const [index, value] of [0x03525650, 0, 23, 0, 0, 0, 8, 8, 1, 1, 1, 1, 0].entries()) {
      head.setUint32(index * 4, value, true);
    }
    files['game/common.pvrgz'] = files['game/common1.pvrgz'] = page;
    load('game/common.atlas');
    expect(getTexture('game/common/star.png')!.source).toMatchObject({
      format: 'etc2-rgba8unorm',
      pixelWidth: 8,
    });
    // One description and two pages; a fallback would have added requests.
    expect(requested).toHaveLength(3);
  });
});

it('loads a KTX file as a texture', () => {
  device.textureFormats = ['astc'];
  // The 17 fields take 68 bytes, which is where the pixels start, as field 15 declares no
  // metadata. Field 7 is the format; fields 9 and 10 give 8 x 4 pixels, or two blocks of 16 bytes,
  // filled by the eight zeros below.
  const header = [
    0x58544bab, 0xbb313120, 0x0a1a0a0d, 0x04030201, 0, 1, 0, 0x93b0, 0x1908, 8, 4, 0, 0, 1, 1, 0, 32,
  ];
  files['game/sky.ktx'] = new Uint8Array(Uint32Array.from([...header, ...Array(8).fill(0)]).buffer);
  load('game/sky.ktx');
  expect(getTexture('game/sky.ktx')!.source).toMatchObject({ format: 'astc-4x4-unorm', pixelWidth: 8 });
});

it('loads music, fonts and animations again after all loads were cancelled', () => {
  files['game/n.fnt'] = '<char id="49" width="4" height="4">';
  files['game/n.png'] = png(4, 4);
  files['game/tune.mp3'] = 'la';
  const animation = new FrameAnimation();
  animation.load('game/common.atlas');
  registerBitmapFont('n', 'game/n.fnt', owner);
  soundManager.playMusic('game/tune.mp3');
  // The clock hasn't moved since the requests, so all three are still pending when they are
  // cancelled. Each has to ask for its files again without help from the test.
  loader.clearUnLoaded();
  clock.advance(200);
  expect([animation.isLoaded, getBitmapFont('n'), getRes('game/tune.mp3')].map(Boolean)).toEqual([
    true,
    true,
    true,
  ]);
  animation.destroy();
  unregisterBitmapFont('n');
  soundManager.stopAll();
});

it('completes cached loads synchronously, and downloads again only with ignoreCache', () => {
  expect(load('game/data.json')).toEqual({ a: 1 });
  let inside: unknown;
  // The clock stands still here: the callback has to run before `loadOne` returns.
  loadOne('game/data.json', owner, (data) => (inside = data));
  expect([inside, requested.length]).toEqual([{ a: 1 }, 1]);
  load('game/data.json', { ignoreCache: true });
  expect(requested).toHaveLength(2);
});

it('sends no request for a cached small file', () => {
  Object.assign(urls, { basePath: 'cdn/', customFormat: (path: string) => path.replace('.ani', '12.ani') });
  // Keys are the versioned names without the base URL. The mapping turns `hop.ani` into
  // `hop12.ani`, so the entry for `hop11.ani` must not be used.
  cacheSmallFiles({ 'game/hop12.ani': '{"type":"View"}', 'game/hop11.ani': '{}' });
  expect(load('game/hop.ani')).toEqual({ type: 'View' });
  expect(requested).toEqual([]);
});

it('sends one request per URL for several waiters, and skips destroyed owners', () => {
  const gone = { destroyed: false };
  const received: string[] = [];
  requestTexture('game/bg.png', owner, () => received.push('owner'));
  requestTexture('game/bg.png', gone, () => received.push('gone'));
  // Destroyed while the download is pending: its callback is skipped, but the shared request goes
  // on for the other waiter.
  gone.destroyed = true;
  clock.advance(50);
  expect([received, requested]).toEqual([['owner'], ['game/bg.png']]);
});

it('reports lists as a whole, and empty ones at once', () => {
  const results: boolean[] = [];
  const parts: number[] = [];
  const done = (ok: boolean) => results.push(ok);
  loadAll([], owner, done);
  expect(results).toEqual([true]);
  loadAll(['game/data.json', 'game/bg.png'], owner, done, { progress: (part) => parts.push(part) });
  // One missing file fails the whole list, even though the other file loads.
  loadAll(['game/data.json', 'game/none.png'], owner, done);
  clock.advance(50);
  expect([results, parts.at(-1)]).toEqual([[true, true, false], 1]);
});

it('notifies every waiter of a cancelled load', () => {
  const results: unknown[] = [];
  for (let i = 0; i < 8; i++) loadOne(`game/${i}.json`, owner, (data) => results.push(data));
  // Five loads hold the slots and three wait behind them. Nothing has reached the host yet,
  // because requests go out only once the clock moves.
  expect([results.length, loader.loading]).toEqual([0, 5]);
  loader.clearUnLoaded();
  clock.advance(100);
  // Loads in a slot and loads still queued are both answered with null, and none of them is sent
  // afterwards.
  expect([results, loader.loading, requested.length]).toEqual([Array(8).fill(null), 0, 0]);
});

it('still loads the images of owners that outlive a scene change', () => {
  const received: string[] = [];
  const scene = { destroyed: false };
  requestTexture('game/bg.png', owner, (texture) => received.push(`bar ${texture?.width}`));
  requestTexture('game/common.png', scene, () => received.push('scene'));
  loader.clearUnLoaded();
  // Both requests were cancelled while their owners were alive. Only the image whose owner still
  // exists when the clock moves on is loaded again.
  scene.destroyed = true;
  clock.advance(100);
  expect(received).toEqual(['bar 720']);
});

it('retries each request once and each URL a few times per run, at the lowest priority', () => {
  Object.assign(loader, { retryNum: 2, retryDelay: 1000 });
  // The first two requests send the missing URL and repeat it once each. By the third, the URL has
  // had its two retries, so it is sent just once. That count outlasts a request, so other tests
  // should not use this URL.
  const tries = [1, 2, 3].map(() => {
    requested = [];
    loadOne('game/never.json', owner, () => {});
    clock.advance(3000);
    return requested.length;
  });
  expect(tries).toEqual([2, 2, 1]);
});

it('serves urgent requests first, five at a time', () => {
  for (let i = 0; i < 5; i++) loadOne(`game/${i}.json`, owner, () => {});
  for (const name of ['late', 'needed']) loadOne(`game/${name}.json`, owner, () => {}, { priority: 4 });
  loadOne('game/soon.json', owner, () => {}, { priority: 0 });
  // Asking again at the default priority 1 moves `needed` ahead of `late`, which was queued before
  // it at 4.
  loadOne('game/needed.json', owner, () => {});
  clock.tick(16);
  expect(requested).toHaveLength(5);
  // The first five files don't exist; their failures free the slots for the three that wait.
  clock.tick(16);
  expect(requested.slice(5)).toEqual(['game/soon.json', 'game/needed.json', 'game/late.json']);
});

it('aborts stalled downloads to free their slots', () => {
  // Taken before the override, so that the replacement passes other URLs to the original instead
  // of calling itself.
  const { send } = host;
  const stands = (url: string) => url.includes('still');
  useHost({ send: (request, done) => (stands(request.url) ? () => {} : send!(request, done)) });
  const ends: unknown[] = [];
  for (const path of [
    'still1.json',
    'still2.json',
    'still3.json',
    'still4.json',
    'still5.json',
    'game/data.json',
  ])
    loadOne(path, owner, (data) => ends.push(data));
  // Just short of the 30 seconds allowed without progress. The data file could load at once but
  // has no slot until the five stalled downloads give theirs up.
  clock.advance(29_000);
  expect(ends).toEqual([]);
  clock.advance(2000);
  expect(ends).toEqual([null, null, null, null, null, { a: 1 }]);
});

it('waits for a slow image while it makes progress, and aborts a stalled one', () => {
  const stopped: string[] = [];
  const loadImage: Host['loadImage'] = (url, done, _hints, progress) => {
    if (url === 'slow.png') {
      // Even a reported part of 0 restarts the stall timer, so a report every 20 seconds keeps a
      // 70-second download alive.
      clock.loop(20_000, owner, () => progress!(0));
      clock.once(70_000, owner, () => done({ width: 10, height: 10 }));
    }
    return () => stopped.push(url);
  };
  useHost({ loadImage });
  const ends: unknown[] = [];
  for (const path of ['slow.png', 'still.png'])
    requestTexture(path, owner, (texture) => ends.push(texture?.width));
  clock.advance(100);
  // A single frame that is longer than the stall limit must not fail either image.
  clock.tick(40_000); // the game was in the background
  expect(ends).toEqual([]);
  clock.advance(31_000);
  // The stalled image ends first, with no texture. Only its download is stopped; the slow one
  // finishes by itself after 70 seconds.
  expect([ends, stopped]).toEqual([[undefined, 10], ['still.png']]);
});

it('pauses between images on low-end devices', () => {
  device.isPerformanceLevelLow = true;
  // With one slot the images go one after another, so the time between two requests shows the
  // pause.
  loader.maxLoader = 1;
  for (const name of ['bg', 'common', 'common1']) requestTexture(`game/${name}.png`, owner, () => {});
  clock.advance(140);
  expect(requested).toHaveLength(1);
  clock.advance(100);
  expect(requested).toHaveLength(2);
  loader.maxLoader = 5;
});

it('frees memory before loading on a low-end device, and still loads when everything is on screen', () => {
  const ceiling = resourceManager.autoReleaseMaxSize;
  load('game/bg.png');
  device.isPerformanceLevelLow = true;
  // Far less than one 720 x 1280 image needs, so on this low-end device memory counts as exhausted
  // once the background is loaded.
  resourceManager.autoReleaseMaxSize = 1000;
  const background = imageOf(getTexture('game/bg.png')!)!;
  background.use();
  clock.advance(100);
  let left = 0;
  loader.once('complete', owner, () => left++);
  requestTexture('game/common.png', owner, () => left++);
  clock.advance(900);
  // The background is freed, yet the new image hasn't been requested: the queue is still holding
  // it back.
  expect([background.released, requested, left]).toEqual([true, ['game/bg.png'], 0]);

  // Drawn in every frame, the background can't be freed, so memory stays above the ceiling.
  // Loading has to continue all the same, or the queue would wait forever.
  const shown = clock.each('draw', () => background.use());
  clock.advance(1100);
  requestTexture('game/common1.png', owner, () => left++);
  clock.advance(1100);
  // A freed image is reloaded as soon as it is drawn.
  expect([background.released, new Set(requested).size, left]).toEqual([false, 3, 3]);
  shown();
  resourceManager.autoReleaseMaxSize = ceiling;
});

it.each([
  { when: 'one per frame', atOnce: 1, frames: 2 },
  { when: 'also while other files load', atOnce: 5, frames: 1 },
])('uploads new images $when, skipping those already drawn', ({ atOnce, frames }) => {
  const { maxLoader } = loader;
  loader.maxLoader = atOnce;
  const uploaded: number[] = [];
  // Stands in for the upload to the GPU: it notes the frame and marks the source as used, as
  // drawing would.
  const initSource = (source: TextureSource) => {
    source._gcLastUsed = clock.frame;
    uploaded.push(clock.frame);
  };
  drawing.renderer = { texture: { initSource } } as unknown as WebGLRenderer;
  const draw = (texture: Texture | null) => imageOf(texture!)!.use();
  // Drawn in its own callback, this image needs no separate upload, so two uploads are expected
  // for three images.
  requestTexture('game/bg.png', owner, draw);
  for (const name of ['common', 'common1']) requestTexture(`game/${name}.png`, owner, () => {});
  let wereWaiting = false;
  const end = clock.each('draw', () => {
    // Sampled before the upload, which may empty the list.
    wereWaiting ||= hasUploads();
    uploadNext();
  });
  clock.advance(100);
  end();
  expect([wereWaiting, hasUploads()]).toEqual([true, false]);
  drawing.renderer = null;
  loader.maxLoader = maxLoader;
  expect(uploaded).toHaveLength(2);
  // Counts distinct frames: with one slot the two uploads fall into different frames, with five
  // slots into the same one.
  expect(new Set(uploaded).size).toBe(frames);
});

it('prefetches while idle, last URL first', () => {
  const prefetched: { url: string; asText: boolean; ended: () => void }[] = [];
  let finished = 0;
  loader.once('conSilentLoadFinish', owner, () => finished++);
  const back = useHost({ prefetch: (url, asText, ended) => void prefetched.push({ url, asText, ended }) });
  loader.setSilentLoadList(['c/a.png', 'c/b.json']);
  expect([prefetched, finished]).toMatchObject([[{ url: 'c/b.json', asText: true }], 0]);
  prefetched[0]!.ended();
  // The event marks the start of the last download, not its end: `c/a.png` is still in flight
  // here.
  expect([prefetched[1], finished]).toMatchObject([{ url: 'c/a.png', asText: false }, 1]);
  back();
});

it('clears groups, except resident resources and textures in use', () => {
  load('game/bg.png', { group: 'Home' });
  load('game/common.png', { group: 'Home' });
  load('game/common1.png', { group: 'Home' });
  addCommonGroup('game/common.png');
  const background = getTexture('game/bg.png')!;
  // The hold outlives the cache entry. Clearing the group makes the path unknown to `getTexture`,
  // but the texture and its image survive until the hold ends.
  const hold = holdTexture('game/bg.png', owner);
  clearResByGroup('Home');
  expect(['bg', 'common', 'common1'].map((name) => getTexture(`game/${name}.png`) !== null)).toEqual([
    false,
    true,
    false,
  ]);
  expect([background.destroyed, imageOf(background)!.destroyed]).toEqual([false, false]);
  hold.end();
  expect(background.destroyed).toBe(true);
  // Joining a group again doesn't make a resident resource clearable. It even survives the
  // `clearAllRes` after each test, so tests that count requests for `common.png` must run before
  // this one.
  setGroup('game/common.png', 'Home');
  clearResByGroup('Home');
  clearAllRes();
  expect(getTexture('game/common.png')).not.toBe(null);
});

it('registers bitmap fonts', () => {
  files['wxlocal/gold.fnt'] =
    '<font><info face="gold" size="30"/><common lineHeight="34"/><chars count="1">' +
    '<char id="49" x="2" y="4" width="10" height="20" xoffset="1" yoffset="3" xadvance="12"/></chars></font>';
  // The font description names no image; the page is the `.png` file with the same path.
  files['wxlocal/gold.png'] = png(64, 64);
  let ok = false;
  registerBitmapFont('gold', 'wxlocal/gold.fnt', owner);
  // A second registration of the same name, made while the first is still loading, must also get
  // its callback.
  registerBitmapFont('gold', 'wxlocal/gold.fnt', owner, (result) => (ok = result));
  clock.advance(100);
  const font = getBitmapFont('gold')!;
  expect([ok, font.size, font.lineHeight, font.texture.destroyed]).toEqual([true, 30, 34, false]);
  // Glyphs are keyed by character, and id 49 is the character code of `1`.
  expect(font.glyphs.get('1')).toMatchObject({ x: 2, width: 10, xAdvance: 12 });
  // One call is enough despite two registrations, and it takes the page's cache entry and texture
  // along with the font.
  unregisterBitmapFont('gold');
  expect([getBitmapFont('gold'), getTexture('wxlocal/gold.png'), font.texture.destroyed]).toEqual([
    undefined,
    null,
    true,
  ]);
});
