import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { runCommand } from './command';
import { progress } from './progress';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome'];

/** Software WebGL, and no background network requests, which would fail on a closed network. */
const FLAGS = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
  '--autoplay-policy=no-user-gesture-required',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
  '--disable-quic',
  '--no-first-run',
];

/** Without a graphics card, texts are painted and pages composited faster without the emulated one. */
export const SOFTWARE_2D = ['--disable-accelerated-2d-canvas', '--disable-gpu-compositing'];

/** Lets a page collect its garbage and read the exact size of its heap. */
export const HEAP_ACCESS = ['--js-flags=--expose-gc --expose-statistics', '--enable-precise-memory-info'];

/** The screen of a common phone, on which the game is played and measured. */
export const PHONE = { width: 390, height: 844 };

export async function launchChromium(extraFlags: string[] = []): Promise<Browser> {
  return chromium.launch({ executablePath: await chromiumPath(), args: [...FLAGS, ...extraFlags] });
}

/** The browser named by `CHROMIUM`, else one on PATH, else (Debian, as root) one that is installed now. */
export async function chromiumPath(): Promise<string> {
  if (process.env.CHROMIUM) {
    if (isProgram(process.env.CHROMIUM)) return process.env.CHROMIUM;
    throw new Error(`CHROMIUM names "${process.env.CHROMIUM}", which is not an executable.`);
  }
  return findOnPath(NAMES) ?? (await installChromium());
}

/** Uses Chromium's headless shell from now on, if it is installed: it starts in a third of the time. */
export function preferHeadlessShell(): void {
  const shell = findOnPath(['chromium-headless-shell', 'chrome-headless-shell']);
  if (shell) process.env.CHROMIUM ||= shell;
}

async function installChromium(): Promise<string> {
  const apt = findOnPath(['apt-get']);
  if (apt && process.getuid?.() === 0) {
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    const { output } = await progress('Installing Chromium with apt-get', async () => {
      await runCommand(apt, ['update'], env);
      return runCommand(apt, ['install', '-y', '--no-install-recommends', 'chromium'], env);
    });
    const installed = findOnPath(NAMES);
    if (installed) return installed;
    console.error(output.split('\n').slice(-5).join('\n'));
  }
  throw new Error(
    'Chromium is needed for this. Install the package "chromium" (Debian: apt-get install chromium), ' +
      'or name another Chrome in the variable CHROMIUM.',
  );
}

function findOnPath(names: string[]): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter).filter(Boolean);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isProgram);
}

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
