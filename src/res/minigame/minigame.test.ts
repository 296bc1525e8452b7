/*
 * Runs the engine against a simulated phone and checks that caching, eviction, recovery from
 * failures and sound work together. Calling start again plays the part of a restarted game: the
 * new device inherits the files of the old one, while textures in memory are cleared. Tests
 * advance the clock by hand to let loads and retries proceed. Codes reported through wxerror
 * gather in a shared list, which several tests compare exactly.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  clearAllRes,
  clock,
  device,
  getRes,
  getTexture,
  host,
  imageOf,
  type LoadRequest,
  loader,
  loadOne,
  release,
  requestTexture,
  soundManager,
  stage,
  type Texture,
  urls,
  useHost,
} from '#engine';
import { MiniGameDevice, type Served } from '#testing/hosts/MiniGameDevice';
import { ResourceVersion } from '../ResourceVersion';
import { initMiniAdpter } from './initMiniAdpter';

const MB = 1024 * 1024;
const CDN = 'https://cdn.example/';
const FOLDER = 'wxfile://usr/vexaairGame';
const owner = {};

/** Returns an image file of the given size in bytes. */
function png(bytes = 64, width = 100): Uint8Array {
  const file = new Uint8Array(bytes);
  // Only the signature and the two dimensions are filled in, big-endian as PNG requires. The
  // height ends at byte 24, so a smaller size would throw.
  new DataView(file.buffer).setUint32(0, 0x89504e47);
  new DataView(file.buffer).setUint32(16, width);
  new DataView(file.buffer).setUint32(20, width);
  return file;
}

let served: Record<string, Served>;
let phone: MiniGameDevice;
let errors: number[];
let back: () => void;

/** Starts the game on the phone, keeping the files cached by earlier runs. */
function start(): void {
  clearAllRes();
  // On the first start of a test phone is undefined, so no files are handed over. The lookup in
  // served runs at each request, which lets a test change the answers midway.
  phone = new MiniGameDevice((url) => served[url.replace(CDN, '')], phone?.files);
  initMiniAdpter(phone);
  urls.basePath = CDN;
}

function load(path: string, options?: LoadRequest): unknown {
  let result: unknown = 'pending';
  loadOne(path, owner, (data) => (result = data), options);
  // Goes past two retry delays of 1000 ms. A load that hasn't answered by then returns 'pending'.
  clock.advance(2500);
  return result;
}

/**
 * The index lies in the same folder and isn't counted, so an empty folder gives -1.
 */
const kept = () => phone.files.readdirSync(FOLDER).length - 1;

beforeEach(() => {
  // Overrides nothing yet, but yields the function with which afterEach undoes what initMiniAdpter
  // installs.
  back = useHost({});
  for (const level of ['warn', 'log', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  errors = [];
  stage.on('wxerror', owner, (text) => errors.push(JSON.parse(text).errCode));
  Object.assign(loader, { retryNum: 5, retryDelay: 1000 });
  served = { 'game/a.png': png(), 'game/b.json': '{"b":1}', 'game/c.mp3': 'sound' };
  // Without this, start would pass the files cached by the previous test on to this one.
  phone = undefined as never;
  start();
});

afterEach(() => {
  release(owner);
  clearAllRes();
  soundManager.stopAll();
  back();
  // These objects are shared by the whole engine and changed by plain assignment, which restoring
  // the mocks doesn't undo.
  Object.assign(device, { miniGame: false, ios: false, mobile: false, pc: false });
  Object.assign(loader, { retryNum: 1, retryDelay: 0 });
  urls.basePath = '';
  ResourceVersion.manifest = null;
  vi.restoreAllMocks();
});

it('downloads each file once, over all runs, and reads packaged ones from the package', () => {
  phone.files.put('wxlocal/d.json', '{"d":1}');
  expect([load('game/b.json'), load('wxlocal/d.json')]).toEqual([{ b: 1 }, { d: 1 }]);
  expect(load('game/a.png')).toMatchObject({ width: 100 });
  // Three loads, but two downloads and two cached files: the wxlocal file is neither downloaded
  // nor copied.
  expect([phone.downloads.length, kept()]).toEqual([2, 2]);
  start();
  expect(load('game/b.json')).toEqual({ b: 1 });
  expect(load('game/a.png')).toMatchObject({ width: 100 });
  expect([phone.downloads, errors]).toEqual([[], []]);
  expect(host.keepsFile!(`${CDN}game/a.png`)).toBe(true);
});

it('does not cache files that must not be cached', () => {
  served['face.php'] = png();
  load('game/a.png', { saveMode: 1 });
  load('face.php', { type: 'image' });
  expect([load('game/none.png'), getTexture('game/a.png')]).toMatchObject([null, { width: 100 }]);
  host.fileCache!.autoCacheFile = false;
  load('game/b.json');
  expect(phone.files.readdirSync(FOLDER)).toEqual([]);
});

describe('the game still shows its images', () => {
  const shows = () => expect(load('game/a.png')).toMatchObject({ width: 100 });

  it('when a cached file is missing or damaged', () => {
    load('game/a.png');
    load('game/b.json');
    // The image is deleted and the JSON cut short, while the index, a .txt file, stays intact and
    // still lists both. Each file therefore has to be downloaded once more.
    for (const name of phone.files.readdirSync(FOLDER)) {
      if (name.endsWith('.png')) phone.files.unlinkSync(`${FOLDER}/${name}`);
      if (name.endsWith('.json')) phone.files.put(`${FOLDER}/${name}`, '{"b"');
    }
    start();
    shows();
    expect(load('game/b.json')).toEqual({ b: 1 });
    expect(phone.downloads).toHaveLength(2);
    start();
    shows();
    expect(phone.downloads).toEqual([]);
  });

  it('when the index is unreadable, removing the orphaned files', () => {
    load('game/a.png');
    phone.files.put(`${FOLDER}/vexaairfiles.txt`, '{"fileUsedSize":');
    start();
    // Without the index, nothing tells which address a cached file belongs to, so the image goes
    // and is downloaded anew below.
    expect(phone.files.readdirSync(FOLDER)).toEqual(['vexaairfiles.txt']);
    shows();
    expect([kept(), errors]).toEqual([1, [20, 45]]);
  });

  it('when the device has no room, or no folder, for files', () => {
    phone.files.quota = 0;
    shows();
    expect(errors).toContain(16);
    // Now the folder is gone and can't be created either, so the image has to be shown without a
    // cached copy.
    phone.files.folders.clear();
    phone.files.faults.mkdirSync = 'no permission';
    start();
    shows();
    expect(errors.at(-1)).toBe(19);
  });

  it('when the connection drops or a download is truncated', () => {
    // The getter hands out one answer per request: a dropped connection, a file too short to
    // contain its dimensions, then a whole one. One load may end before the retries get that far,
    // so the loop allows a second.
    const answers: Served[] = ['cut', png().slice(0, 10), png()];
    const serve = vi.fn(() => answers.shift());
    Object.defineProperty(served, 'game/a.png', { get: serve });
    for (let tries = 0; tries < 2 && !getTexture('game/a.png'); tries++) load('game/a.png');
    expect(getTexture('game/a.png')).toMatchObject({ width: 100 });
    start();
    answers.push(png());
    shows();
    // Still three requests, although a fourth answer was waiting: the restarted game used the
    // cached copy.
    expect(serve).toHaveBeenCalledTimes(3);
  });
});

it('evicts old versions first, then low-priority files, and never visible ones', () => {
  // The first five files take 39 MB. Making room for the 9 MB of new.png removes old (1), photo
  // (4) and early (4), which leaves 4 + 26 + 9 = 39 MB.
  const sizes = { old: 1, photo: 4, early: 4, late: 4, ui: 26 };
  const priorities: Record<string, number> = { photo: 4, early: 3, late: 3, ui: 0 };
  served = Object.fromEntries(Object.entries(sizes).map(([name, size]) => [`${name}.png`, png(size * MB)]));
  served['new.png'] = png(9 * MB);
  // The file called old is left out of the manifest, which marks it as belonging to an earlier
  // version.
  const published = ['photo', 'early', 'late', 'ui', 'new'].map((name) => [`${name}.png`, `${name}.png`]);
  ResourceVersion.manifest = new Map(published as [string, string][]);
  // Files are saved in exactly the reverse of the eviction order, so the order of saving can't
  // produce the result by chance. The files early and late share priority 3 and differ only in
  // time, 1 against 2, so early goes first.
  for (const name of ['ui', 'late', 'early', 'photo', 'old']) {
    // The device clock doesn't advance in tests.
    clock.wallTime = () => (name === 'late' ? 2 : 1);
    requestTexture(`${name}.png`, owner, () => {}, { priority: priorities[name] });
    clock.advance(100);
  }
  load('new.png');
  const left = Object.keys({ ...sizes, new: 0 }).filter((name) => host.keepsFile!(`${CDN}${name}.png`));
  expect(left).toEqual(['late', 'ui', 'new']);
  // Eviction concerns the cached file alone: photo.png has left the device, but its texture stays
  // in memory.
  expect([getTexture('photo.png'), host.fileCache!.getCacheUseSize()]).toMatchObject([
    { width: 100 },
    39 * MB,
  ]);
  clock.wallTime = Date.now;
});

it('frees the pixels of unused images, and restores them when they are drawn', () => {
  const { source } = load('game/a.png') as Texture;
  const image = imageOf({ source })!;
  image.use();
  image.releaseResource();
  expect(source.resource).toBeUndefined();
  // With nothing served and the cache emptied, the next use starts a second download, which fails.
  // Once the file is served again, a retry restores the pixels without another call of use.
  served = {};
  host.fileCache!.removeAllCache(() => {});
  clock.advance(500);
  image.use();
  clock.advance(500);
  expect([source.resource, phone.downloads.length]).toEqual([undefined, 2]);
  served['game/a.png'] = png();
  clock.advance(1500);
  expect(source.resource).toMatchObject({ width: 100 });
});

it('clears the cache on request, and reconciles the folder with its index', () => {
  load('game/a.png');
  load('game/b.json');
  phone.files.put(`${FOLDER}/stray.png`, png());
  const [first] = phone.files.readdirSync(FOLDER);
  phone.files.unlinkSync(`${FOLDER}/${first}`);
  host.fileCache!.getSavedFileList();
  clock.advance(100);
  // One lost file, one stray file, and three summary lines.
  expect(errors.splice(0)).toEqual([45, 45, 45, 45, 45]);
  host.fileCache!.checkCleanInvalideLocalFiles();
  clock.advance(100);
  // The earlier reports were taken out of the list, so these two are new. One of the two
  // downloaded files is left beside the index.
  expect([kept(), errors]).toEqual([1, [45, 45]]);

  const removed: boolean[] = [];
  // A failed removal must be reported as false and must not prevent a later attempt from
  // succeeding.
  phone.files.faults.rmdir = 'busy';
  host.fileCache!.removeAllCache((ok) => removed.push(ok));
  clock.advance(100);
  delete phone.files.faults.rmdir;
  host.fileCache!.removeAllCache((ok) => removed.push(ok));
  clock.advance(100);
  expect([removed, phone.files.readdirSync(FOLDER), errors.at(-1)]).toEqual([[false, true], [], 46]);
});

it('plays sounds through the host, and releases its audio players', () => {
  phone.system.platform = 'android';
  // The platform is read once, at installation, so the adapter is installed again after the
  // change. On android the sound is downloaded before it plays, hence a source inside the cache
  // folder.
  initMiniAdpter(phone);
  soundManager.playSound('game/c.mp3');
  clock.advance(100);
  const [audio] = phone.sounds;
  expect([audio!.playing, audio!.src.startsWith(FOLDER)]).toEqual([true, true]);
  const film = soundManager.silence(owner);
  expect(audio!.volume).toBe(0);
  film.end();
  expect(audio!.volume).toBe(1);
  clock.advance(5000);
  expect([audio!.playing, getRes('game/c.mp3')]).toEqual([false, undefined]);
});

it("removes a cached sound that can't be played", () => {
  phone.system.platform = 'android';
  initMiniAdpter(phone);
  soundManager.playSound('game/c.mp3');
  clock.advance(100);
  expect(kept()).toBe(1);
  phone.sounds[0]!.fail();
  clock.advance(100);
  expect(kept()).toBe(0);
});

it('leaves the engine as it is where there is no mini-game host', () => {
  const { send } = host;
  device.miniGame = false;
  // The first call passes a host without a file system; the second relies on miniHost finding none
  // in the test environment.
  initMiniAdpter({});
  initMiniAdpter();
  expect([host.send, device.miniGame]).toEqual([send, false]);
});
