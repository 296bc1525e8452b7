/*
 * Builds an iOS release into a test folder and runs its index page's boot script in a separate VM
 * context, against a simulated shell that answers downloads from the built files. The run succeeds
 * once the shell has been given the game's script to run and the boot script has replaced the old
 * file list with the new one.
 */
import { readFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';
import { expect, test, vi } from 'vitest';
import { BootShell } from '#testing/hosts/BootShell';
import { buildRelease } from '#tools/release/build';

const OUT = 'dist/test/app';
const read = (path: string) => readFileSync(`${OUT}/cdn/${path}`, 'utf8');

test("an app's boot script downloads the release's scripts, accepts them and runs the game", async () => {
  const shell = new BootShell('ios');
  const settings = { isPCDebug: true, test_signature: 'for testers' };
  await buildRelease({
    channel: 'ios',
    server: 'wss://game.test/',
    cdn: `${shell.location}/`,
    settings,
    out: OUT,
  });
  Object.assign(shell.values, JSON.parse(read('shell.json')));
  expect(shell.values.gameConfig).not.toMatch(/for testers|"isPCDebug":true/);
  shell.respond = read;
  const files = read('allfiles.txt');
  shell.files.set('/data/allfiles.txt', files);
  shell.files.set('/data/allfiles_old.txt', files.replaceAll('/scripts/', '/old/'));

  const [boot, game] = [...read('index.html').matchAll(/src="(.+?)"/g)].map(([, path]) => read(path!));
  const globals = {
    nativeRuntime: shell,
    console: { log() {}, warn() {} },
    scriptloaderCallback: (_type: string) => {},
  };
  runInNewContext(boot!, globals);
  // Each poll looks the callback up again, because the boot script can assign its own to the
  // globals. Repeating both events keeps one from being lost by coming too early.
  await vi.waitUntil(() => {
    for (const type of ['ready_update_patch', 'progress_bar_finished']) globals.scriptloaderCallback(type);
    return shell.scripts.length > 0;
  }, 20_000);
  expect(shell.scripts[0]!.startsWith(game!)).toBe(true);
  expect(shell.files.get('/data/allfiles_old.txt')).toBe(files);
});
