/*
 * Puts a simulated native runtime among the page's globals, so that the release's boot script
 * finds the shell it expects. Downloads and packaged files come from the test server through
 * synchronous requests, and sign-in goes through its debug login. The file lists and values are
 * filled in before the globals are set.
 */
import type { BootGlobals } from '#bootLoader/BootRuntime';
import type { Market } from '#platform/native/Market';
import { BootShell } from '#testing/hosts/BootShell';
import { ACCOUNT, post } from './standIn';

// An app's shell around the release's index page. It has the package installed, and confirms the update.

declare const CHANNEL: 'android' | 'ios';
declare const PACKAGED: string[];

/** A shell reads its files synchronously. */
function read(url: string): string | null {
  const request = new XMLHttpRequest();
  request.open('GET', url, false);
  request.send();
  return request.status === 200 ? request.responseText : null;
}

const market: Market = {
  login: async (_request, done) => {
    const { sessionCode, signature } = (await post('/debug/login', {})) as Record<string, string>;
    // The signature is JSON inside JSON: sauthJson is a string of its own, which the receiver has
    // to parse a second time.
    const loginData = { sdkUid: ACCOUNT, session: sessionCode, sauthJson: JSON.stringify({ signature }) };
    done(JSON.stringify({ status: 0, loginData }));
  },
  sendMessageToPlatform() {},
  cz() {},
};

const shell = new BootShell(CHANNEL, `${location.origin}/cdn`);
const files = read('/cdn/allfiles.txt')!;
Object.assign(shell.values, JSON.parse(read('/cdn/shell.json')!));
shell.files.set('/data/allfiles.txt', files);
// The installed version had other scripts and manifests.
shell.files.set('/data/allfiles_old.txt', files.replaceAll(/^\/(scripts|version)\//gm, '/old/'));
shell.respond = (path) => read(shell.location + path);
// A path outside the package gives null without a request.
shell.readPackaged = (path) => (PACKAGED.includes(path) ? read(`/package/${path}`) : null);
shell.runScript = (text) => {
  // The first script that runs ends the confirmations. The timer is declared further down, so this
  // function must not be called before the module has run to its end.
  clearInterval(confirming);
  // An inline script runs as soon as it is appended, in the page's global scope.
  document.head.append(Object.assign(document.createElement('script'), { text }));
};

const globals: BootGlobals = Object.assign(globalThis, {
  nativeRuntime: Object.assign(shell, { engineVersion: '1.0.1401352', market }),
  localPatchInfoData: { curVersion: '99' },
});
const confirming = setInterval(() => {
  for (const type of ['ready_update_patch', 'progress_bar_finished']) globals.scriptloaderCallback?.(type);
}, 200);
