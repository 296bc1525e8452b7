/*
 * Boots the real `BootLoader` against a simulated shell and checks what the player, the disk and
 * the network would see. `outdatedShell` prepares a shell with a pending update, `boot` starts the
 * loader and hands back a function that plays the shell's callbacks, and the assertions read what
 * the shell recorded: splash calls, requests, files, cache and scripts run. Time is faked, so
 * pauses and the failure window pass only when a test advances the clock. One shell may be booted
 * several times, which stands for restarts of the app on the same disk.
 */
import { createHash } from 'node:crypto';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BootShell } from '#testing/hosts/BootShell';
import { BootLoader } from './BootLoader';
import type { BootGlobals } from './BootRuntime';
import { planUpdate } from './fileLists';

const hash = (algorithm: string, text: string) => createHash(algorithm).update(text).digest('hex');
/**
 * Puts the first eight digits of the MD5 before the dot, which is where `partsOf` looks for the
 * hash and `isIntact` compares it.
 */
const named = (path: string, text: string) => path.replace('.', `${hash('md5', text).slice(0, 8)}.`);

const GAME = 'startGame("新版")';
const GAME_PATH = named('/scripts/game.js', GAME);
/**
 * Fills up the image so that it and the script are exactly 1.5 MB together (1.5 * 1024 * 1024 =
 * 1,572,864). The script is measured in bytes because its Chinese characters take three each in
 * UTF-8.
 */
const IMAGE = 'x'.repeat(1_572_864 - Buffer.byteLength(GAME));
const IMAGE_PATH = named('/game/common.png', IMAGE);
const PATCH: Record<string, string> = {
  [GAME_PATH]: GAME,
  [IMAGE_PATH]: IMAGE,
  [named('/game/empty.txt', '')]: '',
};
const LIST = Object.entries(PATCH)
  .map(([path, text]) => `${path}:${Buffer.byteLength(text)}`)
  .join('\n');
const FAILURE_BOX = 'mCurErrorCode.set(UPDATE_FAILED_TOO_MUCH)';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A shell whose patch location has three new files. */
function outdatedShell(system = 'android'): BootShell {
  const shell = new BootShell(system);
  shell.files.set('/data/allfiles.txt', LIST);
  shell.values.gameScripts = `${GAME_PATH};${hash('sha256', GAME)}`;
  // A path outside the patch gets null, which the loader sees as a failed request.
  shell.respond = (path) => PATCH[path] ?? null;
  return shell;
}

/** Boots in full mode. Returns a function that sends the shell's callbacks, each after the boot has come to rest. */
async function boot(shell: BootShell): Promise<(...types: string[]) => Promise<void>> {
  const globals: BootGlobals = {
    nativeRuntime: shell,
    pack_type: 0,
    localPatchInfoData: { curVersion: '1.0.7' },
  };
  void new BootLoader(globals).start();
  // Also runs the timers that are set meanwhile, such as the pauses between attempts at the game
  // script, so the boot stops only where it awaits a callback.
  await vi.runAllTimersAsync();
  return async (...types) => {
    for (const type of types) {
      globals.scriptloaderCallback!(type);
      await vi.runAllTimersAsync();
    }
  };
}

const isCommitted = (shell: BootShell) => shell.files.get('/data/allfiles_old.txt') === LIST;
/**
 * Matches by prefix, so a call can be counted whatever its remaining arguments are.
 */
const count = (shell: BootShell, call: string) => shell.splash.filter((made) => made.startsWith(call)).length;

test.each(['android', 'ios'])(
  '%s: updates after the confirmation, and the next boot enters directly',
  async (system) => {
    const shell = outdatedShell(system);
    const send = await boot(shell);
    // The first six calls are those of `showSplash`. The sizes follow from 1,572,864 bytes: 1.5
    // MB, 1536 KB, and 10,000 + 1 * 500 ms for one whole megabyte.
    expect(shell.splash.slice(6)).toEqual([
      'mVersionText.setText(引擎号:1.0.5\n版本号:1.0.7)',
      'mTipsView.setVisible(false)',
      'mSplash.setVisible(false)',
      expect.stringContaining('需要下载1.5MB'),
      'this.setPatchSize(1536)',
      'mCurErrorCode.set(READY_UPDATE_PATCH)',
      'mMsgBox.setVisible(true)',
      'mProgressBarAnimation.setDuration(10500)',
    ]);
    expect(shell.requests).toEqual([]);

    // The repeated callback must have no effect: the first one removes its entry from the awaited
    // map.
    await send('ready_update_patch', 'ready_update_patch');
    const progress = shell.splash.flatMap((call) => /updateValue\((.*)\)/.exec(call)?.[1] ?? []);
    expect([progress, shell.splash.at(-1)]).toEqual([
      ['33.33', '66.66', '100'],
      'mTipsView.setText(正在下载: 1.5M /1.5M)',
    ]);
    expect(shell.files.get('/data/patchInfo_local.json')).toBe('{"curVersion":"1.0.1448618","baseUrl":"no"}');
    // The update is already committed here, but the game still waits for the bar's animation.
    expect(shell.scripts).toEqual([]);
    await send('progress_bar_finished', 'progress_bar_finished');
    expect([shell.scripts.length, shell.files.get('/data/downcode.js')]).toEqual([1, GAME]);

    // The totals cover both boots. Requests stay at the three patch files, so the game script came
    // from the cache each time, and the message box was shown in the first boot only.
    await boot(shell);
    expect([shell.scripts.length, shell.requests.length, count(shell, 'mMsgBox.setVisible(true')]).toEqual([
      2, 3, 1,
    ]);
  },
);

test('downloads at boot only what the start needs, and skips unchanged and malformed lines', () => {
  const needed = [
    '/index11111111.html',
    '/scripts/a11111111.js',
    '/version/v11111111.json',
    '/uiLayout11111111.txt',
    '/game/login22222222.atlas',
  ];
  // The `\r` is trimmed, so that line equals its installed one. The resized file differs only in
  // its size, which is enough to count as changed. The login atlas is needed at boot because the
  // package has a file of the same base name under another hash.
  const current = [
    ...needed.map((path) => `${path}:5`),
    '/same11111111.js:7\r',
    '/resized11111111.png:9',
    'junk',
    '/bad11111111.js:x',
    '',
  ];
  const lists = {
    current: current.join('\n'),
    installed: ' /same11111111.js:7\n/resized11111111.png:8',
    packaged: '/game/login11111111.atlas:3',
  };
  expect(planUpdate(lists, false)).toEqual({
    atBoot: needed.map((path) => ({ path, size: 5 })),
    deferred: ['/resized11111111.png'],
  });
  expect(planUpdate(lists, true).deferred).toEqual([]);
});

test('puts new background downloads before the older ones, each once', () => {
  const shell = outdatedShell();
  shell.files.set('/data/toloadfiles.txt', `/old.png\n ${IMAGE_PATH}\n\n`);
  // Needs no await: the background list is written before the first await in `start`. Without a
  // `pack_type` only the script is downloaded at boot, so the other two files are deferred.
  void new BootLoader({ nativeRuntime: shell }).start();
  expect(shell.files.get('/data/toloadfiles.txt')).toBe(
    [...Object.keys(PATCH).slice(1), '/old.png'].join('\n'),
  );
});

test.each([
  ['a failed request', IMAGE_PATH, null],
  ['a cut file', IMAGE_PATH, IMAGE.slice(1)],
  ['a script of the right size with other content', GAME_PATH, GAME.replace('start', 'steal')],
])('gives up on %s at the 22nd failure, and resumes there', async (_, broken, response) => {
  const shell = outdatedShell();
  const sound = shell.respond;
  shell.respond = (path) => (path === broken ? response : sound(path));
  const send = await boot(shell);
  await send('ready_update_patch', 'progress_bar_finished');
  // The first failure opens the window and isn't counted, the next 20 are allowed, and the 22nd is
  // refused.
  expect([count(shell, 'this.downPatchFail(load failed:'), count(shell, FAILURE_BOX)]).toEqual([22, 1]);
  await send('retry_update_patch');
  // The clock hasn't left the window, so the retry gets a single attempt: 22 + 1 = 23.
  expect([count(shell, 'this.downPatchFail(load failed:'), count(shell, FAILURE_BOX)]).toEqual([23, 2]);
  // One millisecond past the minute is enough for the next failure to open a new window, which
  // allows 22 attempts again: 23 + 22 = 45.
  vi.advanceTimersByTime(60_001);
  await send('retry_update_patch');
  expect(count(shell, 'this.downPatchFail(load failed:')).toBe(45);
  expect([isCommitted(shell), shell.scripts, shell.cache.has(shell.location + broken)]).toEqual([
    false,
    [],
    false,
  ]);

  shell.respond = sound;
  await send('retry_update_patch');
  // Three progress updates in all, one for each file, show that the resumed download didn't repeat
  // a finished file. The bar's callback came long before, so the game starts without another.
  expect([isCommitted(shell), shell.scripts.length, count(shell, 'mProgressBar.updateValue')]).toEqual([
    true,
    1,
    3,
  ]);
});

test.each(Object.keys(PATCH))(
  'a kill while %s downloads commits nothing, and the next boot finishes',
  async (last) => {
    const shell = outdatedShell();
    const sound = shell.respond;
    // A request that never settles leaves the boot hanging, as if the app were killed at that
    // file.
    shell.respond = (path) => (path === last ? new Promise<never>(() => {}) : sound(path));
    await (await boot(shell))('ready_update_patch', 'progress_bar_finished');
    expect([isCommitted(shell), shell.scripts]).toEqual([false, []]);
    shell.respond = sound;
    await (await boot(shell))('ready_update_patch', 'progress_bar_finished');
    expect([isCommitted(shell), shell.scripts.length, shell.cache.size]).toEqual([true, 1, 3]);
  },
);

test('starts the game although the disk is full', async () => {
  const shell = outdatedShell();
  shell.writeText = shell.evict = () => {
    throw new Error('no space left');
  };
  // The first request fails so that `evict` is reached and throws as well; the second attempt then
  // succeeds.
  shell.respond = vi.fn(shell.respond).mockReturnValueOnce(null);
  await (await boot(shell))('ready_update_patch', 'progress_bar_finished');
  expect(shell.scripts.length).toBe(1);
});

test('starts the game although the shell lacks a part of the splash view', async () => {
  const shell = outdatedShell();
  const bridge = shell.findClass();
  shell.findClass = () => ({
    ...bridge,
    // On Android the first argument is the component's name. The calls that read values pass no
    // arguments, so they still work.
    call: (name, ...args) => {
      if (args[0] === 'mVersionText' || args[0] === 'this') throw new Error('no such method');
      return bridge.call(name, ...args);
    },
  });
  await (await boot(shell))('ready_update_patch', 'progress_bar_finished');
  expect(shell.scripts.length).toBe(1);
});

test.each([
  ['a wrong digest', `${GAME_PATH};${hash('sha256', 'other')}`, 4],
  ['a missing file', `/scripts/gone.js;${hash('sha256', GAME)}`, 4],
  ['no digest', `${GAME_PATH};`, 0],
  ['three items', `${GAME_PATH};${hash('sha256', GAME)};x`, 0],
])('runs no game script with %s, and offers to try again', async (_, value, requests) => {
  const shell = outdatedShell();
  const sound = shell.values.gameScripts!;
  // With the list already installed no update runs, so the counted requests are those for the game
  // script alone.
  shell.files.set('/data/allfiles_old.txt', LIST);
  shell.values.gameScripts = value;
  const send = await boot(shell);
  expect([shell.scripts, shell.files.has('/data/downcode.js')]).toEqual([[], false]);
  // A well-formed value is tried four times, with an eviction before each new request. A malformed
  // one is refused before anything is loaded.
  expect([shell.requests.length, count(shell, FAILURE_BOX)]).toEqual([requests, 1]);
  shell.values.gameScripts = sound;
  await send('retry_update_patch');
  expect(shell.scripts.length).toBe(1);
});

test('a fresh install enters directly if its package is current', async () => {
  const shell = outdatedShell();
  shell.readPackaged = () => LIST;
  await boot(shell);
  expect([shell.scripts.length, count(shell, 'mMsgBox.setVisible(true'), isCommitted(shell)]).toEqual([
    1,
    0,
    true,
  ]);
});

test('an unreadable file list leaves the update to the next boot', async () => {
  const shell = outdatedShell();
  // The first two reads are the installed and the current list. An empty current list yields no
  // changes, and `commit` then leaves the installed list unwritten, so the next boot still finds
  // the update.
  shell.readText = vi.fn(shell.readText).mockReturnValueOnce(null).mockReturnValueOnce(null);
  await boot(shell);
  expect(isCommitted(shell)).toBe(false);
  await (await boot(shell))('ready_update_patch', 'progress_bar_finished');
  expect(isCommitted(shell)).toBe(true);
});

test('does nothing visible on another system', async () => {
  const shell = outdatedShell('linux');
  // Without a pending update the boot gets past the download, where it would otherwise wait for a
  // confirmation that no shell sends.
  shell.files.set('/data/allfiles_old.txt', LIST);
  await boot(shell);
  expect([shell.splash, shell.scripts]).toEqual([[], []]);
});
